// A tournament has two organisers: one at this phone, the other in what the services are told meanwhile.
import { awaited, open, page, press, visit, words } from './phone.testing';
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
    (await listed()).map(row => row.courtWithSlots.start_time.slice(11, 16)).join(' ');

  async function move(line: number, hour: string) {
    const { match_id, team1players, team2players, courtWithSlots } = (await listed())[line]!;
    const day = courtWithSlots.start_time.slice(0, 10);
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
}, 60_000);
