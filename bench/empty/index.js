// The least that an app with tabs and a stack loads: what ours is measured against.
import '@expo/metro-runtime';

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

/**
 * The start measurement looks for the word Ready to tell that this app has been drawn. With
 * another text here it would wait 60 s and fail.
 */
const First = () => (
  <View>
    <Text>Ready</Text>
  </View>
);

const Home = () => (
  <Stack.Navigator>
    <Stack.Screen name="First" component={First} />
  </Stack.Navigator>
);

/**
 * Both tabs hold the same stack. The tabs' own header is off, as each stack already draws one.
 */
const App = () => (
  <NavigationContainer>
    <Tabs.Navigator screenOptions={{ headerShown: false }}>
      <Tabs.Screen name="Home" component={Home} />
      <Tabs.Screen name="Profile" component={Home} />
    </Tabs.Navigator>
  </NavigationContainer>
);

registerRootComponent(App);
