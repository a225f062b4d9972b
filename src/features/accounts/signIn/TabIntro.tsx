import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateToScreen } from '../../../shell/navigate';
import { store, useStore } from '../../../store/store';
import { Icon } from '../../../ui/Icon';
import { Layer } from '../../../ui/layers/Layer';
import { Pill } from '../../../ui/Pill';
import { Scene } from '../../../ui/Scene';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

// One for each main area of the app, with the icon that stands for it in the tab bar.
const stops = [
  {
    art: 'tour-play',
    icon: 'racquet',
    title: 'Play',
    description: 'Book a court, or join a match at your level.',
  },
  {
    art: 'tour-events',
    icon: 'trophy',
    title: 'Events',
    description: 'Enter tournaments and follow every round.',
  },
  {
    art: 'tour-chat',
    icon: 'chat-circle-dots',
    title: 'Chat',
    description: 'Find partners and plan your next game.',
  },
  {
    art: 'tour-account',
    icon: 'user',
    title: 'Account',
    description: 'Your bookings, your level, your friends.',
  },
] as const;

export default function TabIntro() {
  const isDue = useStore(state => state.UserInfo.showCoverFlow);
  const [at, setAt] = useState(0);
  const { art, icon, title, description } = stops[at]!;

  const finish = () => store.dispatch({ type: 'SAVECOVERFLOW', payload: false });
  const goOn = () => (at < stops.length - 1 ? setAt(at + 1) : finish());

  useEffect(() => {
    if (!isDue) navigateToScreen('home');
  }, [isDue]);

  return (
    <>
      <Screen name="Tour" />
      <Layer isOpen={isDue} label="A tour of Quillo" toastsFrom={124}>
        {() => (
          <Scene
            art={art}
            over={
              <>
                <View style={[styles.control, styles.skip]}>
                  <Touch height={40} onPress={finish}>
                    <Pill height={40} fill={Colors.DarkBlur}>
                      <Text look="strong">Skip</Text>
                    </Pill>
                  </Touch>
                </View>
                <View style={[styles.control, styles.next]}>
                  <Touch height={40} onPress={goOn}>
                    <Pill height={40} fill={Colors.active}>
                      <Text look="strong">Next</Text>
                      <Icon name="arrow-right" size={16} />
                    </Pill>
                  </Touch>
                </View>
              </>
            }
          >
            <Icon name={icon} size={40} color={Colors.active} filled />
            <View tabIndex={-1} style={styles.words}>
              <Text role="heading" look="title">
                {title}
              </Text>
              <Text look="strong" tone="second">
                {description}
              </Text>
            </View>
          </Scene>
        )}
      </Layer>
    </>
  );
}

const styles = StyleSheet.create({
  control: { position: 'absolute', top: 60, height: 55, alignItems: 'center', justifyContent: 'center' },
  skip: { right: 150, width: 50 },
  next: { right: 20, width: 110, alignItems: 'flex-end' },
  words: { gap: space.xs, marginTop: space.m, outlineStyle: 'none' } as object,
});
