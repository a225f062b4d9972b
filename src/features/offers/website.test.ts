import { websiteOf } from './website';

test.each([
  ['quillo.example/a', 'http://quillo.example/a'],
  ['http://quillo.example/', 'http://quillo.example/'],
  ['https://quillo.example/', 'https://quillo.example/'],
  ['javascript:open("https://quillo.example")', undefined],
  ['look at https://quillo.example', undefined],
  ['', undefined],
  [undefined, undefined],
])('%s leads to %s', (website, address) => {
  expect(websiteOf(website)).toBe(address);
});
