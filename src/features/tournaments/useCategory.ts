import type { Tournament } from '../../services/events';
import type { Category } from '../../services/tournaments';
import { store, useStore } from '../../store/store';

export type TournamentCategory = Category & { category_id: string };

export const categoriesOf = ({ category_details = [] }: Tournament) =>
  category_details.filter((category): category is TournamentCategory => Boolean(category?.category_id));

// One choice for all the tabs and screens of a tournament, and each tournament has its own. Until something is chosen,
// or when that is gone, it is the first category.
export function useCategory(tournament: Tournament) {
  const chosenId = useStore(state => state.tournamentReducer.categoryIds[tournament._id]);
  const categories = categoriesOf(tournament);
  return {
    categories,
    category: categories.find(({ category_id }) => category_id === chosenId) ?? categories.at(0),
    choose: (categoryId: string) =>
      void store.dispatch({ type: 'SET_CATEGORY_ID', payload: { [tournament._id]: categoryId } }),
  };
}
