import { CommonActions } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { countUp } from '../platform/analytics';
import { cut } from '../rules/cut';
import { sendCleverTapEvent } from '../shell/analytics';
import type { Tab } from '../shell/destinations';
import { tabsNow } from '../shell/navigate';
import { hasTab } from '../rules/configuration';
import type { FrontEndConfig } from '../services/configuration';
import { useStore, useUser } from '../store/store';
import { Avatar } from '../ui/Avatar';
import { Icon, type IconName } from '../ui/Icon';
import { navigation } from '../ui/layers/navigation';
import { OverTabs } from '../ui/Screen';
import { Colors } from '../ui/theme';
import { createTabs } from './navigators';
import { stacks } from './stacks';
import { TabButtons } from './TabButtons';

const Tabs = createTabs();

interface Button {
  tab: Tab;
  shownBy: 'home' | 'events' | 'feed' | 'chat' | 'profile';
  label?: string; // the user's own name unless told
  icon?: IconName; // the user's own picture unless told
  event?: string; // what analytics hears of a press
}

const buttons: Button[] = [
  { tab: 'Home', shownBy: 'home', label: 'Play', icon: 'racquet' },
  { tab: 'Events', shownBy: 'events', label: 'Events', icon: 'trophy', event: 'Events Button Clicked' },
  { tab: 'Feed', shownBy: 'feed', label: 'Feed', icon: 'newspaper' },
  { tab: 'Chat', shownBy: 'chat', label: 'Chat', icon: 'chat-circle-dots', event: 'Chat Button Clicked' },
  { tab: 'Profile', shownBy: 'profile', event: 'Profile Button Clicked' },
];

// No app without a tab, and none is taken from under the player.
export function buttonsOf(config: FrontEndConfig, open?: string) {
  const wanted = buttons.filter(({ shownBy }) => hasTab(config, shownBy));
  const shown = wanted.length > 0 ? wanted : buttons.slice(0, 1);
  return buttons.filter(button => shown.includes(button) || button.tab === open);
}

const followPages = (told: () => void) => navigation.addListener('state', told);

function openTab() {
  const tabs = tabsNow();
  return tabs?.routes[tabs.index ?? 0]?.name;
}

// A tab that is left goes back to its first page, without what was chosen there: whatever leads to it later finds nothing of
// the last visit. The page itself stays, with its place and what is being written.
function startAfresh(tab?: string) {
  const stack = tabsNow()?.routes.find(({ name }) => name === tab)?.state;
  const [first, above] = stack?.routes ?? [];
  if (!first || openTab() === tab) return;
  if (!above && !first.params) return; // nothing to take back, and the tab that was pressed would wait for it
  const routes = [{ name: first.name, key: first.key }];
  navigation.dispatch({ ...CommonActions.reset({ index: 0, routes }), target: stack?.key });
}

export function Tabbar() {
  const user = useUser();
  const config = useStore(state => state.UserInfo.socialConfig);
  const open = useSyncExternalStore(followPages, openTab);

  useEffect(() => countUp('Sessions'), []);
  useEffect(() => () => startAfresh(open), [open]);

  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <OverTabs value>{children}</OverTabs>}
      tabBar={bar => <TabButtons {...bar} />}
    >
      {buttonsOf(config, open).map(({ tab, label, icon, event }) => (
        <Tabs.Screen
          key={tab}
          name={tab}
          component={stacks[tab]}
          listeners={{ tabPress: () => void (event && sendCleverTapEvent(event)) }}
          options={{
            title: label ?? cut(user?.firstname ?? '', 7),
            tabBarIcon: ({ focused, color }) =>
              icon ? (
                <Icon name={icon} color={color} filled={focused} />
              ) : (
                <View style={[styles.photo, focused && styles.focusedPhoto]}>
                  <Avatar name={user?.firstname} picture={user?.profile_url} size={30} ring="none" />
                </View>
              ),
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}

const styles = StyleSheet.create({
  photo: { borderRadius: 18, borderWidth: 1, borderColor: 'transparent' },
  focusedPhoto: { borderColor: Colors.active },
});
