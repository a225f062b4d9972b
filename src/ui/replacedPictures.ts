import { shared } from './shared';

// When each was replaced under its old address. Caches would go on showing the picture before.
export const replacedPictures = shared<Record<string, number>>({});

export function useNewestPicture(address?: string | null) {
  const replacedAt = replacedPictures.useValue()[address ?? ''];
  if (!address || !replacedAt) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${replacedAt}`;
}
