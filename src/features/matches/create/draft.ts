// A match while it is put together, and what each choice undoes of the others.
import type { Person } from '../../../services/accounts';
import type { Facility } from '../../../services/clubs';
import type { Match } from '../../../services/matches';
import type { MatchRequest } from '../../../services/matchPlay';
import type { Range } from '../../../ui/RangeSlider';
import { sportsOf } from '../../clubs';
import type { Selection } from '../../slots';
import type { Settings } from '../MatchSettings';
import { firstRange } from './levelRange';

export interface Draft extends Settings {
  club?: Facility;
  sport?: string;
  day: string;
  times: string[];
  courtId?: string;
  guests: (Person | undefined)[]; // by their seats; the first is the creator's
  level: Range;
  levelIsFor?: string; // the sport whose levels have set it
  allowOutsider: boolean;
}

// What the form hands to the checkout.
export interface CreateMatchData {
  selection: Selection;
  settings: Pick<
    MatchRequest,
    'match_mode' | 'match_type' | 'match_type2' | 'min_rating' | 'max_rating' | 'allow_outsiders'
  >;
  playerIds: (string | undefined)[]; // by their seats
}

type Mode = Match['match_mode'];

export const firstDraft = (match_mode: Mode, today: string): Draft => ({
  match_mode,
  match_type: 'doubles',
  match_type2: 'open',
  day: today,
  times: [],
  guests: [],
  level: firstRange,
  allowOutsider: true,
});

export const withDay = (draft: Draft, day: string): Draft => ({
  ...draft,
  day,
  times: [],
  courtId: undefined,
});

export const withSport = (draft: Draft, sport: string | undefined): Draft => ({
  ...withDay(draft, draft.day),
  sport,
  match_type: 'doubles',
});

export const withClub = (draft: Draft, club: Facility, match_mode: Mode, today: string): Draft => ({
  ...withSport(withDay(draft, today), sportsOf(club)[0]),
  club,
  match_mode,
  match_type2: 'open',
});

// Singles have no partners.
export const withSettings = (draft: Draft, change: Partial<Settings>): Draft => ({
  ...draft,
  ...change,
  ...(change.match_type === 'singles' && { guests: [undefined, undefined, draft.guests[2]] }),
});

export const withGuest = (draft: Draft, seat: number, guest: Person | undefined): Draft => ({
  ...draft,
  guests: [0, 1, 2, 3].map(at => (at === seat ? guest : draft.guests[at])),
});
