// A frame while scrolling through the cards on which scores are entered: 2,000 matches against 20.
import { seedCrowd } from '../../sandbox/world/crowd.ts';
import { compareScrolling } from '../scrolling.mjs';

export async function measure({ openPhone, rounds }) {
  // Both tournaments have 64 teams, so what differs is the number of cards.
  const both = [
    await matchesOf(openPhone, 'Many Matches', 2000),
    await matchesOf(openPhone, 'Few Matches', 20),
  ];
  await compareScrolling("a frame while scrolling a tournament's matches", both, rounds);
}

async function matchesOf(openPhone, name, rows) {
  const { tournament_id } = seedCrowd({ name, format: 'round robin', teams: 64, matches: rows });
  const phone = await openPhone({ mobile: '9000000003' });
  await phone.page.goto(`/KnockOutHome/${tournament_id}`);
  await phone.page.getByRole('tab', { name: 'Update Score' }).click();
  // The count in the heading shows that the matches have arrived before the list is looked for.
  await phone.page.getByText(`Match Count: ${rows}`).waitFor();
  // Climbs from the first card to the nearest part that scrolls sideways, where loadedList would
  // look for one that scrolls down. The comma keeps Match 10 from matching.
  const list = await phone.page.getByRole('group', { name: /^Match 1,/ }).evaluateHandle(part => {
    while (getComputedStyle(part).overflowX !== 'auto') part = part.parentElement;
    return part;
  });
  return { rows, phone, list };
}
