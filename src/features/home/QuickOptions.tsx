import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, type ScrollView } from 'react-native';

import { KeyValueStorage } from '../../platform/storage';
import type { HomeTile } from '../../services/homeContent';
import { sendCleverTapEvent } from '../../shell/analytics';
import { destinationOf } from '../../shell/destinations';
import { goTo } from '../../shell/navigate';
import { useUser } from '../../store/store';
import { Card } from '../../ui/Card';
import { wantsStillness } from '../../ui/motion';
import { Photo } from '../../ui/Photo';
import { Strip } from '../../ui/Strip';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';

export const tileSize = { width: 104, height: 108 };

// Those that the operator has switched on, in their order. One that leads nowhere is left out.
export const tilesToShow = (tiles: readonly HomeTile[]) =>
  tiles
    .filter(tile => tile.status && destinationOf({ tile, userId: '' }))
    .sort((one, other) => one.position - other.position);

export function QuickOptions({ tiles }: { tiles: readonly HomeTile[] }) {
  const userId = useUser()?._id ?? '';
  const { row, isMoving } = useSwipeHint(tiles.length);

  function open(tile: HomeTile) {
    if (isMoving()) return; // the finger meant the tile that was there before
    if (tile.redirect === 'referral') sendCleverTapEvent('Refer Friend Clicked');
    goTo(destinationOf({ tile, userId }));
  }

  return (
    <Strip ref={row}>
      {tiles.map(tile => (
        <Card key={tile._id} onPress={() => open(tile)} style={styles.tile}>
          <Photo source={tile.icon} tint={Colors.active} style={styles.icon} />
          <Text look="strong" lines={1}>
            {tile.title}
          </Text>
          <Text look="note" tone="second" lines={2} style={styles.subtitle}>
            {tile.subtitle}
          </Text>
        </Card>
      ))}
    </Strip>
  );
}

const tileStep = tileSize.width + space.m;
const hint = [0, 2, 0]; // the tiles that it goes to
const settles = 1000; // milliseconds, and a moment for the eye
const hintIsSeen = 'quickOptionShuffle';

// A phone that has never shown the row shows once that it can be swiped, where a whole tile is out of sight.
function useSwipeHint(count: number) {
  const row = useRef<ScrollView>(null);
  const moved = useRef(-settles);
  const { width } = useWindowDimensions();
  const hidesTile = width * 0.05 + (count - 1) * tileStep >= width;

  useEffect(() => {
    if (!hidesTile || wantsStillness() || KeyValueStorage.getItem(hintIsSeen)) return;
    const steps = hint.map((tile, step) =>
      setTimeout(() => {
        if (step > 0) moved.current = performance.now();
        row.current?.scrollTo({ x: tile * tileStep });
        if (step === hint.length - 1) KeyValueStorage.setItem(hintIsSeen, 'true');
      }, step * 2000),
    );
    return () => steps.forEach(clearTimeout);
  }, [hidesTile]);

  return { row, isMoving: () => performance.now() - moved.current < settles };
}

const styles = StyleSheet.create({
  tile: { height: tileSize.height, maxWidth: 150, gap: 2 }, // a long title widens it
  subtitle: { width: tileSize.width - 2 * space.m },
  icon: { width: 24, height: 24, marginBottom: space.xs },
});
