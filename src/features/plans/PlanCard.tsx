import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { sportOf } from '../../rules/sports';
import { opens } from '../../shell/opens';
import { Icon } from '../../ui/Icon';
import { Pressable } from '../../ui/Pressable';
import { Text } from '../../ui/Text';
import { Colors, Fonts, radius, space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { planKinds, planView, type ListedPlan, type PlanKind } from './planKinds';

// A club's page keeps its orange for booking a court.
// `part` is a card's width in that of the window.
export const cardSizes = {
  strip: { part: 0.33, height: 135, padding: 10, name: 14, price: 16, button: 26, fill: Colors.opwhite },
  catalogue: { part: 0.43, height: 160, padding: 12, name: 16, price: 20, button: 32, fill: Colors.active },
  price: { part: 0.28, height: 105, padding: 10, name: 14, price: 18 },
};

interface Of {
  kind: PlanKind;
  plan: ListedPlan;
}

// Leads to the page on which the plan is bought.
export function PlanCard({ clubId, size, kind, plan }: Of & { clubId: string; size: 'strip' | 'catalogue' }) {
  const { height, padding, name, button, fill } = cardSizes[size];
  const { sport } = planView(kind, plan);
  return (
    <View style={[styles.card, { height, padding }, plan.current_membership && styles.current]}>
      <Words kind={kind} plan={plan} size={size} caption={plan.name} />
      {sport && (
        <View style={[styles.sport, { top: padding, right: padding }]}>
          <Icon name={sportOf(sport).icon} size={16} />
        </View>
      )}
      <View style={styles.open}>
        <Touch
          label={`View Details: ${plan.name ?? planKinds[kind].noun}`}
          height={button}
          onPress={opens(planKinds[kind].details, { id: clubId, membershipId: plan._id })}
        >
          <View style={[styles.button, { height: button, backgroundColor: fill }]}>
            <Text style={[styles.medium, { fontSize: name - 2 }]}>View Details</Text>
          </View>
        </Touch>
      </View>
    </View>
  );
}

// One of those to choose from, on that page.
export function PriceCard({
  kind,
  plan,
  isChosen,
  onPress,
}: Of & { isChosen: boolean; onPress: () => void }) {
  const { height, padding } = cardSizes.price;
  const caption = kind === 'pass' ? plan.duration?.replace('_', ' ') : plan.name;
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[
        styles.card,
        { height, padding },
        isChosen && styles.chosen,
        plan.current_membership && styles.current,
      ]}
    >
      <Words kind={kind} plan={plan} size="price" caption={caption} />
      {kind === 'pass' && <Text style={styles.spoken}>{plan.name}</Text>}
      {isChosen && (
        <View style={styles.mark}>
          <Icon name="check" size={14} />
        </View>
      )}
    </Pressable>
  );
}

function Words({ kind, plan, size, caption }: Of & { size: keyof typeof cardSizes; caption?: string }) {
  const { toPay, before } = planView(kind, plan);
  const { part, padding, name, price } = cardSizes[size];
  const room = useWindowDimensions().width * part - 2 * (padding + border);
  // A price is never cut: a long one is written smaller. A figure is at most 0.6 of its size wide.
  const whole = (text: string, largest: number) => ({
    fontSize: Math.min(largest, room / (0.6 * text.length)),
  });
  const [due, regular] = [`₹${toPay}/-`, before === undefined ? '' : `₹${before}/-`];
  return (
    <>
      <Text look="note" tone="second">
        {plan.current_membership ? 'Current' : 'Buy'}
      </Text>
      <Text lines={1} style={[styles.medium, styles.name, { fontSize: name, lineHeight: name + 6 }]}>
        {caption}
      </Text>
      <Text look="note" tone="second" lines={1} style={[styles.before, whole(regular, 12)]}>
        {regular}
      </Text>
      <Text lines={1} style={[styles.price, whole(due, price), { lineHeight: price + 6 }]}>
        {due}
      </Text>
    </>
  );
}

const border = 2;

const styles = StyleSheet.create({
  card: {
    borderWidth: border,
    borderRadius: radius.card,
    borderColor: Colors.cardBorder,
    backgroundColor: Colors.card,
  },
  chosen: { backgroundColor: '#21425A' },
  current: { borderColor: Colors.active },
  medium: { fontFamily: Fonts.medium },
  name: { flexGrow: 1, textTransform: 'capitalize' },
  before: { minHeight: 16, textDecorationLine: 'line-through' },
  price: { fontFamily: Fonts.semiBold },
  // Several passes may last a month: the ear gets the name too.
  spoken: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
  sport: { position: 'absolute' },
  open: { marginTop: space.s },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.cell },
  mark: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: radius.round,
    borderColor: Colors.white,
    backgroundColor: Colors.active,
  },
});
