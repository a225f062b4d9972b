/*
 * Lays the feature lists of all plans of one kind on top of each other and lets just the chosen
 * one be seen and touched. The parent passes the plans and the choice; nothing is kept in state
 * here, so a new choice merely swaps which layer is transparent. Each layer is guarded by itself
 * and holds an optional sale end above the plan's heading, allowance and checklist. A separate
 * outline draws four empty rows in the same row style.
 */
import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../../rules/clubTime';
import { Emphasis } from '../../../ui/Emphasis';
import { Guard } from '../../../ui/Guard';
import { Icon } from '../../../ui/Icon';
import { Outline } from '../../../ui/Outline';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { allowanceOf, type ListedPlan, type PlanKind } from '../planKinds';

interface Props {
  kind: PlanKind;
  plans: readonly ListedPlan[];
  /**
   * Compared by identity, so it has to be an object out of `plans`: an equal copy, or undefined,
   * leaves every layer unseen.
   */
  chosen?: ListedPlan;
}

// What the chosen plan gives. The others lie unseen in the same place: the cards below stay under the finger.
export function Features({ kind, plans, chosen }: Props) {
  // One pass with an end date gives all of them the line, so headings keep the same height when
  // the choice moves between a dated and an undated pass.
  const hasEnds = kind === 'pass' && plans.some(({ end_date }) => end_date);
  return (
    <View style={styles.pile}>
      {plans.map(plan => (
        <View
          key={plan._id}
          aria-hidden={plan !== chosen}
          style={[styles.plan, plan !== chosen && styles.unseen]}
        >
          <Guard of={plan}>
            {hasEnds && <SaleEnd end={plan.end_date} />}
            <Lines kind={kind} plan={plan} />
          </Guard>
        </View>
      ))}
    </View>
  );
}

/**
 * Without a date the text is empty but still takes its minimum height of 16.
 */
const SaleEnd = ({ end }: { end?: string }) => (
  <Text look="note" tone="second" center style={styles.end}>
    {end && (
      <>
        Pass available for purchase till{' '}
        <Emphasis weight="bold" color={Colors.active}>
          {clubTime(end, 'Do MMM, YYYY')}
        </Emphasis>
      </>
    )}
  </Text>
);

/**
 * A pass named "Gold" reads "Gold Pass" with the accent on "Pass"; a membership has its own name
 * in the accent.
 */
const Lines = ({ kind, plan }: { kind: PlanKind; plan: ListedPlan }) => (
  <>
    <View style={styles.head}>
      <Text role="heading" look="heading" style={[styles.words, styles.title]}>
        {kind === 'pass' && `${plan.name ?? ''} `}
        <Emphasis weight="semiBold" color={Colors.active}>
          {kind === 'pass' ? 'Pass' : plan.name}
        </Emphasis>
      </Text>
      <Text look="strong">{allowanceOf(kind, plan)}</Text>
    </View>
    {plan.description?.map(({ name, active }, at) => (
      <View key={at} style={styles.line}>
        <Text tone={active ? 'first' : 'third'} style={styles.words}>
          {name}
        </Text>
        <View accessible role="img" aria-label={active ? 'Included' : 'Not included'}>
          <Icon name={active ? 'check' : 'x'} size={20} color={active ? Colors.beginner : Colors.blueGrey} />
        </View>
      </View>
    ))}
  </>
);

/**
 * The widths double as keys, so they must stay different from each other.
 */
export const FeaturesOutline = () => (
  <View>
    {(['50%', '70%', '60%', '40%'] as const).map(width => (
      <View key={width} style={styles.line}>
        <Outline width={width} />
      </View>
    ))}
  </View>
);

/**
 * Full width and a right margin of -100% cancel out: each plan takes no room in the row, and the
 * next starts at the same left edge. The row is as high as its tallest plan, whichever is chosen.
 */
const styles = StyleSheet.create({
  pile: { flexDirection: 'row', marginBottom: space.xs },
  plan: { width: '100%', marginRight: '-100%' },
  unseen: { opacity: 0, pointerEvents: 'none' },
  end: { minHeight: 16, marginTop: -space.xs, marginBottom: space.s },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginVertical: space.xs },
  title: { textTransform: 'capitalize' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 40,
    paddingVertical: space.xs,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  words: { flex: 1 },
});
