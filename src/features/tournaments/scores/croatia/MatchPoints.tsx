import { StyleSheet, View } from 'react-native';

import {
  getCroatiaMatchCard,
  updatePointsCrotia,
  type CroatiaMatchCard,
} from '../../../../services/tournamentMatches';
import { confirm } from '../../../../shell/ask';
import { isSame } from '../../../../shell/form';
import { saveWhole } from '../../../../shell/saveWhole';
import { errorToast, successToast } from '../../../../shell/toast';
import { Card } from '../../../../ui/Card';
import { Line } from '../../../../ui/Line';
import { Section } from '../../../../ui/Section';
import { Text } from '../../../../ui/Text';
import { height, space } from '../../../../ui/theme';
import { ScoreField, scoreOf, winnerOf, type Team } from '../../../matches';
import { EditButton } from '../../SquareButton';
import { useEditSession } from '../../useEditSession';
import { scoreChanges } from '../scoreChanges';
import { croatiaTeamsOf } from '../teams';
import { Seats } from '../TeamsBoard';
import { CancelOrUpdate } from './CancelOrUpdate';
import { pointsOf, problemWith, type Points } from './outcome';

interface Props {
  match: CroatiaMatchCard;
  isOrganiser: boolean;
}

// In a croatia league each team has points of its own for a match, whatever the sets say.
export function MatchPoints({ match, isOrganiser }: Props) {
  const session = useEditSession<Partial<Points>>({
    send: typed => store(match._id, typed),
    changes: scoreChanges,
    done: () => successToast('Updated'),
  });
  const points = { ...pointsOf(match), ...session.edits };
  const teams = croatiaTeamsOf(match);
  const winner = winnerOf(scoreOf(match));

  async function save() {
    if (isSame(points, pointsOf(match))) return session.cancel();
    if (!(await confirm({ description: 'Are you sure you want to update points', yes: 'OK' }))) return;
    const problem = problemWith(points);
    if (problem) errorToast(problem);
    else await session.save();
  }

  const seats = (team: Team) => (
    <View style={[styles.half, styles.seats]}>
      <Seats seats={teams[team]} isWinner={team === winner} />
    </View>
  );

  const figure = (team: keyof Points, label: string) => (
    <View style={styles.half}>
      <View style={styles.figure}>
        {session.isEditing ? (
          <ScoreField
            label={label}
            value={points[team]}
            height={height.touch}
            inputMode="decimal"
            readOnly={session.isSaving}
            onChange={text => session.change(typed => ({ ...typed, [team]: text }))}
          />
        ) : (
          <Text look="heading" center lines={1}>
            {points[team]}
          </Text>
        )}
      </View>
      <Text look="note" tone="second">
        Pts
      </Text>
    </View>
  );

  return (
    <Section
      title="Update Points"
      action={
        isOrganiser && (
          <EditButton of="points" session={session} onEdit={() => session.begin({})} onSave={save} />
        )
      }
    >
      <Card style={styles.card}>
        <View style={styles.row}>
          {seats('Team 1')}
          <Text look="strong" tone="second" style={styles.versus}>
            Vs
          </Text>
          {seats('Team 2')}
        </View>
        <Line />
        <View style={styles.row}>
          {figure('team1', 'Points of team 1')}
          {figure('team2', 'Points of team 2')}
        </View>
      </Card>
      {session.isEditing && (
        <CancelOrUpdate of="points" isSaving={session.isSaving} onCancel={session.cancel} onUpdate={save} />
      )}
    </Section>
  );
}

const store = (matchId: string, typed: Partial<Points>) =>
  saveWhole(getCroatiaMatchCard, [matchId], {
    edit(newest) {
      const { team1, team2 } = { ...pointsOf(newest), ...typed };
      const [team1_match_stats, team2_match_stats] = [team1, team2].map(points => ({
        points: Number(points),
      }));
      return { ...newest, team1_match_stats, team2_match_stats };
    },
    write(edited) {
      const { team1, team2 } = pointsOf(edited);
      const points = { team1_points: Number(team1), team2_points: Number(team2) };
      return updatePointsCrotia(matchId, { team1: true, team2: true, ...points });
    },
  });

const styles = StyleSheet.create({
  card: { gap: space.m },
  row: { flexDirection: 'row' },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xs },
  seats: { flexDirection: 'row' },
  versus: { position: 'absolute', top: 9, left: 0, right: 0, textAlign: 'center' },
  figure: { width: 60, height: height.touch, justifyContent: 'center' },
});
