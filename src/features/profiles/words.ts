// How a profile writes what the services send.
import { told } from '../../rules/told';

export const bioText = (bio: unknown) =>
  bio === 'Not Yet Updated'
    ? ''
    : told(bio)
        .replace(/<[^>]*>/g, '')
        .replaceAll('&nbsp;', ' ')
        .replaceAll('&amp;', '&')
        .trim();

export const countOf = (...counts: unknown[]) =>
  counts.reduce<number>((sum, count) => sum + (Number(count) || 0), 0);

export const ratingText = (rating: unknown) => countOf(rating).toFixed(1);
