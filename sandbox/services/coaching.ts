/*
 * Searches coaches and their programmes, and takes in enquiries and applications from players who
 * want to coach. The coaches and programmes come from the world's own data, programmes being
 * worked out for the moment of the request, while enquiries and applications are kept in
 * collections. All filters go through one comparison, which expects the wanted words in lower
 * case, as the search schema delivers them. An application is checked field by field before it is
 * stored, and it stays apart from the coaches that the searches read.
 */
import { z } from 'zod';

import type { CoachApplication } from '../../src/services/coaching.ts';
import { clubs } from '../clubs.ts';
import { operation, refuse } from '../operation.ts';
import { collection } from '../store.ts';
import { coaches, programs } from '../world/coaching.ts';
import { sportNames } from '../world/sports.ts';

/**
 * One row for each player, programme and session together, so a player may ask about several
 * sessions of one programme.
 */
export const programEnquiries = collection<{
  _id: string;
  user_id: string;
  program_id: string;
  session_id: string;
}>('programEnquiries');

// Both under the id of their player, who has one at most. No search looks among the applications.
const coachEnquiries = collection<{ _id: string }>('coachEnquiries');
export const applications = collection<CoachApplication & { _id: string }>('coachApplications');

/**
 * Lowers the wanted text, which has relies on, as it lowers only the names it compares. A filter
 * left out becomes an empty text and excludes nothing.
 */
const text = z.string().trim().toLowerCase().default('');
const search = z.object({ city: text, facility: text, language: text, coach: text, sport_type: text });

/**
 * The wanted text may list several values with commas, and one match is enough: "pune,goa" fits a
 * coach in ["Goa"]. Whole names are compared, so "pun" finds nothing. Without names, only an empty
 * filter fits.
 */
const has = (names: string[] | undefined, wanted: string) =>
  !wanted || names?.some(name => wanted.split(',').includes(name.toLowerCase()));

const words = (most: number) => z.string().trim().min(1).max(most);
const some = <Entry extends z.ZodType>(entry: Entry) => z.array(entry).min(1);
/**
 * Full hours with two digits: "07:00" passes, "7:00", "07:30" and "24:00" don't.
 */
const hour = z.string().regex(/^([01]\d|2[0-3]):00$/);
/**
 * Files are sent beforehand and only named here, so a value that doesn't start as an uploaded
 * file's address does is refused.
 */
const uploaded = z.string().startsWith('media:/media/', 'This file has not been uploaded.');
const reference = z.object({ name: z.string().max(100), mobile: z.int().min(0) });

/**
 * Optional files are null rather than left out: both attachments keep their place in the pair, so
 * the second can be given without the first. The venues are looked up while the request is parsed,
 * so an unknown club refuses it before the answer runs.
 */
const application = z.object({
  name: words(50),
  bio: z.string(),
  languages: some(words(50)),
  days: some(z.object({ value: z.int().min(1).max(7), label: z.string() })),
  start_time: hour,
  end_time: hour,
  email: z.string().optional(),
  years_of_exp: z.int().min(0).max(99),
  sport_type: some(z.enum(sportNames)),
  extra_info: words(500),
  city: some(words(100)),
  venues: some(z.string().refine(id => clubs.get(id), 'There is no such club.')),
  coach_level: z.enum(['Bronze', 'Silver', 'Gold', 'Platinum', 'Diamond']),
  certification: words(500),
  qualification: words(500),
  session_in_last_two_months: z.int().min(0).max(9999),
  video: uploaded.nullable(),
  image: uploaded,
  attachments: z.tuple([uploaded.nullable(), uploaded.nullable()]),
  references: z.tuple([reference, reference]),
});

export const coachingOperations = [
  operation({
    call: 'GET facility coach/filter',
    query: search,
    answer: ({ query: { city, facility, language, sport_type } }) => ({
      data: coaches().filter(
        coach =>
          has(coach.city, city) &&
          has(coach.languages, language) &&
          has(coach.sport_type, sport_type) &&
          has(
            coach.venues?.map(({ _id }) => _id),
            facility,
          ),
      ),
    }),
  }),
  operation({
    call: 'GET facility program/filter',
    query: search,
    // A programme has one city, club, coach and sport, so each is wrapped in a list to fit has.
    // The languages are those of its coach.
    answer: ({ query: { city, facility, language, coach, sport_type }, now }) =>
      programs(now).filter(
        program =>
          has([program.facility?.city ?? ''], city) &&
          has([program.facility?._id ?? ''], facility) &&
          has(program.coach?.languages, language) &&
          has([program.coach?._id ?? ''], coach) &&
          has([program.sport_type ?? ''], sport_type),
      ),
  }),
  operation({ call: 'GET facility program/get-all', answer: ({ now }) => programs(now) }),
  // An id that nobody has is answered with an empty list.
  operation({
    call: 'GET facility coach/get-by-id/:id',
    answer: ({ params }) => coaches().filter(({ _id }) => _id === params.id),
  }),
  operation({
    call: 'GET facility program/get-by-id/:id',
    answer: ({ params, now }) => programs(now).filter(({ _id }) => _id === params.id),
  }),
  operation({
    call: 'POST facility program/create-enquiry',
    status: 201,
    body: z.object({ program_id: z.string(), session_id: z.string() }),
    answer({ user, body, now }) {
      const program =
        programs(now).find(({ _id }) => _id === body.program_id) ??
        refuse(404, 'There is no such programme.');
      // The session is looked for within the named programme, so a session of another programme is
      // refused like an unknown one.
      if (!program.sessions?.some(({ _id }) => _id === body.session_id))
        refuse(404, 'There is no such session.');
      const enquiry = { ...body, user_id: user._id };
      // The same enquiry sent again gets the row from the first time instead of adding a second.
      return programEnquiries.find(enquiry) ?? programEnquiries.add(enquiry);
    },
  }),
  operation({
    call: 'GET main coach-enquiry/check/:me',
    // Reads the user's own id, not the one in the path.
    answer: ({ user }) => ({ enuired: coachEnquiries.get(user._id) !== undefined }),
  }),
  operation({
    call: 'POST main coach-enquiry',
    status: 201,
    // The row holds nothing but the player's id; that it exists is the whole enquiry, and what the
    // check above looks for.
    answer: ({ user }) => coachEnquiries.put({ _id: user._id }),
  }),
  operation({
    call: 'POST facility coach/create',
    status: 201,
    body: application,
    answer({ user: { _id, mobileno }, body }) {
      // A coach is recognised by mobile number, the one thing compared here between a user and the
      // coaches.
      if (coaches().some(coach => coach.mobileno === mobileno)) refuse(409, 'You are a coach already.');
      // The player's id, number and approval stand after the body, so they win over fields of the
      // same name in it. Each application starts out unapproved.
      return applications.put({ ...body, _id, user_id: _id, mobileno: Number(mobileno), approved: false });
    },
  }),
];
