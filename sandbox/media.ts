/*
 * Takes in pictures and videos, keeps their bytes in the store and serves them again, along with
 * drawings read from a folder on disk. An upload is checked by its type, stored under a key made
 * of folder, name and ending, and answered as a "media:/…" address whose path leads back to the
 * same key. Drawings never enter the store; they stay in memory.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { z } from 'zod';

import { Content, operation, refuse } from './operation.ts';
import { newId, sql, table } from './store.ts';

// Records name pictures as "media:/…"; whoever asks gets the address of the host that they asked.
table('media', 'key TEXT PRIMARY KEY, type TEXT NOT NULL, bytes BLOB NOT NULL');

export class UploadedFile {
  name: string;
  type: string;
  bytes: Uint8Array;

  constructor(name: string, type: string, bytes: Uint8Array) {
    this.name = name;
    this.type = type;
    this.bytes = bytes;
  }
}

// Nothing that a browser would run. The app tells pictures from videos by the ending of their address.
const pictures = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/avif': 'avif',
  'image/heic': 'heic',
  'image/heif': 'heif',
};
const videos = { 'video/mp4': 'mp4', 'video/quicktime': 'mov', 'video/webm': 'webm', 'video/3gpp': '3gp' };
/**
 * Serves both as the list of accepted types and as the source of the ending in keepFile, so a type
 * added above is accepted and named at once.
 */
const endings: Record<string, string> = { ...pictures, ...videos };

/**
 * Object.hasOwn keeps out inherited names: a type of 'constructor' is not accepted.
 */
const fileOf = (types: Record<string, string>, wanted: string) =>
  z.custom<UploadedFile>(
    file => file instanceof UploadedFile && Object.hasOwn(types, file.type),
    `Please choose ${wanted}.`,
  );

export const picture = fileOf(pictures, 'a picture');
export const pictureOrVideo = fileOf(endings, 'a picture or a video');

export const kindOf = ({ type }: UploadedFile) => (type.startsWith('video/') ? 'video' : 'image');

export const megabyte = 1024 * 1024;

// A file that is given a name replaces the one before it, under the same address.
export function keepFile(folder: string, { type, bytes }: UploadedFile, name = newId()) {
  // The ending is part of the key, so a PNG kept as 'logo' becomes clubs/logo.png, and a JPEG of
  // the same name is a separate entry beside it.
  const key = `${folder}/${name}.${endings[type]}`;
  sql('INSERT OR REPLACE INTO media (key, type, bytes) VALUES (?, ?, ?)', key, type, bytes);
  return `media:/media/${key}`;
}

const keepFor = (seconds: number) => ({ 'cache-control': `public, max-age=${seconds}` });
const year = 31_536_000;

const folder = join(import.meta.dirname, 'pictures');
/**
 * Read once, when the module loads: a drawing added later appears after a restart.
 */
const drawn = new Map(readdirSync(folder).map(name => [name, readFileSync(join(folder, name))]));

export const media = [
  operation({
    call: 'POST web uploads',
    status: 201,
    largest: 50 * megabyte,
    body: z.object({
      folder: z
        .string()
        .max(200)
        .regex(/^[\w-]+(\/[\w-]+)*$/, 'This is no folder.'),
      file: pictureOrVideo,
    }),
    // No name is passed, so each upload gets a new id and replaces nothing.
    answer: ({ body: { folder, file } }) => ({ url: keepFile(folder, file) }),
  }),
  operation({
    call: 'GET web media/*',
    by: 'anyone',
    // The star stands for the rest of the path, slashes included, which is exactly the key that
    // keepFile stored.
    answer({ params }) {
      const [found] = sql('SELECT type, bytes FROM media WHERE key = ?', params['*']);
      if (!found) return refuse(404, 'There is no such picture or video.');
      return new Content(String(found.type), found.bytes as Uint8Array, keepFor(year));
    },
  }),
  // The video site's still of a video.
  operation({
    call: 'GET web vi/:video/maxresdefault.jpg',
    by: 'anyone',
    answer: () => new Content('image/svg+xml', drawn.get('club-blue.svg') ?? '', keepFor(3600)),
  }),
  operation({
    call: 'GET web pictures/:name',
    by: 'anyone',
    // The name is looked up among the drawings in memory; no file path is built from it.
    answer({ params }) {
      const bytes = drawn.get(params.name) ?? refuse(404, 'There is no such picture.');
      return new Content('image/svg+xml', bytes, keepFor(3600));
    },
  }),
];
