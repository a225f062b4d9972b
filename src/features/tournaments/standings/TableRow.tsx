/*
 * Draws the head and the rows of a table from one list of column descriptions. A row hands each
 * column to a Cell, which shows a field if the column can be edited and the table is being edited,
 * and otherwise the column's drawing or its text. What is typed goes up through onType with the
 * row's id and the column's key, and comes back down as `typed`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CellField } from '../../../ui/CellField';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../ui/theme';
import type { TypedCell, TypedRow } from './typedCells';

export interface Column<Row> {
  key: string;
  title: string;
  width: number; // at least
  /**
   * Besides being shown, it is what a field starts from and what onType reports as `stood`, so an
   * editable column needs it.
   */
  text?: (row: Row) => string;
  draw?: (row: Row) => ReactNode; // in the text's place, unless that is being edited
  field?: Field; // of a column that can be edited
  isStrong?: boolean;
  isAtLeft?: boolean;
  action?: ReactNode; // beside the title
}

interface Field {
  isNumber?: boolean;
  maxLength?: number;
  accepts?: RegExp; // any other text leaves it as it is
}

/**
 * `stood` is the stored text that the cell was typed over. Whoever saves needs it to tell what has
 * changed in the meantime.
 */
export type OnType = (row: string, column: string, text: string, stood: string) => void;

/**
 * Row style, EvenRows and the loading outline share this height, so they change together.
 */
export const rowHeight = 68;

/**
 * Head and cells both take their place from here. Each grows from the same width by the same
 * share, which keeps a title above its figures.
 */
const placeOf = ({ width, isAtLeft }: Pick<Column<never>, 'width' | 'isAtLeft'>) => [
  styles.cell,
  { width },
  isAtLeft && styles.atLeft,
];

export const TableHead = <Row,>({ columns }: { columns: Column<Row>[] }) => (
  <View role="row" style={[styles.row, styles.head]}>
    {columns.map(column => (
      <View key={column.key} role="columnheader" style={placeOf(column)}>
        <Text look="note" tone="third" center lines={2} style={styles.title}>
          {column.title}
        </Text>
        {column.action}
      </View>
    ))}
  </View>
);

interface Props<Row> {
  row: Row;
  id: string;
  name: string;
  columns: Column<Row>[];
  typed?: TypedRow;
  /**
   * Its presence is what turns the cells with a field into inputs.
   */
  onType?: OnType; // while it is being edited
  isLast: boolean;
}

export const TableRow = <Row,>({ row, id, name, columns, typed, onType, isLast }: Props<Row>) => (
  <View role="row" style={[styles.row, isLast && styles.last]}>
    {columns.map(column => (
      <Cell
        key={column.key}
        row={row}
        id={id}
        name={name}
        column={column}
        typed={typed?.[column.key]}
        onType={onType}
      />
    ))}
  </View>
);

interface CellProps<Row> extends Pick<Props<Row>, 'row' | 'id' | 'name' | 'onType'> {
  column: Column<Row>;
  typed?: TypedCell;
}

function Cell<Row>({ row, id, name, column, typed, onType }: CellProps<Row>) {
  const { key, text, draw, field, isStrong } = column;
  // A title may hold a line break for the narrow head; spoken and as a label it has to be one
  // line. Only the first break is replaced.
  const title = column.title.replace('\n', ' ');
  // A column without text gives '', which its field would show as empty.
  const stored = text?.(row) ?? '';

  // In a number field all but digits, points and minus signs drops out, so "1a2" goes on as "12".
  // What remains need not be a number yet; reading it is left to whoever saves.
  function type(entered: string) {
    // "-" and "7." stay as they are while a number is being typed.
    const kept = field?.isNumber ? entered.replace(/[^\d.-]/g, '') : entered;
    // Without a pattern the test gives undefined, which is not false, so the text goes through. A
    // pattern must not carry the g flag, or it would remember its position from one keystroke to
    // the next.
    if (field?.accepts?.test(kept) !== false) onType?.(id, key, kept, stored);
  }

  // In the field, a typed '' counts as typed and keeps the cell empty; only a cell that was never
  // typed in falls back to the stored text.
  if (field && onType) {
    return (
      <View role="cell" style={placeOf(column)}>
        <CellField
          label={`${title} of ${name}`}
          caption={name}
          value={typed?.text ?? stored}
          onChange={type}
          isNumber={field.isNumber}
          maxLength={field.maxLength}
        />
      </View>
    );
  }
  // A drawing of null or undefined gives way to the text, but false does not: a column can return
  // false to leave a cell blank.
  return (
    <View role="cell" style={placeOf(column)}>
      {draw?.(row) ?? (
        <Text
          look="entry"
          lines={1}
          tone={isStrong ? 'first' : 'second'}
          accessibilityHint={title} // a phone's screen reader knows no columns
          style={[styles.figure, isStrong && styles.strong]}
        >
          {stored}
        </Text>
      )}
    </View>
  );
}

/**
 * The head's and the last row's styles come after `row` in their lists and override its height and
 * border.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: rowHeight,
    borderBottomWidth: 1,
    borderBottomColor: Colors.line,
    backgroundColor: Colors.card,
  },
  head: {
    height: 48,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  last: { borderBottomWidth: 0, borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  cell: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: 3,
  },
  atLeft: { justifyContent: 'flex-start' },
  title: { flexShrink: 1 },
  figure: { fontVariant: ['tabular-nums'] },
  strong: { fontFamily: Fonts.semiBold },
});
