/*
 * Collects a category that is not stored yet and sends it off with the tournament's own dates and
 * times. What is typed lies in the setup form under NEW, so closing the card with the caret does
 * not drop it. Creating first checks the entries and then leaves both the request and the closing
 * to the shared creation action.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../ui/Button';
import { Card } from '../../../../ui/Card';
import { Facts } from '../../../../ui/Facts';
import { IconButton } from '../../../../ui/IconButton';
import { Text } from '../../../../ui/Text';
import { space } from '../../../../ui/theme';
import { shortDay } from '../formValues';
import type { Setup } from '../useSetup';
import { CategoryForm, type Levels } from './CategoryForm';
import { newCategory, ratingLabels } from './categoryValues';
import { NEW, type Categories } from './useCategories';
import { useCategoryEntries } from './useCategoryEntries';

interface Props {
  form: Setup;
  categories: Categories;
  levels: Levels;
  onClose: () => void;
}

export function NewCategory({ form, categories: { creation }, levels, onClose }: Props) {
  // Shown for information: they are edited elsewhere in the form.
  const { start_date, start_time, end_date, end_time } = form.values;
  // A new category starts with the labels of all loaded ratings chosen, so the starting values
  // change once the ratings arrive.
  const entries = useCategoryEntries(form, NEW, { ...newCategory, rating: ratingLabels(levels.data) });

  // Unsound entries send nothing. onClose is handed on rather than called here, so the card is not
  // closed by the press itself.
  function create() {
    if (entries.isSound()) creation.run(entries.request(form.values), onClose);
  }

  // An empty date or time shows a dash, so a start time of '' reads "–".
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" look="strong">
          Add Category
        </Text>
        <IconButton icon="caret-up" label="Close the new category" look="round" size={32} onPress={onClose} />
      </View>
      <CategoryForm entries={entries} levels={levels} offer={form.offer} />
      <View>
        <Text look="strong">Category Timings</Text>
        <Facts
          facts={[
            { label: 'Start Date', value: shortDay(start_date) || '–' },
            { label: 'Start Time', value: start_time || '–' },
            { label: 'End Date', value: shortDay(end_date) || '–' },
            { label: 'End Time', value: end_time || '–' },
          ]}
        />
      </View>
      <Button title="Create" look="outline" busy={creation.isRunning} onPress={create} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
