import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';

import type { State } from '../store/slices';
import { store, useStore } from '../store/store';
import { navigation } from '../ui/layers/navigation';
import { Colors } from '../ui/theme';
import { whenIdle } from '../ui/whenIdle';
import { catalogue, signedOutCatalogue } from './catalogue';
import { linking } from './linking';
import { createStack } from './navigators';
import { screensOf, stackOptions } from './stacks';
import { Tabbar } from './Tabbar';

const Root = createStack();

const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: Colors.bluebg } };

// A user who is signed in and has seen the tour gets the tabs, everyone else the way in.
const goesInside = ({ AuthReducer, UserInfo }: State) =>
  AuthReducer.accessToken !== '' && !UserInfo.showCoverFlow;

// Once signed in, nobody goes back into the way in: only the tour is left of it.
const { SplashScreen, TabIntro } = signedOutCatalogue;

export function Navigation() {
  const isInside = useStore(goesInside);
  const isSignedIn = useStore(state => state.AuthReducer.accessToken !== '');
  const userId = useStore(state => state.UserInfo.user?._id);

  useEffect(() => fetchWhenIdle(isInside), [isInside]);

  return (
    <NavigationContainer
      ref={navigation}
      theme={theme}
      linking={linking}
      documentTitle={{ enabled: false }} // each page's own title does that
      onReady={reportScreen}
      onStateChange={reportScreen}
    >
      <Root.Navigator screenOptions={stackOptions}>
        {isInside ? (
          <Root.Screen name="Tabs" component={Tabbar} navigationKey={userId} />
        ) : (
          screensOf(Root, isSignedIn ? { SplashScreen, TabIntro } : signedOutCatalogue)
        )}
        <Root.Screen
          name="Layer"
          component={Nothing}
          options={{ presentation: 'transparentModal', animation: 'none' }}
        />
      </Root.Navigator>
    </NavigationContainer>
  );
}

// Open sheets and dialogs stand on this route in a browser, so that Back closes them.
const Nothing = () => null;

function reportScreen() {
  const name = navigation.getCurrentRoute()?.name;
  if (name && name !== 'Layer') store.dispatch({ type: 'CURRENT_SCREEN', payload: name });
}

// The other screens are fetched one by one while nothing else happens: they open at once, also when the network has gone.
function fetchWhenIdle(isInside: boolean) {
  const screens = Object.values(isInside ? catalogue : signedOutCatalogue);
  let callOff = () => {};
  const next = () => {
    const screen = screens.shift();
    if (screen) callOff = whenIdle(() => void screen.fetch().then(next, next));
  };
  next();
  return () => {
    screens.length = 0;
    callOff();
  };
}
