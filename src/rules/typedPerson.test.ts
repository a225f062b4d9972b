/*
 * Each row overrides a valid name and phone, and the result must hold just the listed problems, so
 * a complaint about an untouched field fails too.
 */
import { problemsWith } from './typedPerson';

test.each([
  [{ mail_id: '' }, {}],
  [{ mail_id: 'zoya.k+padel@club-mail.co.in' }, {}],
  [{ mail_id: 'zoya@club.c' }, { mail_id: 'Invalid email address' }],
  [
    { name: ' ', phone: '' },
    { name: 'Full Name is required', phone: 'Phone Number is required' },
  ],
  [
    { name: 'Z. Khan', phone: '5845012345' },
    { name: 'Invalid full name', phone: 'Invalid phone number' },
  ],
  [{ phone: '984501234' }, { phone: 'Invalid phone number' }],
])('%j', (typed, problems) => {
  expect(problemsWith({ name: 'Zoya Khan', phone: '9845012345', ...typed })).toEqual(problems);
});
