// A frame while scrolling the list of events: 1,000 against 40.
import { events } from '../../sandbox/events.ts';
import { transaction } from '../../sandbox/store.ts';
import { eventId } from '../../sandbox/world/events.ts';
import { compareScrolling, loadedList } from '../scrolling.mjs';

export async function measure({ openPhone, rounds }) {
  const both = [await eventsTagged(openPhone, 'Many', 1000), await eventsTagged(openPhone, 'Few', 40)];
  await compareScrolling('a frame while scrolling the events', both, rounds);
}

async function eventsTagged(openPhone, tag, rows) {
  // The copies take all but their id, name and tag from an event of the sandbox, so the two lists
  // differ in length and not in what a row holds.
  const model = events.get(eventId('Monsoon Doubles'));
  transaction(() => {
    for (let number = 1; number <= rows; number++) {
      // Padding to four digits makes the order of the text that of the numbers: "Many 0007" comes
      // before "Many 0010".
      const _id = `${tag} ${String(number).padStart(4, '0')}`;
      events.put({ ...model, _id, tournament_name: `${_id} Cup`, tournament_tag: tag });
    }
  });
  const phone = await openPhone({ mobile: '9000000001' });
  await phone.page.goto('/AllEvent');
  await phone.page.getByRole('tab', { name: tag }).click();
  // The highest number marks the end of the list: "Few 0040" for 40 rows.
  const lastWords = `${tag} ${String(rows).padStart(4, '0')}`;
  return { rows, phone, list: await loadedList(phone.page.getByText(`${tag} 0001 Cup`), { lastWords }) };
}
