import { StyleSheet, View } from 'react-native';

import { isUsable } from '../../../rules/plans';
import { getUserPackageByFacility } from '../../../services/plans';
import { usePrice } from '../../../shell/load';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, space } from '../../../ui/theme';
import { planKinds, type ListedPlan, type PlanKind } from '../planKinds';
import { useBuying } from './useBuying';
import { useOffer } from './useOffer';

interface Props {
  kind: PlanKind;
  clubId: string;
  plan?: ListedPlan;
}

// No second pass is sold beside a usable one, so the user's own are asked for like a price: anew each time.
export function BuyButton({ kind, clubId, plan }: Props) {
  const userId = useUser()?._id ?? '';
  const isPass = kind === 'pass';
  const offer = useOffer(kind, clubId);
  const own = usePrice(getUserPackageByFacility, [{ userId, facilityId: clubId }], {
    when: isPass && clubId !== '',
  });
  const { buy, isPaying } = useBuying(kind, clubId);
  const passes = own.data ?? [];
  const hasOne = passes.some(pass => isUsable(pass));

  if (!isPaying && (offer.failure || own.failure)) {
    return (
      <View style={styles.foot}>
        <Text role="alert" tone="second" center>
          {offer.failure ? 'The present prices' : 'Your passes at this club'} did not load.
        </Text>
        <Button title="Try Again" look="outline" onPress={(offer.failure ? offer : own).refresh} />
      </View>
    );
  }
  return (
    <View style={styles.foot}>
      {hasOne && (
        <Text tone={Colors.green} center style={styles.notice}>
          Package active for this facility!!
        </Text>
      )}
      <Button
        title={`Buy ${planKinds[kind].noun}`}
        busy={offer.isLoading || isPaying || (isPass && own.isLoading)}
        disabled={hasOne}
        onPress={() =>
          buy(
            plan,
            passes.map(({ _id }) => _id),
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { gap: space.s }, notice: { fontFamily: Fonts.bold } });
