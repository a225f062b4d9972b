import {
  createBottomTabNavigator,
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { countUp } from '../platform/analytics';
import { sendCleverTapEvent } from '../shell/analytics';
import type { Tab } from '../shell/destinations';
import { hasTab } from '../rules/configuration';
import type { FrontEndConfig } from '../services/configuration';
import { useStore, useUser } from '../store/store';
import { Avatar } from '../ui/Avatar';
import { Icon, type IconName } from '../ui/Icon';
import { useScreenFocus } from '../ui/layers/navigation';
import { Pressable } from '../ui/Pressable';
import { Colors, Fonts, height } from '../ui/theme';
import { firstOfTab } from './catalogue';
import { stacks } from './stacks';

const Tabs = createBottomTabNavigator();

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

// No tab without a page of its own, and no app without a tab.
function buttonsOf(config: FrontEndConfig) {
  const shown = buttons.filter(({ tab, shownBy }) => firstOfTab[tab] && hasTab(config, shownBy));
  return shown.length > 0 ? shown : buttons.slice(0, 1);
}

// A tab that is left goes back to its first screen.
export function Tabbar() {
  const user = useUser();
  const config = useStore(state => state.UserInfo.socialConfig);
  const { bottom } = useSafeAreaInsets();
  const tabBarStyle = [styles.bar, { height: height.tabBar + bottom, paddingBottom: bottom + 2 }];

  useEffect(() => countUp('Sessions'), []);

  return (
    <Tabs.Navigator
      screenOptions={{ ...barOptions, tabBarStyle }}
      screenLayout={({ children }) => <OnlyInUse>{children}</OnlyInUse>}
    >
      {buttonsOf(config).map(({ tab, label, icon, event }) => (
        <Tabs.Screen
          key={tab}
          name={tab}
          component={stacks[tab]}
          listeners={{ tabPress: () => void (event && sendCleverTapEvent(event)) }}
          options={{
            tabBarLabel: label ?? shortName(user?.firstname),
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

const shortName = (name = '') => (name.length > 7 ? `${name.slice(0, 7)}...` : name);

const TabButton = ({ onPress, style, children, role, ...told }: BottomTabBarButtonProps) => (
  <Pressable
    role={role}
    aria-label={told['aria-label']}
    aria-selected={told['aria-selected']}
    accessibilityLargeContentTitle={told.accessibilityLargeContentTitle}
    accessibilityShowsLargeContentViewer
    dim={0.5}
    onPress={onPress}
    style={style}
  >
    {children}
  </Pressable>
);

// A hidden tab must not be reached with the keyboard or a screen reader.
function OnlyInUse({ children }: { children: ReactNode }) {
  const isInUse = useScreenFocus();
  return <View style={[styles.tab, !isInUse && styles.hidden]}>{children}</View>;
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  hidden: { display: 'none' },
  bar: {
    backgroundColor: Colors.bar,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.opwhite2,
    paddingHorizontal: 5,
    paddingTop: 2,
  },
  photo: { borderRadius: 18, borderWidth: 1, borderColor: 'transparent' },
  focusedPhoto: { borderColor: Colors.active },
});

const barOptions: BottomTabNavigationOptions = {
  headerShown: false,
  popToTopOnBlur: true,
  tabBarButton: button => <TabButton {...button} />,
  tabBarHideOnKeyboard: true,
  tabBarAllowFontScaling: false,
  tabBarActiveTintColor: Colors.active,
  tabBarInactiveTintColor: Colors.grey,
  tabBarLabelPosition: 'below-icon',
  tabBarIconStyle: { height: 30 },
  tabBarLabelStyle: { fontFamily: Fonts.light, fontSize: 12, lineHeight: 15 },
};
