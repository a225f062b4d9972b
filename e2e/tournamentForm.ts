import type { Page } from '@playwright/test';

const typed = {
  'Tournament Name': 'Monsoon Cup',
  'Venue Name': 'St. Mark’s Terrace',
  'Full Address': '4th Cross, Koramangala',
  'No.of courts': '2',
  Description: 'With lunch.',
  'Contact Name': 'Ananya',
  'Contact Number': '9000000002',
  'Contact Email': 'ananya@quillo.example',
  'Prizes Worth INR': '5000',
};

const picked = [
  [/^Tournament Start Date/, 'Month after', 'Confirm'],
  [/^Tournament Start Time/, 'Confirm'],
  [/^Tournament End Date/, 'Confirm'],
  [/^Tournament End Time/, 'Hour 18', 'Confirm'],
  [/^Slot Duration\*:/, '30min'],
  ['+ Add Referee', /^Arjun Rao/, 'Add'],
].flat();

// All that a new tournament needs, but for its categories.
export async function fillTournament(page: Page) {
  for (const [name, text] of Object.entries(typed)) await page.getByRole('textbox', { name }).fill(text);
  for (const name of picked) await page.getByRole('button', { name, exact: true }).last().click();
}
