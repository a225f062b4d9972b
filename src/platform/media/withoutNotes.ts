// A camera writes into a picture where it was taken, when and with what. This leaves all that out of its bytes, and every
// pixel as it was. Nothing for a kind of picture that it doesn't know or can't follow.
export function withoutNotes(bytes: Uint8Array) {
  const kind = kinds.find(({ at, sign }) => textAt(bytes, at, sign.length) === sign);
  try {
    return kind && joined(kind.parts(bytes, viewOf(bytes)));
  } catch (error) {
    console.warn('A picture is not built as it should be', error);
  }
}

const kinds = [
  { at: 0, sign: '\xff\xd8', parts: partsOfJpeg },
  { at: 1, sign: 'PNG', parts: partsOfPng },
  { at: 8, sign: 'WEBP', parts: partsOfWebp },
  { at: 0, sign: 'GIF8', parts: (bytes: Uint8Array) => [bytes] }, // no camera makes them
];

export const textAt = (bytes: Uint8Array, at: number, length: number) =>
  String.fromCharCode(...bytes.subarray(at, at + length));
const bytesOf = (text: string) => Uint8Array.from(text, letter => letter.charCodeAt(0));

export const viewOf = ({ buffer, byteOffset, byteLength }: Uint8Array) =>
  new DataView(buffer, byteOffset, byteLength);

function joined(parts: Uint8Array[]) {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  parts.reduce((at, part) => {
    whole.set(part, at);
    return at + part.length;
  }, 0);
  return whole;
}

// Which way up the camera was held is the one note that stays.
function turnOf(notes: Uint8Array) {
  const view = viewOf(notes);
  const isLittle = textAt(notes, 0, 2) === 'II';
  const list = view.getUint32(4, isLittle);
  const places = Array.from({ length: view.getUint16(list, isLittle) }, (_, at) => list + 2 + at * 12);
  const place = places.find(at => view.getUint16(at, isLittle) === 0x112);
  const turn = place === undefined ? 1 : view.getUint16(place + 8, isLittle);
  return bytesOf(`MM\0*\0\0\0\b\0\x01\x01\x12\0\x03\0\0\0\x01\0${String.fromCharCode(turn)}\0\0\0\0\0\0`);
}

const exif = 'Exif\0\0'; // stands before the notes, in a WebP not always

function partsOfJpeg(bytes: Uint8Array, view: DataView) {
  const parts = [bytes.subarray(0, 2)];
  for (let at = 2, marker = 0; at < bytes.length && marker !== 0xd9;) {
    marker = view.getUint16(at) - 0xff00;
    if (marker < 0 || marker === 0xff) throw new Error(`No part begins at ${at}`);
    let end = at + 2 + (marker === 0xd9 ? 0 : view.getUint16(at + 2));
    if (marker === 0xda) end = endOfPixels(bytes, end);
    if (textAt(bytes, at + 4, 6) === exif) {
      parts.push(bytesOf(`\xff\xe1\0\x22${exif}`), turnOf(bytes.subarray(at + 10, end)));
    } else if (!isNote(marker, textAt(bytes, at + 4, 11))) parts.push(bytes.subarray(at, end));
    at = end;
  }
  return parts;
}

// Of the parts that programs may add, these tell how to read the colours.
const isNote = (marker: number, name: string) =>
  marker === 0xfe || (marker > 0xe0 && marker < 0xf0 && marker !== 0xee && name !== 'ICC_PROFILE');

function endOfPixels(bytes: Uint8Array, start: number) {
  for (let at = bytes.indexOf(0xff, start); at >= 0; at = bytes.indexOf(0xff, at + 1)) {
    const next = bytes[at + 1] ?? 0;
    if (next !== 0 && next !== 0xff && (next < 0xd0 || next > 0xd7)) return at;
  }
  return bytes.length;
}

function partsOfPng(bytes: Uint8Array, view: DataView) {
  const parts = [bytes.subarray(0, 8)];
  for (let at = 8, type = ''; type !== 'IEND';) {
    const end = at + 12 + view.getUint32(at);
    type = textAt(bytes, at + 4, 4);
    if (type === 'eXIf') {
      const chunk = joined([bytesOf(type), turnOf(bytes.subarray(at + 8, end))]);
      parts.push(bytesOf('\0\0\0\x1a'), chunk, checksum(chunk));
    } else if (!['tEXt', 'zTXt', 'iTXt', 'tIME'].includes(type)) parts.push(bytes.subarray(at, end));
    at = end;
  }
  return parts;
}

function checksum(bytes: Uint8Array) {
  let rest = -1;
  for (const byte of bytes) {
    rest ^= byte;
    for (let bit = 0; bit < 8; bit++) rest = (rest >>> 1) ^ (rest & 1 ? 0xedb88320 : 0);
  }
  return Uint8Array.of(~rest >>> 24, ~rest >>> 16, ~rest >>> 8, ~rest);
}

function partsOfWebp(bytes: Uint8Array, view: DataView) {
  const parts = [bytesOf('RIFF\0\0\0\0WEBP')];
  for (let at = 12, last = 8 + view.getUint32(4, true); at < last;) {
    const size = view.getUint32(at + 4, true);
    const end = at + 8 + size + (size % 2);
    const type = textAt(bytes, at, 4);
    const chunk = bytes.slice(at, end);
    if (type === 'VP8X') chunk[8]! &= ~4; // it tells whether there is an XMP
    if (type === 'EXIF') {
      const notes = at + 8 + (textAt(bytes, at + 8, 6) === exif ? 6 : 0);
      parts.push(bytesOf('EXIF\x1a\0\0\0'), turnOf(bytes.subarray(notes, end)));
    } else if (type !== 'XMP ') parts.push(chunk);
    at = end;
  }
  const whole = joined(parts);
  viewOf(whole).setUint32(4, whole.length - 8, true);
  return [whole];
}
