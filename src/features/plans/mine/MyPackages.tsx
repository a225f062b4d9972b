/*
 * Shows one of the user's passes with its total on the card, the used hours in the ring and the
 * remaining ones below it. The foot gives the expiry and opens the history in a sheet. All hours
 * come from the pass itself through the same calculation, so the figures on the page fit together.
 */
import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../../rules/clubTime';
import { getUserPackagesPurchased } from '../../../services/plans';
import { useServiceQuery } from '../../../shell/load';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Emphasis } from '../../../ui/Emphasis';
import { Sheet } from '../../../ui/layers/Sheet';
import { useLayer } from '../../../ui/layers/useLayer';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import type { BoughtPlan } from '../planPeriod';
import { BoughtPage, oneOf } from './BoughtPage';
import { PassHistory } from './PassHistory';
import { passUsage } from './usage';
import { UsageGauge } from './UsageGauge';

export function MyPackages({ id }: { id: string }) {
  const userId = useUser()?._id ?? '';
  // The page and its foot share this result; the foot appears when the pass has been found, so the
  // history has a pass to ask for.
  const found = oneOf(useServiceQuery(getUserPackagesPurchased, [userId]), id);
  return (
    <BoughtPage
      of={found}
      name="Your pass"
      card={pass => ({
        title: (
          <>
            <Emphasis weight="bold" color={Colors.active}>
              {pass.package_id?.name}
            </Emphasis>{' '}
            Pass
          </>
        ),
        lines: [`Total: ${passUsage(pass).total}`],
      })}
      gauge={pass => <Hours {...passUsage(pass)} />}
      foot={found.data && <Foot userId={userId} pass={found.data} />}
    />
  );
}

/**
 * From 240 degrees over 241 the ring ends at 121, leaving its opening centred on the foot, where
 * the line "Available" stands.
 */
const Hours = ({ share, used, left }: ReturnType<typeof passUsage>) => (
  <>
    <UsageGauge share={share} from={240} sweep={241} label="Used" value={used} />
    <Text look="entry" tone="second" style={styles.left}>
      Available <Emphasis weight="semiBold">{left}</Emphasis>
    </Text>
  </>
);

function Foot({ userId, pass }: { userId: string; pass: BoughtPlan }) {
  // Whether the sheet is open is kept here, and is lost when the foot goes. The sheet does not
  // scroll by itself, because the history holds its own list.
  const history = useLayer();
  return (
    <View style={styles.foot}>
      <Text tone="second" center>
        Expires on: <Emphasis>{clubTime(pass.package_expiry_date, 'DD/MM/YYYY')}</Emphasis>
      </Text>
      <Button title="View History" look="outline" onPress={history.open} />
      <Sheet
        title="Pass History"
        hasCloseIcon
        mask="#000000AA"
        height={0.71}
        scroll={false}
        isOpen={history.isOpen}
        onClose={history.close}
      >
        <PassHistory userId={userId} pass={pass} />
      </Sheet>
    </View>
  );
}

/**
 * The negative margin pulls "Available" up into the opening of the ring.
 */
const styles = StyleSheet.create({ left: { marginTop: -space.xl }, foot: { gap: space.m } });
