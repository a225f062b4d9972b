import { createHash } from 'node:crypto';

// The demo world's records keep their ids over every reset.
export const seededId = (name: string) => createHash('sha256').update(name).digest('hex').slice(0, 24);
