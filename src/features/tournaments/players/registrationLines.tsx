import { StyleSheet, View } from 'react-native';

import { firstLetters } from '../../../rules/cut';
import type { Team } from '../../../services/tournaments';
import { errorToast } from '../../../shell/toast';
import { Avatar } from '../../../ui/Avatar';
import { Card } from '../../../ui/Card';
import { FreePlace } from '../../../ui/FreePlace';
import { IconButton } from '../../../ui/IconButton';
import { RemoveMark } from '../../../ui/RemoveMark';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { teamName } from '../TeamBadge';
import type { TeamChanges } from './useTeamChanges';

interface Props {
  team: Team;
  organiser?: TeamChanges; // nobody else can change anything
}

const face = 43;

export const PairLine = ({ team, organiser }: Props) => (
  <Card style={styles.card}>
    <Seat team={team} organiser={organiser} id={team.id1} name={team.name1} picture={team.image1} />
    <Seat team={team} organiser={organiser} id={team.id2} name={team.name2} picture={team.image2} />
    <RemoveTeam team={team} organiser={organiser} />
  </Card>
);

function Seat({
  team,
  organiser,
  id,
  name,
  picture,
}: Props & Partial<Record<'id' | 'name' | 'picture', string>>) {
  if (!id) {
    return (
      <Touch
        label={`Add Player beside ${teamName(team)}`}
        disabled={organiser?.isBusy}
        onPress={() => (organiser ? organiser.addPlayer(team) : errorToast('Only organizer can add players'))}
        style={styles.seat}
      >
        <FreePlace size={face} />
        <Text tone="second">Add Player</Text>
      </Touch>
    );
  }
  return (
    <View style={styles.seat}>
      <Avatar size={face} name={name} picture={picture} />
      <Text center style={styles.name}>
        {name}
      </Text>
      {organiser && (
        <RemoveMark
          face={face}
          label={`Remove player ${name}`}
          disabled={organiser.isBusy}
          onPress={() => organiser.removePlayer(team, id)}
        />
      )}
    </View>
  );
}

export const SinglesLine = ({ teams, organiser }: Omit<Props, 'team'> & { teams: Team[] }) => (
  <View style={styles.two}>
    {teams.map(team => (
      <View key={team.registration_id} style={styles.half}>
        <Card style={styles.card}>
          <View style={styles.seat}>
            <Avatar size={face} name={team.name1} picture={team.image1} />
            <Text lines={1}>{firstLetters(team.name1, 10)}</Text>
          </View>
          <RemoveTeam team={team} organiser={organiser} />
        </Card>
      </View>
    ))}
  </View>
);

const RemoveTeam = ({ team, organiser }: Props) =>
  organiser && (
    <View style={styles.end}>
      <IconButton
        icon="trash"
        label={`Remove team ${teamName(team)}`}
        size={20}
        color={Colors.blueGrey}
        disabled={organiser.isBusy}
        onPress={() => organiser.removeTeam(team)}
      />
    </View>
  );

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: space.m, paddingTop: space.l },
  seat: { flex: 1, alignItems: 'center', gap: space.xs },
  name: { maxWidth: '100%' },
  end: { alignSelf: 'center' },
  two: { flexDirection: 'row', marginRight: -space.m },
  half: { width: '50%', paddingRight: space.m },
});
