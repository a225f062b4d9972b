// A tournament's schedule, draw, matches, scores and tables.
import { path, type Query } from './address';
import type { NamedPerson } from './events';
import { form, type FormFile } from './form';
import type { SetScore } from './matches';
import {
  codeSuccess,
  data,
  dataList,
  dataMessage,
  hasData,
  ok200,
  operation,
  record,
  rowsOf,
} from './operation';
import type { WinnerPointsRound } from './tournaments';

// Scheduling

export interface TournamentSlot {
  display_time: string;
  courts: TournamentCourtSlot[];
}

export interface TournamentCourtSlot {
  court_id: string;
  court_name: string;
  date: string; // 'YYYY-MM-DD'
  startTime: string; // 'HH:mm'
  endTime: string;
  is_booked: boolean;
}

// Only leagues ask for a category's own times.
export const getSlots = operation({
  call: 'GET main',
  request: (tournamentId: string, date: string, categoryId: string = '') => ({
    path: 'matches/list-of-slots',
    query: { tournament_id: tournamentId, date, ...(categoryId.length > 4 && { category_id: categoryId }) },
  }),
  answer: (body: { data?: TournamentSlot[] }) =>
    dataList(body).map(slot => ({ ...slot, courts: rowsOf(slot.courts) })),
});

interface Schedule {
  tournament_id: string;
  category_id: string;
  start_date: string; // 'YYYY-MM-DD'
  start_time: string; // 'HH:mm'
  end_date: string;
  end_time: string;
  tournament_slots_duration: number; // minutes
  court_ids: string[];
  court_start_time: string;
  court_end_time: string;
}

export interface LeagueSchedule extends Schedule {
  league_formate: 'round robin' | 'croatia';
  team_vs_team_count: number;
  venue_id?: string;
  rr_points_per_match: number;
  frequency: 'Weekly' | 'ByWeekly' | 'Monthly';
  frequency_date: string[]; // 'Monday', or the day of the month
  league_start_time: string;
  league_end_time: string;
}

interface GroupsSchedule extends Schedule {
  venue_id?: string;
  rr_points_per_match: number;
  groups_count: number;
  teams_per_group: number;
  advanced_teams_count: number;
  confirmation: boolean; // false only asks how large the groups would be
}

export type SchedulePayload =
  | (Schedule & { courts_count: 1; rr_points_per_match?: number }) // knockout and round robin
  | (Schedule & { courts_count: 1; winners_points_data: WinnerPointsRound[] }) // NRT
  | LeagueSchedule
  | GroupsSchedule;

export interface GroupSize {
  group: string;
  no_of_teams: number;
}

// Answers what to tell the organiser, or the sizes of the groups that wait for a confirmation.
export const postSchedule = operation({
  call: 'POST main',
  request: (body: SchedulePayload) => ({ path: 'schedule-v2/create', body }),
  accepts: codeSuccess,
  answer: data<{ message: string } | GroupSize[]>,
});

// Groups, and what can be asked for a whole category, for one of its groups or for its knockout

export interface Group {
  _id: string;
  group_name: string;
}

// Listed behind a category's groups.
export const knockouts: Group = { _id: 'knockout', group_name: 'Knockouts' };

const stage = (groupId?: string): Query => {
  if (groupId === undefined) return {};
  return groupId === knockouts._id ? { match_type: 'Knockout' } : { group_id: groupId };
};

const ofCategory = <Row>(route: string) =>
  operation({
    call: 'GET main',
    request: (categoryId: string, tournamentId: string, groupId?: string) => ({
      path: route,
      query: { category_id: categoryId, tournament_id: tournamentId, ...stage(groupId) },
    }),
    answer: dataList<Row>,
  });

const ofTournament = (route: string) =>
  operation({
    call: 'GET main',
    request: (tournamentId: string, groupId?: string) => ({
      path: route,
      query: { tournament_id: tournamentId, ...stage(groupId) },
    }),
    answer: dataList<TournamentMatch>,
  });

export const getListOfGroup = operation({
  call: 'GET main',
  request: (categoryId: string, tournamentId: string) => ({
    path: 'schedule-v2/list-of-groups',
    query: { tournament_id: tournamentId, category_id: categoryId },
  }),
  answer: dataList<Group>,
});

// May the knockout be made?
export const matchesComplettionStatus = operation({
  call: 'GET main',
  request: (categoryId: string, tournamentId: string) => ({
    path: 'matches/check-group-match-completed',
    query: { category_id: categoryId, tournament_id: tournamentId },
  }),
  accepts: codeSuccess,
  answer: (body: { data?: { proced_to_konckout?: boolean } }) => body.data?.proced_to_konckout === true,
});

