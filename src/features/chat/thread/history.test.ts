import type { ChatMessage } from '../../../services/chat';
import {
  blank,
  doubted,
  messagesOf,
  nextPage,
  withMessage,
  without,
  withPage,
  type History,
} from './history';

/**
 * The id is all that these cases need, so the cast leaves the other fields out.
 */
const message = (number: number) => ({ _id: `${number}` }) as ChatMessage;
// The messages from one number down to another.
const from = (newest: number, oldest: number) =>
  Array.from({ length: newest - oldest + 1 }, (_, at) => message(newest - at));
const but = (all: ChatMessage[], ...gone: number[]) => all.filter(({ _id }) => !gone.includes(Number(_id)));

// Reads so many pages of what the service holds.
function read(history: History, held: ChatMessage[], pages = 1): History {
  // Stops when the pages are used up or the history wants no more. A page that does not fit gives
  // no new history; it is then marked as doubted and read again, which uses up one of the pages
  // too.
  const wanted = pages > 0 && nextPage(history);
  if (!wanted) return history;
  const rows = held.slice((wanted.page - 1) * wanted.size, wanted.page * wanted.size);
  return read(withPage(history, wanted, rows) ?? doubted(history), held, pages - 1);
}

/**
 * One page, the messages 60 to 41, with older ones still to be fetched. The cases use it for
 * changes in the middle of reading.
 */
const opened = read(blank, from(60, 1));
/**
 * Nine pages are more than 60 messages need, so this one is read to its end.
 */
const whole = read(blank, from(60, 1), 9);

// Each row gives a name, the history reached and the messages it should show. The first two differ
// in overlap: with 63 held, a first page of 20 reaches down to 44 and meets the known 60, so the
// older ones stay. With 85 it ends at 66, and the known ones are dropped rather than shown after a
// gap.
test.each<[string, History, ChatMessage[]]>([
  ['a few were missed: the older ones stay', read(doubted(whole), from(63, 1)), from(63, 1)],
  ['more than a page was missed: it begins anew', read(doubted(whole), from(85, 1)), from(85, 66)],
  ['and leaves no gap', read(doubted(whole), from(85, 1), 9), from(85, 1)],
  ['cleared', read(doubted(whole), []), []],
  ['cleared, and written in since', read(doubted(whole), from(62, 61)), from(62, 61)],
  ['some arrive between two pages', read(opened, from(63, 1)), from(60, 26)],
  [
    'the user deletes between two pages',
    read(without(opened, ['50']), but(from(60, 1), 50), 9),
    but(from(60, 1), 50),
  ],
  ['another device does', read(opened, but(from(60, 1), 50, 49), 9), but(from(60, 1), 50, 49)],
  ['an old one went meanwhile', read(doubted(whole), but(from(60, 1), 3), 9), but(from(60, 1), 3)],
  ['an event is repeated', withMessage(withMessage(opened, message(61)), message(61)), from(61, 41)],
  ['an event comes after its page', withMessage(opened, message(59)), from(60, 41)],
  [
    'events come out of order',
    read(withMessage(withMessage(opened, message(62)), message(61)), from(62, 1)),
    from(62, 41),
  ],
])('%s', (_, history, shown) => expect(messagesOf(history)).toEqual(shown));

test('each further page holds the last checked message, and some beyond it', () => {
  // Page and size must fit any count, not just multiples of 20. For 20 checked, page 1 of 25 would
  // pass (0 < 20 and 25 - 20 = 5), but page 2 of 20 would not, as it starts after the last checked
  // message. The count stands in the compared array so that a failure names it.
  for (let checked = 20; checked < 10_000; checked++) {
    const { page, size } = nextPage({ ...blank, checked, isBehind: false })!;
    expect([checked, (page - 1) * size < checked, page * size - checked >= 5]).toEqual([checked, true, true]);
  }
});

test('a service that answers every further number with its last page is not asked for ever', () => {
  const held = from(35, 1);
  let history = blank;
  // The limit keeps a history that never stops asking from hanging the test; the expectation at
  // the end then fails instead.
  for (let pages = 0; pages < 10; pages++) {
    const wanted = nextPage(history);
    if (!wanted) break;
    const { page, size } = wanted;
    // Numbers past the end are answered with the last page. At a size of 20, 35 messages make 2
    // pages, so page 3 would bring messages 15 to 1 once more.
    const last = Math.ceil(held.length / size);
    const at = (Math.min(page, last) - 1) * size;
    history = withPage(history, wanted, held.slice(at, at + size)) ?? doubted(history);
  }
  // Nothing more may be wanted, and each message must be there once, despite the repeated page.
  expect([nextPage(history), messagesOf(history)]).toEqual([undefined, held]);
});
