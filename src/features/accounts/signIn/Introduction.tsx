/*
 * Leads through a few slides of artwork, each with one sentence. The index `at` alone decides the
 * picture, the words, the marked dot and what the arrows do. Skip, Next on the last slide and the
 * layer itself all end in `onClose`, and the caller owns `isOpen`. Opening and skipping are
 * reported to analytics.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendCleverTapEvent } from '../../../shell/analytics';
import { Icon, type IconName } from '../../../ui/Icon';
import { Layer } from '../../../ui/layers/Layer';
import { Logo } from '../../../ui/Logo';
import { Pill } from '../../../ui/Pill';
import { Scene } from '../../../ui/Scene';
import { Text } from '../../../ui/Text';
import { Colors, edge, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

/**
 * The dots and the end of Next follow from this list, so a slide can be added here alone. `art` is
 * also the key of its dot and must be unique. `as const` keeps the art names as literal types
 * instead of plain strings.
 */
const slides = [
  { art: 'first-start-1', description: 'Discover players and premium clubs near you' },
  { art: 'first-start-2', description: 'Create or join our matches and tournaments' },
  { art: 'first-start-3', description: 'Connect and share match results with friends' },
] as const;

interface Props {
  isOpen: boolean;
  onClose: () => void;
}

// What Quillo is for, before the first sign-in on a phone.
export function Introduction({ isOpen, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  // Stays between 0 and slides.length - 1: Previous isn't drawn at 0, and on the last slide Next
  // closes instead of counting on. With three slides, Next leads from 0 to 1 to 2 and then calls
  // `onClose`.
  const [at, setAt] = useState(0);
  // The `!` relies on that range; an index outside it would make the destructuring throw.
  const { art, description } = slides[at]!;

  // Tied to opening rather than mounting, since the component can be mounted while closed. Moving
  // between slides doesn't send the event again, but reopening does.
  useEffect(() => {
    if (isOpen) sendCleverTapEvent('App Intro Screen Displayed');
  }, [isOpen]);

  // Only the Skip button comes through here. Next on the last slide calls `onClose` directly, so
  // finishing the slides isn't reported as skipping them.
  function skip() {
    sendCleverTapEvent('Skip Button Clicked');
    onClose();
  }

  // On the first slide an empty view of 48 by 48 stands where Previous would be. Without it,
  // `space-between` would push the dots to the left edge. Skip sits 13 below the safe area: with
  // an inset of 47 its top is at 60.
  return (
    <Layer isOpen={isOpen} onClose={onClose} label="Welcome to Quillo">
      {() => (
        <Scene
          art={art}
          over={
            <View style={[styles.skip, { top: top + 13 }]}>
              <Touch height={32} onPress={skip}>
                <Pill height={32} fill={Colors.DarkBlur}>
                  <Text look="strong">Skip</Text>
                </Pill>
              </Touch>
            </View>
          }
        >
          <Logo width={130} />
          <View tabIndex={-1} style={styles.words}>
            <Text role="heading" look="title">
              {description}
            </Text>
          </View>
          <View style={styles.steps}>
            {at > 0 ? (
              <Step icon="arrow-left" label="Previous" onPress={() => setAt(at - 1)} />
            ) : (
              <View style={styles.step} />
            )}
            <View style={styles.dots}>
              {slides.map((slide, index) => (
                <View key={slide.art} style={[styles.dot, index === at && styles.current]} />
              ))}
            </View>
            <Step
              icon="arrow-right"
              label="Next"
              isMain
              onPress={() => (at < slides.length - 1 ? setAt(at + 1) : onClose())}
            />
          </View>
        </Scene>
      )}
    </Layer>
  );
}

interface StepProps {
  icon: IconName;
  /**
   * Names the button for assistive technology, as it shows nothing but an icon.
   */
  label: string;
  isMain?: boolean;
  onPress: () => void;
}

/**
 * `main` comes last in the style list, so its fill replaces the one from `round`.
 */
const Step = ({ icon, label, isMain, onPress }: StepProps) => (
  <Touch label={label} onPress={onPress}>
    <View style={[styles.step, styles.round, isMain && styles.main]}>
      <Icon name={icon} size={20} />
    </View>
  </Touch>
);

/**
 * The marked dot only overrides width and colour: 6 becomes 20, while the height of 6 and the
 * radius of 3 remain and make it a pill. The cast to `object` lets `outlineStyle: 'none'` past the
 * style types; it hides the browser's outline on the words, which `tabIndex={-1}` makes focusable
 * by code.
 */
const styles = StyleSheet.create({
  skip: { position: 'absolute', right: edge },
  words: { minHeight: 60, marginTop: space.xl, outlineStyle: 'none' } as object,
  steps: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: space.xxl,
    marginBottom: -space.s,
  },
  step: { width: 48, height: 48 },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite,
  },
  main: { backgroundColor: Colors.active },
  dots: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.blueGrey2 },
  current: { width: 20, backgroundColor: Colors.active },
});
