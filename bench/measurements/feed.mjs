// A frame while scrolling the feed: 5,000 posts against 50.
import { posts } from '../../sandbox/posts.ts';
import { transaction } from '../../sandbox/store.ts';
import { personId } from '../../sandbox/world/people.ts';
import { compareScrolling, loadedList } from '../scrolling.mjs';

export async function measure({ openPhone, rounds }) {
  // The posts that are already there go first, so that they do not add to the 5,000 and the 50.
  posts.remove({});
  // Neither of the two follows the other.
  const both = [await feedOf(openPhone, 3, 5000), await feedOf(openPhone, 4, 50)];
  await compareScrolling('a frame while scrolling the feed', both, rounds);
}

async function feedOf(openPhone, person, rows) {
  const picture = { media: ['media:/pictures/post.svg'], mediaTypes: ['image'] };
  transaction(() => {
    for (let number = 1; number <= rows; number++) {
      const caption = `Evening ${number}: two sets, a tie-break and far too many lobs. #padelnights`;
      // Posts are a minute apart and the last is from now: of 50, Evening 1 is 49 minutes old. The
      // feed thus begins with the highest number and ends with "Evening 1:", whose colon tells it
      // from Evening 10.
      const timestamp = Date.now() - (rows - number) * 60_000;
      posts.add({ userId: personId(person), caption, location: 'Bengaluru', timestamp, ...picture });
    }
  });
  // The number of the person is the last digit of the phone number, so it has to be a single
  // digit.
  const phone = await openPhone({ mobile: `900000000${person}` });
  await phone.page.goto('/feed');
  const list = await loadedList(phone.page.getByText(`Evening ${rows}:`), { lastWords: 'Evening 1:' });
  return { rows, phone, list };
}
