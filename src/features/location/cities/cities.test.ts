import { loadCities, searchCities } from '.';

test('a city is found by a part of its name, whatever the case and the blanks around it', async () => {
  const cities = await loadCities();
  const names = (text: string) => searchCities(cities, text).map(({ name }) => name);
  expect(names('  NEW del')).toEqual(['New Delhi']);
  expect(names('new ')).toEqual(names('new'));
  expect(names('bengaluru r')).toEqual(['Bengaluru Rural']);
  expect(names('no such city')).toEqual([]);
  expect(names('   ')).toEqual([]);
  expect(searchCities(cities, 'Bengaluru').slice(0, 1)).toEqual([
    {
      name: 'Bengaluru',
      countryCode: 'IN',
      stateCode: 'KA',
      latitude: '12.97194000',
      longitude: '77.59369000',
    },
  ]);
});

test('the states follow each other by name, and so do the cities of each', async () => {
  const cities = await loadCities();
  const states = [...new Set(cities.map(({ stateCode }) => stateCode))];
  expect(states.slice(0, 4)).toEqual(['AN', 'AP', 'AR', 'AS']);
  const inGoa = cities.filter(({ stateCode }) => stateCode === 'GA').map(({ name }) => name);
  expect(inGoa).toEqual([...inGoa].sort());
});
