import { sendForm } from '../platform/forms';
import { isOnline } from '../platform/network';
import { fetchUnkept } from '../platform/network/fetchUnkept';
import { store } from '../store/store';
import { address } from './address';
import { NETWORK_UNAVAILABLE, noReason, OUTCOME_UNKNOWN, type ApiResult, type Failed } from './apiResult';
import type { Accepts, Operation, Request } from './operation';
import { endSession } from './session';
import { services, SOCIALCONFIG, type Service } from './settings';
import { withoutNulls } from './withoutNulls';

const longestWait = 30_000;
const longestUpload = 600_000;

type Row<Body, Answer> = Omit<Operation<never, Body, Answer>, 'request'> & { accepts: Accepts };

// Every request to the operator's services goes through here.
export async function send<Body, Answer>(
  row: Row<Body, Answer>,
  request: Request,
): Promise<ApiResult<Answer>> {
  const [method, service] = row.call.split(' ') as [string, Service];
  const { accessToken } = store.getState().AuthReducer;
  const authorization = row.bearer === 'service' ? SOCIALCONFIG : accessToken;
  const url = address(services[service], request.path, request.query);
  const isForm = request.body instanceof FormData;
  const { tellsHealth = true } = row;

  const isWrite = row.writes ?? method !== 'GET';
  const couldLeave = isWrite && isOnline(); // asked now: by the time it fails the answer may be another
  const patience = new AbortController();
  const { signal } = patience;
  const wait = row.isLong ? longestUpload : longestWait;
  const timer = setTimeout(() => patience.abort(), wait);
  const sentAt = Date.now();
  request.signal?.addEventListener('abort', () => patience.abort());
  let asked: Promise<Response> | undefined;
  let response: Response | undefined;
  let said: ServiceBody | undefined;
  try {
    const headers = {
      accept: row.isPdf ? 'application/pdf' : 'application/json',
      ...(authorization && { Authorization: authorization }),
      ...(request.body !== undefined && !isForm && { 'Content-Type': 'application/json' }),
    };
    asked = isForm
      ? sendForm(url, { method, headers, signal, body: request.body as FormData })
      : fetchUnkept(url, { method, headers, signal, body: JSON.stringify(request.body) });
    response = await asked;
    said =
      row.isPdf && response.ok
        ? { data: new Uint8Array(await response.arrayBuffer()) }
        : readBody(await response.text(), response.ok);
  } catch (error) {
    // A form's files are read before anything leaves. A line that breaks is a TypeError.
    const isUnread = isForm && !response && !signal.aborted && !(error instanceof TypeError);
    if (!asked || isUnread) return notSent(error);
    if (request.signal?.aborted) return notAwaited;
    // The phone slept while it was on its way: that says nothing about the services.
    const hasSlept = Date.now() - sentAt > wait + 5000;
    if (hasSlept && !isWrite) return send(row, request);
    const failure = await noAnswer(isWrite, await couldLeave, tellsHealth);
    return signal.aborted ? { ...failure, isLate: true } : failure;
  } finally {
    clearTimeout(timer);
  }

  answeredAt = Date.now();
  if (response.ok && tellsHealth && store.getState().UserInfo.isServerDown) {
    store.dispatch({ type: 'SERVER_UP' });
  }
  if (response.ok && !said && !isWrite) return silence(NETWORK_UNAVAILABLE);
  const body = said ?? {}; // a write may answer with its status alone
  if (response.ok && row.accepts(response.status, body)) {
    const data = partOf(row, body as Body);
    if (data === undefined && row.answer) return refusal(response.status, {});
    return { ok: true, status: response.status, data: data as Answer };
  }
  const refused = refusal(response.status, body);
  if (
    !response.ok &&
    endsSession(body) &&
    accessToken &&
    authorization === store.getState().AuthReducer.accessToken
  ) {
    endSession(refused.message);
  }
  return refused;
}

let answeredAt = 0;
export const hasAnsweredSince = (time: number) => answeredAt >= time;

let quiet = 0;

// What the app asks for by itself may fail without a notice: after a return the connection is often not back yet.
export async function quietly(ask: () => Promise<unknown>) {
  quiet++;
  await ask().finally(() => quiet--);
}

// A fault of the app, such as a file that can't be read, says nothing about the services.
function notSent(error: unknown): Failed {
  console.error('A request could not be made', error);
  return { ok: false, code: 'NOT_SENT', message: noReason };
}

type ServiceBody = Partial<Record<'message' | 'code' | 'statusCode' | 'data', unknown>>;

// An answer without what was asked for is a failure, not a success with nothing in it.
function partOf<Body, Answer>(row: Row<Body, Answer>, body: Body) {
  try {
    return row.answer?.(body);
  } catch {
    return undefined;
  }
}

// Undefined for an empty text, a plain word or another page. Android passes on an answer that breaks off as if it were whole:
// of a success that counts as a line that breaks.
function readBody(text: string, isSuccess: boolean): ServiceBody | undefined {
  try {
    const body = JSON.parse(text) ?? {};
    return typeof body === 'object' ? withoutNulls(body) : undefined;
  } catch (error) {
    if (isSuccess && /^\s*[[{]/.test(text)) throw error;
    return undefined;
  }
}

// It says nothing about the services, and may have been carried out.
const notAwaited: Failed = { ok: false, code: OUTCOME_UNKNOWN, message: noReason };

// A write that has left the phone may have been carried out, whatever became of the connection since.
async function noAnswer(isWrite: boolean, couldLeave: boolean, tellsHealth: boolean): Promise<Failed> {
  if (!(await isOnline())) {
    return couldLeave
      ? { ok: false, code: OUTCOME_UNKNOWN, message: 'The connection was lost before Quillo answered.' }
      : { ok: false, code: NETWORK_UNAVAILABLE, message: 'Internet connection is unavailable.' };
  }
  if (tellsHealth && !quiet && !store.getState().UserInfo.isServerDown)
    store.dispatch({ type: 'SERVER_DOWN' });
  return silence(isWrite ? OUTCOME_UNKNOWN : NETWORK_UNAVAILABLE);
}

const silence = (code: string): Failed => ({
  ok: false,
  code,
  message: 'Quillo does not answer right now. Please try again.',
});

const endsSession = ({ code, statusCode }: ServiceBody) =>
  code === 'AUTH_TOKEN_EXPIRED' ||
  code === 'INCORRECT_CREDENTIAL' ||
  statusCode === 'Please register to Sign-In.';

// Inside an answer that looks like a success the reason stands under `data`, beside a message that may say "Success".
function refusal(status: number, body: ServiceBody): Failed {
  const { err_code, HttpStatus } = (body.data ?? {}) as Record<string, unknown>;
  return {
    ok: false,
    status,
    code: String(err_code ?? HttpStatus ?? body.code ?? ''),
    message: texts(body.data) || texts(body.message) || noReason,
    body,
  };
}

// A message is a text, a list of them, or a record that holds one.
function texts(message: unknown): string {
  if (typeof message === 'string') return message;
  if (Array.isArray(message)) return message.map(texts).filter(Boolean).join('\n');
  return message && typeof message === 'object' && 'message' in message ? texts(message.message) : '';
}
