/*
 * Checks a player out into one category of a tournament: category, partner, coupon, then payment.
 * Summary loads the tournament and settles which category is chosen; once user, tournament and
 * category are there, it hands over to Checkout, which works out the price and pays. The fees and
 * the coupon are both asked for through usePrice, and their joined state decides whether Pay can
 * be pressed. The chosen category is also written to the store, where the next visit finds it.
 */
import { useEffect, useState } from 'react';

import { categoryLabel } from '../../../rules/categoryLabel';
import { venueOf } from '../../../rules/venueOf';
import type { User } from '../../../services/accounts';
import { applyCoupon, type Coupon } from '../../../services/clubs';
import type { Tournament } from '../../../services/events';
import type { Player } from '../../../services/players';
import type { Category } from '../../../services/tournaments';
import { together, usePrice, type Loading } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { store, useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { EmptyList } from '../../../ui/EmptyList';
import { Overlay } from '../../../ui/layers/Overlay';
import { useLayer } from '../../../ui/layers/useLayer';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { SelectField } from '../../../ui/SelectField';
import { Successfull } from '../../../ui/Successfull';
import { ApplyCoupons, couponCheck, Payable, PaymentInfo, PriceDue, usePayment } from '../../payments';
import { loadTournament } from '../loadTournament';
import { TeamMateSheet } from '../partners/pickers';
import { useLastAnswer } from '../useLastAnswer';
import { RadioRow } from './RadioRow';
import { Seats } from './Seats';
import { Settled } from './Settled';
import { isOpen, isPlayedAlone, teamLines, teamPrice, teamPurchase } from './teamEntry';

export interface EntryTo {
  id: string; // of the tournament
}

// The checkout of a player's tournament. Its record holds the fees, so it is asked for like a price.
export default function DetailSummary(entry: EntryTo) {
  // The key starts Summary afresh for another tournament, so no category, partner or coupon
  // carries over from the one before.
  return <Summary key={entry.id} {...entry} />;
}

function Summary({ id }: EntryTo) {
  const user = useUser();
  const detail = usePrice(loadTournament, [id]);
  // The form is drawn from this record, while detail itself goes on to Checkout to tell whether
  // the fees are loading or have failed.
  const tournament = useLastAnswer(detail)?.tournament;
  const categories = tournament?.category_details ?? [];

  // The choice never moves on by itself: after a lost answer the next press would buy another category.
  const [categoryId, setCategoryId] = useState<string>();
  // Setting state during rendering makes React render again at once with the new value. It can't
  // loop, because a chosen category ends the search. With no open category nothing is set, and the
  // empty message below appears.
  const first = categoryId === undefined ? firstChoice(id, categories) : undefined;
  if (first) setCategoryId(first);
  // Stored under the tournament's id, which is where firstChoice looks.
  useEffect(() => {
    if (categoryId) store.dispatch({ type: 'SET_CATEGORY_ID', payload: { [id]: categoryId } });
  }, [id, categoryId]);

  // The record is looked up by id in the present answer, so new fees and a new can_join take
  // effect. It is not tested with isOpen: a category that was just entered must stay on screen to
  // say so.
  const category = categoryId && categories.find(({ category_id }) => category_id === categoryId);
  if (user && tournament && category) {
    return <Checkout {...{ user, tournament, category, detail }} onCategory={setCategoryId} />;
  }
  // Stands in while the tournament loads, when loading fails, and when there is no category to
  // choose.
  return (
    <Screen title={tournament?.tournament_name || 'Join'} onBack={goBack}>
      <Loaded of={detail} name="The tournament" outline={<Outlines />}>
        {() => <EmptyList message="No category of this tournament is open to you." />}
      </Loaded>
    </Screen>
  );
}

// The one that was chosen last on any of the tournament's screens, or else the first.
function firstChoice(tournamentId: string, categories: Category[]) {
  // With a and b open, a stored b gives b. A stored c that is closed by now gives a, and with none
  // open the result is undefined.
  const open = categories.filter(isOpen).map(({ category_id }) => category_id);
  return open.find(id => id === store.getState().tournamentReducer.categoryIds[tournamentId]) ?? open[0];
}

interface Props {
  user: User;
  tournament: Tournament;
  category: Category;
  /**
   * Used for its state and its refresh only. The content comes in as tournament and category, so
   * its type can stay unknown.
   */
  detail: Loading<unknown>;
  onCategory: (id: string) => void;
}

function Checkout({ user, tournament, category, detail, onCategory }: Props) {
  const { _id: id, tournament_name, category_details = [] } = tournament;
  const [partner, setPartner] = useState<Player>();
  const [coupon, setCoupon] = useState<Coupon>();
  // Categories paid for on this visit. The loaded record may still call them open, so they are
  // remembered here until the screen is left.
  const [joined, setJoined] = useState<(string | undefined)[]>([]);
  const picker = useLayer();
  const success = useLayer();
  const { pay, isPaying } = usePayment();

  const isAlone = isPlayedAlone(category);
  // Only an explicit false bars the player; a missing value does not.
  const isBarred = category.is_eligible === false;
  // A false can_join is read in two ways. With is_eligible false it means "Not Eligible", and
  // otherwise that the player is already registered. A category entered on this visit counts as
  // registered whatever the record says.
  const isJoined = joined.includes(category.category_id) || (!category.can_join && !isBarred);
  const noEntry = isJoined ? 'You are already registered.' : isBarred && 'Not Eligible'; // why there is nothing to pay

  // A coupon may give less by now, or nothing any more: it is asked for again as the fees are.
  const clubId = venueOf(tournament)?.facility?._id;
  // Both the check below and ApplyCoupons use this, so a coupon is picked and checked for the same
  // club and purpose.
  const couponUse = { couponType: 'Booking', clubId } as const;
  // There is nothing to check without a coupon or without anything to pay. The hook below must
  // still run on each render, so this goes in as its condition instead of wrapping the call.
  const isChecked = coupon !== undefined && !noEntry;
  const check = usePrice(applyCoupon, [couponCheck(coupon?.coupon_name ?? '', user, couponUse)], {
    when: isChecked,
  });
  // With a coupon the price depends on two answers, the fees and the check, and refreshing it
  // concerns both. Without one the fees alone decide.
  const price: Loading<unknown> = isChecked ? together(detail, check) : detail;
  // The checked coupon comes before the one that was picked, which only fills the lines until the
  // answer is there.
  const lines = teamLines(teamPrice(category, check.data ?? coupon));

  async function enter() {
    // This comes before any payment starts, so a team category can't be paid for without a
    // partner.
    if (!isAlone && !partner) return errorToast('Add your partner');
    const players_ids = partner ? [user._id, partner._id] : [user._id];
    // The purchase takes only the coupon as just checked, never the one that was picked.
    const bought = await pay(teamPurchase({ tournament_id: id, category, players_ids, coupon: check.data }));
    if (!bought) return price.refresh(); // without an answer it may be entered all the same
    // The category turns to "already registered" at once, without a new load, and the Pay button
    // gives way to the way back.
    setJoined([...joined, category.category_id]);
    // A coupon that was just used must not lower the price of the next category.
    setCoupon(undefined);
    // The overlay opens only if the payment ended with isInFront set. Otherwise the message about
    // being registered is what tells of the success.
    if (bought.isInFront) success.open();
  }

  // The category field always offers the present category, even when it is closed or already
  // joined, since its value must be among its choices. The others must be open and not joined on
  // this visit. The inputs sit inside Settled, which is told when a payment is running, so that
  // the choice and the purchase don't drift apart.
  return (
    <Screen
      title={tournament_name || 'Join'}
      onBack={goBack}
      foot={
        noEntry ? (
          <Button title="View Tournament Details" onPress={goBack} />
        ) : (
          <>
            <PriceDue price={price} lines={() => lines} />
            <Button title="Pay" busy={isPaying || price.isLoading} disabled={!price.data} onPress={enter} />
          </>
        )
      }
    >
      {noEntry && <PaymentInfo message={noEntry} />}
      <Settled when={isPaying}>
        <Section isMinor title="Choose Category">
          <SelectField
            label="Category"
            isLabelHidden
            choices={category_details
              .filter(other => other === category || (isOpen(other) && !joined.includes(other.category_id)))
              .map(other => ({ ...categoryLabel(other), value: other.category_id ?? '' }))}
            value={category.category_id}
            onChange={onCategory}
          />
        </Section>
        {!noEntry && (
          <>
            <Section isMinor title="Registration Type">
              <RadioRow title="Team" isChosen />
            </Section>
            <Section isMinor title="Player’s List">
              <Seats
                own={faceOf(user)}
                partner={partner && faceOf(partner)}
                isAlone={isAlone}
                invitation="Add Player"
                onAdd={picker.open}
                onRemove={() => setPartner(undefined)}
              />
            </Section>
            <ApplyCoupons
              {...couponUse}
              applied={coupon}
              onApply={setCoupon}
              onRemove={() => setCoupon(undefined)}
            />
          </>
        )}
      </Settled>
      {!noEntry && (
        <>
          <Payable title="Total Payable to" price={price} lines={() => lines} />
          <PaymentInfo message="During payment, please DON'T close the screen until payment confirmation is received." />
        </>
      )}
      <TeamMateSheet
        isOpen={picker.isOpen}
        onClose={picker.close}
        onPick={player => {
          setPartner(player);
          picker.close();
        }}
      />
      <Overlay isOpen={success.isOpen} onClose={success.close} label="You have joined">
        <Successfull
          title={'Yay! You have joined \nTournament Successfully!!'}
          description="See you on court soon!"
          line={false}
        />
        <Button title="View Tournament Details" onPress={goBack} />
      </Overlay>
    </Screen>
  );
}

/**
 * Reduces a player to the three fields that Seats is given. The signed-in user passes through here
 * too, so both seats look alike, and a missing first name becomes an empty one.
 */
const faceOf = ({ _id, firstname = '', profile_url }: Player) => ({
  id: _id,
  name: firstname,
  picture: profile_url,
});
