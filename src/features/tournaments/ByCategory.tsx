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
  opensOnFirst?: boolean; // and keeps its choice to itself
  children: (category: TournamentCategory) => ReactNode;
}

type Side = 'left' | 'right';

const newPlaces = () => ({ left: newPlace(), right: newPlace() });
const Places = createContext(newPlaces());

// The category's field over a body that belongs to this one category: with another, it begins anew.
export function ByCategory({ tournament, opensOnFirst, children }: Props) {
  const common = useCategory(tournament);
  const [ownId, chooseOwn] = useState<string>();
  const [places] = useState(newPlaces);
  const { categories } = common;
  const category = opensOnFirst
    ? (categories.find(({ category_id }) => category_id === ownId) ?? categories.at(0))
    : common.category;
  if (!category) return <EmptyList message="No Data Found" />;

  async function choose(id: string) {
    if (id !== category?.category_id && (await mayLeave())) (opensOnFirst ? chooseOwn : common.choose)(id);
  }

  return (
    <Places value={places}>
      <View style={styles.bar}>
        <View style={styles.left}>
          <Placed side="left" />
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
        <Placed side="right" />
      </View>
      <Fragment key={category.category_id}>{children(category)}</Fragment>
    </Places>
  );
}

function Placed({ side }: { side: Side }) {
  const { subscribe, get } = use(Places)[side];
  return useSyncExternalStore(subscribe, get);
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
