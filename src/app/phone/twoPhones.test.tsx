// What another phone has done since this one looked is neither undone nor agreed to unseen.
import { awaited, open, press, type, visit, words } from './phone.testing';
import type { Visit } from '../../../e2e/screens';
import { seededId } from '../../../sandbox/seededId';
import { rows, sandbox } from '../../features/payments/sandbox.testing';
import type { SetScore } from '../../services/matches';

const { player } = sandbox('./player.testing.ts');

const sees = async (text: string) =>
  expect((await awaited(() => words().includes(text))) ? text : words()).toBe(text);

const rohan = '9000000001';
const other = async (call: string, body: object, mobile = rohan) =>
  expect((await player(mobile).ask(call, body)).status).toBeLessThan(300);

const kept = (table: string, id: string) => rows<{ _id: string }>(table).find(({ _id }) => _id === id);

const sets = (...scores: string[]) =>
  scores.map((score): SetScore => {
    const [score1 = '', score2 = ''] = score.split(':');
    return { score1, score2 };
  });

const [ananya, vikram] = ['9000000002', '9000000003'];
const enter = (match: string, ...scores: string[]) =>
  other(`PATCH 3001 bookings/update-match-score/${match}`, sets(...scores), ananya);

test('a score that was entered meanwhile is replaced only by who has seen it', async () => {
  const id = seededId('match without a score');
  const scored = (...scores: string[]) =>
    expect(kept('matches', id)).toMatchObject({ match_score: sets(...scores) });
  await open(rohan);
  await visit('MatchDetails', { id, shows: '' });
  await press('Update Score');
  await type('Set 1, team 1', '11');
  await type('Set 1, team 2', '4');
  await enter(id, '11:4', '8:11');
  await press('Save the score');
  await sees('The score 11-4, 8-11 has been entered meanwhile.');
  await enter(id, '11:4', '8:11', '11:9');
  await press('Replace');
  await sees('The score 11-4, 8-11, 11-9 has been entered meanwhile.');
  await press('Cancel');
  scored('11:4', '8:11', '11:9');
  await press('Save the score');
  await press('Replace');
  await sees('Match Score updated successfully');
  scored('11:4', '-:-', '-:-');
});

test('a score is accepted only once it was seen', async () => {
  const id = seededId('match played');
  await open(rohan);
  await visit('Notifications', { shows: '' });
  await enter(id, '6:0', '6:0');
  await press('Accept: Is this score right?');
  await sees('The score is now 6-0, 6-0.');
  await press('Cancel');
  expect(kept('matches', id)).not.toHaveProperty('match_score_approved');
  await press('Accept: Is this score right?');
  await sees('You accepted the score');
  expect(kept('matches', id)).toMatchObject({ match_score_approved: true, winnerTeam: 'Team 1' });
});

test('an entry is handed over only to the partner who was named', async () => {
  const id = seededId(`entry of 1 to Sunday Ladder`);
  await open(rohan);
  await visit('EventConfirmation', { id, shows: '' });
  await press('Edit the players');
  const paid = {
    payment_status: 'Completed',
    payment_type: 'RazorPay',
    coupon: false,
    razorpay_signature: 'NA',
  };
  const partner = { team: true, partner_id: player(vikram).id, partner_from: 'list' };
  await other(`PUT 3001 UTRegistration/edit-by-id/${id}`, { ...paid, ...partner });
  await other(`POST 3001 UTRegistration/update-status/${id}`, { partner_status: 'Accepted' }, vikram);
  await press('Make Priya Nair the host');
  await press('I Agree');
  await sees('you are making Vikram Shetty as host');
  await press('Go Back');
  expect(kept('registrations', id)).toMatchObject({ user_id: player(rohan).id, partner_status: 'Accepted' });
  await press('Make Vikram Shetty the host');
  await press('I Agree');
  await sees('My Events');
  expect(kept('registrations', id)).toMatchObject({ user_id: player(vikram).id });
});

// One phone changes something, and then this one something else. Both stay.
interface Change extends Pick<Visit, 'id' | 'steps'> {
  on: string;
  meanwhile: [call: string, body: object];
  save: string | RegExp;
  leaves: [table: string, record: object];
}

const his = seededId('match his own');
const fridays = seededId('chat Friday Night Padel');
const strings = seededId('post strings');
const rohanId = seededId('person 1');
const glass = seededId('club The Glass Court');

test.each<Change>([
  {
    on: 'MatchDetails',
    id: his,
    steps: [/Edit$/, 'Swap Rohan and Priya'],
    meanwhile: [
      `PATCH 3001 bookings/${his}`,
      {
        match_mode: 'public',
        match_type: 'doubles',
        match_type2: 'mixed',
        ...{ min_rating: 3, max_rating: 5, players_data: [], players_change: false },
      },
    ],
    save: 'Save',
    leaves: ['matches', { _id: his, match_mode: 'public', match_type2: 'mixed', min_rating: 3 }],
  },
  {
    on: 'editProfile',
    steps: [() => type('About', 'Plays on both sides')],
    meanwhile: [`POST 3001 auth/save-profile/${rohanId}`, { firstname: 'Rohit', pincode: '560038' }],
    save: 'Save',
    leaves: ['users', { _id: rohanId, firstname: 'Rohit', pincode: '560038', bio: 'Plays on both sides' }],
  },
  {
    on: 'ChatGroupProfile',
    id: fridays,
    steps: ['Edit'],
    meanwhile: ['POST 3001 chat/rename-chatname', { chatId: fridays, chatName: 'Saturday Padel' }],
    save: 'Save',
    leaves: ['conversations', { _id: fridays, chatname: 'Saturday Padel' }],
  },
  {
    on: 'postdetail',
    id: strings,
    steps: [
      /^More/,
      page => page.getByRole('menuitem', { name: 'Edit' }).click(),
      () => type('Description', 'Found one, thanks'),
    ],
    meanwhile: ['POST 8000 feed/edit-post', { postId: strings, caption: 'Who?', location: 'Ulsoor' }],
    save: 'Update',
    leaves: ['posts', { _id: strings, caption: 'Found one, thanks', location: 'Ulsoor' }],
  },
  {
    on: 'Play',
    meanwhile: ['POST 3001 favclubs/create', { user_id: rohanId, facility_id: glass }],
    save: 'Add The Glass Court to favourites',
    leaves: ['favourites', { user_id: rohanId, facility_id: glass }],
  },
])('on $on', async ({ on, meanwhile, save, leaves: [table, record], ...way }) => {
  await open(rohan);
  await visit(on, { ...way, shows: '' });
  await other(...meanwhile);
  await press(save);
  expect(rows(table)).toContainEqual(expect.objectContaining(record));
});