export const schedulegroupskoKonckouts = operation({
  call: 'POST main',
  request: (body: { tournament_id: string; category_id: string }) => ({
    path: 'matches/schedule-ko-for-groups',
    body,
  }),
  accepts: codeSuccess,
});

// The draw

// One round, under 'Level1', 'Level2'…
export type BracketLevel = Record<string, BracketMatch[]>;

// A place in the round and the match that it plays. Two neighbours meet.
export interface BracketMatch {
  id: string | number;
  match_number?: number;
  name1: string; // '' is a bye
  name2?: string;
  image1?: string;
  image2?: string;
  status?: string;
  visible_trophy?: boolean;
  match_score?: SetScore[];
  isBaised?: boolean; // reached through a bye
}

// The rounds of a knockout, the matches of any other format; empty until the category is drawn.
export type Draw = BracketLevel[] | TournamentMatch[];

// An answer without a list is a failure: taken for an empty draw, it would have the category drawn again.
export const getDraw = operation({
  call: 'GET main',
  request: (categoryId: string, tournamentId: string, groupId?: string) => ({
    path: 'matches',
    query: { category_id: categoryId, tournament_id: tournamentId, ...stage(groupId) },
  }),
  answer: (body: { data?: Draw }) => (Array.isArray(body.data) ? body.data : undefined),
});

export interface FixtureRow {
  match_id: string;
  team1players: FixtureTeam;
  team2players: FixtureTeam;
  courtWithSlots: { start_time?: string; end_time?: string; court_name: string; court_id: string };
}

export interface FixtureTeam {
  team_id: string;
  players: {
    player1_id: string;
    player1_name: string;
    player1_image?: string;
    player2_id?: string;
    player2_name?: string;
    player2_image?: string;
  };
}

export const editDraw = operation({
  call: 'GET main',
  request: (categoryId: string, tournamentId: string, groupId?: string) => ({
    path: 'matches/edit-draw',
    query: { category_id: categoryId, tournament_id: tournamentId, ...stage(groupId) },
  }),
  // A match without its teams or its slot can't be arranged. Only such ones must not read as none left to play.
  answer({ data }: { data?: { response?: FixtureRow[] } }) {
    const rows = data && rowsOf(data.response);
    const whole = rows?.filter(
      row => row.team1players?.players && row.team2players?.players && row.courtWithSlots,
    );
    return rows?.length && !whole?.length ? undefined : whole;
  },
});

export interface FixtureUpdate {
  _id: string; // the match
  team1: string;
  team2: string;
  start_time: string; // UTC, 'YYYY-MM-DD HH:mm', or empty
  end_time: string;
  courtId: string;
}

export const updateTable = operation({
  call: 'PATCH main',
  request: (body: FixtureUpdate[]) => ({ path: 'matches/update-draw', body }),
});

// Matches

export interface TournamentMatch {
  _id: string;
  tournament_name: string;
  tournament_mode?: string;
  booking_date: string;
  start_time: string;
  slot_duration?: number; // minutes
  category_id: string;
  category_name: string; // 'Men's Doubles': two players to a team
  category_above?: number | string;
  category_under?: number | string;
  category_league_formate?: string; // 'croatia' has its own score card
  match_type?: string;
  match_mode?: string;
  match_number?: number;
  round?: number | string;
  round_name?: string;
  court_details?: string;
  sport_name?: string;
  team1: MatchTeam;
  team2: MatchTeam;
  match_score: SetScore[];
  match_status?: string; // 'Completed' once the score is locked
  winner?: 'team1' | 'team2';
  chief_referee?: Omit<NamedPerson, '_id'>;
  match_referee?: Omit<NamedPerson, '_id'>;
  match_payment?: { user_id: string }[];
}

export interface MatchTeam {
  name1: string;
  image1?: string;
  name2?: string;
  image2?: string;
}

export const matchList = ofTournament('matches/matchlist');

// Those whose score the user may enter.
export const getUpdateScore = ofTournament('matches/get-update-score');

export const mymatches = operation({
  call: 'GET main',
  request: (tournamentId: string, groupId?: string) => ({
    path: path`matches/mymatches/${tournamentId}`,
    query: stage(groupId),
  }),
  answer: dataList<TournamentMatch>,
});

export const eyeList = operation({
  call: 'GET main',
  request: (matchId: string) => path`matches/${matchId}`,
  answer: data<TournamentMatch>,
});

// Scores

const changesMatch = <Change>(route: string) =>
  operation({
    call: 'PATCH main',
    request: (matchId: string, body: Change) => ({ path: route + path`${matchId}`, body }),
    accepts: hasData,
  });

export interface ScoreCard {
  tournament_id: string;
  category_id: string;
  match_status: 'Completed';
  match_score: SetScore[];
  appVersion: string;
  os: string;
  source: 'Mobile';
}

