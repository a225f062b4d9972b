/*
 * Checks which problem is told first, what request the entries become, and how the application
 * waits for uploads. The tests start from whole, a complete application, and spoil or convert it.
 * For the uploads, uploadMedia is mocked with promises that a test ends by hand, so it decides the
 * order in which they finish.
 */
import type { PickedMedium } from '../../../platform/media';
import type { ApiResult } from '../../../services/apiResult';
import { uploadMedia } from '../../../services/uploads';
import { startUpload, withoutAttempt } from '../../../shell/upload';
import { applicationOf, entriesFor, problemsWith, type Entries } from './application';
import { onceUploaded } from './sendApplication';

jest.mock('../../../services/uploads');

/**
 * Has no problem, yet holds many edge cases: spaces around the name, a leading zero, a zero, an
 * end before the start, no email, and only the second of both the references and the attachments.
 */
const whole: Entries = {
  ...entriesFor({ mobileno: 9000000001 }),
  name: ' Rohan ',
  level: 'Gold',
  languages: ['Tamil', 'Hindi'],
  days: ['Sunday', 'Monday'],
  start: '18:00',
  end: '06:00',
  sports: ['Padel'],
  clubs: [{ id: 'c1', label: 'Baseline' }],
  image: { address: 'me.jpg' },
  cities: ['Pune'],
  certification: 'Level 2',
  years: '05',
  extraInfo: 'Mornings too',
  qualification: 'B.P.Ed',
  sessions: '0',
  number2: '9845012345',
  attachment2: { address: 'diploma.jpg' },
};

/**
 * The first problem's words, or undefined if there is none. This relies on problemsWith adding its
 * keys in the order of telling, which Object.values keeps.
 */
const told = (entries: Partial<Entries>) => Object.values(problemsWith({ ...whole, ...entries }))[0];
const sameAsAnother = 'Reference1 mobile should not be equal to user or same as refrence 2';

/**
 * The order of the rows is part of the test and has to match the order in problemsWith. The row
 * for number1 clashes with number2 in whole, and the last row has an attempt that no upload in
 * this run belongs to, which counts as failed.
 */
const faults: [Partial<Entries>, string][] = [
  [{ name: '  ' }, 'Enter Coach Name'],
  [{ level: '' }, 'Select coach Level'],
  [{ languages: [] }, 'Select languages'],
  [{ days: [] }, 'Select days'],
  [{ start: '' }, 'Select start time'],
  [{ end: '' }, 'Select end time'],
  [{ sports: [] }, 'Select sports type'],
  [{ clubs: [] }, 'Select facility'],
  [{ image: {} }, 'Select coach Image'],
  [{ cities: [] }, 'Select city'],
  [{ certification: '\n' }, 'Enter certifications'],
  [{ years: '' }, 'Enter years of experience'],
  [{ extraInfo: '' }, 'Enter extra info'],
  [{ qualification: '' }, 'Enter qualifications'],
  [{ sessions: '' }, 'Enter sessions'],
  [{ mobileno: '' }, 'Enter Mobile number'],
  [{ number1: '9845012345' }, sameAsAnother],
  [{ video: { attempt: 'before a restart' } }, 'Coach Video was not uploaded. Try again or remove it.'],
];

// Each row's fault is merged with all those after it, and its words must still come first. For the
// level, at is 1: everything from the level on is spoilt and only the name stays whole.
test.each(faults.map((fault, at) => [...fault, at] as const))(
  '%j says "%s", before all later faults',
  (_, words, at) => expect(told(Object.assign({}, ...faults.slice(at).map(([fault]) => fault)))).toBe(words),
);

// The player's own number in whole is 9000000001, so rows two and three clash with it. The last
// two show that one reference number is enough, whichever it is.
test.each([
  ['', '', 'Enter phone number 1'],
  ['9000000001', '', sameAsAnother],
  ['', '9000000001', 'Reference2 mobile should not be equal to user or same as reference 1'],
  ['9845012345', '', undefined],
  ['', '9845012345', undefined],
])('the references "%s" and "%s": %s', (number1, number2, words) =>
  expect(told({ number1, number2 })).toBe(words),
);

