/*
 * Runs useStandings against a service played in memory, whose answers can come late, out of order
 * or not at all. newWorld queues each request as steps, and the tests decide when a step runs. The
 * long test throws dice for edits, saves, reloads and new scores, keeps its own account of what
 * the organiser meant, and compares the table with it once all is calm. The shorter ones cover a
 * failed reload and how the text of a cell becomes a figure.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { NETWORK_UNAVAILABLE, OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import { answers } from '../../../store/answers';
import type { OfCategory } from '../draw/useDraw';
import { corrected, faultIn } from './corrections';
import { useStandings } from './useStandings';

/**
 * Jest lifts the mocks above the imports and lets their factories name an outer variable only if
 * it begins with `mock`. It is read at each call, so every seed can put in a world of its own.
 */
let mockWorld: ReturnType<typeof newWorld>;
jest.mock('../../../services/tournamentMatches', () => ({
  getPoints: () => mockWorld.read(),
  updateStandingsData: (rows: Row[]) => mockWorld.write(rows),
}));
jest.mock('../../../shell/toast', () => ({
  successToast: () => mockWorld.said.saved++,
  errorToast: () => mockWorld.said.failed++,
}));
jest.mock('../unsaved', () => ({ useUnsaved() {} }));
jest.useFakeTimers();

const teams = ['Asha', 'Bala', 'Chitra'];
const figures = ['points', 'gamesWon'] as const;
type Figures = Record<(typeof figures)[number], number>;
/**
 * `computed` is what the matches alone give; the figures beside it have the corrections added.
 */
type Row = Figures & { id: string; computed: Figures };
type Table = Record<string, Figures>;

const tableOf = (figure: (team: string, name: keyof Figures) => number): Table =>
  Object.fromEntries(
    teams.map(team => [team, { points: figure(team, 'points'), gamesWon: figure(team, 'gamesWon') }]),
  );

// The service. A request is carried out at one step of the run, and its answer delivered at a later one.
function newWorld(random: (below: number) => number) {
  const steps: (() => void)[] = [];
  const world = {
    isCalm: true,
    played: tableOf(() => 0),
    differences: tableOf(() => 0),
    said: { saved: 0, failed: 0 },
    accepted: 0, // saves whose answer came
    unanswered: 0,
    onWrite() {},
    steps,
    read: () =>
      request(() =>
        teams
          .map(id => ({
            id,
            ...tableOf((team, name) => world.played[team]![name] + world.differences[team]![name])[id]!,
            computed: { ...world.played[id]! },
          }))
          .sort((one, other) => other.points - one.points),
      ),
    write: (rows: Row[]) =>
      request(() => {
        const sent = Object.fromEntries(rows.map(row => [row.id, row]));
        // A correction is kept as a difference, so later scores count on top: 5 sent over a
        // computed 3 keeps 2, and when 4 more are played the table reads 7 + 2 = 9.
        world.differences = tableOf((team, name) => sent[team]![name] - sent[team]!.computed[name]);
        world.onWrite();
      }, OUTCOME_UNKNOWN).then(answer => {
        if (answer.ok) world.accepted++;
        else if (answer.code === OUTCOME_UNKNOWN) world.unanswered++;
        return answer;
      }),
  };

  function request(work: () => unknown, unanswered = NETWORK_UNAVAILABLE) {
    return new Promise<ApiResult<unknown>>(answer =>
      steps.push(() => {
        // Three of eight throws go wrong; the other five find no entry, which means success. A
        // lost answer still does the work, yet gives the same code as a lost request, so the
        // caller can't tell them apart.
        const fate = world.isCalm ? undefined : ['refused', 'answer lost', 'request lost'][random(8)];
        const data = fate === 'refused' || fate === 'request lost' ? undefined : work();
        const failure = {
          ok: false as const,
          code: fate === 'refused' ? '' : unanswered,
          message: 'No',
        };
        steps.push(() => answer(fate ? failure : { ok: true, status: 200, data }));
      }),
    );
  }
  return world;
}

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={answers}>{children}</QueryClientProvider>
);
const of = { tournament: { _id: 't' }, category: { category_id: 'c' }, isOrganiser: true } as OfCategory;
const settle = (what: () => unknown) =>
  act(async () => {
    // Not awaited: a save or reload ends only when later steps are run, and waiting for it here
    // would never end.
    void what();
    await jest.advanceTimersByTimeAsync(120);
  });

