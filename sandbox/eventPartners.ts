// Who plays with whom in a club event, and who hears of it.
import type { User } from '../src/services/accounts.ts';
import type { InvitedPartner, PartnerStatus } from '../src/services/events.ts';
import { partnerHasEntered } from './entrySale.ts';
import { completedIn, entryShown, hasEntered, registrations, type Entry } from './events.ts';
import { refuse } from './operation.ts';
import { fullName, personOf, users, userWith } from './people.ts';
import { push } from './pushes.ts';
import { changeNotice, notifications, notify, type KeptNotice } from './services/notifications.ts';

const nameOf = (userId: string) => fullName(personOf(userId));

function tell(userId: string, entry: Entry, title: string, notice: Pick<KeptNotice, 'type' | 'show'>) {
  const utr = entryShown(entry);
  notify(userId, {
    ...notice,
    host_name: nameOf(entry.user_id),
    ...(entry.partner_user_id &&
      entry.partner_user_id !== userId && { partner_name: nameOf(entry.partner_user_id) }),
    utr,
    utr_id: entry._id,
  });
  const data = { notificationFor: 'INAPP_NOTIFICATION' };
  push(userId, { title, body: utr.tournament.tournament_name, data });
}

const isAsking = ({ partner_status }: Entry) =>
  partner_status === 'Invited' || partner_status === 'Pair Invited';

// Nobody is invited to an entry that is not paid.
export function sendInvitation(entry: Entry) {
  // Does nothing for a held entry or for a phone number without an account, so callers needn't
  // check. Once the partner has answered, isAsking fails and no further invitation goes out.
  if (entry.state !== 'entered' || !entry.partner_user_id || !isAsking(entry)) return;
  const title = `${nameOf(entry.user_id)} wants to play with you`;
  tell(entry.partner_user_id, entry, title, { type: entry.pair ? 'PairInvitation' : 'Invitation' });
}

// An invitation by phone waits for whoever takes that number.
export function inviteNewcomer({ _id, mobileno }: User) {
  // Links the account even if the entry is still unpaid. sendInvitation then stays silent, but the
  // entry knows whom to invite later.
  for (const entry of registrations.list({ phone: String(mobileno), partner_status: 'Invited' })) {
    sendInvitation(registrations.change(entry._id, { partner_user_id: _id }));
  }
}

type Partner = Pick<
  Entry,
  'team' | 'pair' | 'partner_user_id' | 'partner_status' | 'partner_from' | keyof InvitedPartner
>;

/**
 * The fields without a value are named too, so that spreading this into a change overwrites the
 * former partner's name, mail and number.
 */
export const alone: Partner = {
  team: false,
  pair: false,
  partner_user_id: undefined,
  partner_status: '',
  partner_from: '',
  name: undefined,
  mail_id: undefined,
  phone: undefined,
};

export interface Wish extends Partial<InvitedPartner> {
  team: boolean;
  pair?: boolean;
  partner_id?: string;
  partner_from?: string;
}

/**
 * Turns a wish into the partner fields of an entry, without storing them. A team partner joins the
 * host's own entry, while a pair is two players who each have an entry. If both are asked for,
 * team wins.
 */
export function partnerFor(hostId: string, { team, pair, partner_id = '', partner_from, ...asked }: Wish) {
  if (!team && !pair) return alone;
  const { name, mail_id, phone } = asked;
  const isByPhone = team && partner_from === 'invite';
  if (isByPhone && !(name && phone)) refuse(400, "Please give your partner's name and number.");
  // A number may belong to nobody yet: partner_user_id then stays undefined until inviteNewcomer
  // fills it.
  const partner = isByPhone
    ? userWith(phone ?? '')
    : (users.get(partner_id) ?? refuse(400, 'Please choose a partner.'));
  if (partner?._id === hostId) refuse(400, 'You can not be your own partner.');
  return {
    ...alone,
    team,
    pair: !team,
    partner_user_id: partner?._id,
    partner_status: team ? 'Invited' : 'Pair Invited',
    ...(isByPhone ? { partner_from: 'invite', name, mail_id, phone } : { partner_from: 'list' }),
  } satisfies Partner;
}

/**
 * A player with an open pair invitation still counts as alone, so others can ask them too.
 */
export const isAlone = ({ team, partner_status }: Entry) => !team && partner_status !== 'Pair Accepted';

const ownEntryOf = ({ tournament_id, partner_user_id }: Entry) =>
  completedIn(tournament_id).find(({ user_id }) => user_id === partner_user_id);

/**
 * The two kinds ask for opposites: a team partner must not have entered yet, a pair partner must
 * have an entry of their own and be alone.
 */
function checkPartner(entry: Entry) {
  const { team, pair, partner_user_id } = entry;
  if (team && partner_user_id && hasEntered(partner_user_id, entry)) refuse(409, partnerHasEntered);
  const theirs = ownEntryOf(entry);
  if (pair && !(theirs && isAlone(theirs))) refuse(409, 'This player is not looking for a partner any more.');
}

