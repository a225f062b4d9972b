/*
 * Lists the stored categories and, below them, either the card for a new one or the tile that
 * opens it. The ratings are loaded once here and shared by all of these. One id tells which stored
 * category is open, so opening a second closes the first, while the new one opens independently.
 */
import { use, useState } from 'react';
import { View } from 'react-native';

import { getSkillLevelRatingListOpen } from '../../../../services/accounts';
import { useServiceQuery } from '../../../../shell/load';
import { FieldLabel, FieldsWait } from '../../../../ui/FieldFrame';
import { Icon } from '../../../../ui/Icon';
import { IntoView } from '../../../../ui/IntoView';
import { Colors } from '../../../../ui/theme';
import { Tile } from '../fields/Tile';
import type { Setup } from '../useSetup';
import { CategoryList } from './CategoryList';
import { idOf } from './categoryValues';
import { NewCategory } from './NewCategory';
import { StoredCategory } from './StoredCategory';
import { hasNewCategory } from './unsavedCategories';
import { NEW, type Categories } from './useCategories';

interface Props {
  form: Setup;
  categories: Categories;
}

export function CategorySection({ form, categories }: Props) {
  // What was half filled when the form was left is open again.
  const [isAdding, setAdding] = useState(hasNewCategory(form.values.typed));
  // Typed entries lie under category ids, with NEW for the one not stored yet. Entries under NEW
  // and "a1" open "a1" here; undefined means that no row is open.
  const [openId, setOpenId] = useState(Object.keys(form.values.typed).find(id => id !== NEW));
  // False until the first opening or closing, so the screen does not jump to this section when the
  // form appears.
  const [isMoved, setMoved] = useState(false);
  const levels = useServiceQuery(getSkillLevelRatingListOpen, []);
  // Waits if the form around it waits or a category is being changed, and hands the result down to
  // the fields.
  const waits = use(FieldsWait) || categories.isChanging;
  const parts = { form, categories, levels };

  // The section is longer than the screen, which follows it as it opens and closes.
  function show(isOpen: boolean) {
    setAdding(isOpen);
    setMoved(true);
  }

  // The key changes with isAdding, so a fresh IntoView mounts at each opening and closing. The
  // tile speaks of "more" only during creation and once a category exists.
  return (
    <FieldsWait value={waits}>
      <FieldLabel label="Category*" />
      <CategoryList
        of={categories}
        draw={category => (
          <StoredCategory
            {...parts}
            category={category}
            isOpen={idOf(category) === openId}
            onOpen={setOpenId}
          />
        )}
      />
      <View>
        {isMoved && <IntoView key={String(isAdding)} height={200} alsoUp />}
        {isAdding ? (
          <NewCategory {...parts} onClose={() => show(false)} />
        ) : (
          <Tile
            title={categories.data?.length && !form.tournament ? 'Add More Category' : 'Add Category'}
            right={<Icon name="plus-circle" filled size={32} color={Colors.active} />}
            onPress={() => show(true)}
          />
        )}
      </View>
    </FieldsWait>
  );
}
