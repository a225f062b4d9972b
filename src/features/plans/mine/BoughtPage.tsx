/*
 * Draws the page of one plan that the user has, be it a pass or a membership. The caller picks the
 * plan out of a loaded list by id and passes functions for the card and the gauge, which run once
 * the plan is there. Loading, failure and "not found" are left to the shared loader, with an
 * outline shaped like the finished page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import planCard from '../../../../assets/art/plan-card.svg';
import type { Loading } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { goBack } from '../../../shell/navigate';
import { Avatar } from '../../../ui/Avatar';
import { EmptyList } from '../../../ui/EmptyList';
import { Gradient } from '../../../ui/Gradient';
import { Outline } from '../../../ui/Outline';
import { Photo } from '../../../ui/Photo';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../../ui/theme';
import type { BoughtPlan } from '../planPeriod';

// One of a list, by its id: the services have no call for a single one. Null when it is not among them.
export const oneOf = (list: Loading<BoughtPlan[]>, id: string): Loading<BoughtPlan | null> => ({
  ...list,
  data: list.data && (list.data.find(({ _id }) => _id === id) ?? null),
});

interface Props {
  /**
   * Undefined data means not loaded yet; null means that the list came without this id.
   */
  of: Loading<BoughtPlan | null>;
  name: string; // "Your pass"
  /**
   * The lines serve as keys on the card, so no two may be equal.
   */
  card: (plan: BoughtPlan) => { title: ReactNode; lines: string[] };
  gauge: (plan: BoughtPlan) => ReactNode;
  foot?: ReactNode;
}

// A plan that the user has: its club, its card, and how much of it is used.
export function BoughtPage({ of, name, card, gauge, foot }: Props) {
  // While a plan is shown or awaited a small gap below the status bar is enough, since the club is
  // centred beside the back button's row. A message of failure or absence is moved down by the
  // height of a header.
  const { top } = useSafeAreaInsets();
  return (
    <Screen overPicture name={name} onBack={goBack} onRefresh={of.refresh} foot={foot}>
      <View style={{ height: top + (of.data || of.isLoading ? space.xs : height.header) }} />
      <Loaded
        of={of}
        name={name}
        outline={<Waiting />}
        empty={<EmptyList message={`${name} was not found`} />}
      >
        {plan => (
          <>
            <Club club={plan.facility_id} />
            <PlasticCard {...card(plan)} />
            <View style={styles.gauge}>{gauge(plan)}</View>
          </>
        )}
      </Loaded>
    </Screen>
  );
}

/**
 * The club may be missing from the plan; name, picture and address are then left undefined.
 */
const Club = ({ club }: { club: BoughtPlan['facility_id'] }) => (
  <View style={styles.club}>
    <Avatar name={club?.name} picture={club?.logo} size={55} />
    <View>
      <Text look="strong" lines={2} center style={styles.name}>
        {club?.name}
      </Text>
      <Text tone="second" lines={2} center>
        {club?.address}
      </Text>
    </View>
  </View>
);

/**
 * Taken from the window's height to find what is left for the card.
 */
const beside = 515; // for all else that stands on the page

// As a bank's, and lower where the window is.
function Plastic({ children }: { children?: ReactNode }) {
  // A window of 390 by 844 allows 221 by width and 329 by height, so the card is 221 high. At 375
  // by 667 the height allows just 152, and that wins. As a minimum it still lets a long title
  // stretch the card.
  const { width, height } = useWindowDimensions();
  const minHeight = Math.min((0.9 * width) / 1.586, height - beside);
  return <View style={[styles.card, { minHeight }]}>{children}</View>;
}

/**
 * Picture and gradient come first and so lie beneath the text. The gradient appends two hex digits
 * of opacity to the colour, which must therefore be written as six digits; it ends opaque behind
 * the lines at the foot.
 */
const PlasticCard = ({ title, lines }: ReturnType<Props['card']>) => (
  <Plastic>
    <Photo source={planCard} style={StyleSheet.absoluteFill} />
    <Gradient
      down
      colors={[`${Colors.bluebg}00`, `${Colors.bluebg}10`, `${Colors.bluebg}D0`, Colors.bluebg]}
    />
    <Text role="heading" look="title" lines={3} style={styles.title}>
      {title}
    </Text>
    {lines.map(line => (
      <Text key={line} look="entry">
        {line}
      </Text>
    ))}
  </Plastic>
);

/**
 * Uses the same card and the same minimum height for the club, so that little moves when the plan
 * arrives.
 */
const Waiting = () => (
  <View role="progressbar" aria-label="Loading" style={styles.waiting}>
    <View style={styles.club}>
      <Outline width={55} height={55} />
      <Outline width={140} height={14} />
      <Outline width={200} />
    </View>
    <Plastic />
  </View>
);

const styles = StyleSheet.create({
  club: { minHeight: 109, alignItems: 'center', gap: space.s, paddingHorizontal: space.xxl },
  name: { marginBottom: 2, fontFamily: Fonts.semiBold },
  card: {
    justifyContent: 'flex-end',
    marginTop: space.s,
    padding: space.l,
    overflow: 'hidden',
    borderRadius: radius.card,
    backgroundColor: Colors.opwhite,
  },
  title: { textTransform: 'capitalize' },
  gauge: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingTop: space.l },
  waiting: { gap: space.m },
});
