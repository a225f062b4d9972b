/*
 * Reads the picked video as a blob, hands withoutPlace slices of it, and builds a File around the
 * bytes that come back.
 */
import { withoutPlace } from './withoutPlace';

export async function asVideo(uri: string, name: string, type: string) {
  const picked = await (await fetch(uri)).blob();
  const part = await withoutPlace(
    picked.size,
    async (at, length) => new Uint8Array(await picked.slice(at, at + length).arrayBuffer()),
  );
  const parts = part
    ? [picked.slice(0, part.at), part.bytes, picked.slice(part.at + part.bytes.length)]
    : [picked];
  return new File(parts, name, { type });
}
