import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type Role } from 'react-native';

import { drawnWhenNear } from '../../ui/drawnWhenNear';
import { Guard } from '../../ui/Guard';
import { placeIn, Scroller } from '../../ui/IntoView';
import { touches, useNear } from '../../ui/surface/sight';
import { AroundBody } from './aroundBody';

interface Props<Row> {
  rows: readonly Row[];
  height: number; // of each
  idOf: (row: Row) => string;
  draw: (row: Row) => ReactNode;
  role?: Role;
}

// Rows in a page that scrolls around them. On a tournament's home only those near the window are drawn: a row out of
// sight is gone with its state.
export function EvenRows<Row>({ rows, height, idOf, draw, role }: Props<Row>) {
  const { moves } = use(AroundBody);
  const scroller = use(Scroller);
  const frame = useRef<View>(null);
  const [near, see] = useNear();

  const look = () =>
    placeIn(scroller.current, frame.current, ({ top, offset, shown }) => see(offset - top, shown));
  const follow = useEffectEvent(look);
  useEffect(() => moves?.subscribe(() => follow()), [moves]);

  return (
    <View ref={frame} role={role} onLayout={look} style={{ height: rows.length * height }}>
      {rows.map((row, at) => {
        const place = { top: at * height, height };
        return (
          (!moves || touches(place, near)) && (
            <View key={idOf(row)} style={[styles.row, place, !moves && drawnWhenNear(height)]}>
              <Guard of={row}>
                <Drawn row={row} draw={draw} />
              </Guard>
            </View>
          )
        );
      })}
    </View>
  );
}

// However often the page moves, a row is drawn again only when it has changed.
const Drawn = <Row,>({ row, draw }: Pick<Props<Row>, 'draw'> & { row: Row }) => draw(row);

const styles = StyleSheet.create({ row: { position: 'absolute', left: 0, right: 0 } });
