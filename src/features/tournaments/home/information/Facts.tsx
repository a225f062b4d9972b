import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../../../rules/clubTime';
import { sportOf } from '../../../../rules/sports';
import type { Tournament } from '../../../../services/events';
import { share } from '../../../../shell/share';
import { Emphasis } from '../../../../ui/Emphasis';
import { IconButton } from '../../../../ui/IconButton';
import { IconLine } from '../../../../ui/IconLine';
import { PageTitle } from '../../../../ui/PageTitle';
import { Section } from '../../../../ui/Section';
import { Text } from '../../../../ui/Text';
import { Colors, space } from '../../../../ui/theme';
import { capitalised, formatName, ModeMark } from '../../../events';

const when = (moment: string) => <Emphasis>{clubTime(moment, 'ddd, DD MMM HH:mm')}</Emphasis>;

export function Facts({ tournament }: { tournament: Tournament }) {
  const { tournament_name = '', sport_name, start_date, end_date, tournament_reward = [] } = tournament;
  const hasEnd = Boolean(end_date) && end_date !== start_date;
  const prizes = tournament_reward.flatMap(reward => (Number(reward?.cash) > 0 ? reward.cash : []));
  return (
    <>
      <View style={styles.head}>
        <View style={styles.fill}>
          <PageTitle>{tournament_name}</PageTitle>
          <Text look="note" tone="second">
            Powered by{' '}
            <Emphasis weight="semiBold" color={Colors.active}>
              Quillo
            </Emphasis>
          </Text>
        </View>
        <View style={styles.marks}>
          <ModeMark tournament={tournament} size={24} />
          <IconButton
            icon="share-fat"
            label={`Share ${tournament_name}`}
            look="round"
            size={44}
            color={Colors.active}
            onPress={() => share('tournamentInFull', tournament)}
          />
        </View>
      </View>
      <View style={styles.lines}>
        <IconLine icon={sportOf(sport_name).icon}>{capitalised(sport_name)} Tournament</IconLine>
        <IconLine icon="calendar-blank">
          {hasEnd && 'Starts: '}
          {when(start_date)}
        </IconLine>
        {hasEnd && <IconLine icon="calendar-blank">Ends: {when(end_date)}</IconLine>}
      </View>
      <View style={styles.columns}>
        <View style={styles.format}>
          <Section title="Format">
            <View style={styles.bulleted}>
              <View style={styles.bullet} />
              <Text tone="second">{formatName(tournament.tournament_formate)}</Text>
            </View>
          </Section>
        </View>
        {prizes.length > 0 && (
          <View style={styles.fill}>
            <Section title="Rewards">
              <View style={styles.lines}>
                {prizes.map((cash, place) => (
                  <Text key={place}>
                    <Emphasis>Prize pool worth </Emphasis>
                    <Emphasis weight="semiBold" color={Colors.active}>
                      ₹{cash}/-
                    </Emphasis>
                  </Text>
                ))}
              </View>
            </Section>
          </View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.m },
  marks: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  fill: { flex: 1 },
  lines: { gap: 6 },
  columns: { flexDirection: 'row' },
  format: { width: '39%' },
  bulleted: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  bullet: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.blueGrey },
});
