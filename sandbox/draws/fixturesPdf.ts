/*
 * Lays out the given matches as a PDF table, one row for each in the order received, with labels
 * and team names looked up through `shownIn` for the tournament.
 */
import { indiaDay, indiaTime } from '../clock.ts';
import { tablePdf } from '../pdf.ts';
import { fullNameOf, type KeptCategory, type KeptTournament } from '../tournaments.ts';
import type { Fixture } from './records.ts';
import { shownIn } from './shown.ts';

export function fixturesPdf(tournament: KeptTournament, category: KeptCategory, matches: Fixture[]) {
  const shown = shownIn(tournament._id);
  return tablePdf({
    title: tournament.tournament_name,
    subtitle: `Fixtures of ${fullNameOf(category)}, in India time`,
    columns: [
      ['Match', 4],
      ['Round', 11],
      ['Team 1', 20],
      ['Team 2', 20],
      ['Date', 7],
      ['Time', 8],
      ['Court', 11],
    ],
    rows: matches.map(match => {
      const { match_type, round_name = '', court_details = '' } = shown.match(match);
      const [start, end] = [new Date(match.start_time), new Date(match.end_time)];
      // An empty start time makes an invalid date, so dates are formatted only when there is one.
      // The two blanks stand for Date and Time, and keep the court in the seventh column.
      const when = match.start_time ? [indiaDay(start), `${indiaTime(start)} - ${indiaTime(end)}`] : ['', ''];
      return [
        match.match_number,
        match.group_id ? `${match_type}, ${round_name}` : round_name,
        shown.teamName(match.team1),
        shown.teamName(match.team2),
        ...when,
        court_details,
      ];
    }),
  });
}
