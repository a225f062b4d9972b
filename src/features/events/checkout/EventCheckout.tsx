/*
 * Takes a player through paying for a club event, from loading it to the confirmation page.
 * `WhenKnown` waits until user, event and standing are all there, and `Checkout` then works
 * without checking for them. There the choices become an entry, the entry a price request, and the
 * amounts in the answer the sum to pay. A payment without a result refreshes prices and standing;
 * a successful one leads on to the confirmation.
 */
import { sinks } from '../../../platform/analytics';
import type { User } from '../../../services/accounts';
import { getTournamentById, type ClubEvent, type InvitedPartner } from '../../../services/events';
import { logSale, logStep } from '../../../shell/analytics';
import { usePrice, useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { endWith, goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { useWithoutNotice } from '../../../shell/useWithoutNotice';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import {
  ApplyCoupons,
  Payable,
  PaymentInfo,
  PriceDue,
  priceLines,
  PrivacyPolicy,
  usePayment,
} from '../../payments';
import { hasCategories, type Standing } from '../standing';
import { useLastAnswer } from '../useLastAnswer';
import { useStanding } from '../useStanding';
import { CategoryChoice, ExtraCategories } from './CategoryChoice';
import { entryOf, problemWith } from './choices';
import { noPrice, priceEntry, priceRequest, type Amounts } from './entryPrice';
import { entryPurchase } from './entryPurchase';
import { EntryPlayers } from './EntryPlayers';
import { Settled } from './Settled';
import { useChoices } from './useChoices';

interface Props {
  id: string;
  invited?: InvitedPartner;
}

// For a club event, with categories or without.
export default function EventCheckout(props: Props) {
  // The key makes a new event start afresh, so choices and an invited partner never carry over
  // from one `id` to another.
  return <WhenKnown key={props.id} {...props} />;
}

function WhenKnown({ id, invited }: Props) {
  const user = useUser();
  const page = useServiceQuery(getTournamentById, [id]);
  const event = page.data?.event;
  const { check, standing } = useStanding(event);
  if (user && event && standing) {
    return (
      <Checkout
        {...{ user, event, standing, invited }}
        lookAgain={() => Promise.all([page.refresh(), check.refresh()])}
      />
    );
  }
  // The page waits for one query at a time: first the event, then the standing, which depends on
  // it.
  return (
    <Screen title="Confirm" onBack={goBack}>
      <Loaded<unknown> of={event ? check : page} name="The event" outline={<Outlines />}>
        {() => null}
      </Loaded>
    </Screen>
  );
}

interface CheckoutProps extends Pick<Props, 'invited'> {
  user: User;
  event: ClubEvent;
  standing: Standing;
  lookAgain: () => unknown;
}

/**
 * Shown until a category is chosen. It is never paid: `enter` stops at the missing category first.
 */
const nothingChosen: Amounts = { price: 0, discount: 0, gst: 0, total: 0, grandtotal: 0 };

function Checkout({ user, event, standing, invited, lookAgain }: CheckoutProps) {
  const byCategory = hasCategories(event);
  const [choices, choose] = useChoices(byCategory, invited);
  // `entryOf` tells the two kinds of event apart by whether it gets a list. An empty list still
  // means categories, so only an event without them may pass undefined.
  const entry = entryOf(choices, byCategory ? standing.left : undefined);
  const isPriced = !byCategory || entry.category !== undefined;
  const prices = usePrice(priceEntry, [priceRequest(event._id, entry)], { when: isPriced });
  // The price request says nothing about the partner, because the answer holds both prices. Going
  // solo or adding a partner just picks the other one.
  const players = entry.isForTwo ? 'two' : 'one';
  const amounts = prices.data?.[players];
  // Serves only the coupon box, for its total and whether it shows. What is paid comes from
  // `amounts`.
  const lastAmounts = useLastAnswer(prices)?.[players];
  const { pay, isPaying } = usePayment();
  useWithoutNotice(({ notificationFor }) => notificationFor === 'EVENT_REGISTRATION_SUCCESSFUL', {
    when: isPaying,
  });

  // Problems with the entry come before the missing price, so the player is told what to choose; a
  // missing price alone ends the attempt silently. `amounts` stays the same for the whole call, so
  // the confirmation gets the figures that were sent to payment even if prices reload meanwhile.
  async function enter() {
    if (!byCategory) sinks.marketing('Event Pay', {});
    const problem = problemWith(entry);
    if (problem) return errorToast(problem);
    if (!amounts) return;
    const bought = await pay({
      ...entryPurchase({ tournament_id: event._id, user_id: user._id }, entry, amounts.grandtotal),
      onStep: step =>
        step === 'opened'
          ? logStep('INITIATE_CHECKOUT')
          : logSale('Initiated_Checkout', byCategory ? 0 : Number(amounts.price), 'Tournament'),
    });
    if (!bought) return Promise.all([prices.refresh(), lookAgain()]); // without an answer it may be entered all the same
    // Free entries and entries by category are not logged as completed.
    if (bought.amount > 0 && !byCategory) {
      logStep('EVENT_COMPLETE', { af_currency: 'INR', af_revenue: Number(amounts.grandtotal) });
    }
    const page = byCategory ? 'EventConfirmationPackage' : 'EventConfirmation';
    if (bought.isInFront) endWith(page, { id: bought.id, amountData: amounts });
  }

  // Looks for the chosen id itself, not `entry.category`, which turns undefined as soon as the
  // category is no longer in `standing.left`. After a payment without an answer, the refreshed
  // standing can thus switch the page to "already registered".
  const isEntered =
    standing.is === 'registered' || standing.held.some(({ _id }) => _id === choices.categoryId);
  // An answer may hold a price for one player and none for two. With a partner that becomes the
  // `noPrice` failure and disables the button; going solo brings the price back.
  const shown = {
    ...prices,
    data: isPriced ? amounts : nothingChosen,
    failure: prices.data && !amounts ? noPrice : prices.failure,
  };
  const linesOf = (price: Amounts) =>
    priceLines(price, { isPackage: byCategory, players: entry.isForTwo ? '2' : '1' });
  // Matters only with a category chosen: an event without categories always offers coupons. An
  // applied coupon keeps its box even when it brings the total to 0, so that it can still be
  // removed.
  const costs = Number(entry.fee?.discount) > 0 || Number(lastAmounts?.total ?? event.price) > 0;
  // A standing that turns to closed during a payment doesn't replace the pay button. Before a
  // category is chosen the button is neither busy nor disabled, so that pressing it can say what
  // is missing.
  return (
    <Screen
      title="Confirm"
      onBack={goBack}
      foot={
        isEntered ? (
          <Button title="Go To My Events" onPress={() => endWith('myEvents')} />
        ) : standing.is === 'closed' && !isPaying ? (
          <Button title={standing.button} look="booked" disabled />
        ) : (
          <>
            <PriceDue price={shown} lines={linesOf} />
            <Button
              title="Confirm and Pay"
              busy={isPaying || (isPriced && prices.isLoading)}
              disabled={shown.failure && !shown.data}
              onPress={enter}
            />
          </>
        )
      }
    >
      {isEntered && <PaymentInfo message="You are already registered." />}
      <Settled when={isPaying}>
        {standing.left.length > 0 && <CategoryChoice left={standing.left} entry={entry} choose={choose} />}
        {!isEntered && (
          <>
            <EntryPlayers event={event} user={user} entry={entry} choose={choose} />
            <ExtraCategories entry={entry} choose={choose} />
            {(!byCategory || entry.coupon || (entry.category && costs)) && (
              <ApplyCoupons
                couponType="Events"
                clubId={undefined}
                eventid={event._id}
                total={lastAmounts?.total ?? 0}
                applied={entry.coupon}
                onApply={coupon => choose({ coupon })}
                onRemove={() => choose({ coupon: undefined })}
              />
            )}
          </>
        )}
      </Settled>
      {!isEntered && (
        <>
          <Payable title="Amount Payable to" price={shown} lines={linesOf} />
          <PrivacyPolicy />
          <PaymentInfo message="During payment, please DON’T close the screen until payment confirmation is received." />
        </>
      )}
    </Screen>
  );
}
