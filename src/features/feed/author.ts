/*
 * Turns an author's loosely typed fields into the name and picture for an avatar.
 */
import type { Author } from '../../services/feed';

export const textIn = (value: unknown) => (typeof value === 'string' ? value : '');

/**
 * The word 'null' counts as no picture, as does an empty string.
 */
export const pictureIn = (value: unknown) => (value === 'null' ? undefined : textIn(value) || undefined);

// As an `Avatar` takes them.
export const faceOf = (author?: Author) => ({
  name: textIn(author?.name).trim(),
  picture: pictureIn(author?.photo),
});
