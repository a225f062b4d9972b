/*
 * Holds two parts of the event checkout: the choice of the main category with its fee package, and
 * the choice of extra categories. Neither keeps state. Both draw what the entry says and report a
 * change through choose, so what they show next depends on the entry they are given after it.
 */
import { StyleSheet, View } from 'react-native';

import type { EventCategory } from '../../../services/events';
import { Card } from '../../../ui/Card';
import { FoldingCard } from '../../../ui/FoldingCard';
import { Section } from '../../../ui/Section';
import { SelectField } from '../../../ui/SelectField';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { CategoryChips } from '../CategoryChips';
import { withCategory, type Entry } from './choices';
import { RadioRow } from './RadioRow';
import type { Choose } from './useChoices';

interface Props {
  entry: Entry;
  /**
   * Takes only the fields that change: an extra category sends extraIds alone, a package sends
   * packageAt as well.
   */
  choose: Choose;
}

/**
 * A package is known by its position in entry.packages. Choosing another one empties extraIds,
 * because the extras were picked under the package before it. Pressing the package already chosen
 * does nothing, so the extras survive that.
 */
export const CategoryChoice = ({ left, entry, choose }: Props & { left: EventCategory[] }) => (
  <>
    <Section isMinor title="Choose Category">
      <SelectField
        label="Category"
        isLabelHidden
        placeholder="Choose category"
        choices={left.map(({ _id, ui_name_for_tournament = '' }) => ({
          title: ui_name_for_tournament,
          value: _id,
        }))}
        value={entry.category?._id}
        onChange={id => {
          // The field reports only an id, so the record is looked up again among the categories on
          // offer.
          const category = left.find(({ _id }) => _id === id);
          // Choosing the present category again sends no change.
          if (category && category !== entry.category) choose(withCategory(category));
        }}
      />
    </Section>
    {entry.packages.length > 0 && (
      <Card style={styles.fees}>
        <Text look="strong">Registration Fee</Text>
        <View role="radiogroup" aria-label="Registration Fee">
          {entry.packages.map((fee, packageAt) => (
            <RadioRow
              key={packageAt}
              title={fee.name}
              isChosen={fee === entry.fee}
              onPress={() => fee === entry.fee || choose({ packageAt, extraIds: [] })}
            />
          ))}
        </View>
      </Card>
    )}
  </>
);

// Those that a package covers beside the main one.
export function ExtraCategories({ entry: { freeCount, addable, extras }, choose }: Props) {
  // Add and remove both send the full new list, not the difference. With extras a and b, adding c
  // sends a, b, c, and removing a sends b.
  const ids = extras.map(({ _id }) => _id);
  const add = (id: string) => choose({ extraIds: [...ids, id] });
  const remove = (id: string) => choose({ extraIds: ids.filter(other => other !== id) });
  // The selected extras are listed whatever freeCount says, so they can still be removed when it
  // is 0.
  return (
    <>
      {freeCount > 0 && <Text tone="second">In this package you get to add {freeCount} more categories</Text>}
      {freeCount > 0 && addable.length > 0 && (
        <FoldingCard title="Add More Categories">
          <CategoryChips categories={addable} press={{ does: 'Add', to: add }} />
        </FoldingCard>
      )}
      {extras.length > 0 && (
        <FoldingCard title="Selected Extra Categories">
          <CategoryChips categories={extras} press={{ does: 'Remove', to: remove }} />
        </FoldingCard>
      )}
    </>
  );
}

const styles = StyleSheet.create({ fees: { paddingBottom: space.xs } });
