/*
 * Shows one stored category as a card that opens into its form. The parent decides which row is
 * open; the typed edits lie in the setup form under the category's id, so they outlast a row that
 * closes because another opened, and a note then tells of them. Saving checks the entries and
 * passes them to the edit action with close as its follow-up, while cancelling drops them.
 */
import { use, useState } from 'react';

import { categoryLabel } from '../../../../rules/categoryLabel';
import type { Category } from '../../../../services/tournaments';
import { Button } from '../../../../ui/Button';
import { Buttons } from '../../../../ui/Buttons';
import { FieldsWait } from '../../../../ui/FieldFrame';
import { IconButton } from '../../../../ui/IconButton';
import { IntoView } from '../../../../ui/IntoView';
import { Text } from '../../../../ui/Text';
import { Colors } from '../../../../ui/theme';
import type { Setup } from '../useSetup';
import { CategoryForm, type Levels } from './CategoryForm';
import { CategoryCard } from './CategoryList';
import { categoryValuesOf, idOf } from './categoryValues';
import { isEdited } from './unsavedCategories';
import type { Categories } from './useCategories';
import { useCategoryEntries } from './useCategoryEntries';

interface Props {
  form: Setup;
  categories: Categories;
  levels: Levels;
  category: Category;
  isOpen: boolean;
  onOpen: (id?: string) => void;
}

export function StoredCategory({
  form,
  categories: { edit, remove },
  levels,
  category,
  isOpen,
  onOpen,
}: Props) {
  const id = idOf(category);
  const { title } = categoryLabel(category);
  const entries = useCategoryEntries(form, id, categoryValuesOf(category));
  const isChanged = isEdited(category, form.values.typed);
  const waits = use(FieldsWait);
  const storedFee = categoryValuesOf(category).fee;
  // Handed to the edit action along with the typed entries.
  const [knownFees, setKnownFees] = useState([storedFee]); // that its field has shown, or that were sent
  const [isClosed, setClosed] = useState(false); // by its own buttons, which lie far below its row

  // Sets state during render, which ends at once because the new list contains the fee. If the
  // list is ['500'] and a reload brings '600' with no other fee typed, it becomes ['600']. With
  // '550' typed, the field never showed '600' and the list stays as it was.
  if (!knownFees.includes(storedFee) && entries.values.fee === storedFee) setKnownFees([storedFee]);

  // Marks the row as closed by its own buttons, which brings it back into view. A row closed by
  // opening another one does not scroll.
  function close() {
    onOpen(undefined);
    setClosed(true);
  }

  // Takes the mark away, so that the next closing mounts a new IntoView.
  function open() {
    onOpen(id);
    setClosed(false);
  }

  function cancel() {
    entries.drop();
    close();
  }

  // Without a real change this is a cancel, which also drops typed entries that equal the stored
  // ones.
  function save() {
    if (!isChanged) return cancel();
    if (!entries.isSound()) return;
    // The action below still gets the list of this render: with ['500'] known and '600' typed it
    // receives ['500'], and a second try receives ['500', '600'].
    setKnownFees([...knownFees, entries.values.fee]);
    edit.run(category, form.values.typed[id] ?? {}, knownFees, close);
  }

  // The check in the head and the Save button below the form run the same save, since the form can
  // be longer than the screen.
  return (
    <CategoryCard
      category={category}
      removeIcon="trash"
      isWaiting={waits}
      onRemove={remove}
      action={
        <IconButton
          icon={isOpen ? 'check' : 'pencil-simple'}
          label={`${isOpen ? 'Save' : 'Edit'} ${title}`}
          look={isOpen ? 'accent' : 'round'}
          size={32}
          disabled={waits}
          onPress={isOpen ? save : open}
        />
      }
    >
      {isClosed && <IntoView height={200} alsoUp />}
      {isOpen && (
        <>
          <CategoryForm entries={entries} levels={levels} offer={form.offer} />
          <Buttons>
            <Button title="Cancel" look="quiet" disabled={waits} onPress={cancel} />
            <Button title="Save" look="outline" busy={edit.isRunning} onPress={save} />
          </Buttons>
        </>
      )}
      {!isOpen && isChanged && (
        <Text look="note" tone={Colors.active}>
          Its edits are not saved yet
        </Text>
      )}
    </CategoryCard>
  );
}
