/*
 * Checks the order and figures of a table from matches written as short strings. Each string
 * becomes a fixture, outingsOf turns the fixtures into each team's view, and ranked puts the teams
 * in order.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Draw, Fixture } from '../draws/records.ts';
import { ranked, type Figures } from './ranks.ts';
import { outingsOf } from './standings.ts';

// 'A B 6-4 6-2'
function played(text: string) {
  const [team1, team2, ...sets] = text.split(' ');
  const match_score = sets.map(set => set.split('-')).map(([score1, score2]) => ({ score1, score2 }));
  // Each set adds 1, -1 or 0, so 6-4 4-6 sums to 0 and leaves no winner, which counts as a draw.
  const lead = match_score.reduce((all, set) => all + Math.sign(Number(set.score1) - Number(set.score2)), 0);
  const winner = lead === 0 ? undefined : lead > 0 ? 'team1' : 'team2';
  return { team1, team2, match_score, winner, isPlayed: true } as Fixture;
}

type Corrections = Record<string, Partial<Figures>>;

/**
 * A to D always enter in this order, even without a match, so teams that nothing separates come
 * out alphabetically.
 */
const table = (matches: string[], corrections: Corrections = {}) =>
  ranked(
    [...'ABCD'].map(id => ({
      id,
      outings: outingsOf(id, matches.map(played), { pointsPerMatch: 3 } as Draw),
      corrections: corrections[id],
    })),
  );

/**
 * Expected orders read as id and points. In the circle by sets, each team has 3 points and one win
 * among the tied; B leads with a set difference of 2, while A and C both have -1 and are split by
 * games, -6 against 9.
 */
const cases: [what: string, matches: string[], order: string, corrections?: Corrections][] = [
  ['nothing played', [], 'A0 B0 C0 D0'],
  ['a win earns the points, a draw half of them', ['A D 2-6', 'B C 6-4 4-6'], 'D3 B1.5 C1.5 A0'],
  [
    'their own match comes before the sets',
    ['A B 6-7', 'A C 6-0 6-0 6-0', 'D B 6-4', 'D C 6-4'],
    'D6 B3 A3 C0',
  ],
  ['three in a circle go by sets', ['A B 6-0', 'B C 7-6 7-6 7-6', 'C A 6-0 6-0'], 'B3 C3 A3 D0'],
  ['then by games', ['A B 7-6', 'B C 6-3', 'C A 6-0'], 'C3 B3 A3 D0'],
  ['a correction counts', ['A B 6-0'], 'C4 A3 D0 B0', { C: { points: 4 } }],
  [
    'a corrected tie goes by their match',
    ['B A 7-6', 'A C 6-0 6-0'],
    'B3 A3 D0 C0',
    { A: { setsDifference: 9 } },
  ],
  ['and by a corrected head-to-head', ['B A 7-6', 'A C 6-0'], 'A3 B3 D0 C0', { A: { head_to_head: 2 } }],
];

for (const [what, matches, order, corrections] of cases) {
  test(`ranks: ${what}`, () => {
    const rows = table(matches, corrections);
    assert.equal(rows.map(({ id, figures }) => id + figures.points).join(' '), order);
  });
}

test('a set that was not played is not counted', () => {
  const { figures } = table(['A B 6-4 3-6 7-5 0-0', 'C A 6-1']).find(({ id }) => id === 'A')!;
  // The values follow the order in which counted() lists them. A's games are 6+3+7+1 = 17 against
  // 4+6+5+6 = 21, and the 0-0 leaves 4 sets instead of 5. C also has 3 points, but A lost to C, so
  // head_to_head is 0.
  assert.deepEqual(Object.values(figures), [3, 2, 1, 1, 0, 4, 2, 2, 0, 38, 17, 21, -4, 0, 0]);
});
