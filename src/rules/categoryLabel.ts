import type { Category } from '../services/tournaments';

// 'Mens Doubles Above 15 & Under 40', under the organiser's own name for it.
export function categoryLabel({ category_name = [], above, under, ui_name_for_tournament }: Category) {
  const ages = [above, under].filter(Boolean).join(' & ');
  const plain = [category_name, ages].flat().filter(Boolean).join(' ');
  return ui_name_for_tournament ? { title: ui_name_for_tournament, note: plain } : { title: plain };
}
