import type { Place } from '../../../store/records';

type City = [name: string, latitude: string, longitude: string];

// India's cities, state by state. The list is large and comes when somebody looks for a city.
export async function loadCities(): Promise<Place[]> {
  const states = (await import('./india.json')).default as [code: string, cities: City[]][];
  return states.flatMap(([stateCode, cities]) =>
    cities.map(([name, latitude, longitude]) => ({
      name,
      countryCode: 'IN',
      stateCode,
      latitude,
      longitude,
    })),
  );
}

// Blanks around the text are no part of a name, those inside it are.
export function searchCities(cities: readonly Place[], text: string) {
  const wanted = text.trim().toLowerCase();
  return wanted ? cities.filter(({ name }) => name.toLowerCase().includes(wanted)) : [];
}
