import { firstPageAgain, withPage, type Pages } from './pages';

const idOf = (row: string) => row;
const pages = (rows: string, isWhole = false): Pages<string> => ({ rows: [...rows], isWhole });

test.each([
  ['a new page follows', pages('abc'), 'def', 'abcdef', false],
  ['a row that moved to the next page is not doubled', pages('abc'), 'cde', 'abcde', false],
  ['a page without news ends the list', pages('abc'), 'bc', 'abc', true],
  ['an empty page ends the list', pages('abc'), '', 'abc', true],
])('%s', (_, before, page, rows, isWhole) => {
  expect(withPage(before, [...page], idOf)).toEqual(pages(rows, isWhole));
});

test.each([
  ['first load', undefined, 'abc', 'abc', false],
  ['first load of an empty list', undefined, '', '', true],
  ['nothing changed', pages('abcdef'), 'abc', 'abcdef', false],
  ['a new row on top keeps the row it pushed out', pages('abcdef'), 'nab', 'nabcdef', false],
  ['a dropped row goes', pages('abcdef'), 'acd', 'acdef', false],
  ['a list that became empty', pages('abc', true), '', '', true],
  ['a whole list stays whole', pages('abcd', true), 'abc', 'abcd', true],
])('refresh: %s', (_, before, page, rows, isWhole) => {
  expect(firstPageAgain(before, [...page], idOf)).toEqual(pages(rows, isWhole));
});
