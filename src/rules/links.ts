import { webAddress } from './webAddress';

export interface Piece {
  words: string;
  address?: string; // where they are a link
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

// The id of the first video of the video site that a text links to.
export const videoIn = (text: string) =>
  piecesOf(text)
    .map(({ address }) => address && videoAt(new URL(address)))
    .find(id => id && /^[\w-]{11}$/.test(id)) || undefined;

function videoAt({ hostname, pathname, searchParams }: URL) {
  if (hostname === 'youtu.be') return pathname.slice(1);
  if (!/(^|\.)youtube(-nocookie)?\.com$/.test(hostname)) return undefined;
  return searchParams.get('v') ?? /^\/(?:embed|v|shorts|live|u\/\w)\/([^/]+)$/.exec(pathname)?.[1];
}