export const updateScoreCard = changesMatch<ScoreCard>('matches/');

export interface CroatiaScore {
  walkover?: boolean;
  match_complete: boolean;
  match_score: SetScore[];
  walkover_status?: 'informed' | 'uninformed'; // of a walkover only
}

export const updateScoreCardCrotia = changesMatch<CroatiaScore>('matches/update-crotaia-match/');

export const updatePointsCrotia = changesMatch<{
  team1: true;
  team2: true;
  team1_points: number;
  team2_points: number;
}>('matches/update-crotia-points/');

export const updateMatchRefree = changesMatch<{ match_referee: string }>('matches/update-match-referee/');

export interface CroatiaMatchCard {
  _id: string;
  category_id: string;
  category_name: string;
  round: number | string;
  sport_name?: string;
  match_score: SetScore[];
  match_complete?: boolean; // only false means that it isn't
  walkover?: boolean;
  walkover_status?: CroatiaScore['walkover_status'];
  team1_players_details: { firstname: string; profile_uri?: string }[];
  team2_players_details: { firstname: string; profile_uri?: string }[];
  team1_match_stats?: { points?: number };
  team2_match_stats?: { points?: number };
  match_payment?: { user_id: string }[];
}

export const getCroatiaMatchCard = operation({
  call: 'GET main',
  request: (matchId: string) => path`matches/get-crotia-match-card/${matchId}`,
  answer: record<CroatiaMatchCard>,
});

export interface RoundReport {
  tournament_id: string;
  category_id: string;
  round?: number | string;
}

// Told after every saved score: the service closes the round when it was the last.
export const isRoundComplete = operation({
  call: 'POST main',
  request: (body: RoundReport) => ({ path: 'matches/complete', body }),
});

// Tables

export type Figure =
  | 'points'
  | 'matchesPlayed'
  | 'matchesWon'
  | 'matchesLost'
  | 'matchDifference'
  | 'setsPlayed'
  | 'setsWon'
  | 'setsLost'
  | 'setsDifference'
  | 'gamesPlayed'
  | 'gamesWon'
  | 'gamesLost'
  | 'gamesDifference'
  | 'seeding'
  | 'head_to_head';

export interface StandingsRow extends Partial<Record<Figure, number>> {
  id: string;
  rank: number;
  team1Name: string;
  team2Name?: string;
  imageTeam1?: string;
  imageTeam2?: string;
  in_progress_rank?: boolean; // not final yet
}

export const getPoints = ofCategory<StandingsRow>('league-table');
export const getPointsCroatia = ofCategory<StandingsRow>('league-table/get-crotia-ranking');

// Takes the whole table back, with what the organiser corrected.
export const updateStandingsData = operation({
  call: 'PATCH main',
  request: (body: StandingsRow[]) => ({ path: 'league-table/update_standings', body }),
  accepts: codeSuccess,
  answer: dataMessage,
});

export interface LeaderboardRow {
  _id: string;
  rank: number;
  team1Name?: string;
  team2Name?: string;
  imageTeam1?: string;
  imageTeam2?: string;
  team?: { name: string; image?: string }[]; // in a group
  round_wised_points?: RoundPoints[]; // in an NRT category
  points: number;
}

export interface RoundPoints {
  round: number | string;
  points: number;
}

export const getLeaderBoard = ofCategory<LeaderboardRow>('league-table/get_leaderboard');

export const updateLeaderBoardPoint = operation({
  call: 'PATCH main',
  request: (body: Pick<LeaderboardRow, '_id' | 'round_wised_points'>[]) => ({
    path: 'league-table/update_round_wised_points',
    body,
  }),
  accepts: codeSuccess,
});

// The PDF files that the service makes.
const file = (route: string) =>
  operation({
    call: 'GET main',
    request: (categoryId: string, tournamentId: string, groupId?: string) => ({
      path: route,
      query: { category_id: categoryId, tournament_id: tournamentId, ...stage(groupId) },
    }),
    accepts: ok200,
    answer: data<Uint8Array<ArrayBuffer>>,
    isPdf: true,
  });

export const fixturesFile = file('matches/download-fixture');
export const standingsFile = file('league-table/download-standings');

// Telling the players

export interface PlayersNotification {
  title: string;
  description: string;
  category_id: string;
  registration_ids: string[];
  attachment?: FormFile; // a PDF
  type?: 'PN' | 'EMAIL' | 'ALL';
}

export const sendNotificationsEvent = operation({
  call: 'POST main',
  request: ({ attachment, registration_ids, ...texts }: PlayersNotification) => ({
    path: 'matches/notify-players-matches',
    body: form({ attachments: attachment, ...texts, 'registration_ids[]': registration_ids }),
  }),
  answer: dataMessage,
  isLong: true,
});
