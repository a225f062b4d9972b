/*
 * Shows the result of a plan purchase from the parameters that the buying flow hands over, and
 * logs the sale. With payment details it draws the club, the status and the amounts split into
 * base, GST and total; without them it sends the user on to the profile. The split is worked out
 * anew from the charged paise, so the screen and the logged revenue rest on the same number.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { calculateSettlement, formatRupees, toRupees } from '../../../rules/money';
import { shortId } from '../../../rules/shortId';
import type { PlanClub } from '../../../services/plans';
import { logSale, logStep } from '../../../shell/analytics';
import { Elsewhere } from '../../../shell/Elsewhere';
import { endIn } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Card } from '../../../ui/Card';
import { Facts } from '../../../ui/Facts';
import { Line } from '../../../ui/Line';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Successfull } from '../../../ui/Successfull';
import { space } from '../../../ui/theme';
import { ClubHeader } from '../../clubs';
import { AmountCard } from '../../payments';
import { planKinds, type PlanKind } from '../planKinds';

interface Paid {
  /**
   * For a pass the order's id where there is one, otherwise the id of the purchase.
   */
  _id: string;
  partner_amount: number; // paise that were charged
}

/**
 * Both may be absent: without a provider the club header gets undefined, without payment details
 * nothing is confirmed or logged.
 */
export interface PlanBought {
  provider?: PlanClub;
  payment_details?: Paid;
}

// What was bought stands on the player's own profile.
const toProfile = () => endIn('Profile', 'Accounts');

export const PlanConfirmation = ({ kind, provider, payment_details }: PlanBought & { kind: PlanKind }) =>
  payment_details ? (
    <Confirmed kind={kind} club={provider} {...payment_details} />
  ) : (
    <Elsewhere go={toProfile} />
  );

/**
 * A component of its own, so that the settlement and the logging effect run just when there is a
 * payment.
 */
function Confirmed({ kind, club, _id, partner_amount }: Paid & { kind: PlanKind; club?: PlanClub }) {
  const { noun, plural, events } = planKinds[kind];
  // All three are paise. Of 99900 charged, 15239 are GST, and the charged sum already contains it.
  const { baseAmount, gstAmount, partnerAmount } = calculateSettlement(partner_amount);

  // The dependencies are constants of the kind and a plain number, so drawing the screen again
  // with the same purchase does not log the sale twice.
  useEffect(() => {
    const revenue = toRupees(partnerAmount);
    logStep(events.confirmed);
    logStep('PURCHASE', { af_currency: 'INR', af_revenue: revenue, product: events.product });
    logSale('Purchased', revenue, noun);
  }, [events, noun, partnerAmount]);

  // A pass shows its id in full, a membership the short form after "#".
  return (
    <Screen name={`${noun} Confirmed`} foot={<Button title={`Go To ${plural}`} onPress={toProfile} />}>
      <Successfull
        title={`Yay! ${noun} Confirmed`}
        description={`Your ${noun} ID is ${kind === 'pass' ? _id : `#${shortId(_id)}`}`}
      />
      <Section title={`${noun} Summary`}>
        <Card style={styles.card}>
          <ClubHeader club={club} hasLogo />
          <Line />
          <Facts facts={[{ label: 'Payment Status:', value: 'Success', isStatus: true }]} />
        </Card>
      </Section>
      <Section title="Amount Paid">
        <AmountCard
          lines={[
            { label: noun, amount: formatRupees(baseAmount) },
            { label: 'GST(18%)', amount: formatRupees(gstAmount) },
            { label: 'Total', amount: formatRupees(partnerAmount), above: 'line', isTotal: true },
          ]}
        />
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({ card: { gap: space.m } });
