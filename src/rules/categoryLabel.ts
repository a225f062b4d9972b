import type { Category } from '../services/tournaments';

// 'Mens Doubles Above 15 & Under 40'
function plainCategoryLabel({ category_name = [], above, under }: Category) {
  const ages = [above, under].filter(Boolean).join(' & ');
  return [category_name, ages].flat().filter(Boolean).join(' ');
}

// The same, under the organiser's own name for it.
export function categoryLabel(category: Category): { title: string; note?: string } {
  const [name, plain] = [category.ui_name_for_tournament, plainCategoryLabel(category)];
  return name ? { title: name, note: plain || undefined } : { title: plain };
}
