import { Children, Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from './Card';
import { Line } from './Line';
import { space } from './theme';

// A card of rows with lines between them.
export const Rows = ({ children }: { children: ReactNode }) => (
  <Card flush style={styles.rows}>
    {Children.toArray(children).map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <Line />}
        {row}
      </Fragment>
    ))}
  </Card>
);

const styles = StyleSheet.create({ rows: { paddingHorizontal: space.m } });
