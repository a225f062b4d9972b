import { createContext, Fragment, use, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { categoryLabel } from '../../rules/categoryLabel';
import type { Tournament } from '../../services/events';
import { EmptyList } from '../../ui/EmptyList';
import { SelectField } from '../../ui/SelectField';
import { edge, space } from '../../ui/theme';
import { newPlace, Placed, Put } from './places';
import { mayLeave } from './unsaved';
import { useCategory, type TournamentCategory } from './useCategory';

interface Props {
  tournament: Tournament;
  opensOn?: string; // a category that isn't the common choice: what is chosen after it stays here too
  children: (category: TournamentCategory) => ReactNode;
}

type Side = 'left' | 'right';

const newPlaces = () => ({ left: newPlace(), right: newPlace() });
const Places = createContext(newPlaces());

// The category's field over a body that belongs to this one category: with another, it begins anew.
export function ByCategory({ tournament, opensOn, children }: Props) {
  const common = useCategory(tournament);
  const [ownId, chooseOwn] = useState(opensOn);
  const [places] = useState(newPlaces);
  const { categories } = common;
  const category = categories.find(({ category_id }) => category_id === ownId) ?? common.category;
  if (!category) return <EmptyList message="No Data Found" />;

  async function choose(id: string) {
    if (id !== category?.category_id && (await mayLeave())) (ownId ? chooseOwn : common.choose)(id);
  }

  return (
    <Places value={places}>
      <View style={styles.bar}>
        <View style={styles.left}>
          <Placed at={places.left} />
        </View>
        <View style={styles.category}>
          <SelectField
            label="Category"
            isLabelHidden
            choices={categories.map(one => ({ ...categoryLabel(one), value: one.category_id }))}
            value={category.category_id}
            onChange={choose}
          />
        </View>
        <Placed at={places.right} />
      </View>
      <Fragment key={category.category_id}>{children(category)}</Fragment>
    </Places>
  );
}

// A body's buttons, such as its pencil, stand beside the category's field.
export const Beside = ({ side = 'right', children }: { side?: Side; children: ReactNode }) => (
  <Put at={use(Places)[side]}>{children}</Put>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingTop: space.m,
    paddingBottom: space.s, // what scrolls under the field ends short of it
    paddingHorizontal: edge,
  },
  left: { width: '26%', flexDirection: 'row', alignItems: 'center', gap: 20 },
  category: { flex: 1 },
});
