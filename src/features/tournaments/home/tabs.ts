import type { ComponentType } from 'react';

import { getUpdateScore, mymatches } from '../../../services/tournamentMatches';
import type { Load } from '../../../shell/keys';
import { DrawTab } from '../draw/DrawTab';
import { FixturesTab } from '../fixtures/FixturesTab';
import { MatchList, MyMatches, UpdateScore } from '../scores/tabs/matchTabs';
import { Leaderboard } from '../standings/Leaderboard';
import { Standings } from '../standings/Standings';
import { categoriesOf } from '../useCategory';
import type { OfTournament } from '../useTournament';
import { Information } from './information/Information';

export type TabName =
  | 'Information'
  | 'Draw'
  | 'Matches'
  | 'Standings'
  | 'LeaderBoard'
  | 'Fixtures'
  | 'Update Score'
  | 'My Matches';

export interface TournamentTab {
  name: TabName;
  ofSomeFormats?: true; // those whose row names it
  isFor?: (home: OfTournament) => boolean; // everybody unless told
  orWith?: Load<[tournamentId: string], unknown[]>; // others see it too, when this has matches for them
  Body: ComponentType<OfTournament>;
}

const isScheduled = ({ tournament }: OfTournament) =>
  categoriesOf(tournament).some(({ scheduled }) => scheduled);

// In this order for everybody.
export const tabs: TournamentTab[] = [
  { name: 'Information', Body: Information },
  { name: 'Draw', Body: DrawTab },
  { name: 'Matches', Body: MatchList },
  { name: 'Standings', ofSomeFormats: true, Body: Standings },
  { name: 'LeaderBoard', ofSomeFormats: true, Body: Leaderboard },
  { name: 'Fixtures', Body: FixturesTab },
  {
    name: 'Update Score',
    isFor: home => home.isOrganiser && isScheduled(home),
    orWith: getUpdateScore,
    Body: UpdateScore,
  },
  { name: 'My Matches', isFor: isScheduled, orWith: mymatches, Body: MyMatches },
];
