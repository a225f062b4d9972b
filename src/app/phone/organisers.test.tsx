// A tournament has two organisers: one at this phone, the other in what the services are told meanwhile.
import { awaited, open, page, press, type, visit, words } from './phone.testing';
import { seededId } from '../../../sandbox/seededId';
import { sandbox } from '../../features/payments/sandbox.testing';
import type { FixtureRow } from '../../services/tournamentMatches';

const { player } = sandbox('./player.testing.ts');
const organiser = '9000000003';

const sees = async (text: string) =>
  expect((await awaited(() => words().includes(text))) ? text : words()).toBe(text);
const tab = (name: string) => page.getByRole('tab', { name, exact: true }).first().click();

function categoryOf(tournament: string, name: string) {
  const tournament_id = seededId(`tournament ${tournament}`);
  return { tournament_id, category_id: seededId(`${name} of ${tournament_id}`) };
}

async function home(tournament: string, shown: string) {
  await open(organiser);
  await visit('KnockOutHome', { id: seededId(`tournament ${tournament}`), shows: '' });
  await tab(shown);
}

test('what the other organiser has moved stays, and is not exchanged unseen', async () => {
  const query = new URLSearchParams(categoryOf('Harvest League', 'Open Doubles'));
  await home('Harvest League', 'Fixtures');
  const other = player(organiser);
  const listed = async (): Promise<FixtureRow[]> =>
    (await other.ask(`GET 3001 matches/edit-draw?${query}`)).data.response;
  const times = async () =>
    (await listed()).map(row => row.courtWithSlots.start_time?.slice(11, 16)).join(' ');

  async function move(line: number, hour: string) {
    const { match_id, team1players, team2players, courtWithSlots } = (await listed())[line]!;
    const day = courtWithSlots.start_time?.slice(0, 10);
    const moved = {
      _id: match_id,
      team1: team1players.team_id,
      team2: team2players.team_id,
      start_time: `${day} ${hour}:00`,
      end_time: `${day} ${hour}:59`,
      courtId: courtWithSlots.court_id,
    };
    expect((await other.ask('PATCH 3001 matches/update-draw', [moved])).message).toBe('Success');
  }

  await press('Edit fixtures');
  await move(0, '09');
  await press('Save fixtures');
  expect(words()).not.toContain('Table edited');
  expect(await times()).toBe('09:00 03:30 04:30 04:30');

  await press('Edit fixtures');
  const slot = (line: number) => page.getByRole('button', { name: /^(Exchange|Keep) / }).nth(line * 3 + 2);
  await slot(1).click();
  await slot(2).click();
  await move(1, '10');
  await press('Save fixtures');
  await sees('has been changed meanwhile.');
  await press('OK');
  await slot(0).click();
  await slot(1).click();
  await press('Save fixtures');
  await sees('Table edited sucessfully');
  expect(await times()).toBe('10:00 09:00 04:30 04:30');
});

test("a category's edit leaves the other's fee, or asks before it replaces that", async () => {
  const tournament_id = seededId('tournament Terrace Pickleball Weekend');
  const id = seededId(`Open Single of ${tournament_id}`);
  await open(organiser);
  const other = player(organiser);
  const stored = async () => (await other.ask(`GET 3001 category/${id}`)).data;
  async function charge(per_team: number) {
    const { category_name, rating, max_registration } = await stored();
    const registration_fee = { per_person: 0, per_team };
    const terms = { category_name, rating, max_registration, registration_fee, include_gst: false };
    expect(await other.ask(`PATCH 3001 category/${id}`, terms)).toMatchObject({ message: 'Success' });
  }
  const terms = async () => {
    const { registration_fee, max_registration } = await stored();
    return [registration_fee.per_team, max_registration];
  };

  await visit('editUgt', { id: tournament_id, shows: '' });
  await press('Edit Open Single');
  await type('Max Registration', '14');
  await charge(1500);
  await press('Save');
  expect(await terms()).toEqual([1500, 14]);

  await press('Edit Open Single');
  await type('Registration Fees', '900');
  await charge(1600);
  await press('Save');
  await sees('Open Single costs ₹1600 by now.');
  expect(await terms()).toEqual([1600, 14]);
  await press('Make it ₹900');
  expect(await terms()).toEqual([900, 14]);
});

