/*
 * Turns the list of operations into one Fastify server per port and takes each request from its
 * raw body to its reply. The `onRequest` hook and the body parsers run first; then `answer` finds
 * the user, asks for a fault, runs the work through `outcome` and sends the result. For an
 * operation that work is `carryOut`, which checks who is asking and answers inside a transaction.
 * A refusal may be thrown or returned, and `outcome` gives both the same body. Unknown addresses
 * and Fastify's own errors pass through `answer` too.
 */
import { finished } from 'node:stream/promises';
import { setTimeout as wait } from 'node:timers/promises';

import Fastify, { type FastifyError, type FastifyReply, type FastifyRequest } from 'fastify';
import { z, ZodError } from 'zod';

import type { User } from '../src/services/accounts.ts';
import { now } from './clock.ts';
import { takeFault } from './faults.ts';
import { lapseOrders } from './ledger.ts';
import { log } from './logs.ts';
import { UploadedFile } from './media.ts';
import { Answer, Content, Refusal, refuse, type Operation, type Service } from './operation.ts';
import { spoken } from './secondVoice.ts';
import { userOf } from './sessions.ts';
import { transaction } from './store.ts';

/**
 * Services may share a port, as main and web do on 3001. Then only the prefix and the path keep
 * their routes apart.
 */
interface Place {
  port: 3001 | 3002 | 3003 | 8000 | 3100;
  prefix: string;
  wraps?: 'data' | 'result'; // where the answer stands in the body; without it the answer is the body
}

const places: Record<Service, Place> = {
  main: { port: 3001, prefix: '/vantor/api/', wraps: 'data' },
  payment: { port: 3002, prefix: '/vantor/api/', wraps: 'data' },
  facility: { port: 3003, prefix: '/vantor/api/', wraps: 'result' },
  social: { port: 8000, prefix: '/', wraps: 'data' },
  web: { port: 3001, prefix: '/' },
  gateway: { port: 3002, prefix: '/gateway/' },
  control: { port: 3100, prefix: '/' },
};

/**
 * This is the whole header, "Bearer " included, because `carryOut` compares it with
 * `authorization` as it came.
 */
const profileToken = `Bearer ${process.env.EXPO_PUBLIC_PROFILE_TOKEN || 'sandbox-profile-token'}`;

export const forEveryPage = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, content-type, accept, range',
  'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
  'access-control-max-age': '86400',
  'cross-origin-resource-policy': 'cross-origin',
  'x-content-type-options': 'nosniff',
};

// One server for each port.
export function serversFor(operations: Operation[]) {
  // Only the control server knows its service from the start. Its unknown addresses and unreadable
  // bodies therefore neither use up a fault nor enter the log.
  const servers = {
    3001: newServer(),
    3002: newServer(),
    3003: newServer(),
    8000: newServer(),
    3100: newServer('control'),
  };
  for (const operation of operations) {
    // "POST main auth/getotp" becomes a POST route on port 3001 at /vantor/api/auth/getotp.
    const [method, service, path] = operation.call.split(' ') as [string, Service, string];
    const { port, prefix } = places[service];
    servers[port].route({
      method,
      url: prefix + path,
      bodyLimit: operation.largest,
      // The operation brings its `call` and `status` along for `outcome`; `service` is added
      // because it decides how the answer is wrapped.
      handler: (request, reply) =>
        answer(request, reply, { ...operation, service }, user =>
          carryOut(operation, service, request, user),
        ),
    });
  }
  return servers;
}

