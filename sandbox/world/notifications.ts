/*
 * Gives the first player a list of notices, and then an invitation to a game on a booked court.
 * The notices are plain records with an age in hours, while the invitation comes from adding the
 * player to a real booking. Matches, event entries, clubs and people must be seeded before:
 * entries are read while the list is built, and seeding matches removes the notices about them.
 */
import { daysLater, during, indiaDay, minutes } from '../clock.ts';
import { clubs, courts } from '../clubs.ts';
import { bookings } from '../courtBookings.ts';
import { cellsOf, takeCells } from '../courtCells.ts';
import { entryShown, entryWith } from '../events.ts';
import { fullName, users } from '../people.ts';
import { addPlayers } from '../services/bookingPlayers.ts';
import { notifications, type KeptNotice } from '../services/notifications.ts';
import { seededId } from '../store.ts';
import { clubId } from './clubs.ts';
import { eventId, invitationIds } from './events.ts';
import { matchId } from './matches.ts';
import { personId } from './people.ts';

/**
 * The age is not stored: seedNotifications takes it out and turns it into updatedAt.
 */
type Seeded = Partial<KeptNotice> & { hoursAgo: number };

const inApp = { type: 'In App' };

/**
 * Twenty weekly notices go round these five, so each tip comes four times. The oldest is 21 weeks
 * old and the newest 2. The {name} in the texts is no template placeholder and is stored as it
 * stands.
 */
const tips = [
  'Aim for the middle: nobody knows whose ball it is.',
  'Bend your knees, not your back.',
  'The lob is a weapon, not an excuse.',
  'Call the ball, early and loud.',
  'Watch the glass, then the ball.',
];

// What waits for the first player: one of each kind that wants an answer, and enough old news to fill two pages.
const seededNotices = (): Seeded[] => [
  ...Array.from({ length: 20 }, (_, week) => ({
    ...inApp,
    hoursAgo: (21 - week) * 7 * 24,
    title: 'Tip of the week',
    description: `Hi {name}! ${tips[week % tips.length]}`,
  })),
  {
    ...inApp,
    hoursAgo: 52,
    title: 'Monsoon Doubles is open',
    description: 'Find a partner, {name}, and enter before Friday.',
    imageURL: 'media:/pictures/banner-doubles.svg',
    redirectURL: 'EventDetails',
    redirectId: eventId('Monsoon Doubles'),
  },
  {
    ...inApp,
    hoursAgo: 20,
    from: personId(2),
    content_for: 'matchmakingscoreapproval',
    title: 'Is this score right?',
    description: 'Ananya entered the score of your match.',
    booking_id: matchId('played'),
  },
  {
    type: 'PairInvitation',
    hoursAgo: 8,
    host_name: 'Priya Nair',
    utr_id: invitationIds.pair,
    utr: entryShown(entryWith(invitationIds.pair)),
  },
  {
    type: 'Invitation',
    hoursAgo: 5,
    host_name: 'Ananya Iyer',
    utr_id: invitationIds.partner,
    utr: entryShown(entryWith(invitationIds.partner)),
  },
  {
    ...inApp,
    hoursAgo: 2,
    from: personId(2),
    content_for: 'SPLITPAY_PAYMENT_MATCH_INVITATION',
    title: 'Match invitation',
    description: 'Ananya invites you to a match at Whitefield Racket Park.',
    booking_id: matchId('invitation'),
  },
];

export function seedNotifications(now: Date) {
  // The place in the list goes into the id, so a notice put in the middle shifts the ids of those
  // after it.
  for (const [at, { hoursAgo, ...notice }] of seededNotices().entries()) {
    // The empty type comes before the spread, so a notice's own type wins; id, user and date come
    // after it and can't be overridden.
    notifications.put({
      type: '',
      ...notice,
      _id: seededId(`notice ${at}`),
      user_id: personId(1),
      updatedAt: new Date(now.getTime() - hoursAgo * 60 * minutes).toISOString(),
    });
  }
  inviteToGame(now);
}

// An hour ago, by a friend who has a court for tomorrow.
function inviteToGame(now: Date) {
  const host = users.get(personId(4));
  const guest = users.get(personId(1));
  const club = clubs.get(clubId('Jayanagar Sports House'));
  const court = courts.find({ facility_id: club?._id, name: 'Pickle 2' });
  // The optional club id above only delays the failure to this check, which stops the seeding
  // before anything is booked.
  if (!host || !guest || !club || !court) throw new Error('Nobody invites the first player');
  const wanted = { court: court._id, day: indiaDay(daysLater(now, 1)), times: ['17:00', '17:30'] };
  const cells = cellsOf(club, wanted, host._id, now);
  // A fixed id: seeding again writes to the same booking.
  const _id = seededId('game among friends');
  const booking = bookings.put({
    _id,
    userId: host._id,
    club: club._id,
    cells,
    status: 'Paid',
    moves: 0,
    extensions: 0,
  });
  // The cells are taken under the same booking id and host as the booking itself, so that the two
  // records agree.
  takeCells(club._id, cells, { booking: _id, userId: host._id, isPaid: true });
  // The booking must be stored first, since the guest is added to it. Only this step is dated an
  // hour back; the cells are worked out for now.
  during(new Date(now.getTime() - 60 * minutes), () =>
    addPlayers(booking, [{ user_id: guest._id, name: fullName(guest) }]),
  );
}
