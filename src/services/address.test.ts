/*
 * Holds the address helpers to their encoding: a typed slash, ? or # must not open a new part of
 * the path or query.
 */
import { address, given, path } from './address';

it('keeps typed text inside its part of the address', () => {
  expect(path`UTRegistration/checkUser/${'e1'}/${'98/76?#&5'}`).toBe(
    'UTRegistration/checkUser/e1/98%2F76%3F%23%265',
  );
  expect(address('http://host/', 'search', { query: 'Asha & Ben #1', user: 'u1' })).toBe(
    'http://host/search?query=Asha%20%26%20Ben%20%231&user=u1',
  );
});

it('writes what the caller leaves out as "undefined", and an empty text as nothing', () =>
  expect(address('', 'clubs', { lat: undefined, city: '' })).toBe('clubs?lat=undefined&city='));

// Page 0 is dropped like the blanks, while false stays, as it is a choice.
it('asks a search only for what is given', () =>
  expect(given({ page: 0, limit: 20, city: '', state: undefined, min: null, split: false })).toEqual({
    limit: 20,
    split: false,
  }));
