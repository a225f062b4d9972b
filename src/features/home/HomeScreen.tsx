import { useNavigationState, useScrollToTop } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type ScrollView } from 'react-native';

import { appVersion } from '../../platform/device';
import { homeSections, type Home } from '../../rules/configuration';
import { loadConfiguration } from '../../shell/configuration';
import { useStore } from '../../store/store';
import { Guard } from '../../ui/Guard';
import { useScreenFocus } from '../../ui/layers/navigation';
import { Screen } from '../../ui/Screen';
import { Scrolling } from '../../ui/Scrolling';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';
import { arrive, settle } from './arrive';
import { ChosenCity, HomeActions } from './HomeHeader';
import { NoInternet } from './NoInternet';
import { sectionsOf } from './sections';
import { SectionsOrReason } from './SectionsOrReason';

const editions: Record<Home, number> = { tab: 3, older: 2 };

export default function HomeScreen() {
  // The first tab starts with its home. Opened from a screen of another tab, it is the older one.
  const home: Home = useNavigationState(({ routes }) => routes[0]?.name) === 'home' ? 'tab' : 'older';
  const [sport, setSport] = useState('');
  const config = useStore(state => state.UserInfo.socialConfig);
  const cache = useQueryClient();
  const isInUse = useScreenFocus();
  const scroller = useRef<ScrollView>(null);
  const sections = sectionsOf[home];

  useScrollToTop(scroller);
  useEffect(() => {
    arrive();
    if (home === 'older') settle();
  }, [home]);

  useEffect(() => void (isInUse && loadConfiguration()), [isInUse]);

  // Whoever comes back to the older home finds all sports again.
  if (home === 'older' && !isInUse && sport) setSport('');

  const refresh = () => Promise.all([loadConfiguration(), cache.refetchQueries({ type: 'active' })]);

  return (
    <Screen
      name="Home"
      header={<ChosenCity />}
      actions={<HomeActions sport={sport} setSport={setSport} />}
      scroll={false}
    >
      <Scrolling
        ref={scroller}
        onRefresh={() => {
          setSport('');
          return refresh();
        }}
        contentContainerStyle={styles.sections}
      >
        <SectionsOrReason onRetry={refresh}>
          {homeSections(config, home).map(name => {
            const Section = Object.hasOwn(sections, name) && sections[name];
            return (
              Section && (
                <Guard key={name} of={isInUse}>
                  <Section sport={sport} />
                </Guard>
              )
            );
          })}
        </SectionsOrReason>
        <Text tone="third" center style={styles.version}>
          V{appVersion} / {editions[home]}
        </Text>
      </Scrolling>
      <NoInternet onReturn={refresh} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  // The sections bring the space between them; the first one stands right under the header.
  sections: { marginTop: space.xs - space.xl, paddingBottom: space.xl },
  version: { marginTop: space.xxl },
});
