/*
 * Defines what a coach application holds, what can be wrong with it and the request made from it.
 * entriesFor builds the first entries from the player's profile, the form changes them,
 * problemsWith checks them and applicationOf converts them. The check has to come before the
 * conversion, since Number turns an empty text into 0 without complaint. Days are sent with their
 * place in weekdays, Monday as 1 and Sunday as 7. A medium without an address goes as null, but
 * the image as an empty string.
 */
import type { User } from '../../../services/accounts';
import type { CoachApplication } from '../../../services/coaching';
import type { Problems } from '../../../shell/form';
import { stateOf, type Upload } from '../../../shell/upload';
import { weekdays } from './lists';

/**
 * The kind also decides the upload folder, and the label is used in the message about a failed
 * upload. The constant assertion keeps each kind a literal type instead of any string.
 */
export const media = {
  image: { label: 'Coach Image', kind: 'image', fileName: 'CoachImage2.jpg' },
  video: { label: 'Coach Video', kind: 'video', fileName: 'Coachvide.mp4' },
  attachment1: { label: 'Attachment 1', kind: 'image', fileName: 'Attchament1.jpg' },
  attachment2: { label: 'Attachment 2', kind: 'image', fileName: 'Attchament2.jpg' },
} as const;

export type Medium = keyof typeof media;

/**
 * In the order written above, which is also the order in which failed uploads are told.
 * Object.keys is typed as plain strings, hence the cast.
 */
export const mediaNames = Object.keys(media) as Medium[];

// An application as its form holds it: numbers are the digits in their fields.
export const entriesFor = (user: Partial<User>) => ({
  name: '',
  level: '',
  languages: [] as string[],
  days: [] as string[],
  start: '',
  end: '',
  sports: [] as string[],
  clubs: [] as { id: string; label: string }[],
  cities: [] as string[],
  certification: '',
  years: '',
  extraInfo: '',
  qualification: '',
  sessions: '',
  name1: '',
  number1: '',
  name2: '',
  number2: '',
  ...({ image: {}, video: {}, attachment1: {}, attachment2: {} } as Record<Medium, Upload>),
  // These three are only shown.
  mobileno: String(user.mobileno || ''),
  email: user.email ?? '',
  bio: user.bio ?? '',
});

/**
 * Derived from entriesFor, so a new field is declared there and nowhere else. The empty lists
 * there need their casts, or their type would not admit strings.
 */
export type Entries = ReturnType<typeof entriesFor>;

/**
 * False unless the upload failed, and problemsWith drops false. A medium that was never chosen is
 * no failure, which leaves the video and the attachments optional.
 */
const notUploaded = (entries: Entries, medium: Medium) =>
  stateOf(entries[medium]) === 'failed' && `${media[medium].label} was not uploaded. Try again or remove it.`;

// In the order in which they are told.
export function problemsWith(entries: Entries): Problems<Entries> {
  const { mobileno, number1, number2 } = entries;
  const missing = (field: Exclude<keyof Entries, Medium>, words: string) => {
    // Texts and lists share one test by length. Spaces alone count as nothing, since a text is
    // trimmed first, while "0" has a length of 1, so zero sessions is a valid answer.
    const value = entries[field];
    return [field, (typeof value === 'string' ? value.trim() : value).length === 0 && words];
  };
  // Pairs of a field and its problem, or something falsy where all is well. One reference number
  // is required, and it may be either. If both are the same, only number1 is told, so number2 is
  // compared with the player's number alone. Each comparison first asks whether the number is
  // there, or an empty one would match another empty one.
  const tests = [
    missing('name', 'Enter Coach Name'),
    missing('level', 'Select coach Level'),
    missing('languages', 'Select languages'),
    missing('days', 'Select days'),
    missing('start', 'Select start time'),
    missing('end', 'Select end time'),
    missing('sports', 'Select sports type'),
    missing('clubs', 'Select facility'),
    ['image', stateOf(entries.image) === 'none' && 'Select coach Image'],
    missing('cities', 'Select city'),
    missing('certification', 'Enter certifications'),
    missing('years', 'Enter years of experience'),
    missing('extraInfo', 'Enter extra info'),
    missing('qualification', 'Enter qualifications'),
    missing('sessions', 'Enter sessions'),
    missing('mobileno', 'Enter Mobile number'),
    ['number1', !number1 && !number2 && 'Enter phone number 1'],
    [
      'number1',
      number1 &&
        [mobileno, number2].includes(number1) &&
        'Reference1 mobile should not be equal to user or same as refrence 2',
    ],
    [
      'number2',
      number2 &&
        number2 === mobileno &&
        'Reference2 mobile should not be equal to user or same as reference 1',
    ],
    ...mediaNames.map(medium => [medium, notUploaded(entries, medium)]),
  ];
  // Keeps the order of the tests as the order of the keys. A field tested twice can't lose a
  // message: the two tests of number1 exclude each other, and an image is either not chosen or
  // failed, not both.
  return Object.fromEntries(tests.filter(([, problem]) => problem));
}

// Texts go as they were typed.
export const applicationOf = (user_id: string, entries: Entries): CoachApplication => ({
  user_id,
  name: entries.name,
  bio: entries.bio,
  languages: entries.languages,
  days: entries.days.map(label => ({ value: weekdays.indexOf(label) + 1, label })),
  start_time: entries.start,
  end_time: entries.end,
  email: entries.email || undefined,
  mobileno: Number(entries.mobileno),
  years_of_exp: Number(entries.years),
  sport_type: entries.sports,
  extra_info: entries.extraInfo,
  city: entries.cities,
  venues: entries.clubs.map(({ id }) => id),
  coach_level: entries.level,
  certification: entries.certification,
  qualification: entries.qualification,
  session_in_last_two_months: Number(entries.sessions),
  approved: false,
  video: entries.video.address ?? null,
  image: entries.image.address ?? '',
  attachments: [entries.attachment1.address ?? null, entries.attachment2.address ?? null],
  references: [
    { name: entries.name1, mobile: Number(entries.number1) },
    { name: entries.name2, mobile: Number(entries.number2) },
  ],
});