function newServer(service?: Service) {
  const server = Fastify({
    forceCloseConnections: true,
    exposeHeadRoutes: false,
    routerOptions: {
      ignoreTrailingSlash: true,
      maxParamLength: 500,
      // A client that puts a missing value into an address sends the word "undefined"; such a
      // parameter counts as not sent. `?sport=undefined&page=2` gives `{ page: '2' }`, and of a
      // repeated name the last value stays.
      querystringParser: text =>
        Object.fromEntries(
          [...new URLSearchParams(text)].filter(([key, value]) => key && value !== 'undefined'),
        ),
    },
  });
  // Fastify's own JSON parser has to go, or it would take JSON bodies before `readJson` could turn
  // their media addresses back.
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', { parseAs: 'string' }, readJson);
  server.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, readForm);
  server.addHook('onRequest', async (request, reply) => {
    // Set before anything can fail, so that a browser may read refusals as well. A preflight ends
    // here and never gets as far as a handler.
    reply.headers(forEveryPage);
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
  server.setNotFoundHandler((request, reply) =>
    answer(request, reply, { service }, () => refuse(404, 'Nothing answers at this address.', 'NOT_FOUND')),
  );
  server.setErrorHandler(async (error: FastifyError, request, reply) => {
    // A browser hears that its file is too large only once it has sent it.
    if (error.statusCode === 413) await finished(request.raw.resume()).catch(() => {});
    // Throwing again inside the work hands the error to `outcome`, so a refusal from a body parser
    // keeps its own status and code.
    return answer(request, reply, { service }, () => {
      throw error;
    });
  });
  return server;
}

/**
 * Built from the host the client itself used, so the address can be reached from wherever the
 * request came.
 */
const mediaAddress = (request: FastifyRequest) => `http://${request.hostname}:${places.web.port}/`;

/**
 * Records keep media as `media:/…` without a host. The host goes in only here, on the finished
 * text, and `readJson` takes it out again, so what a client sends back is stored in the same form.
 */
export const withAddresses = (text: string, request: FastifyRequest) =>
  text.replaceAll('"media:/', `"${mediaAddress(request)}`);

async function readJson(request: FastifyRequest, text: string | Buffer) {
  // An empty body is no error here; an operation that needs one refuses it when its schema parses
  // `undefined`.
  if (!text.length) return undefined;
  try {
    return JSON.parse(String(text).replaceAll(`"${mediaAddress(request)}`, '"media:/'));
  } catch {
    return refuse(400, 'The body is no JSON.', 'BAD_REQUEST');
  }
}

async function readForm(request: FastifyRequest, bytes: string | Buffer) {
  // The boundary between the parts stands in this header; without it the form can't be taken
  // apart.
  const headers = { 'content-type': request.headers['content-type'] ?? '' };
  const form = await new Response(bytes as BodyInit, { headers })
    .formData()
    .catch(() => refuse(400, 'The form can not be read.', 'BAD_REQUEST'));
  const body: Record<string, unknown> = {};
  // React Native's types, which come along with the app's records, hide that a form can be walked through.
  for (const [name, part] of form as unknown as Iterable<[string, string | File]>) {
    const value =
      typeof part === 'string'
        ? part
        : new UploadedFile(part.name, part.type, new Uint8Array(await part.arrayBuffer()));
    // A name that comes once keeps its bare value. When repeated it grows into one flat list: `a`,
    // then `[a, b]`, then `[a, b, c]`.
    body[name] = name in body ? [body[name], value].flat() : value;
  }
  return body;
}

const tokenOf = (request: FastifyRequest) => (request.headers.authorization ?? '').replace(/^Bearer /, '');

/**
 * Operations are for signed-in users unless `by` says otherwise. The checks throw before the
 * transaction begins, so a refused caller changes nothing.
 */
function carryOut(operation: Operation, service: Service, request: FastifyRequest, user: User | undefined) {
  const token = tokenOf(request);
  const params = (request.params ?? {}) as Record<string, string>;
  const { by = 'user' } = operation;
  if (by === 'service' && request.headers.authorization !== profileToken)
    refuse(401, 'This needs the service token.');
  if (by === 'user' && !user) throw signInFirst(service, token);
  // This holds whatever `by` says: an address with `:me` needs a session of that very user.
  if (params.me !== undefined && params.me !== user?._id)
    refuse(403, 'You can only do this for yourself.', 'FORBIDDEN');

  // Stands outside the transaction, so a refusal thrown by the operation doesn't undo it.
  lapseOrders();
  return transaction(() =>
    operation.answer({
      user,
      token,
      params,
      query: operation.query ? operation.query.parse(request.query) : request.query,
      body: operation.body?.parse(request.body),
      now: now(),
    }),
  );
}

// Each service has its own way to say that a session is over.
function signInFirst(service: Service, token: string) {
  if (service === 'facility') {
    const text = 'Please register to Sign-In.';
    return new Refusal(401, text, 'UNAUTHORIZED', text);
  }
  // A token that leads to no user means a session that has ended; no token means that nobody
  // signed in.
  return token
    ? new Refusal(401, 'Your session has expired. Please sign in again.', 'AUTH_TOKEN_EXPIRED')
    : new Refusal(401, 'Please sign in.', 'INCORRECT_CREDENTIAL');
}

interface Result {
  status: number;
  body: unknown;
}

/**
 * An operation fits this shape. Other requests give at most the service, and `outcome` fills in
 * 200 and an empty call.
 */
interface Asked {
  service?: Service;
  call?: string;
  status?: number;
}

// Every request ends here, also one that no operation takes, so that a fault can stand in for anything.
async function answer(
  request: FastifyRequest,
  reply: FastifyReply,
  asked: Asked,
  work: (user: User | undefined) => unknown,
) {
  const { method } = request;
  const { service } = asked;
  // Faults and the log know a path without its query and prefix: /vantor/api/auth/getotp?x=1 is
  // "auth/getotp".
  const path = new URL(request.url, 'http://sandbox').pathname.replace(/^\/(vantor\/api\/)?/, '');
  const user = userOf(tokenOf(request));
  const fault = service === 'control' ? undefined : takeFault(method, path);

  // A fault with a status replaces the work, so nothing is changed. One that only delays or loses
  // the answer lets the work happen first.
  const result = fault?.status ? onPurpose(fault.status, fault.body) : outcome(() => work(user), asked);
  if (fault?.delayMs) await wait(fault.delayMs);
  if (service !== 'control' && !(result.body instanceof Content)) {
    log('requests', { method, path, status: result.status, mobile: user ? String(user.mobileno) : null });
  }
  if (fault?.loseAnswer) return loseAnswer(reply);

  reply.code(result.status);
  if (result.body instanceof Content) return sendContent(request, reply, result.body);
  return reply
    .type('application/json; charset=utf-8')
    .send(withAddresses(JSON.stringify(result.body), request));
}

const onPurpose = (status: number, body: unknown): Result =>
  body === undefined ? refused(new Refusal(status, 'This went wrong on purpose.')) : { status, body };

/**
 * The work has to be synchronous: a promise would be taken for the answer, and its failure would
 * miss this `catch`.
 */
function outcome(work: () => unknown, { service, status = 200, call = '' }: Asked): Result {
  try {
    const answer = work();
    return answer instanceof Refusal
      ? refused(answer)
      : { status, body: spoken(call, bodyOf(answer, service && places[service].wraps)) };
  } catch (error) {
    return refused(refusalOf(error));
  }
}

const refused = ({ status, message, code, statusCode }: Refusal): Result => ({
  status,
  body: { message, code, statusCode, error: true },
});

/**
 * For main, 'New User' becomes the usual four fields plus `data: 'New User'`. An `Answer` lays its
 * own fields over the usual ones instead, so it can replace `message`, and a list inside it goes
 * out bare.
 */
function bodyOf(answer: unknown, wraps: Place['wraps']) {
  if (answer instanceof Content) return answer;
  if (!wraps) return answer ?? {};
  if (answer instanceof Answer && Array.isArray(answer.body)) return answer.body;
  const usual = { error: false, code: 'SUCCESS', statusCode: 0, message: 'Success' };
  return { ...usual, ...(answer instanceof Answer ? answer.body : { [wraps]: answer }) };
}

// A message of our own is for the user; the library's tell a developer which field they mean.
const { localeError } = z.locales.en();
// This sets zod's messages for the whole process, but a message written in a schema still wins. A
// wrong nested field reads "locationObj.lat: …".
z.config({
  localeError(issue) {
    const found = localeError(issue);
    return `${issue.path?.join('.') || 'The body'}: ${typeof found === 'string' ? found : found?.message}`;
  },
});

/**
 * Only the first of zod's issues is told. Errors below 500, such as Fastify's 413, keep their
 * status; the rest go to the console, and the client gets a general text.
 */
function refusalOf(error: unknown) {
  if (error instanceof Refusal) return error;
  if (error instanceof ZodError) {
    return new Refusal(400, error.issues[0]?.message ?? '', 'BAD_REQUEST');
  }
  const { statusCode = 500, message = '' } = error as { statusCode?: number; message?: string };
  if (statusCode < 500) return new Refusal(statusCode, message, 'BAD_REQUEST');
  console.error(error);
  return new Refusal(500, 'Something went wrong. Please try again.', 'INTERNAL_ERROR');
}

// The head goes out first: a browser repeats by itself what ended without one.
function loseAnswer(reply: FastifyReply) {
  // Without `hijack` Fastify would still send a reply of its own. Two bytes are promised and one
  // is written before the connection breaks, so the client can't take the body for complete.
  reply.hijack();
  reply.raw.writeHead(200, { 'content-length': 2 });
  reply.raw.write('{', () => reply.raw.destroy());
  return reply;
}

// Players of videos ask for one part after the other.
function sendContent(request: FastifyRequest, reply: FastifyReply, { type, bytes, headers }: Content) {
  reply
    .type(type)
    .headers({ 'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'", ...headers });
  // Understands "bytes=0-99" and "bytes=100-". Other forms, such as "bytes=-500" or several
  // ranges, get the whole file with 200. `from` is text, so "0" counts as given.
  const [, from, to] = request.headers.range?.match(/^bytes=(\d+)-(\d*)$/) ?? [];
  const whole = Buffer.from(bytes);
  if (!from) return reply.send(whole);
  // The header's end is included, that of `subarray` is not: "bytes=0-99" takes 0 up to 100. An
  // end beyond the file is cut off, which is why the range below is reckoned from the part's real
  // length.
  const part = whole.subarray(Number(from), to ? Number(to) + 1 : undefined);
  // Empty when the start lies beyond the file or after the end.
  if (!part.length) return reply.code(416).send();
  const range = `bytes ${from}-${Number(from) + part.length - 1}/${whole.length}`;
  return reply.code(206).header('content-range', range).send(part);
}
