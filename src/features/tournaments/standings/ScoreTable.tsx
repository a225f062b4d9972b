import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { drawnWhenNear } from '../../../ui/drawnWhenNear';
import { Guard } from '../../../ui/Guard';
import { List } from '../../../ui/List';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { scrollsByKeys } from '../../../ui/scrollsByKeys';
import { stripStyles } from '../../../ui/Strip';
import { Colors, radius, space } from '../../../ui/theme';
import { TableHead, TableRow, rowHeight, type Column, type OnType } from './TableRow';
import type { TypedCells } from './typedCells';

export interface ScoreTableProps<Row> {
  name: string; // spoken
  columns: Column<Row>[];
  rows: Row[];
  idOf: (row: Row) => string;
  nameOf: (row: Row) => string; // spoken with each of its fields
  typed?: TypedCells; // while it is being edited
  onType?: OnType;
  isInPage?: boolean; // and scrolls up and down with it; otherwise its rows do, under its head
  onRefresh?: () => Promise<unknown>;
}

// A table that scrolls sideways as a whole.
export function ScoreTable<Row>(props: ScoreTableProps<Row>) {
  const { name, columns, rows, idOf, nameOf, typed, onType, isInPage, onRefresh } = props;
  const last = rows.at(-1);
  const draw = (row: Row) => (
    <TableRow
      row={row}
      id={idOf(row)}
      name={nameOf(row)}
      columns={columns}
      typed={typed?.[idOf(row)]}
      onType={typed && onType}
      isLast={row === last}
    />
  );
  return (
    <Sideways columns={columns.length} isInPage={isInPage}>
      <View
        role="table"
        aria-label={name}
        style={[styles.table, { width: columns.reduce((all, { width }) => all + width, 0) }]}
      >
        <TableHead columns={columns} />
        {isInPage ? (
          rows.map(row => (
            <View key={idOf(row)} style={drawnWhenNear(rowHeight)}>
              <Guard of={row}>{draw(row)}</Guard>
            </View>
          ))
        ) : (
          <List
            role="rowgroup"
            {...scrollsByKeys}
            rows={rows}
            idOf={idOf}
            draw={draw}
            gap={0}
            onRefresh={onRefresh}
            contentContainerStyle={styles.rows}
          />
        )}
      </View>
    </Sideways>
  );
}

interface SidewaysProps {
  columns: number;
  isInPage?: boolean;
  children: ReactNode;
}

function Sideways({ columns, isInPage, children }: SidewaysProps) {
  const scroller = useRef<ScrollView>(null);
  const before = useRef(columns);

  // An added column would be out of sight.
  useEffect(() => {
    if (columns > before.current && isInPage) requestAnimationFrame(() => scroller.current?.scrollToEnd());
    before.current = columns;
  }, [columns, isInPage]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      {...scrollsByKeys}
      keyboardShouldPersistTaps="handled"
      style={isInPage ? stripStyles.strip : styles.box}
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
  box: { flex: 1, marginTop: space.m },
  table: { flexGrow: 1 },
  rows: { paddingTop: 0, paddingHorizontal: 0 },
  outline: { padding: space.m, borderRadius: radius.card, backgroundColor: Colors.card },
  outlineRow: { flexDirection: 'row', alignItems: 'center', gap: space.l, height: rowHeight - space.m },
});
