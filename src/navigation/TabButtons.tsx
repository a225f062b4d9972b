import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { getUserUnreadedChatCount } from '../services/chat';
import { useServiceQuery } from '../shell/load';
import { useUser } from '../store/store';
import { Pressable } from '../ui/Pressable';
import { Text } from '../ui/Text';
import { Colors, Fonts, height } from '../ui/theme';
import { useKeyboardShows } from '../ui/useKeyboardShows';

// The bar under the tabs. It makes room for the keyboard.
export function TabButtons({ state, descriptors, navigation, insets: { bottom } }: BottomTabBarProps) {
  const isHidden = useKeyboardShows();
  const unread = useUnreadChats(state.routeNames.includes('Chat'));
  const open = state.routes[state.index]?.key;

  function press({ key, name, params }: (typeof state.routes)[number]) {
    const isOpen = key === open;
    const behavior = { scrollToTop: isOpen, popToTop: isOpen };
    navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true, data: { behavior } });
    if (!isOpen) navigation.dispatch({ ...CommonActions.navigate(name, params), target: state.key });
  }

  if (isHidden) return null;
  return (
    <View role="tablist" style={[styles.bar, { height: height.tabBar + bottom, paddingBottom: bottom + 2 }]}>
      {state.routes.map(route => {
        const { title, tabBarIcon } = descriptors[route.key]!.options;
        const focused = route.key === open;
        const color = focused ? Colors.active : Colors.blueGrey;
        const badge = route.name === 'Chat' && unread > 0 ? unread : undefined;
        return (
          <Pressable
            key={route.key}
            role="tab"
            aria-selected={focused}
            accessibilityLargeContentTitle={title}
            accessibilityShowsLargeContentViewer
            dim={0.5}
            onPress={() => press(route)}
            style={styles.button}
          >
            <View style={styles.icon}>{tabBarIcon?.({ focused, color, size: 24 })}</View>
            <Text tone={color} lines={1} style={styles.label}>
              {title}
            </Text>
            {badge && (
              <Text role="img" aria-label={`${badge} unread`} look="note" style={styles.badge}>
                {badge}
              </Text>
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

function useUnreadChats(when: boolean) {
  const userId = useUser()?._id ?? '';
  return Number(useServiceQuery(getUserUnreadedChatCount, [userId], { when: when && userId !== '' }).data);
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: Colors.bar,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.opwhite2,
    paddingHorizontal: 5,
    paddingTop: 2,
  },
  button: { flex: 1, alignItems: 'center', padding: 5 },
  icon: { height: 30, justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 5,
    left: '50%',
    minWidth: 20,
    marginLeft: 7,
    paddingHorizontal: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.bluebg,
    backgroundColor: Colors.deepGreen,
    textAlign: 'center',
    fontFamily: Fonts.medium,
    lineHeight: 18,
  },
  label: { fontFamily: Fonts.light, fontSize: 12, lineHeight: 15 },
});
