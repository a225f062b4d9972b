import type { ComponentType } from 'react';

import type { TournamentFormat } from '../../../services/events';
import type { Load } from '../../../shell/keys';
import { DrawTab } from '../draw/DrawTab';
import { FixturesTab } from '../fixtures/FixturesTab';
import { Leaderboard } from '../standings/Leaderboard';
import { Standings } from '../standings/Standings';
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
  formats?: TournamentFormat[]; // all unless told
  isFor?: (home: OfTournament) => boolean; // everybody unless told
  orWith?: Load<[tournamentId: string], unknown[]>; // others see it too, when this has matches for them
  Body: ComponentType<OfTournament>;
}

// In this order for everybody.
export const tabs: TournamentTab[] = [
  { name: 'Information', Body: Information },
  { name: 'Draw', Body: DrawTab },

  // Matches

  { name: 'Standings', formats: ['round robin', 'league', 'group+ko'], Body: Standings },
  { name: 'LeaderBoard', formats: ['NRT', 'group+ko'], Body: Leaderboard },

  { name: 'Fixtures', Body: FixturesTab },

  // Update Score, My Matches
];
