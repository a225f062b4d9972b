import { reportCrash } from '../platform/crashReports';

// What every service function answers. None throws: `ok` tells which of the two it is.
export type ApiResult<Answer> = Answered<Answer> | Failed;

export interface Answered<Answer> {
  ok: true;
  status: number;
  data: Answer;
}

export interface Failed {
  ok: false;
  message: string; // for the user to read
  code: string;
  status?: number; // none when no answer came
  isLate?: true; // none came in all the time that a request is given
  body?: unknown; // what the service sent, for the few callers that read more
}

// A success that no request has brought: it was looked up, or there was nothing to ask.
export const answered = <Answer = void>(data?: Answer): Answered<Answer> => ({
  ok: true,
  status: 200,
  data: data as Answer,
});

// No answer came, so nobody knows whether a write was carried out: look the state up, or let the next press repeat it.
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN';
export const NETWORK_UNAVAILABLE = 'NETWORK_UNAVAILABLE';

// What is there now was shown, and the player said no: nothing was sent, and nobody needs to be told.
export const givenUp: Failed = { ok: false, status: 409, code: 'GIVEN_UP', message: '' };

// The message of a failure that came without one.
export const noReason = 'Something went wrong';

// A fault of the app's own is reported: its words are for programmers.
export function ownFault(error: unknown): Failed {
  reportCrash(error);
  return { ok: false, code: '', message: noReason };
}
