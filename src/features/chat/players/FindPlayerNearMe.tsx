/*
 * Shows a full-height sheet with the players around the user's chosen place, searchable by
 * keyword. The sheet is only the frame; the query and search live in its content, which hands them
 * on to the shared list and tells it how to draw each player. A row carries all the player's
 * ratings, the city and, if the configuration allows it, the distance, and pressing it leads to
 * the profile.
 */
import { StyleSheet, View } from 'react-native';

import { isOff } from '../../../rules/configuration';
import { rounded } from '../../../rules/rounded';
import { sportOf } from '../../../rules/sports';
import { told } from '../../../rules/told';
import type { Player } from '../../../services/players';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { opensProfile } from '../../../shell/opens';
import { useStore } from '../../../store/store';
import { Icon } from '../../../ui/Icon';
import { rare } from '../../../ui/icons/rare';
import { Sheet } from '../../../ui/layers/Sheet';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { FoundPlayers, PersonRow } from '../../players';
import { usePlayersNear } from './usePlayersNear';

export const FindPlayerNearMe = ({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) => (
  <Sheet
    isOpen={isOpen}
    onClose={onClose}
    title="Find Players Near Me"
    hasCloseIcon
    height={1}
    scroll={false}
  >
    <Nearby />
  </Sheet>
);

// Each opening begins without a keyword.
function Nearby() {
  const players = usePlayersNear();
  // The setting says when to hide, so the distance appears when it is off. Selecting this one
  // result from the store keeps other store changes from drawing the list again.
  const showsDistance = useStore(state => isOff(state.UserInfo.socialConfig.hide_distance_in_users_list));
  return (
    <FoundPlayers
      {...players}
      searchLabel="Search player..."
      onSearchFocus={() => sendCleverTapEvent('Search Player')}
      draw={player => (
        <PersonRow
          player={player}
          note={<AllRatings player={player} />}
          right={
            <View style={styles.where}>
              <Text tone="second" lines={1}>
                {told(player.city) || '-'}
              </Text>
              {showsDistance && <Text look="note" tone="third">{`${rounded(player.distance, 1)} km`}</Text>}
            </View>
          }
          onPress={opensProfile(player._id)}
        />
      )}
    />
  );
}

/**
 * Takes the place of the single level that the other player lists show. A player without ratings
 * gets an empty line. Entries are keyed by position, since one sport can occur twice, for singles
 * and for doubles.
 */
const AllRatings = ({ player }: { player: Player }) => (
  <View style={styles.ratings}>
    {player.skill_level_new?.map(({ sport_type: sport, single, rating }, at) => {
      // An entry that does not say whether it is for singles is not taken for doubles, hence the
      // comparison with false. The sport must also rate the two apart; otherwise the plain sport
      // icon is used.
      const isDoubles = single === false && sportOf(sport).ratesSinglesApart;
      // Read aloud in place of the icon and number. With sport "pickleball", doubles and a rating
      // of 3.5 this gives "pickleball doubles 3.5"; for singles the false in the middle is
      // dropped, leaving "pickleball 3.5".
      const label = [sport, isDoubles && 'doubles', rating].filter(Boolean).join(' ');
      return (
        <View key={at} accessible role="img" aria-label={label} style={styles.rating}>
          {isDoubles ? (
            <Icon name={rare['sport-pickleball-doubles']} size={14} />
          ) : (
            <Icon name={sportOf(sport).icon} size={14} />
          )}
          <Text look="note" tone="second">
            {rating}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  where: { maxWidth: '30%', alignItems: 'flex-end' },
  ratings: { flexDirection: 'row', gap: space.m },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
