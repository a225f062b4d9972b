import { StyleSheet, View } from 'react-native';

import { opens } from '../../shell/opens';
import { Card } from '../../ui/Card';
import { SportMark } from '../../ui/SportMark';
import { Text } from '../../ui/Text';
import { Colors, Fonts, radius, space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { planKinds, planView, type ListedPlan, type PlanKind } from './planKinds';

interface Props {
  clubId: string;
  kind: PlanKind;
  plan: ListedPlan;
}

export function PlanCard({ clubId, kind, plan }: Props) {
  const { toPay, before, sport } = planView(kind, plan);
  const isCurrent = plan.current_membership;
  const open = opens(planKinds[kind].details, { id: plan._id, facilityId: clubId });
  return (
    <Card flush style={[styles.card, isCurrent && styles.current]}>
      <Text look="note" tone="third">
        {isCurrent ? 'Current' : 'Buy'}
      </Text>
      <Text lines={1} style={styles.name}>
        {plan.name}
      </Text>
      <Text look="note" tone="third" style={styles.before}>
        {before !== undefined && `₹${before}/-`}
      </Text>
      <Text look="strong" style={styles.price}>
        ₹{toPay}/-
      </Text>
      {sport && (
        <View style={styles.sport}>
          <SportMark sport={sport} size={16} />
        </View>
      )}
      {open && (
        <View style={styles.open}>
          <Touch label={`View Details: ${plan.name}`} height={26} onPress={open}>
            <View style={styles.button}>
              <Text look="note">View Details</Text>
            </View>
          </Touch>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 10, borderWidth: 2, borderColor: Colors.cardBorder },
  current: { borderColor: Colors.active },
  name: { fontFamily: Fonts.medium, textTransform: 'capitalize' },
  before: { minHeight: 16, marginTop: 3, textDecorationLine: 'line-through' },
  price: { fontFamily: Fonts.semiBold },
  sport: { position: 'absolute', top: 10, right: 10 },
  open: { marginTop: space.s },
  button: {
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.cell,
    backgroundColor: Colors.opwhite,
  },
});
