/*
 * Steers the running sandbox from outside through calls that anyone may make: its clock, faults,
 * second voice, pushes, sessions, extra tournaments and logs. Each operation checks its body with
 * a schema and hands over to the module that holds the state, so nothing is kept here. The reset
 * call brings these modules back to their start together. Apart from the operations, one route
 * holds a stream open for each page and writes pushes to it.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import { setClock } from './clock.ts';
import { addFault, endFaults, faultRequest } from './faults.ts';
import { clearLogs, log, readLog } from './logs.ts';
import { operation, refuse } from './operation.ts';
import { userWith } from './people.ts';
import { forgetWaitingPushes, openPage, push } from './pushes.ts';
import { speakSecond } from './secondVoice.ts';
import { forEveryPage, withAddresses } from './server.ts';
import { endSessions } from './sessions.ts';
import { crowd, seedCrowd } from './world/crowd.ts';
import { contacts } from './world/contacts.ts';
import { buildWorld } from './world/world.ts';

const by = 'anyone';

/**
 * A number in the JSON is taken as well as a string: 9000000001 becomes '9000000001', the form in
 * which people are looked up.
 */
const mobile = z.coerce.string();

const idWith = (mobile: string) => userWith(mobile)?._id ?? refuse(404, `Nobody has the number ${mobile}.`);

export const control = [
  operation({
    call: 'POST control reset',
    by,
    answer() {
      // The clock goes back first, so whatever reads `now()` while the world is rebuilt gets the
      // machine's time and not a time set earlier.
      setClock();
      endFaults();
      speakSecond(false);
      clearLogs();
      forgetWaitingPushes();
      buildWorld();
    },
  }),
  operation({
    call: 'POST control clock',
    by,
    body: z.object({ now: z.string().pipe(z.coerce.date('This is no time.')) }),
    // The time must come as a string, because coercion alone would turn null into 1970. The clock
    // is not frozen: `setClock` keeps the difference, so five minutes after setting 10:00 it shows
    // 10:05.
    answer: ({ body }) => setClock(body.now),
  }),
  operation({ call: 'POST control faults', by, body: faultRequest, answer: ({ body }) => addFault(body) }),
  operation({ call: 'DELETE control faults', by, answer: endFaults }),
  operation({
    call: 'POST control voice',
    by,
    body: z.object({ second: z.boolean() }),
    answer: ({ body }) => speakSecond(body.second),
  }),
  operation({
    call: 'POST control push',
    by,
    body: z.object({
      mobile,
      title: z.string().optional(),
      body: z.string().optional(),
      data: z.record(z.string(), z.unknown()).optional(),
      opened: z.enum(['behind', 'closed']).optional(),
    }),
    // What is left after taking out the number and `opened` is the message itself: title, body and
    // data.
    answer({ body: { mobile, opened, ...message } }) {
      push(idWith(mobile), message, opened);
    },
  }),
  operation({
    call: 'POST control expire',
    by,
    body: z.object({ mobile }),
    answer: ({ body }) => endSessions(idWith(body.mobile)),
  }),
  operation({ call: 'POST control tournaments', by, body: crowd, answer: ({ body }) => seedCrowd(body) }),
  operation({ call: 'GET control contacts', by, answer: () => contacts }),
  operation({
    call: 'GET control log/:name',
    by,
    answer: ({ params }) => readLog(params.name) ?? refuse(404, `There is no log named "${params.name}".`),
  }),
  ...(['analytics', 'shares', 'links'] as const).map(name =>
    operation({
      call: `POST control log/${name}`,
      by,
      body: z.record(z.string(), z.unknown()),
      answer: ({ body }) => log(name, body),
    }),
  ),
];

// What the browser has instead of a push service: an event stream for each device.
export function streamPushes(server: FastifyInstance) {
  server.get<{ Querystring: { token?: string } }>('/pushes', (request, reply) => {
    // From here on Fastify sends nothing for this request, so the status and all headers, those of
    // `forEveryPage` included, have to be written by hand.
    reply.hijack();
    reply.raw.writeHead(200, {
      ...forEveryPage,
      'content-type': 'text/event-stream',
      'cache-control': 'no-store',
    });
    // A browser that reconnects sends the id back: then no page has started.
    reply.raw.write('retry: 500\nid: 1\n\n');
    const isStart = !request.headers['last-event-id'];
    const tell = (message: string) => reply.raw.write(`data: ${withAddresses(message, request)}\n\n`);
    // `openPage` runs at once, and what it returns is called when the browser closes the
    // connection.
    request.raw.on('close', openPage(request.query.token ?? '', tell, isStart));
  });
}
