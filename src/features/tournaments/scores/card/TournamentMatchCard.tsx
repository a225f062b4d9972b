import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../../../rules/sports';
import type { TournamentMatch } from '../../../../services/tournamentMatches';
import { Avatar } from '../../../../ui/Avatar';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/Text';
import { space } from '../../../../ui/theme';
import { scoreOf, titleCased } from '../../../matches';
import { teamsOf } from '../teams';
import { TeamsBoard } from '../TeamsBoard';
import { Rule, ShareArrow } from './barParts';
import { CardFrame, type CardProps } from './CardFrame';
import { matchWords } from './matchWords';

// A match as everybody sees it.
export function TournamentMatchCard({ match, index, onShare }: CardProps) {
  const words = matchWords(match, index);
  const { chief_referee, match_referee, sport_name = 'padel' } = match;
  return (
    <CardFrame
      match={match}
      words={words}
      bar={
        <>
          <View style={styles.referees}>
            {chief_referee && <Referee who={chief_referee} title="chief referee" />}
            {chief_referee && match_referee && <Rule />}
            {match_referee && <Referee who={match_referee} title="Match referee" />}
          </View>
          <View style={styles.sport}>
            <Icon name={sportOf(sport_name).icon} size={16} />
            <Text style={styles.small}>{titleCased(sport_name.toLowerCase())}</Text>
          </View>
          <ShareArrow of={words.name} onPress={onShare} />
        </>
      }
    >
      <TeamsBoard teams={teamsOf(match)} sets={scoreOf(match)} />
    </CardFrame>
  );
}

const Referee = ({ who, title }: { who: NonNullable<TournamentMatch['match_referee']>; title: string }) => (
  <View style={styles.referee}>
    <Avatar name={who.fullName} picture={who.profile_url} size={35} />
    <View style={styles.words}>
      <Text lines={1} style={styles.name}>
        {who.fullName}
      </Text>
      <Text lines={1} tone="second" style={styles.small}>
        {title}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  referees: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  referee: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  words: { flex: 1 },
  name: { fontSize: 11, lineHeight: 14 },
  small: { fontSize: 9, lineHeight: 12 },
  sport: { alignItems: 'center', gap: 2, marginRight: space.xs },
});
