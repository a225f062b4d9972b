/*
 * Lays out any rows under any columns as one table that scrolls sideways, head and body together.
 * ScoreTable works out the width, the ids and the spoken names, EvenRows places the rows, and
 * TableRow draws the cells. Typed texts come in by row id and then column key, and go back out
 * through onType; the table itself keeps none of them. TableOutline takes the same place while
 * rows are loading.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { scrollsByKeys } from '../../../ui/scrollsByKeys';
import { stripStyles } from '../../../ui/Strip';
import { Colors, radius, space } from '../../../ui/theme';
import { EvenRows } from '../EvenRows';
import { TableHead, TableRow, rowHeight, type Column, type OnType } from './TableRow';
import type { TypedCells } from './typedCells';

export interface ScoreTableProps<Row> {
  name: string; // spoken
  columns: Column<Row>[];
  rows: Row[];
  /**
   * It is also the key into `typed`, so it must differ from row to row and stay the same while the
   * table is edited.
   */
  idOf: (row: Row) => string;
  nameOf: (row: Row) => string; // spoken with each of its fields
  typed?: TypedCells; // while it is being edited
  onType?: OnType;
}

// A table that scrolls sideways as a whole.
export function ScoreTable<Row>(props: ScoreTableProps<Row>) {
  const { name, columns, rows, idOf, nameOf, typed, onType } = props;
  // Compared by identity below, so that the last row gets the round corners. It is undefined for
  // an empty table, which draws no row.
  const last = rows.at(-1);
  // The table is as wide as its columns together, say 48 + 100 + 72 = 220, and grows from there to
  // fill a wider screen. onType is handed on only along with `typed`, which keeps the cells plain
  // text outside of editing.
  return (
    <Sideways columns={columns.length}>
      <View
        role="table"
        aria-label={name}
        style={[styles.table, { width: columns.reduce((all, { width }) => all + width, 0) }]}
      >
        <TableHead columns={columns} />
        <EvenRows
          role="rowgroup"
          rows={rows}
          height={rowHeight}
          idOf={idOf}
          draw={row => (
            <TableRow
              row={row}
              id={idOf(row)}
              name={nameOf(row)}
              columns={columns}
              typed={typed?.[idOf(row)]}
              onType={typed && onType}
              isLast={row === last}
            />
          )}
        />
      </View>
    </Sideways>
  );
}

function Sideways({ columns, children }: { columns: number; children: ReactNode }) {
  const scroller = useRef<ScrollView>(null);
  // A ref and not state, as remembering the count must not draw the table again.
  const before = useRef(columns);

  // An added column would be out of sight.
  useEffect(() => {
    // The scroll is put off by a frame to let the wider content be laid out first; the end would
    // otherwise still be the old one.
    if (columns > before.current) requestAnimationFrame(() => scroller.current?.scrollToEnd());
    // Fewer columns are noted as well: after going from 5 to 4, a fifth one scrolls the table
    // again.
    before.current = columns;
  }, [columns]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      {...scrollsByKeys}
      keyboardShouldPersistTaps="handled"
      style={stripStyles.strip}
      contentContainerStyle={[stripStyles.content, styles.table]}
    >
      {children}
    </ScrollView>
  );
}

export const TableOutline = () => (
  <View style={styles.outline}>
    <Outlines count={5}>
      <View style={styles.outlineRow}>
        <Outline width={30} height={30} />
        <Outline width="30%" />
        <Outline width="40%" />
      </View>
    </Outlines>
  </View>
);

const styles = StyleSheet.create({
  table: { flexGrow: 1 },
  outline: { padding: space.m, borderRadius: radius.card, backgroundColor: Colors.card },
  outlineRow: { flexDirection: 'row', alignItems: 'center', gap: space.l, height: rowHeight - space.m },
});
