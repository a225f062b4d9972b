// A frame while scrolling a list that came in pages: 10,000 notices against 20.
import { notify } from '../../sandbox/services/notifications.ts';
import { transaction } from '../../sandbox/store.ts';
import { personId } from '../../sandbox/world/people.ts';
import { compareScrolling, loadedList } from '../scrolling.mjs';

export async function measure({ openPhone, rounds }) {
  // Each list belongs to a player of its own, so the 10,000 notices do not turn up among the 20.
  const both = [await noticesOf(openPhone, 3, 10_000), await noticesOf(openPhone, 5, 20)];
  await compareScrolling('a frame while scrolling', both, rounds);
}

async function noticesOf(openPhone, person, rows) {
  transaction(() => {
    // The highest number is sent last and stands first in the list. Loading is done when "Tip 1:"
    // is there; the colon keeps Tip 10 and Tip 100 from passing for it.
    for (let number = 1; number <= rows; number++) {
      const description = 'The lob is a weapon, not an excuse. Call the ball, early and loud.';
      notify(personId(person), { type: 'In App', title: `Tip ${number}:`, description });
    }
  });
  const phone = await openPhone({ mobile: `900000000${person}` });
  await phone.page.goto('/Notifications');
  const list = await loadedList(phone.page.getByText(`Tip ${rows}:`), { lastWords: 'Tip 1:' });
  return { rows, phone, list };
}
