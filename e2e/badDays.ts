// What services do on a bad day. Each takes a request and answers it in its own way.
import type { Route } from '@playwright/test';

type Json = unknown;
type Change = (value: Json) => Json;

const isRecord = (value: Json): value is Record<string, Json> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

// Every field of the answer, however deep, but for the ids: no record comes without its own.
const fields =
  (change: Change): Change =>
  value => {
    if (Array.isArray(value)) return value.map(fields(change));
    if (!isRecord(value)) return value;
    const changed = (name: string) =>
      /^_?id$/.test(name) ? value[name] : change(fields(change)(value[name]));
    return Object.fromEntries(Object.keys(value).map(name => [name, changed(name)]));
  };

// What says that it is a success stays as it is.
const answering = (change: Change) => async (route: Route) => {
  const response = await route.fetch();
  const body: Json = await response.json();
  const wrapper = isRecord(body) && ['data', 'result'].find(name => name in body);
  await route.fulfill({
    response,
    json: wrapper ? { ...body, [wrapper]: change(body[wrapper]) } : change(body),
  });
};

const emptied: Change = value => (Array.isArray(value) ? [] : value);

function ofAnotherType(value: Json) {
  if (typeof value === 'string') return 7;
  return typeof value === 'number' ? String(value) : value;
}

interface BadDay {
  answer: (route: Route) => Promise<void>;
  isFailure?: true; // the page has to say so, unless it can do without
  mayCrash?: true; // the page alone, and Back works
}

export const badDays: Record<string, BadDay> = {
  lost: { isFailure: true, answer: route => route.abort() },
  refused: {
    isFailure: true,
    answer: route =>
      route.fulfill({
        status: 500,
        headers: { 'access-control-allow-origin': '*' },
        json: { error: true, message: 'Not today.' },
      }),
  },
  'another page': {
    isFailure: true,
    answer: route =>
      route.fulfill({ headers: { 'access-control-allow-origin': '*' }, json: 'Sign in to this Wi-Fi.' }),
  },
  'nothing at all': { answer: answering(() => null) },
  'empty lists': { answer: answering(value => emptied(fields(emptied)(value))) },
  'missing lists': { answer: answering(fields(value => (Array.isArray(value) ? undefined : value))) },
  'null for what belongs to it': { answer: answering(fields(value => (isRecord(value) ? null : value))) },
  'null fields': { answer: answering(fields(value => (typeof value === 'object' ? value : null))) },
  'wrong types': { mayCrash: true, answer: answering(fields(ofAnotherType)) },
};
