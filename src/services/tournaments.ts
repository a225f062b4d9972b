// Players' own tournaments: setting them up, their categories, courts and registrations.
import { path } from './address';
import type { Numeric } from './clubs';
import {
  entryOrder,
  type PopupVenue,
  type Tournament,
  type TournamentFormat,
  type TournamentReward,
} from './events';
import { codeSuccess, data, dataList, dataMessage, hasData, noError, operation, rowsOf } from './operation';

export interface Category {
  _id?: string; // in the list of categories
  category_id?: string; // in a tournament's `category_details`
  category_name: string[];
  ui_name_for_tournament?: string;
  above?: string; // 'Above 20'
  under?: string; // 'Under 40'
  rating?: string[];
  max_registration?: Numeric;
  registration_count?: Numeric;
  registration_fee?: { per_person: number; per_team: number }; // rupees, without GST when `include_gst`
  registration_fee_gst?: { per_person_gst: number; per_team_gst: number };
  include_gst?: boolean;
  start_date?: string;
  end_date?: string;
  is_eligible?: boolean; // may the signed-in user enter
  can_join?: boolean;
  booking_closed?: boolean;
  is_published?: boolean;
  scheduled?: boolean;
  league_formate?: 'round robin' | 'croatia';
  gender_filter?: string;
  chat_id?: string;
  winners_points_data?: WinnerPointsRound[];
}

type StoredCategory = Omit<Category, 'category_name'> & { category_name?: string | string[] };

// Its name is a list of words, or one text.
const categoryOf = ({ category_name: name = [], ...category }: StoredCategory): Category => ({
  ...category,
  category_name: typeof name === 'string' ? name.split(' ').filter(Boolean) : name,
});

const oneCategory = ({ data }: { data?: StoredCategory }) => data && categoryOf(data);

// What a winner of the round earns.
export interface WinnerPointsRound {
  _id: number | string;
  round: number | string;
  points: number;
}

export interface TournamentDetail {
  tournament: Tournament;
  isOrgainser: boolean; // is it the signed-in user's
  remaining_tournaments: Tournament[];
}

export const getTournamentDetail = operation({
  call: 'GET main',
  request: (tournamentId: string) => path`tournament-v2/${tournamentId}`,
  answer: ({ data }: { data?: Partial<TournamentDetail> & { tournament_details?: Tournament[] } }) => {
    const tournament = data?.tournament_details?.[0];
    return (
      tournament && {
        tournament: {
          ...tournament,
          category_details: rowsOf(tournament.category_details).map(categoryOf),
        },
        isOrgainser: data?.isOrgainser === true,
        remaining_tournaments: rowsOf(data?.remaining_tournaments),
      }
    );
  },
});

export interface TournamentPayload {
  sport_name: string;
  tournament_name: string;
  tournament_description: string;
  venue_type: 'popup' | 'facility';
  venue_id: string; // '' for a popup venue
  popup_venue_details: PopupVenue | Record<string, never>;
  start_date: string; // 'YYYY-MM-DD'
  end_date: string;
  last_day_for_registration: string;
  start_time: string; // 'HH:mm'
  end_time: string;
  venue_book_status: boolean;
  tournament_mode: 'public' | 'private';
  tag: string;
  tournament_formate: TournamentFormat;
  tournament_organization_by_app: boolean;
  tournament_slots_selection_auto: boolean;
  tournament_category_ids: string[];
  tournament_banner_img: string;
  tournament_thumbnail_img: string;
  user_id: string;
  tournament_referee_ids: string[];
  tournament_reward: TournamentReward[];
  contact_details: { name: string; email: string; phone: string };
  slot_time_in_min: Numeric;
}

export const postTournamentForm = operation({
  call: 'POST main',
  request: (body: TournamentPayload) => ({ path: 'tournament-v2/create', body }),
  answer: data<Tournament>,
});

export const updateTournament = operation({
  call: 'PATCH main',
  request: (tournamentId: string, body: Partial<TournamentPayload>) => ({
    path: path`tournament-v2/update-tournament/${tournamentId}`,
    body,
  }),
  accepts: codeSuccess,
  answer: (body: { data?: Partial<Tournament> }) => body.data ?? {},
});

export interface TournamentCourt {
  _id: string;
  name: string;
  is_assigned?: boolean;
}

export const getTournamentCourts = operation({
  call: 'GET main',
  request: (tournamentId: string) => ({
    path: 'tournament-v2/get-courts',
    query: { tournament_id: tournamentId },
  }),
  answer: dataList<TournamentCourt>,
});

export const updateCourtName = operation({
  call: 'PATCH main',
  request: (body: Pick<TournamentCourt, '_id' | 'name'>[]) => ({ path: 'tournament-v2/update-courts', body }),
  accepts: codeSuccess,
  answer: dataMessage,
});

export const postInvitePlayer = operation({
  call: 'POST main',
  request: (mobileNumbers: string[]) => ({
    path: 'tournament-v2/invite-players-to-tournament',
    body: { mobileNumbers },
  }),
  accepts: (status, body) => codeSuccess(status, body) && noError(status, body),
});

export const getCategory = operation({
  call: 'GET main',
  request: () => 'category/',
  answer: (body: { data?: StoredCategory[] }) => dataList(body).map(categoryOf),
});

