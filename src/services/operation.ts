import { ownFault, type ApiResult } from './apiResult';
import type { Query } from './address';
import { send } from './client';
import type { Service } from './settings';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface Request {
  path: string;
  query?: Query;
  body?: unknown; // a FormData goes as a multipart form, anything else as JSON
  signal?: AbortSignal; // of a user who no longer waits
}

// One row of a family's table: what a service can do, and when it has done it.
export interface Operation<Args extends unknown[], Body, Answer> {
  call: `${Method} ${Service}`;
  request: (...args: Args) => string | Request;
  answer?: (body: Body) => Answer | undefined; // the part of the answer that callers read; a failure when it is missing
  accepts?: Accepts; // when the answer is a success; 200 or 201 unless told
  bearer?: 'service'; // sent with the app's own token instead of the user's
  tellsHealth?: false; // it neither raises the maintenance notice nor ends it
  writes?: boolean; // told where the method misleads: true of a GET that changes data, false of a POST that only asks
  isPdf?: true; // its answer is one: `answer` gets the bytes as `data`
  isLong?: true; // carries a file: given ten minutes instead of 30 seconds
}

export type Accepts = (status: number, body: Partial<Record<string, unknown>>) => boolean;

type Call<Args extends unknown[], Answer> = (...args: Args) => Promise<ApiResult<Answer>>;
type Reads = { call: `GET ${Service}`; writes?: false } | { call: `POST ${Service}`; writes: false };

// What a screen loads is asked for again by itself. So the types mark what writes, and `Load` takes none of it.
export function operation<Args extends unknown[], Body, Answer = void>(
  row: Operation<Args, Body, Answer> & Reads,
): Call<Args, Answer>;
export function operation<Args extends unknown[], Body, Answer = void>(
  row: Operation<Args, Body, Answer>,
): Call<Args, Answer> & { writes?: true };
export function operation<Args extends unknown[], Body, Answer = void>(
  row: Operation<Args, Body, Answer>,
): Call<Args, Answer> {
  return async (...args: Args): Promise<ApiResult<Answer>> => {
    try {
      const request = row.request(...args);
      return await send({ accepts: done, ...row }, typeof request === 'string' ? { path: request } : request);
    } catch (error) {
      return ownFault(error);
    }
  };
}

const done: Accepts = status => status === 200 || status === 201;
export const created: Accepts = status => status === 201;
export const ok200: Accepts = status => status === 200;
export const codeSuccess: Accepts = (_, body) => body.code === 'SUCCESS';
export const noError: Accepts = (_, body) => body.error === false;
export const unlessError: Accepts = (_, body) => body.error !== true;
export const statusCodeZero: Accepts = (_, body) => body.statusCode === 0;
export const messageSuccess: Accepts = (_, body) => body.message === 'Success';
export const hasData: Accepts = (_, body) => Boolean(body.data);

// Some refusals stand inside an answer that looks like a success, which may also carry its own status.
export const notRefused: Accepts = (status, body) => {
  const { err_code, HttpStatus } = (body.data ?? {}) as { err_code?: unknown; HttpStatus?: unknown };
  return done(status, body) && !err_code && !(Number(HttpStatus) >= 400);
};

// The rows of a list, without the empty ones. What is no list fails here, and with it the request.
export const rowsOf = <T>(rows?: T[] | null) => (rows ?? []).filter(row => row !== null);

// Where most answers hold what was asked for.
export const data = <T>(body: { data?: T | null }) => body.data ?? undefined;
export const dataList = <T>(body: { data?: T[] | null }) => rowsOf(body.data);
// Several lists, each under its name.
export const dataLists = <T extends object>({ data }: { data?: T | null }) => {
  const parts = Object.entries(data ?? {}).map(([name, part]) => [
    name,
    Array.isArray(part) ? rowsOf(part) : part,
  ]);
  return data ? (Object.fromEntries(parts) as T) : undefined;
};
export const result = <T>(body: { result?: T | null }) => body.result ?? undefined;
export const resultList = <T>(body: { result?: T[] | null }) => rowsOf(body.result);
// A single record, which some operations wrap in a list.
export const record = <T>({ data }: { data?: T | T[] | null }): T | undefined =>
  (Array.isArray(data) ? data[0] : data) ?? undefined;
// What the service says to the user.
export const message = (body: { message?: string }) => body.message ?? '';
export const dataMessage = (body: { data?: { message?: string } }) => body.data?.message ?? '';
