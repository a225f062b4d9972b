import type { z } from 'zod';

import type { User } from '../src/services/accounts.ts';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

// The four services; `web` and `gateway` are what they and the app ask of others; `control` steers the sandbox.
export type Service = 'main' | 'facility' | 'payment' | 'social' | 'web' | 'gateway' | 'control';

type Call = `${Method} ${Service} ${string}`;
type Caller = 'user' | 'anyone' | 'service';

type Params<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Record<Name, string> & Params<Rest>
  : Path extends `${string}:${infer Name}`
    ? Record<Name, string>
    : Path extends `${string}*`
      ? Record<'*', string>
      : unknown;

interface Asked<Path extends string, By extends Caller, Body, Query> {
  user: By extends 'user' ? User : User | undefined;
  token: string;
  params: Params<Path>;
  query: Query;
  body: Body;
  now: Date;
}

// One operation of a service. The answer goes out under `data` (`result` from the facility service).
interface Row<Path extends Call, By extends Caller, Body, Query> {
  call: Path; // `:me` in a path is the asking user's own id, and nobody else's
  by?: By; // 'user' unless told: someone who is signed in
  status?: 201;
  query?: z.ZodType<Query>;
  body?: z.ZodType<Body>;
  largest?: number; // bytes of the body
  answer: (asked: Asked<Path, By, Body, Query>) => unknown;
}

export type Operation = Row<Call, Caller, unknown, unknown>;

export const operation = <
  const Path extends Call,
  By extends Caller = 'user',
  Body = undefined,
  Query = Record<string, string | undefined>,
>(
  row: Row<Path, By, Body, Query>,
) => row as unknown as Operation;

// Thrown, it undoes what the operation has changed; returned, the changes stand.
export class Refusal extends Error {
  status: number;
  code: string;
  statusCode: number | string;

  constructor(status: number, message: string, code = 'REFUSED', statusCode: number | string = status) {
    super(message);
    this.status = status;
    this.code = code;
    this.statusCode = statusCode;
  }
}

export function refuse(status: number, message: string, code?: string): never {
  throw new Refusal(status, message, code);
}

// For answers that carry more, or something else, than `data`: laid over the usual body, or a list instead of it.
export class Answer {
  body: object;

  constructor(body: object) {
    this.body = body;
  }
}

export class Content {
  type: string;
  bytes: string | Uint8Array;
  headers: Record<string, string>;

  constructor(type: string, bytes: string | Uint8Array, headers: Record<string, string> = {}) {
    this.type = type;
    this.bytes = bytes;
    this.headers = headers;
  }
}
