/*
 * Runs the lookup against canned fetch answers, so no network is needed. Rows that can't yield a
 * place expect null, not a rejection.
 */
import { LocationDetailsUsingLatLong } from './geocoding';

const part = (type: string, long_name: string, short_name = long_name) => ({
  types: [type, 'political'],
  long_name,
  short_name,
});
const geometry = { location: { lat: 12.97, lng: 77.59 } };
const country = part('country', 'India', 'IN');
const state = part('administrative_area_level_1', 'Karnataka', 'KA');
const town = { address_components: [part('locality', 'Bengaluru'), state, country], geometry };
/**
 * The second component's short name, 'BLR', becomes the city, while the name 'Bengaluru' comes
 * from the town's own locality.
 */
const quarter = {
  address_components: [part('sublocality', 'Ashok Nagar'), part('locality', 'Bengaluru', 'BLR')],
  geometry,
};

// The null rows log their error on the way; this keeps it out of the test output.
beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

it.each([
  [
    'a town',
    [town, quarter],
    {
      name: 'Bengaluru',
      city: 'BLR',
      stateCode: 'KA',
      countryCode: 'IN',
      latitude: 12.97,
      longitude: 77.59,
    },
  ],
  ['open country', [{ ...town, address_components: [state, country] }, quarter], null],
  ['a single result', [town], null],
  ['no answer', undefined, null],
])('%s', async (_, results, place) => {
  const fetching = jest.spyOn(globalThis, 'fetch');
  // An undefined list of results stands for a failed request: fetch itself rejects.
  if (results) fetching.mockResolvedValueOnce(new Response(JSON.stringify({ results })));
  else fetching.mockRejectedValueOnce(new TypeError('Network request failed'));
  expect(await LocationDetailsUsingLatLong(12.9, 77.5)).toEqual(place);
});
