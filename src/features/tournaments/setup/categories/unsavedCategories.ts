import { categoryLabel } from '../../../../rules/categoryLabel';
import type { Category } from '../../../../services/tournaments';
import { ask } from '../../../../shell/ask';
import { changesTo } from '../../../../shell/form';
import type { Draft } from '../useSetup';
import { categoryValuesOf, idOf } from './categoryValues';
import { NEW } from './useCategories';

type Typed = Draft['typed'];

// Maximum, levels and GST don't tell: they are left from the category before.
export function hasNewCategory(typed: Typed) {
  const { name, word, playType, ageGroup, above, under, fee } = typed[NEW] ?? {};
  return [name, word, playType, ageGroup, above, under, fee].some(Boolean);
}

// After a lost answer, what was typed may be stored by now.
export const isEdited = (category: Category, typed: Typed) =>
  Object.keys(changesTo(categoryValuesOf(category), typed[idOf(category)] ?? {})).length > 0;

// The form's button lies right under a category that is being typed, and doesn't save it.
export async function mayGoOn(categories: Category[], typed: Typed) {
  const edited = categories.find(category => isEdited(category, typed));
  if (!edited && !hasNewCategory(typed)) return true;
  const answer = await ask({
    title: 'Category not saved',
    description: edited
      ? `Your edits of ${categoryLabel(edited).title || 'a category'} are not saved yet.`
      : 'Your new category is not created yet.',
    choices: [
      { title: 'Back to Category', answer: 'back' },
      { title: 'Go On Anyway', answer: 'on', look: 'outline' },
    ],
  });
  return answer === 'on';
}
