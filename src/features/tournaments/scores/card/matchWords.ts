import { clubTime, DATE_FORMAT } from '../../../../rules/clubTime';
import type { TournamentMatch } from '../../../../services/tournamentMatches';
import { titleCased } from '../../../matches';
import { teamsOf, whoPlays } from '../teams';

// What a card says of its match. One without a number is counted by its place in the section.
export function matchWords(match: TournamentMatch, index: number) {
  const { booking_date, start_time, slot_duration, category_name = '', match_type = '' } = match;
  const number = `Match ${match.match_number || index + 1}`;
  return {
    day: clubTime(booking_date, DATE_FORMAT),
    start: clubTime(start_time, 'HH:mm'),
    length: slot_duration ? `${slot_duration}mins` : '',
    kind: titleCased(`${category_name} ${match_type}`.trim()),
    number,
    name: [number, whoPlays(teamsOf(match)), category_name].filter(Boolean).join(', '), // spoken with its buttons
  };
}

export type MatchWords = ReturnType<typeof matchWords>;
