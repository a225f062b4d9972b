import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';

import { firstOfTab, type Tab } from '../shell/destinations';
import { linkTo } from '../shell/destinations/links';
import { catalogue } from './catalogue';
import type { LazyScreen } from './lazyScreen';
import { createStack } from './navigators';
import { PageGuard } from './PageGuard';

export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  gestureEnabled: false,
};

type Stack = ReturnType<typeof createStack>;

const guarded = (page: ComponentProps<typeof PageGuard>) => <PageGuard {...page} />;

// The same screen for another record is another page: it opens on top, and Back returns to the one before. An id that a
// screen can do without names no record.
const recordOf =
  (name: string) =>
  ({ params }: { params?: { id?: unknown } }) =>
    typeof params?.id === 'string' && linkTo(name)?.id !== 'optional' ? params.id : undefined;

export const screensOf = (stack: Stack, screens: Record<string, LazyScreen>) =>
  Object.entries(screens).map(([name, { component, first, animation }]) => (
    <stack.Screen
      key={name}
      name={name}
      component={component}
      initialParams={first}
      getId={recordOf(name)}
      layout={guarded}
      options={animation && { animation }}
    />
  ));

// The tabs differ only in where they start.
function stackOf(tab: Tab) {
  const Stack = createStack();
  return function TabStack() {
    return (
      <Stack.Navigator initialRouteName={firstOfTab[tab]} screenOptions={stackOptions}>
        {screensOf(Stack, catalogue)}
      </Stack.Navigator>
    );
  };
}

export const stacks = {
  Home: stackOf('Home'),
  Events: stackOf('Events'),
  Feed: stackOf('Feed'),
  Chat: stackOf('Chat'),
  Profile: stackOf('Profile'),
};
