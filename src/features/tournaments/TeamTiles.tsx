/*
 * Lists a category's teams in a horizontal FlatList, each tile holding a badge and a button that
 * removes the team. The removal comes from useRemoveTeam, whose one isRemoving flag is shared by
 * the tiles: while it is set, every trash button is disabled, not just the pressed one.
 */
import { FlatList, StyleSheet } from 'react-native';

import type { Team } from '../../services/tournaments';
import { Card } from '../../ui/Card';
import { IconButton } from '../../ui/IconButton';
import { scrollsByKeys } from '../../ui/scrollsByKeys';
import { stripStyles } from '../../ui/Strip';
import { Colors, space } from '../../ui/theme';
import { TeamBadge, teamName } from './TeamBadge';
import { useRemoveTeam } from './teams';

interface Props {
  tournamentId: string;
  teams: Team[];
}

/**
 * Spread into the tile's style below, so a change here resizes the tiles too.
 */
export const teamTile = { width: 84, height: 96 };

// A category's teams side by side, for its organiser, who can take each of them out.
export function TeamTiles({ tournamentId, teams }: Props) {
  // renderItem closes over isRemoving and is written inline, so a change of the flag reaches the
  // rows; a function kept stable would need extraData for that.
  const { remove, isRemoving } = useRemoveTeam(tournamentId);
  return (
    <FlatList
      horizontal
      {...scrollsByKeys}
      data={teams}
      keyExtractor={team => team.registration_id}
      renderItem={({ item: team }) => (
        <Card flush style={styles.tile}>
          <TeamBadge team={team} />
          <IconButton
            icon="trash"
            label={`Remove team ${teamName(team)}`}
            size={18}
            color={Colors.blueGrey}
            disabled={isRemoving}
            onPress={() => remove(team)}
          />
        </Card>
      )}
      windowSize={5}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={stripStyles.strip}
      contentContainerStyle={[stripStyles.content, styles.tiles]}
    />
  );
}

const styles = StyleSheet.create({
  tiles: { gap: space.s },
  tile: { ...teamTile, alignItems: 'center', gap: space.s, paddingTop: space.s, paddingHorizontal: space.xs },
});
