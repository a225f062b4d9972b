/*
 * Marks a tournament as private with a lock or as public with a globe, and names the mark for
 * screen readers.
 */
import { View } from 'react-native';

import type { Tournament } from '../../services/events';
import { Icon } from '../../ui/Icon';
import { Colors } from '../../ui/theme';

export function ModeMark({ tournament, size = 20 }: { tournament: Tournament; size?: number }) {
  // Letter case doesn't matter, and a missing or unfamiliar mode counts as public.
  const isPrivate = tournament.tournament_mode?.toLowerCase() === 'private';
  return (
    <View accessible role="img" aria-label={isPrivate ? 'Private' : 'Public'}>
      <Icon name={isPrivate ? 'lock-simple' : 'globe'} size={size} color={Colors.light_blueGrey} />
    </View>
  );
}
