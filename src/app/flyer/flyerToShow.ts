import type { Flyer } from '../../services/homeContent';

const rest = 4 * 60 * 60 * 1000;

interface Now {
  version: string; // of this app
  lastViewed: string | null;
  time: number;
}

// 'current' is an upgrade that this app already has: it counts as seen.
export function flyerToShow(
  flyer: Flyer | undefined,
  { version, lastViewed, time }: Now,
): Flyer | 'current' | undefined {
  if (!flyer) return undefined;
  if (flyer.flyer_for === 'App_Upgrade') return isOlder(version, flyer.app_ver ?? '') ? flyer : 'current';
  return !lastViewed || time - Date.parse(lastViewed) >= rest ? flyer : undefined;
}

export function isOlder(version: string, other: string) {
  const [ours, theirs] = [version, other].map(text => text.split('.').map(Number));
  const length = Math.max(ours!.length, theirs!.length);
  for (let at = 0; at < length; at++) {
    const difference = (ours![at] || 0) - (theirs![at] || 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}