// The partner so far can answer no longer, and the other one of a pair is alone again.
function release(entry: Entry) {
  notifications
    .list({ utr_id: entry._id })
    .filter(({ type, disable_buttons }) => type.endsWith('Invitation') && !disable_buttons)
    .forEach(({ _id }) => changeNotice(_id, { disable_buttons: true }));
  // These are the old partner and status, so release has to run before the entry is changed.
  // Without an acceptance there is nobody to tell and no other entry to reset.
  const { partner_status, partner_user_id = '' } = entry;
  if (partner_status !== 'Accepted' && partner_status !== 'Pair Accepted') return;
  const theirs = entry.pair && ownEntryOf(entry);
  if (theirs) registrations.change(theirs._id, alone);
  const title = 'Your partner has changed plans';
  const event = entryShown(entry).tournament.tournament_name;
  const description = `${nameOf(entry.user_id)} no longer plays with you in ${event}.`;
  notify(partner_user_id, { type: 'In App', title, description });
  push(partner_user_id, { title, body: description, data: { notificationFor: 'INAPP_NOTIFICATION' } });
}

export function changePartner(entry: Entry, wish: Wish) {
  const partner = partnerFor(entry.user_id, wish);
  // Undefined and false count as equal, so an entry without a pair field matches a wish with pair
  // false. A repeat changes nothing, except after a rejection, when the same partner may be asked
  // again.
  const isRepeat = (['team', 'pair', 'partner_user_id', 'phone'] as const).every(
    field => (entry[field] ?? false) === (partner[field] ?? false),
  );
  if (isRepeat && !entry.partner_status?.endsWith('Rejected')) return entry;
  if (partner.team && entry.places < 2) refuse(409, 'This registration is for one player.');
  if (partner.pair && (entry.team || entry.state !== 'entered')) {
    refuse(409, 'Only players who have entered alone can pair up.');
  }
  release(entry);
  // Clearing the choice keeps enter in entrySale.ts from taking this entry for a repeat of the
  // request that first made it.
  const changed = registrations.change(entry._id, { ...partner, choice: undefined });
  checkPartner(changed);
  sendInvitation(changed);
  return changed;
}

// What the host reads of each answer.
const answers = {
  Accepted: { to: ['Invited'], type: 'Accepted' },
  Rejected: { to: ['Invited', 'Accepted'], type: 'Rejected', show: true },
  'Pair Accepted': { to: ['Pair Invited'], type: 'PairAccepted' },
  'Pair Rejected': { to: ['Pair Invited'], type: 'PairRejected' },
} satisfies Partial<Record<PartnerStatus, object>>;

/**
 * An answer comes from the invited partner, but a host may also send Rejected to part from theirs.
 * Repeating the present answer changes nothing and tells nobody.
 */
export function answerInvitation(entry: Entry, userId: string, partner_status: keyof typeof answers) {
  const isHosts = entry.user_id === userId && partner_status === 'Rejected';
  const closed = 'This invitation is no longer open.';
  if (entry.partner_user_id !== userId && !isHosts) refuse(403, closed, 'FORBIDDEN');
  if (entry.partner_status === partner_status) return entry;
  // The statuses in "to" are those an answer can follow: Rejected may come after Accepted, so a
  // partner can still withdraw, while Accepted needs an open invitation.
  const { to, ...notice } = answers[partner_status];
  if (entry.state !== 'entered' || !to.includes(entry.partner_status ?? '')) refuse(409, closed);
  if (partner_status === 'Accepted' && hasEntered(userId, entry)) {
    refuse(409, 'You have already registered for this event.');
  }
  // Settled first, because pairUp refuses if the answering player has found a partner meanwhile,
  // and then this entry must not become accepted.
  if (partner_status === 'Pair Accepted') pairUp(entry);
  if (isHosts) release(entry);
  const changed = registrations.change(entry._id, { partner_status });
  const word = partner_status.endsWith('Accepted') ? 'plays' : 'can not play';
  if (!isHosts) tell(entry.user_id, changed, `${nameOf(userId)} ${word} with you`, notice);
  return changed;
}

/**
 * Makes the answering player's entry mirror the inviter's, so that each names the other as
 * partner. Releasing theirs first closes the invitations that player has sent.
 */
function pairUp(entry: Entry) {
  const theirs = ownEntryOf(entry);
  if (!theirs || !isAlone(theirs)) return refuse(409, 'You have a partner already.');
  release(theirs);
  const pair = { pair: true, partner_status: 'Pair Accepted', partner_from: 'list' } as const;
  registrations.change(theirs._id, { ...pair, partner_user_id: entry.user_id });
}

/**
 * Changes the owner of the same entry instead of making a new one, so its payment goes along. The
 * old host drops out: alone clears the partner fields, and formerHost keeps who it was.
 */
export function handOver(entry: Entry) {
  const { user_id, partner_user_id } = entry;
  if (!entry.team || !partner_user_id || entry.partner_status !== 'Accepted') {
    return refuse(409, 'Only a partner who has accepted can become the host.');
  }
  const changed = registrations.change(entry._id, {
    ...alone,
    team: true,
    partner_status: 'Rejected',
    user_id: partner_user_id,
    formerHost: user_id,
    choice: undefined,
  });
  tell(partner_user_id, changed, 'You are the host', { type: 'Host_Change' });
}