test('after edits, reloads, scores from other phones and bad saves, the table holds what was played and corrected', async () => {
  for (let seed = 1; seed <= 60; seed++) {
    let dice = seed * 7919;
    // The dice depend on the seed alone, so a seed named in a failure plays the same run again. A
    // range of 0 gives 0, and a step with nothing queued then does nothing.
    const random = (below: number) => (dice = (dice * 48271) % 2147483647) % Math.max(below, 1);
    const world = (mockWorld = newWorld(random));
    answers.clear();
    const { result, unmount } = await renderHook(() => useStandings(of), { wrapper });
    const step = () => world.steps.splice(random(world.steps.length), 1)[0]?.();
    const calmDown = async () => {
      world.isCalm = true;
      do await settle(step);
      while (world.steps.length > 0);
    };
    await calmDown();
    world.isCalm = false;

    // What the organiser means: a typed figure adds to the one that stood there, and what is played counts on top.
    let typed: Record<string, [team: string, name: keyof Figures, added: number]> = {};
    let ended = 0; // saves that were answered, or may have counted
    const meant = tableOf(() => 0);
    // Counted when the service writes, not when the answer comes, since a save whose answer is
    // lost has still been stored.
    world.onWrite = () => {
      for (const [team, name, added] of Object.values(typed)) meant[team]![name] += added;
      typed = {}; // once
    };

    function type() {
      const { table, session, edit, type } = result.current;
      if (!session.isEditing) return edit();
      const [team, name, figure] = [teams[random(3)]!, figures[random(2)]!, (random(40) - 10) / 2];
      const stands = table.data!.find(({ id }) => id === team)![name]!;
      type(team, name, String(figure), String(stands));
      // The session drops what is typed during a save, so it isn't meant either.
      if (session.isSaving) return;
      // withCell keeps the figure that stood there at the first typing, and so must this account.
      // With 3 there at first and 6 after a reload, typing 7 into the same open cell adds 4, not
      // 1.
      const { over } = result.current.session.edits?.[team]?.[name] ?? {};
      typed[`${team} ${name}`] = [team, name, figure - Number(over ?? stands)];
    }
    const save = () => result.current.save();
    const lock = () => figures.forEach(name => (world.played[teams[random(3)]!]![name] += 1 + random(6)));
    const events = [step, step, step, step, type, type, save, lock, () => result.current.table.refresh()];

    for (let turn = 0; turn < 70; turn++) {
      await settle(events[random(events.length)]!);
      const { isEditing } = result.current.session;
      const hasEnded = world.accepted + world.unanswered > ended;
      // Typed figures may go only with a save that was accepted or left without an answer, never
      // with one that was refused.
      expect({ seed, isKept: isEditing || hasEnded || Object.keys(typed).length === 0 }).toEqual({
        seed,
        isKept: true,
      });
      if (!isEditing) [ended, typed] = [world.accepted + world.unanswered, {}];
    }
    await calmDown();
    await settle(save);
    await calmDown();
    await settle(result.current.table.refresh);
    await calmDown();

    const shown = tableOf((team, name) => result.current.table.data!.find(({ id }) => id === team)![name]!);
    expect({ seed, shown, toasts: world.said.saved, isEditing: result.current.session.isEditing }).toEqual({
      seed,
      shown: tableOf((team, name) => world.played[team]![name] + meant[team]![name]),
      toasts: world.accepted,
      isEditing: false,
    });
    await unmount();
  }
});

test("a correction that was taken shows, also when the table can't be loaded again", async () => {
  const world = (mockWorld = newWorld(() => 0));
  answers.clear();
  const { result } = await renderHook(() => useStandings(of), { wrapper });
  async function answered(what: () => unknown) {
    await settle(what);
    while (world.steps.length > 0) await settle(world.steps.shift()!);
  }
  await answered(result.current.edit);
  await answered(() => result.current.type('Bala', 'points', '7', '0'));
  // Calm ends inside the write, after the write's own fate was settled: the save is accepted, and
  // the reloads after it are refused.
  world.onWrite = () => (world.isCalm = false);
  await answered(result.current.save);
  await answered(() => jest.advanceTimersByTime(1000)); // it is asked for once more

  const { table, session } = result.current;
  expect([table.failure?.message, session.isEditing]).toEqual(['No', false]);
  // Bala's 7 stands in the middle, in the order first loaded; a new answer of the service would
  // have sorted it to the top.
  expect(table.data?.map(({ points }) => points)).toEqual([0, 7, 0]);
});

test.each([
  ['7.5', 7.5],
  ['-3', -3],
  ['7.', 7],
  ['12.5.1', 12.5],
  ['12-3', 12],
  ['', 0],
  ['-', undefined],
  ['.', undefined],
])('"%s" in a cell is saved as %s', (text, setsWon) => {
  // The stored 4 is also what the cell was typed over, so 4 + 7.5 - 4 leaves just the typed
  // figure.
  const rows = [{ id: 'a', rank: 1, team1Name: 'Asha Rao', setsWon: 4 }];
  const typed = { a: { setsWon: { text, over: '4' } } };
  if (setsWon === undefined) expect(faultIn(rows, typed)).toBe('Sets Won of Asha Rao is not a number.');
  else expect([faultIn(rows, typed), corrected(rows, typed)]).toEqual([undefined, [{ ...rows[0], setsWon }]]);
});

test('a stored figure that is no number counts as 0', () => {
  const rows = [{ id: 'a', rank: 1, team1Name: 'Asha Rao', points: '-' as unknown as number }];
  expect(corrected(rows, { a: { points: { text: '7', over: '0' } } })).toEqual([{ ...rows[0], points: 7 }]);
});
