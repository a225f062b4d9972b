import { getCroatiaMatchCard, type CroatiaMatchCard } from '../../../../services/tournamentMatches';
import { keyOf } from '../../../../shell/keys';
import { answers } from '../../../../store/answers';

// What the services have taken shows, also when the match can't be loaded again.
export const showSaved = (matchId: string, saved: Partial<CroatiaMatchCard>) =>
  answers.setQueryData<CroatiaMatchCard>(
    keyOf(getCroatiaMatchCard, matchId),
    match => match && { ...match, ...saved },
  );
