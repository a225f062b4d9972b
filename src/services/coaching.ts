// Coaches, their programmes and players' enquiries.
import { given, path } from './address';
import type { Facility, Weekday } from './clubs';
import { dataList, noError, operation, resultList, statusCodeZero } from './operation';

export interface CoachProfile {
  _id: string;
  name: string;
  image?: string;
  mobileno?: number;
  email?: string;
  languages?: string[];
  bio?: string; // HTML
  extra_info?: string; // HTML
  days?: Weekday[];
  start_time?: string; // 'HH:mm'
  end_time?: string;
  sport_type?: string[]; // 'Padel', 'Pickleball'
  city?: string[];
  venues?: Pick<Facility, '_id' | 'name'>[];
}

export interface CoachingProgram {
  _id: string;
  title: string;
  image?: string;
  start?: string;
  end?: string;
  description?: string; // HTML
  sport_type?: string;
  facility?: Facility;
  coach?: CoachProfile;
  sessions?: ProgramSession[];
  tandc?: string; // HTML
}

export interface ProgramSession {
  _id: string;
  title: string;
  sub_title?: string;
  price?: number; // rupees
}

export interface CoachApplication {
  user_id: string;
  name: string;
  bio: string;
  languages: string[];
  days: Weekday[];
  start_time: string;
  end_time: string;
  email?: string;
  mobileno: number;
  years_of_exp: number;
  sport_type: string[];
  extra_info: string;
  city: string[];
  venues: string[]; // the clubs' ids
  coach_level: string;
  certification: string;
  qualification: string;
  session_in_last_two_months: number;
  approved: false;
  video: string | null;
  image: string;
  attachments: [string | null, string | null];
  references: [Reference, Reference];
}

interface Reference {
  name: string;
  mobile: number; // 0 for none
}

export interface CoachSearch {
  city?: string;
  facility?: string;
  language?: string; // names joined by commas
  coach?: string; // of programmes
  sport?: string; // 'All' asks for every one
}

// The city is always asked for; empty it means everywhere.
const searchQuery = ({ city = '', facility, language, coach, sport }: CoachSearch) => ({
  city,
  ...given({ facility, language, coach, sport_type: sport === 'All' ? '' : sport }),
});

export const getCoachFilter = operation({
  call: 'GET facility',
  request: (search: CoachSearch) => ({ path: 'coach/filter', query: searchQuery(search) }),
  accepts: statusCodeZero,
  answer: (body: { result?: { data?: CoachProfile[] } }) => dataList(body.result ?? {}),
});

export const getCoachProgramFilter = operation({
  call: 'GET facility',
  request: (search: CoachSearch) => ({
    path: 'program/filter',
    query: searchQuery(search),
  }),
  accepts: statusCodeZero,
  answer: resultList<CoachingProgram>,
});

export const getAllCoachProgram = operation({
  call: 'GET facility',
  request: () => 'program/get-all',
  accepts: statusCodeZero,
  answer: resultList<CoachingProgram>,
});

export const getCoachById = operation({
  call: 'GET facility',
  request: (coachId: string) => path`coach/get-by-id/${coachId}`,
  answer: (body: { result?: CoachProfile[] }) => body.result?.[0],
});

export const getCoachProgramsById = operation({
  call: 'GET facility',
  request: (programId: string) => path`program/get-by-id/${programId}`,
  answer: (body: { result?: CoachingProgram[] }) => body.result?.[0],
});

export const applyProgramEnquiry = operation({
  call: 'POST facility',
  request: (body: { program_id: string; session_id: string; user_id: string }) => ({
    path: 'program/create-enquiry',
    body,
  }),
});

// The user would like to be coached.
export const postCoachEnquiry = operation({
  call: 'POST main',
  request: (user_id: string) => ({ path: 'coach-enquiry', body: { user_id } }),
  accepts: noError,
});

export const getCoachingEnqSent = operation({
  call: 'GET main',
  request: (userId: string) => path`coach-enquiry/check/${userId}`,
  accepts: noError,
  answer: (body: { data?: { enuired?: boolean } }) => body.data?.enuired === true,
});

export const ApplytoBeCoach = operation({
  call: 'POST facility',
  request: (body: CoachApplication) => ({ path: 'coach/create', body }),
});
