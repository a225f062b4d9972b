import { webAddress } from './webAddress';

export interface Piece {
  words: string;
  address?: string; // where they are a link
  isHashtag?: boolean;
}

// What ends a sentence or closes a bracket is no part of the link before it.
const link = /(\b(?:https?:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?')\]])/i;

// A text from someone else, cut at its links. Only web addresses are some.
export const piecesOf = (text: string): Piece[] =>
  text
    .split(link)
    .map((words, at) => ({
      words,
      address: at % 2 ? webAddress(/^www/i.test(words) ? `https://${words}` : words) : undefined,
    }))
    .filter(({ words }) => words !== '');

// The same, and cut at its hashtags too. One runs on to the next blank.
export const taggedPiecesOf = (text: string): Piece[] =>
  piecesOf(text).flatMap<Piece>(piece =>
    piece.address
      ? piece
      : piece.words
          .split(/(#\S*)/)
          .map((words, at) => ({ words, isHashtag: at % 2 === 1 }))
          .filter(({ words }) => words !== ''),
  );

// The id of the first video of the video site that a text links to.
// A lenient reader also takes a link without "https://", and the beginning of an id that is too long.
export const videoIn = (text: string, { isLenient = false } = {}) =>
  piecesOf(isLenient ? text.replace(/(^|[\s(])(?=(m\.)?youtu)/gi, '$1https://') : text)
    .map(({ address }) => address && videoAt(new URL(address))?.slice(0, isLenient ? 11 : undefined))
    .find(id => id && /^[\w-]{11}$/.test(id)) || undefined;

function videoAt({ hostname, pathname, searchParams }: URL) {
  if (hostname === 'youtu.be') return pathname.slice(1);
  if (!/(^|\.)youtube(-nocookie)?\.com$/.test(hostname)) return undefined;
  return searchParams.get('v') ?? /^\/(?:embed|v|shorts|live|u\/\w)\/([^/]+)$/.exec(pathname)?.[1];
}
