import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { KeyValueStorage } from '../../../platform/storage';
import { loadConfiguration } from '../../../shell/configuration';
import { navigateToScreen } from '../../../shell/navigate';
import { store } from '../../../store/store';
import { Emphasis } from '../../../ui/Emphasis';
import { useScreenFocus } from '../../../ui/layers/navigation';
import { Logo } from '../../../ui/Logo';
import { Picture } from '../../../ui/Picture';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';

const shownFor = 1500;

export default function SplashScreen() {
  const isInUse = useScreenFocus();

  useEffect(() => {
    KeyValueStorage.setItem('hasLoggedAppInstalled', 'true');
    loadConfiguration();
  }, []);

  useEffect(() => {
    if (!isInUse) return;
    const timer = setTimeout(goOn, shownFor);
    return () => clearTimeout(timer);
  }, [isInUse]);

  return (
    <View style={styles.screen}>
      {/* Unseen, so that the introduction's first slide has its picture at once. */}
      <Picture art="first-start-1" width={1} height={1} style={styles.unseen} />
      <Picture art="start" style={StyleSheet.absoluteFill} />
      <View style={styles.shade} />
      <Logo width={250} />
      <Text style={styles.tagline}>
        <Emphasis weight="light">Beyond the </Emphasis>
        <Emphasis weight="bold" color={Colors.active}>
          game!{' '}
        </Emphasis>
      </Text>
    </View>
  );
}

const goOn = () => navigateToScreen(store.getState().AuthReducer.accessToken ? 'TabIntro' : 'LoginScreen');

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    backgroundColor: Colors.bluebg,
  },
  unseen: { position: 'absolute', opacity: 0 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: Colors.mask },
  tagline: { fontSize: 20, lineHeight: 26 },
});
