import { StyleSheet } from 'react-native';

import { formatRupees, toPaise } from '../../../rules/money';
import { isUsable, shortestBooking } from '../../../rules/plans';
import { getFacilityById } from '../../../services/clubs';
import { getUserPackageByFacility } from '../../../services/plans';
import { usePrice, useServiceQuery } from '../../../shell/load';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Text } from '../../../ui/Text';
import { Colors, Fonts } from '../../../ui/theme';
import { useNow } from '../../../ui/useNow';
import { DueNow } from '../../payments';
import { planKinds, planView, type ListedPlan, type PlanKind } from '../planKinds';
import { useBuying } from './useBuying';
import { useOffer } from './useOffer';

interface Props {
  kind: PlanKind;
  clubId: string;
  plan?: ListedPlan;
}

// No second pass is sold beside one that still pays for a booking, so the user's own are asked for like a price: anew each time.
export function BuyButton({ kind, clubId, plan }: Props) {
  const userId = useUser()?._id ?? '';
  const isPass = kind === 'pass';
  const offer = useOffer(kind, clubId);
  const when = isPass && clubId !== '';
  const own = usePrice(getUserPackageByFacility, [{ userId, facilityId: clubId }], { when });
  const club = useServiceQuery(getFacilityById, [clubId], { when });
  const { buy, isPaying } = useBuying(kind, clubId);
  const passes = own.data ?? [];
  const now = new Date(useNow());
  const needed = club.data ? shortestBooking(club.data) : 0;
  const hasOne = !club.isLoading && passes.some(pass => isUsable(pass, now) && pass.total_min >= needed);

  if (!isPaying && (offer.failure || own.failure)) {
    return (
      <>
        <Text role="alert" tone="second" center>
          {offer.failure ? 'The present prices' : 'Your passes at this club'} did not load.
        </Text>
        <Button title="Try Again" look="outline" onPress={(offer.failure ? offer : own).refresh} />
      </>
    );
  }
  return (
    <>
      {hasOne ? (
        <Text tone={Colors.green} center style={styles.notice}>
          Package active for this facility!!
        </Text>
      ) : (
        <DueNow amount={plan && formatRupees(toPaise(planView(kind, plan).toPay))} />
      )}
      <Button
        title={`Buy ${planKinds[kind].noun}`}
        busy={offer.isLoading || isPaying || (isPass && (own.isLoading || club.isLoading))}
        disabled={hasOne}
        onPress={() =>
          buy(
            plan,
            passes.map(({ _id }) => _id),
          )
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ notice: { fontFamily: Fonts.bold } });
