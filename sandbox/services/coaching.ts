import { z } from 'zod';

import { operation } from '../operation.ts';
import { coaches, programs } from '../world/coaching.ts';

const text = z.string().trim().toLowerCase().default('');
const search = z.object({ city: text, facility: text, language: text, coach: text, sport_type: text });

const has = (names: string[] | undefined, wanted: string) =>
  !wanted || names?.some(name => wanted.split(',').includes(name.toLowerCase()));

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
    answer: ({ query: { city, facility, language, coach, sport_type }, now }) =>
      programs(now).filter(
        program =>
          has([program.facility?.city ?? ''], city) &&
          has([program.facility?._id ?? ''], facility) &&
          has(program.coach?.languages, language) &&
          has([program.coach?._id ?? ''], coach) &&
          has([program.sport_type], sport_type),
      ),
  }),
];
