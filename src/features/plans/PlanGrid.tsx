import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Guard } from '../../ui/Guard';
import { Outline } from '../../ui/Outline';
import { radius } from '../../ui/theme';
import { cardSizes } from './PlanCard';
import type { ListedPlan } from './planKinds';

const grids = { catalogue: { columns: 2, gap: 12 }, price: { columns: 3, gap: 10 } };

interface Props {
  size: keyof typeof grids;
  plans?: readonly ListedPlan[]; // a row of outlines stands there until they have come
  card?: (plan: ListedPlan) => ReactNode;
}

export function PlanGrid({ size, plans, card }: Props) {
  const { columns, gap } = grids[size];
  const cell = { width: `${100 / columns}%`, padding: gap / 2 } as const;
  const grid = [styles.grid, { margin: -gap / 2 }];
  if (!plans) {
    return (
      <View role="progressbar" aria-label="Loading" style={grid}>
        {Array.from({ length: columns }, (_, at) => (
          <View key={at} style={cell}>
            <Outline height={cardSizes[size].height} round={radius.card} />
          </View>
        ))}
      </View>
    );
  }
  return (
    <View style={grid}>
      {plans.map(plan => (
        <Guard key={plan._id} of={plan}>
          <View style={cell}>{card?.(plan)}</View>
        </Guard>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
