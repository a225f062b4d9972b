// A key typed into a standings table: 200 teams against 8.
import { seedCrowd } from '../../sandbox/world/crowd.ts';
import { median } from '../median.mjs';
import { tellRatio, workOf } from '../work.mjs';

/**
 * Twenty keys: 12 is typed and erased again, five times over, so each round leaves the field as it
 * found it and the next starts from the same table.
 */
const keys = Array(5).fill(['1', '2', 'Backspace', 'Backspace']).flat();

export async function measure({ openPhone, rounds = 7 }) {
  // Both phones stay open through all rounds, so opening the table is not part of what is
  // measured.
  const both = [await editing(openPhone, 200), await editing(openPhone, 8)];
  for (let round = 0; round < rounds; round++) {
    for (const { phone, times } of both)
      times.push((await workOf(phone, () => type(phone.page))) / keys.length);
  }
  tellRatio('a key typed into the standings', ...both.map(({ teams, times }) => [teams, median(times)]));
  await Promise.all(both.map(({ phone }) => phone.page.close()));
}

async function editing(openPhone, teams) {
  // Matches and played matches are the same for both tables; the teams are what differs.
  const crowd = { name: `Table of ${teams}`, format: 'round robin', teams, matches: 28, played: 8 };
  const { tournament_id } = seedCrowd(crowd);
  const phone = await openPhone({ mobile: '9000000003' });
  const { page } = phone;
  await page.goto(`/KnockOutHome/${tournament_id}`);
  await page.getByRole('tab', { name: 'Standings' }).click();
  await page.getByRole('button', { name: 'Edit standings' }).click();
  // Puts the cursor into the first field for points. `type` sends its keys to whatever has the
  // focus, so this must come last.
  await page
    .getByRole('textbox', { name: /^Points of/ })
    .first()
    .click();
  await page.waitForTimeout(3000); // until the other screens' code has come
  return { teams, phone, times: [] };
}

// Each key is drawn before the next.
async function type(page) {
  for (const key of keys) {
    await page.keyboard.press(key);
    // The timer set within a frame fires after that frame has been drawn.
    await page.evaluate(() => new Promise(drawn => requestAnimationFrame(() => setTimeout(drawn))));
  }
}