// Compared as JSON text, so the order of the keys counts and undefined keys vanish: the email is
// absent here, while the video is there as null. "05" becomes 5, and the empty first reference
// number becomes 0.
test('the request', () =>
  expect(JSON.stringify(applicationOf('u1', whole))).toBe(
    JSON.stringify({
      user_id: 'u1',
      name: ' Rohan ',
      bio: '',
      languages: ['Tamil', 'Hindi'],
      days: [
        { value: 7, label: 'Sunday' },
        { value: 1, label: 'Monday' },
      ],
      start_time: '18:00',
      end_time: '06:00',
      mobileno: 9000000001,
      years_of_exp: 5,
      sport_type: ['Padel'],
      extra_info: 'Mornings too',
      city: ['Pune'],
      venues: ['c1'],
      coach_level: 'Gold',
      certification: 'Level 2',
      qualification: 'B.P.Ed',
      session_in_last_two_months: 0,
      approved: false,
      video: null,
      image: 'me.jpg',
      attachments: [null, 'diploma.jpg'],
      references: [
        { name: '', mobile: 0 },
        { name: '', mobile: 9845012345 },
      ],
    }),
  ));

describe('with a new picture on its way', () => {
  const picked = { uri: 'file:///new.jpg', file: { uri: 'file:///clean.jpg' } } as PickedMedium;
  const stored = (data: string) => ({ ok: true, status: 201, data }) as const;
  // Plays the part of the form's state: the edits of an upload rewrite its image, as change does
  // in the real form.
  let entries: Entries;
  beforeEach(() => {
    entries = whole;
  });

  // Answers the way to end its upload.
  function choose() {
    // Takes resolve out of the promise, so that the upload can be ended later. The executor runs
    // at once, so end is set before anyone can call it, which the exclamation mark tells
    // TypeScript.
    let end!: (answer: ApiResult<string>) => void;
    const answer = new Promise<ApiResult<string>>(resolve => (end = resolve));
    // Only for one call, so that each upload gets a promise of its own, in the order of the calls.
    jest.mocked(uploadMedia).mockReturnValueOnce(answer);
    startUpload(picked, 'chats/images', edit => (entries = { ...entries, image: edit(entries.image) }));
    return async (result: ApiResult<string>) => {
      end(result);
      await answer;
    };
  }

  test('the application waits for it', async () => {
    const end = choose();
    // Gets the entries from before the upload ended, so the new address in the result can only
    // come from the waiting.
    const ready = onceUploaded(entries);
    await end(stored('new.jpg'));
    expect(await ready).toMatchObject({ data: { image: { address: 'new.jpg' } } });
  });

  test('the one before does not go in its place', async () => {
    const end = choose();
    const ready = onceUploaded(entries);
    await end({ ok: false, code: '', message: 'Too large' });
    // The image in whole still has the address me.jpg. It must not be sent silently when its
    // replacement fails; the answer is a failure that names the field.
    expect(await ready).toMatchObject({ ok: false, message: expect.stringContaining('Coach Image') });
  });

  test('one that was replaced or removed meanwhile fills no field', async () => {
    // Both uploads are running before either ends. The second ends first, and the late answer of
    // the first must not overwrite it.
    const [endFirst, endSecond] = [choose(), choose()];
    await endSecond(stored('second.jpg'));
    await endFirst(stored('first.jpg'));
    const endThird = choose();
    // Gives up the third upload while it runs but keeps the address already there, so second.jpg
    // is still expected at the end.
    entries = { ...entries, image: withoutAttempt(entries.image) };
    await endThird(stored('third.jpg'));
    expect(entries.image).toEqual({ address: 'second.jpg' });
  });
});
