// A long conversation against a short one: opening it, and scrolling in it once all of it is loaded.
import { addMessage, openConversation } from '../../sandbox/conversations.ts';
import { transaction } from '../../sandbox/store.ts';
import { personId } from '../../sandbox/world/people.ts';
import { median } from '../median.mjs';
import { compareScrolling, loadedList } from '../scrolling.mjs';
import { tellRatio, workOf } from '../work.mjs';

const words = [
  'Game tonight?',
  'The court by the café, the one that is in the shade after six.',
  'See you there.',
];

export async function measure({ openPhone, rounds = 7 }) {
  // Opening compares 10,000 messages with 20; scrolling compares 10,000 with 100.
  transaction(() => [20, 100, 10_000].forEach(seed));

  // Keys that are whole numbers come out of Object.entries in ascending order and as text, so each
  // round opens "20" before "10000".
  const openings = { 10_000: [], 20: [] };
  for (let round = 0; round < rounds; round++) {
    for (const [count, times] of Object.entries(openings)) {
      const phone = await atChats(openPhone);
      times.push(await workOf(phone, () => open(phone.page, count)));
      await phone.page.close();
    }
  }
  tellRatio('opening', ...[10_000, 20].map(count => [count, median(openings[count])]));

  const both = [await withAllLoaded(openPhone, 10_000), await withAllLoaded(openPhone, 100)];
  await compareScrolling('a frame while scrolling', both, rounds);
}

/**
 * Fills a group of three people, oldest message first, and names it by its count, which is the
 * text that `open` taps.
 */
function seed(count) {
  const users = [1, 2, 4].map(personId);
  const { _id } = openConversation({
    chatname: `${count} messages`,
    is_group: true,
    users,
    group_admin: users[0],
  });
  for (let number = 1; number <= count; number++) {
    // A minute lies between two messages and the last is sent now: of 20, No. 1 is 19 minutes old.
    const at = new Date(Date.now() - (count - number) * 60_000);
    // Counted from the end, so the newest message has turn 0 at any count: of 20, No. 20 has 0,
    // No. 19 has 1, No. 18 has 2 and No. 17 has 0 again.
    const turn = (count - number) % 3;
    addMessage(_id, users[turn], { content: `No. ${number}: ${words[turn]}` }, at);
  }
}

async function atChats(openPhone) {
  const phone = await openPhone({ mobile: '9000000001' });
  await phone.page.goto('/ChatList');
  await phone.page.getByText('10000 messages').waitFor();
  await phone.page.waitForTimeout(3000); // until the other screens' code has come
  return phone;
}

/**
 * The colon keeps No. 100 from also matching No. 10000.
 */
const newest = (page, count) => page.locator(`[aria-label^="React: No. ${count}:"]`);

async function open(page, count) {
  await page.getByText(`${count} messages`, { exact: true }).tap();
  await newest(page, count).waitFor();
}

async function withAllLoaded(openPhone, rows) {
  const phone = await atChats(openPhone);
  await open(phone.page, rows);
  // The oldest message is the last to load, so once "No. 1:" is in the list all pages have come.
  const list = await loadedList(newest(phone.page, rows), { lastWords: 'No. 1:', inverted: true });
  return { rows, phone, list };
}