test('registration can end no later than a minute before the start', async () => {
  await home('Spring Shield', 'Information');
  await press('Edit last date');
  await press('Confirm');
  await press('Confirm last date');
  await sees('updated sucessfully');
  await press('OK');
  await sees('08 APR 07:59AM');
});

test('two courts that get a name on two phones have both', async () => {
  await home('Lakeview Round Robin', 'Draw');
  const other = player(organiser);
  const courts = async () =>
    (
      await other.ask(
        `GET 3001 tournament-v2/get-courts?tournament_id=${seededId('tournament Lakeview Round Robin')}`,
      )
    ).data;
  await press('Edit court names');
  await type('Court 1', 'East');
  const [, second] = await courts();
  await other.ask('PATCH 3001 tournament-v2/update-courts', [{ ...second, name: 'Centre' }]);
  await press('Save');
  expect((await courts()).map(({ name }: { name: string }) => name).slice(0, 2)).toEqual(['East', 'Centre']);
});

test('a ninth player brings another round, whose points are seen before the draw', async () => {
  const { category_id, tournament_id } = categoryOf('Lakeview NRT', 'Open Single');
  await home('Lakeview NRT', 'Draw');
  await sees('R3-150');
  const other = player(organiser);
  const added = {
    tournament_id,
    category_id,
    registration_type: 'individual',
    user_ids: [player('9000000099').id],
  };
  await other.ask('POST 3001 tournament-v2/add-player-to-tournament-notification', added);
  await page.getByRole('checkbox', { name: 'Court 1' }).click();
  await press('Schedule');
  await sees('another round');
  await press('OK');
  await sees('R4-200');
  await press('Schedule');
  await sees('scheduled successfully');
});

test.each([
  ['another', '4', true],
  ['the same', '6', false],
])('a typed score ends when %s is locked elsewhere', async (_, score1, isTold) => {
  const { tournament_id, category_id } = categoryOf('Harvest Knockout', 'Open Doubles');
  await home('Harvest Knockout', 'Update Score');
  await press(/^Update Score: Match 3/);
  for (const [at, games] of [...'620000'].entries()) await page.getByRole('textbox').nth(at).fill(games);
  const match = seededId(`match 3 of ${category_id}`);
  const match_score = [{ score1, score2: '2' }];
  const locked = { tournament_id, category_id, match_status: 'Completed', match_score };
  expect((await player(organiser).ask(`PATCH 3001 matches/${match}`, locked)).message).toBe('Success');
  await tab('Matches');
  await tab('Update Score');
  expect(words()).not.toContain('Update: Match 3');
  expect(words().includes('Another score has been locked for this match.')).toBe(isTold);
});

test("a league match keeps the other's points, and a score is not replaced unseen", async () => {
  const { tournament_id, category_id } = categoryOf('Harvest League', 'Open Doubles');
  const match = seededId(`match 3 of ${category_id}`);
  await open(organiser);
  await visit('updatePoints', { id: `${tournament_id}?match_id=${match}`, shows: '' });
  const other = player(organiser);
  const stored = async () => {
    const card = (await other.ask(`GET 3001 matches/get-crotia-match-card/${match}`)).data[0];
    return [card.team1_match_stats.points, card.team2_match_stats.points, card.match_score[0]?.score1];
  };

  await press('Edit points');
  await type('Points of team 1', '3');
  const points = { team1: true, team2: true, team1_points: 0, team2_points: 2 };
  await other.ask(`PATCH 3001 matches/update-crotia-points/${match}`, points);
  await press('Save points');
  await press('OK');
  expect(await stored()).toEqual([3, 2, undefined]);

  await press('Edit scores');
  for (const [at, games] of [...'620000'].entries()) await page.getByRole('textbox').nth(at).fill(games);
  const score = { match_complete: true, match_score: [{ score1: '4', score2: '6' }] };
  await other.ask(`PATCH 3001 matches/update-crotaia-match/${match}`, score);
  await press('Save scores');
  await press('OK');
  await sees('The score 4-6 has been entered meanwhile.');
  expect(await stored()).toEqual([3, 2, '4']);
  await press('Replace');
  expect(await stored()).toEqual([3, 2, '6']);
});
