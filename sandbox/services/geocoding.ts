/*
 * Answers lookups of places, pincodes, cities and the caller's address from fixed lists, without a
 * network. Autocomplete and details depend on each other: the first hands out ids made from a
 * place's position in a shared array, and the second finds the place by that position. Coordinates
 * are turned into an address by taking the nearest city within a limit. Nothing is stored between
 * calls, and lookups that find nothing say so in the body of a normal answer.
 */
import { z } from 'zod';

import { operation } from '../operation.ts';
import { cities, landmarks, pincodes } from '../world/places.ts';

// What the app asks of public services: they answer anyone, each in its own form.

const reach = 60; // kilometres around a city

// Near enough for telling one city from the next.
export const kilometres = (place: { lat: number; lon: number }, lat: number, lon: number) =>
  Math.hypot(place.lat - lat, (place.lon - lon) * Math.cos((lat * Math.PI) / 180)) * 111;

function addressesNear(lat: number, lon: number) {
  // The list is copied first, because sort would reorder the shared cities in place.
  const [nearest] = [...cities].sort((one, other) => kilometres(one, lat, lon) - kilometres(other, lat, lon));
  // One degree of latitude counts as 111 km, so a point 0.5 degrees north of a city (55.5 km)
  // still belongs to it, while one at 0.6 (66.6 km) gets no result.
  if (!nearest || kilometres(nearest, lat, lon) > reach) return { status: 'ZERO_RESULTS', results: [] };

  const part = (type: string, long_name: string, short_name = long_name) => ({
    long_name,
    short_name,
    types: [type, 'political'],
  });
  const city = part('locality', nearest.name);
  const around = [
    part('administrative_area_level_1', nearest.state, nearest.stateCode),
    part('country', 'India', 'IN'),
  ];
  const district = part('administrative_area_level_3', nearest.name);
  // The location is that of the city, not the point that was asked about.
  const result = (address_components: object[]) => ({
    address_components,
    formatted_address: `${nearest.name}, ${nearest.state}, India`,
    geometry: { location: { lat: nearest.lat, lng: nearest.lon }, location_type: 'APPROXIMATE' },
  });
  // Both results hold the same parts; only the order of city and district differs.
  return {
    status: 'OK',
    results: [result([city, district, ...around]), result([district, city, ...around])],
  };
}

/**
 * The position in this array becomes the place's id, so a change in its order changes what an id
 * given out earlier means. Cities carry their state in the name, which makes them searchable by
 * it.
 */
const places = [...landmarks, ...cities.map(city => ({ ...city, name: `${city.name}, ${city.state}` }))];

export const geocodingOperations = [
  operation({
    call: 'GET web maps/api/place/autocomplete/json',
    by: 'anyone',
    query: z.object({ input: z.string().toLowerCase() }),
    answer({ query }) {
      // Ids are given before filtering, so they count positions in the whole array, as the details
      // call does. Each word must occur somewhere, in any order; the empty word after a trailing
      // space fits everything.
      const predictions = places
        .map(({ name }, at) => ({ place_id: `place-${at}`, description: `${name}, India` }))
        .filter(({ description }) =>
          query.input.split(/[ ,]+/).every(word => description.toLowerCase().includes(word)),
        )
        .slice(0, 5);
      return { status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions };
    },
  }),
  operation({
    call: 'GET web maps/api/place/details/json',
    by: 'anyone',
    answer({ query }) {
      const place = places.find((_, at) => `place-${at}` === query.place_id);
      if (!place) return { status: 'NOT_FOUND' };
      return { status: 'OK', result: { geometry: { location: { lat: place.lat, lng: place.lon } } } };
    },
  }),
  operation({
    call: 'GET web maps/api/geocode/json',
    by: 'anyone',
    query: z.object({ latlng: z.string().regex(/^-?[\d.]+,-?[\d.]+$/) }),
    answer({ query }) {
      // Latitude comes first. The pattern ensures two parts, so the defaults are there for the
      // types.
      const [lat = NaN, lon = NaN] = query.latlng.split(',').map(Number);
      return addressesNear(lat, lon);
    },
  }),
  operation({
    call: 'GET web pincode/:pincode',
    by: 'anyone',
    answer({ params: { pincode } }) {
      // An unknown pincode falls back to an empty list, which leaves offices undefined.
      const [offices, District, State] = pincodes[pincode] ?? [];
      if (!offices) return [{ Status: 'Error', Message: 'No records found', PostOffice: null }];
      const PostOffice = offices.map(Name => ({ Name, District, State, Country: 'India', Pincode: pincode }));
      return [{ Status: 'Success', Message: `Number of pincode(s) found:${offices.length}`, PostOffice }];
    },
  }),
  operation({
    call: 'POST web api/v0.1/countries/cities',
    by: 'anyone',
    body: z.object({ country: z.literal('India') }),
    // map makes a new array, so sorting leaves cities in their order.
    answer: () => ({ error: false, data: cities.map(({ name }) => name).sort() }),
  }),
  // One of the addresses that are kept for examples.
  operation({ call: 'GET web ip', by: 'anyone', answer: () => ({ ip: '203.0.113.7' }) }),
];
