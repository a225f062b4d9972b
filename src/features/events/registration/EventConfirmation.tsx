/*
 * Shows one registration in two guises. With the amounts from the checkout it confirms a booking
 * just made; without them it is the details page of an earlier entry and asks the service what was
 * paid. `EventConfirmation` finds the registration and picks the screen around it, and `Entry`
 * lays out the same sections for both.
 */
import { useEffect } from 'react';

import { openOutside } from '../../../platform/links';
import {
  myEventDetailsCalculation,
  type Registration,
  type RegistrationAmounts,
} from '../../../services/events';
import { logSale } from '../../../shell/analytics';
import { Elsewhere } from '../../../shell/Elsewhere';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { endWith, goBack } from '../../../shell/navigate';
import { useWithoutNotice } from '../../../shell/useWithoutNotice';
import { Button } from '../../../ui/Button';
import { IconButton } from '../../../ui/IconButton';
import { useScreenFocus } from '../../../ui/layers/navigation';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Successfull } from '../../../ui/Successfull';
import { Colors } from '../../../ui/theme';
import { AmountCard, priceLines } from '../../payments';
import type { Amounts } from '../checkout/entryPrice';
import { Organiser } from '../Organiser';
import { isUnpaid } from '../standing';
import { VenueCard } from '../VenueCard';
import { directionsLink } from '../venueLinks';
import { EnteredCategories } from './EnteredCategories';
import { EventBlock } from './EventBlock';
import { RegisteredPlayers } from './RegisteredPlayers';
import { useRegistration } from './useRegistration';

export interface RegistrationPage {
  id: string; // of the registration
  amountData?: Amounts; // what the checkout showed: with it the page confirms the entry
}

const toMyEvents = () => endWith('myEvents');

// One entry to a club event, with categories or without.
export default function EventConfirmation({ id, amountData }: RegistrationPage) {
  const registration = useRegistration(id);
  const isInUse = useScreenFocus();
  const total = Number(amountData?.total ?? 0);

  // `String` lets the test run on a notice without `tournamentDetails`, where calling `includes`
  // on undefined would throw.
  useWithoutNotice(({ tournamentDetails }) => String(tournamentDetails).includes(id));
  // Tied to the total, so drawing the page again with the same amount does not log the sale a
  // second time.
  useEffect(() => logSale('Purchased', total, 'Tournament'), [total]);

  // Null is told apart from data that is merely not there yet, and leads the player to their
  // events. The focus check keeps a page that is not in use from navigating.
  if (registration.data === null && isInUse) return <Elsewhere go={toMyEvents} />;
  // The key makes another registration start afresh, so edit mode or a crossed-out partner does
  // not carry over from the one before.
  const entry = (
    <Loaded of={registration} name="Your registration" outline={<Outlines count={4} />}>
      {found => <Entry key={id} registration={found} amountData={amountData} />}
    </Loaded>
  );
  // The confirmation gets no way back and no refresh, only the button to the player's events.
  return amountData ? (
    <Screen name="Booking Confirmed" foot={<Button title="Go To My Events" onPress={toMyEvents} />}>
      <Successfull title="Booking Confirmed." description="See you on court soon!" />
      {entry}
    </Screen>
  ) : (
    <Screen title="Event Details" onBack={goBack} onRefresh={registration.refresh}>
      {entry}
    </Screen>
  );
}

function Entry({ registration: known, amountData }: { registration: Registration; amountData?: Amounts }) {
  // The list at hand may be from before the payment.
  const registration = amountData ? { ...known, payment_status: 'Completed' } : known;
  const { _id, tournament: event, team, selected_category = [] } = registration;
  // Amounts from the checkout make this query needless, so it is held back. Further down they are
  // laid over its `data`, which gives `Loaded` the same shape in both cases.
  const paid = useServiceQuery(myEventDetailsCalculation, [_id], { when: !amountData });
  // The registration's own venue comes first here, while the directions link prefers the event's
  // and uses this one only as a fallback.
  const venue = registration.venue ?? event?.venue;
  // An entry with chosen categories is priced as a package and gets the categories section; an
  // empty or missing list means a plain entry.
  const isPackage = selected_category.length > 0;
  return (
    <>
      <EventBlock registration={registration} />
      <Organiser organizer={event?.organizer ?? registration.organizer} />
      {venue && (
        <VenueCard
          venue={{ ...venue, poc: undefined }}
          action={
            <IconButton
              icon="navigation-arrow"
              filled
              label="Directions"
              look="round"
              color={Colors.active}
              onPress={() => openOutside(directionsLink(event?.venue ?? venue))}
            />
          }
        />
      )}
      <RegisteredPlayers registration={registration} isConfirmation={amountData !== undefined} />
      {isPackage && <EnteredCategories registration={registration} />}
      <Section title={isUnpaid(registration) ? 'Amount' : 'Amount Paid'}>
        <Loaded
          of={{ ...paid, data: amountData ?? (paid.data && amountsOf(paid.data)) }}
          name="The amounts"
          outline={<AmountCard />}
        >
          {amounts => <AmountCard lines={priceLines(amounts, { isPackage, players: team ? '2' : '1' })} />}
        </Loaded>
      </Section>
    </>
  );
}

/**
 * The names shift on the way: the service's `sub_total` becomes `total`, and its `total` becomes
 * `grandtotal`. An answer with 600 and 708 gives a `total` of 600 and a `grandtotal` of 708. A
 * missing discount counts as 0.
 */
const amountsOf = ({
  registration_fee,
  discountamount = 0,
  gst,
  sub_total,
  total,
}: RegistrationAmounts): Amounts => ({
  price: registration_fee,
  discount: discountamount,
  gst,
  total: sub_total,
  grandtotal: total,
});
