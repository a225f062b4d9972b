// How a croatia match has ended, and what each team has of it.
import type { SetScore } from '../../../../services/matches';
import type { CroatiaMatchCard, CroatiaScore } from '../../../../services/tournamentMatches';

type YesOrNo = 'Yes' | 'No';

/**
 * What the scorer chooses from. outcomeOf fills it from a stored card and croatiaScore turns it
 * back into what is saved.
 */
export interface Outcome {
  walkover?: boolean;
  informed?: YesOrNo;
  completed: YesOrNo;
}

/**
 * Only an explicit false gives 'No': a card without match_complete counts as completed. Without a
 * walkover_status, informed stays empty, and croatiaScore saves a walkover like that as
 * 'informed'.
 */
export const outcomeOf = ({ walkover, walkover_status, match_complete }: CroatiaMatchCard): Outcome => ({
  walkover,
  informed: walkover_status && ({ informed: 'Yes', uninformed: 'No' } as const)[walkover_status],
  completed: match_complete === false ? 'No' : 'Yes',
});

/**
 * The status goes along only with a walkover, so a stored 'uninformed' is dropped once walkover is
 * false.
 */
export const croatiaScore = ({ walkover, informed, completed }: Outcome, sets: SetScore[]): CroatiaScore => ({
  walkover,
  match_complete: completed !== 'No',
  match_score: sets,
  ...(walkover && { walkover_status: informed === 'No' ? 'uninformed' : 'informed' }),
});

// As they are typed.
export type Points = Record<'team1' | 'team2', string>;

export const pointsOf = ({ team1_match_stats, team2_match_stats }: CroatiaMatchCard): Points => ({
  team1: String(Number(team1_match_stats?.points) || 0),
  team2: String(Number(team2_match_stats?.points) || 0),
});

// A penalty may be below 0, and a half counts too.
export function problemWith(points: Points) {
  const teams = ['team1', 'team2'] as const;
  // Both teams are checked for empty text before either is checked for a number, so 'x' and ' '
  // are reported as team2 being empty.
  const empty = teams.find(team => points[team].trim() === '');
  if (empty) return `Point for ${empty} can not be empty should be 0 at least`;
  // Stricter than Number(): '-1', '5.' and '.5' pass, while '1e3' and a lone '-' do not.
  const odd = teams.find(team => !/^-?(\d+\.?\d*|\.\d+)$/.test(points[team].trim()));
  return odd && `Point for ${odd} should be a number`;
}
