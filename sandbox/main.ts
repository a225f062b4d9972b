/*
 * Starts the sandbox: it opens the store, builds one server per port from the operations, attaches
 * chat to 3001 and pushes to 3100, and fills the world once every port listens. The caller gets a
 * function that stops it all again. Run as a program, it takes its settings from the environment
 * and exits with 1 if the start fails.
 */
import { join } from 'node:path';

import { openChatChannel } from './chatChannel.ts';
import { control, streamPushes } from './control.ts';
import { media } from './media.ts';
import { serversFor } from './server.ts';
import { operations } from './services/index.ts';
import { closeStore, openStore } from './store.ts';
import { renewWorld } from './world/world.ts';

interface Settings {
  host?: string;
  data?: string; // the database file; ':memory:' keeps nothing
}

// One for each process.
export async function startSandbox({ host = 'localhost', data }: Settings = {}) {
  // Every address has a world of its own, so that several can run side by side.
  const file = host === 'localhost' ? 'quillo.sqlite' : `quillo-${host}.sqlite`;
  openStore(data || join(import.meta.dirname, 'data', file));

  const servers = serversFor([...operations, ...media, ...control]);
  openChatChannel(servers[3001]);
  streamPushes(servers[3100]);

  // The servers close before the store, because requests that are still running may need it.
  const stop = async () => {
    await Promise.all(Object.values(servers).map(server => server.close()));
    closeStore();
  };
  const listening = Object.entries(servers).map(async ([port, server]) => {
    try {
      await server.listen({ port: Number(port), host: host === 'localhost' ? '127.0.0.1' : host });
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
      throw new Error(`Port ${port} of ${host} is taken. Is a sandbox running there already?`);
    }
  });
  // Waits for every port, even after one has failed, so that `stop` doesn't run while others are
  // still opening.
  const [problem] = (await Promise.allSettled(listening)).filter(({ status }) => status === 'rejected');
  if (problem?.status === 'rejected') {
    await stop();
    throw problem.reason;
  }
  // This comes after listening: a second sandbox on the same address fails before it renews the
  // world of the first.
  renewWorld();
  return stop;
}

if (import.meta.main) {
  const host = process.env.HOST || 'localhost';
  try {
    await startSandbox({ host, data: process.env.SANDBOX_DATA });
    console.log(`The sandbox answers at http://${host}:3001 and takes control calls at http://${host}:3100`);
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  }
}
