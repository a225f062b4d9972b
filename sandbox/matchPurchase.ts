/*
 * Sells a match as a court booking with seats. buyMatch gives buyCourt two callbacks: one prices
 * the cells, the other stores the match under the id it is given. Pricing has to come first,
 * because it leaves the full court price in a variable that the second callback stores.
 */
import type { User } from '../src/services/accounts.ts';
import type { Facility } from '../src/services/clubs.ts';
import { now } from './clock.ts';
import { spendableCoins } from './coins.ts';
import { buyCourt } from './courtBookings.ts';
import type { Wanted } from './courtCells.ts';
import { priceOf, type Agreed, type CourtPrice, type Payment } from './courtPrices.ts';
import { courtSeatsOf, matches, type KeptSeat, type MatchSettings } from './matches.ts';
import { refuse } from './operation.ts';
import { users } from './people.ts';
import { newId } from './store.ts';

interface NewMatch {
  _id?: string;
  user: User;
  club: Facility;
  wanted: Wanted;
  payment: Payment;
  split: boolean;
  settings: MatchSettings;
  invited: { userId?: string; index: number }[];
  agreed?: Agreed;
}

// A match is bought as a court is. With a split its owner buys one share.
export function buyMatch({ _id, user, club, agreed, ...choice }: NewMatch) {
  const { wanted, payment, split, settings, invited } = choice;
  if (payment.pay_at_facility && (split || settings.match_mode === 'public'))
    refuse(400, 'This match can not be paid at the club.');
  // A function, so that coins and time are read afresh each time a price is made.
  const by = () => ({ user_id: user._id, club, coins: spendableCoins(user._id), now: now() });

  let courtPrice: CourtPrice;
  return buyCourt({
    _id,
    kind: 'booking',
    user,
    club,
    wanted,
    choice,
    agreed,
    price(cells) {
      courtPrice = priceOf(cells, by(), payment);
      return split ? shareOf(courtPrice, courtSeatsOf(settings).length) : courtPrice;
    },
    // The price handed in here is what the owner pays, which with a split is one share. A
    // `split_amount` of 0 marks a match without a split.
    match: (id, price) =>
      matches.put({
        _id: id,
        ...settings,
        courtPrice,
        split_amount: split ? price.payable : 0,
        seats: seatsOf(user, settings, invited),
      }),
  });
}

/**
 * Each part is rounded by itself, and `slots` is worked out from the rounded parts so that the sum
 * still fits. A court at 1000 with 153 GST and no discount, for 4 players, gives 250 payable, 38
 * GST and 212 for the slots.
 */
function shareOf(court: CourtPrice, players: number): CourtPrice {
  const part = (amount: number) => Math.round(amount / players);
  const [payable, gst, discount] = [part(court.payable), part(court.gst), part(court.discount)];
  // Coins can't exceed the share: 400 coins for a share of 250 become 250.
  const coins = Math.min(court.coins, payable);
  return { ...court, slots: payable - gst + discount, discount, gst, payable, now: payable, coins };
}

function seatsOf(owner: User, settings: MatchSettings, invited: NewMatch['invited']) {
  const seats: KeptSeat[] = [{ _id: newId(), index: 0, user_id: owner._id, joined_type: 'Outsider' }];
  for (const { userId: user_id, index } of invited) {
    // Places without a player are skipped, and so is the owner, who already sits at index 0.
    if (!user_id || user_id === owner._id) continue;
    // Checked against the seats given so far, so two guests can't share an index and one guest
    // can't have two.
    const isTaken = seats.some(seat => seat.index === index || seat.user_id === user_id);
    if (isTaken || !courtSeatsOf(settings).includes(index) || !users.get(user_id))
      refuse(400, 'One of the players can not have their seat.');
    seats.push({ _id: newId(), index, user_id, joined_type: 'Invited', invite: 'Invited' });
  }
  return seats;
}
