/*
 * Checks the helpers for birth dates, pincodes and e-mail addresses with tables of inputs and
 * expected results, in which each row runs as a test of its own.
 */
import { isEmail, isPincode, latestBirthDate, pincodeAsNumber, readBirthDate } from './person';

// '03-04-1990' fits both month first and day first, and the form listed earlier wins. '15-08-1990'
// can't have a month 15 and falls through to day first.
test.each([
  ['08-15-1990', '1990-08-15'], // as the registration writes it
  ['15/08/1990', '1990-08-15'], // as the profile does
  ['1990-08-15', '1990-08-15'],
  ['15-08-1990', '1990-08-15'],
  ['03-04-1990', '1990-03-04'], // read as the registration's
  ['31/02/1990', undefined],
  ['', undefined],
  [null, undefined],
])('a birth date saved as %p is %p', (text, date) => expect(readBirthDate(text)).toBe(date));

// 29 February 2006 doesn't exist, so the day moves back to the 28th. Noon without a zone is read
// as local time, which keeps the date the same wherever the test runs.
test.each([
  ['2026-07-01', '2008-07-01'],
  ['2024-02-29', '2006-02-28'],
])('on %s a player is born on %s at the latest', (today, date) =>
  expect(latestBirthDate(new Date(`${today}T12:00`))).toBe(date),
);

test.each([
  ['560038', '+91', true],
  ['060038', '+91', false],
  ['56003', '+91', false],
  ['56003a', '+91', false],
  ['1010', '+43', true],
  ['', '+43', false],
  ['SW1A 1AA', '+44', true],
  [' ', '+44', false],
])('%p is a pincode in %s: %p', (text, country, isOne) => expect(isPincode(text, country)).toBe(isOne));

// Plain `Number` would read '1E5' as 100000, so the text has to consist of digits.
test.each([
  ['560038', 560038],
  ['SW1A 1AA', null],
  ['1E5', null],
])('the pincode %p is registered as %p', (text, sent) => expect(pincodeAsNumber(text)).toBe(sent));

test.each([
  ['asha@mail.club.online', true],
  ['asha.rao+padel@example.co.in', true],
  ['asha@example', false],
  ['asha rao@example.com', false],
  ['asha..rao@example.com', false],
  ['asha@example.c', false],
  ['@example.com', false],
])('%p is an e-mail address: %p', (text, isOne) => expect(isEmail(text)).toBe(isOne));
