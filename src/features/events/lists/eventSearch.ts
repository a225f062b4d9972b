import type { EventListFilter } from '../../../services/events';

export const noFilter = { name: '', city: '', price: '', sport: '' };

export type Filter = typeof noFilter;

export interface Choices {
  tag?: string;
  filter?: Filter;
}

// As the service is asked for it.
export function searchedBy(filter: Filter): EventListFilter | undefined {
  if (filter === noFilter) return undefined;
  const { name, city, price, sport } = filter;
  return { name: name.trim(), city: city.trim(), price, checkBoxValue: sport === 'all' ? 'All' : sport };
}

export function tabsOf(tags: { tag?: string; count: number }[] = []) {
  const inUse = tags.flatMap(({ tag, count }) => (tag && tag !== 'N/A' && count > 0 ? tag : []));
  return [...new Set(['All', ...inUse, 'History'])];
}
