import { useStore } from '../../../../store/store';
import type { OfTournament } from '../../useTournament';

// The operator hides who has registered, or how many, from the players of some formats: by false, whatever the names say.
// Until the configuration has told, nobody sees either.
export function useIsShown(what: 'hide_registration' | 'hide_fillrate_v3', home: OfTournament) {
  const byFormat = useStore(state => state.UserInfo.socialConfig[what]);
  const format = home.tournament.tournament_formate;
  return Boolean(byFormat) && (home.isOrganiser || !format || byFormat?.[format] !== false);
}