export const getCategoryName = operation({
  call: 'GET main',
  request: (categoryId: string) => path`category/${categoryId}`,
  accepts: codeSuccess,
  answer: oneCategory,
});

export interface CategoryRequest {
  category_name: string[];
  above?: string; // an edit takes one away with ''
  under?: string;
  rating: string[];
  registration_fee: { per_person: number; per_team: number };
  include_gst: boolean;
  max_registration: number;
  ui_name_for_tournament: string;
  start_date: string; // 'YYYY-MM-DD'
  end_date: string;
  start_time: string; // 'HH:mm'
  end_time: string;
  user_id: string;
  status: true;
}

export const postCategory = operation({
  call: 'POST main',
  request: (body: CategoryRequest) => ({ path: 'category/create-category', body }),
  accepts: codeSuccess,
  answer: oneCategory,
});

export const updateCategoryDataApi = operation({
  call: 'PATCH main',
  request: (categoryId: string, body: CategoryRequest) => ({ path: path`category/${categoryId}`, body }),
  accepts: codeSuccess,
});

export const deleteCategory = operation({
  call: 'DELETE main',
  request: (categoryId: string) => path`category/${categoryId}`,
  accepts: codeSuccess,
});

// Shows the category's draw to the players.
export const publishTable = operation({
  call: 'PATCH main',
  request: (categoryId: string) => ({
    path: path`category/update-category-publish/${categoryId}`,
    query: { is_published: true },
  }),
  accepts: hasData,
});

export const updatePointsTable = operation({
  call: 'PATCH main',
  request: (categoryId: string, winners_points_data: WinnerPointsRound[]) => ({
    path: 'category/update-winners-points-data',
    query: { id: categoryId },
    body: { winners_points_data },
  }),
  accepts: codeSuccess,
});

// A registration as the tournament screens show it: one player or a pair.
export interface Team {
  registration_id: string;
  id1: string;
  name1: string;
  image1?: string;
  id2?: string;
  name2?: string;
  image2?: string;
  seeding?: number | null; // 0 isn't qualified
}

interface RegisteredPlayers {
  seeding?: number | null;
  players_details: { _id: string; full_name?: string; profile_url?: string; registeration_id: string }[];
}

// A pair is registered under its second player's id.
function teamOf({ players_details, seeding }: RegisteredPlayers): Team | [] {
  const [first, second] = rowsOf(players_details);
  if (!first) return [];
  return {
    registration_id: (second ?? first).registeration_id,
    id1: first._id,
    name1: first.full_name ?? '',
    image1: first.profile_url,
    ...(second && { id2: second._id, name2: second.full_name ?? '', image2: second.profile_url }),
    seeding,
  };
}

export const getRegistrationPlayer = operation({
  call: 'GET main',
  request: (categoryId: string, tournamentId: string) => ({
    path: 'tournament-v2/get-registration-of-player',
    query: { categoryId, tournamentId },
  }),
  answer: (body: { data?: { registrationOfPlayer?: RegisteredPlayers[] } }) =>
    rowsOf(body.data?.registrationOfPlayer).flatMap(teamOf),
});

export interface TournamentEntry {
  tournament_id: string;
  category_id: string;
  players_ids: string[];
  registration_type: 'team' | 'individual';
  coupon_name: string;
  coupon: boolean;
  total_amount: string;
}

export const postRegisterPlayer = operation({
  call: 'POST main',
  request: (entry: TournamentEntry) => ({
    path: 'tournament-v2/register-player',
    body: { ...entry, payment_status: 'Pending', payment_type: 'Razorpay', payment_id: 'NA' },
  }),
  answer: entryOrder,
});

interface GatewayPayment {
  payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

export const updateRegisterPlayer = operation({
  call: 'PATCH main',
  request: (registrationId: string, entry: TournamentEntry & GatewayPayment) => ({
    path: path`tournament-v2/update-user-registration/${registrationId}`,
    body: { ...entry, payment_status: 'Completed', payment_type: 'RazorPay' },
  }),
});

export const deleteRegistration = operation({
  call: 'DELETE main',
  request: (registrationId: string) =>
    path`tournament-v2/delete-user-tournament-registration/${registrationId}`,
  accepts: codeSuccess,
});

export const deletePlayerRegisteration = operation({
  call: 'DELETE main',
  request: (registrationId: string, userId: string) => ({
    path: 'tournament-v2/delete-player-from-team',
    query: { registration_id: registrationId, user_id: userId },
  }),
  accepts: codeSuccess,
});

export const updatePlyerToRegistrationTeam = operation({
  call: 'PATCH main',
  request: (body: { id: string; player_id: string }) => ({
    path: 'tournament-v2/update-registration-team',
    body,
  }),
  accepts: codeSuccess,
});

export interface AddedPlayers {
  tournament_id: string;
  category_id: string;
  registration_type: 'team' | 'individual';
  user_ids: string[];
}

// The services tell each of them.
export const addPlayersToCategory = operation({
  call: 'POST main',
  request: (body: AddedPlayers) => ({ path: 'tournament-v2/add-player-to-tournament-notification', body }),
  accepts: codeSuccess,
});

export const addSeeding = operation({
  call: 'PATCH main',
  request: (body: { _id: string; seeding?: number | null }[]) => ({
    path: 'tournament-v2/add-seeding',
    body,
  }),
  accepts: codeSuccess,
});
