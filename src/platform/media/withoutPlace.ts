import { textAt, viewOf } from './withoutNotes';

type Read = (at: number, length: number) => Uint8Array<ArrayBuffer> | Promise<Uint8Array<ArrayBuffer>>;

const place = /^[+-]\d\d[\d.]+[+-]\d{3}[\d.]+([+-][\d.]+)?\//; // +12.9716+077.5946/

// A camera writes into a video where it was taken, in the part that tells how to play it. This answers that part with
// blanks instead, as long as before: the pixels lie at places that it counts.
export async function withoutPlace(size: number, read: Read) {
  for (let at = 0; at + 16 <= size;) {
    const head = await read(at, 16);
    const view = viewOf(head);
    const short = view.getUint32(0);
    const length = short === 1 ? view.getUint32(8) * 2 ** 32 + view.getUint32(12) : short || size - at;
    if (length < 8) return undefined;
    if (textAt(head, 4, 4) === 'moov') return { at, bytes: blanked(await read(at, length)) };
    at += length;
  }
}

function blanked(bytes: Uint8Array<ArrayBuffer>) {
  for (let at = 0; at < bytes.length; at++) {
    if (bytes[at] !== 0x2b && bytes[at] !== 0x2d) continue;
    const [found = ''] = place.exec(textAt(bytes, at, 50)) ?? [];
    bytes.fill(0x20, at, at + found.length);
  }
  return bytes;
}
