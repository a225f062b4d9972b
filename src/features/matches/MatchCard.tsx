import { StyleSheet, View } from 'react-native';

import { isTodaysDate } from '../../rules/clubTime';
import type { Match } from '../../services/matches';
import { opens } from '../../shell/opens';
import { share } from '../../shell/share';
import { Card, CardTitle } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Line } from '../../ui/Line';
import { SportMark } from '../../ui/SportMark';
import { StatusLabel } from '../../ui/StatusLabel';
import { Text } from '../../ui/Text';
import { Colors, Fonts, space } from '../../ui/theme';
import { ViewAllButton } from '../../ui/ViewAllButton';
import {
  canTakeSeat,
  courtPlayer,
  extraSeats,
  hasPaid,
  placeMatchSeats,
  playerShare,
  scoreOf,
  statusOf,
  teamSeats,
  timesOf,
  wantsScore,
  winnerOf,
} from './matchView';
import { FreeExtraSeat, FreeSeat, Player } from './PlayerSeat';

interface Props {
  match: Match;
  size?: keyof typeof sizes; // small in a strip
  isFacility?: boolean; // with the foot that tells where it is
  disable?: boolean; // does not open the match
  payStatus?: boolean; // for its own players
}

// The tile of a match wherever matches are listed.
export function MatchCard({ match, size = 'md', isFacility = true, disable, payStatus }: Props) {
  const { line, note } = sizes[size];
  const times = timesOf(match);
  const { facility, match_mode, min_rating = 0, max_rating = 0 } = match;
  const club = facility?.name ?? '';

  return (
    <Card flush hasButtons onPress={disable ? undefined : opens('MatchDetails', { id: match._id })}>
      <View style={styles.inside}>
        <CardTitle>
          <View style={styles.title}>
            <View style={styles.spread}>
              <Text lines={1} style={[line, styles.strong]}>
                {times.date}
              </Text>
              <Dot />
              <Text lines={1} style={[line, styles.strong]}>
                {times.start}
              </Text>
              <Dot />
              <Text lines={1} tone="second" style={line}>
                {times.length}
              </Text>
              <Dot />
              <Text lines={1} tone="second" style={[line, styles.last]}>
                {times.kind}
              </Text>
            </View>
            <View style={styles.row}>
              <Text lines={1} style={[line, styles.strong, styles.last]}>
                {club.length > 25 ? `${club.slice(0, 25)}...` : club}
              </Text>
              <Icon name="star" filled size={note + 2} color={Colors.amateur} />
              <Text lines={1} tone="second" style={[line, styles.level]}>
                {min_rating.toFixed(1)} - {max_rating.toFixed(1)}
              </Text>
              {payStatus && <StatusLabel status={statusOf(match)} />}
              <Icon
                name={match_mode === 'public' ? 'globe' : 'lock-simple'}
                size={note + 4}
                color={Colors.light_blueGrey}
              />
            </View>
          </View>
        </CardTitle>
        <Teams match={match} size={size} />
      </View>
      {isFacility && <Foot match={match} size={size} payStatus={payStatus} />}
    </Card>
  );
}

const Dot = () => <View style={styles.dot} />;

type PartProps = Pick<Props, 'match' | 'payStatus'> & { size: keyof typeof sizes };

// The rule between the teams runs through the score, like a net.
function Teams({ match, size }: PartProps) {
  const { face, note, seat, column, between } = sizes[size];
  const seats = placeMatchSeats(match);
  const winner = winnerOf(match);
  const isOpen = canTakeSeat(match, new Date().getTime());
  const place = { face, note, width: seat };

  return teamSeats(match).map((team, index) => {
    const name = index === 0 ? 'Team 1' : 'Team 2';
    return (
      <View key={name} style={styles.team}>
        {index === 1 && <Line />}
        <View style={[styles.seats, { marginLeft: (face - place.width) / 2 }]}>
          {team.map(at => {
            const player = courtPlayer(match, seats[at]);
            const join = opens('UserMatchJoinSummary', {
              id: match._id,
              playerPosition: at,
              isRedirect: true,
            });
            if (!player) {
              return (
                <FreeSeat
                  key={at}
                  {...place}
                  share={playerShare(match)}
                  onPress={isOpen ? join : undefined}
                />
              );
            }
            const ring = hasPaid(match, player._id) ? 'paid' : name === winner ? 'winner' : 'none';
            return (
              <Player
                key={at}
                {...place}
                player={player}
                ring={ring}
                disabled={match.status === 'Cancelled'}
              />
            );
          })}
          <View style={styles.cup}>
            {name === winner && <Icon name="trophy" filled size={face / 2} color={Colors.active} />}
          </View>
          <View style={[styles.row, { gap: between }]}>
            {scoreOf(match)
              .map(set => (index === 0 ? set.score1 : set.score2))
              .map((games, at) => (
                <Text
                  key={at}
                  aria-hidden={!games}
                  look="strong"
                  tone="second"
                  center
                  style={{ width: column }}
                >
                  {games || '-'}
                </Text>
              ))}
          </View>
        </View>
      </View>
    );
  });
}

function Foot({ match, size, payStatus }: PartProps) {
  const { line, note } = sizes[size];
  const extra = extraSeats(match);
  const place = { face: 20, note: 8, width: 36 };
  const day = isTodaysDate(match.booking_date);
  const details = opens('MatchDetails', { id: match._id });
  return (
    <View style={styles.foot}>
      <View style={styles.place}>
        {day !== '' && (
          <Text tone={Colors.active} lines={1} style={[line, styles.strong]}>
            {day}
          </Text>
        )}
        <Text tone="second" lines={1} style={line}>
          {match.facility?.city}
        </Text>
        <Text tone="second" style={line}>
          {match.distance ?? 0} km
        </Text>
      </View>
      <View style={styles.extra}>
        <Text tone="second" lines={1} style={{ fontSize: note, lineHeight: note + 3 }}>
          Extra Players
        </Text>
        <View style={styles.faces}>
          {extra.taken.map(({ index, user_id }) => (
            <Player key={index} {...place} player={user_id} />
          ))}
          {extra.hasFree && <FreeExtraSeat {...place} />}
        </View>
      </View>
      {payStatus && details && wantsScore(match, new Date().getTime()) && (
        <ViewAllButton title="Update Score" onPress={details} />
      )}
      <View style={styles.sport}>
        <SportMark sport={match.court?.game} size={note + 5} />
        <Text style={[line, styles.game]}>{match.court?.game}</Text>
      </View>
      <IconButton
        icon="share-fat"
        label={`Share the match at ${match.facility?.name}, ${timesOf(match).date}`}
        size={note + 7}
        onPress={() => share(match.match_score_approved ? 'result' : 'match', match)}
      />
    </View>
  );
}

const sizes = {
  small: {
    line: { fontSize: 10, lineHeight: 13 },
    note: 9,
    face: 35,
    seat: 55,
    column: 20,
    between: space.s,
  },
  md: {
    line: { fontSize: 12, lineHeight: 16 },
    note: 10,
    face: 45,
    seat: 80,
    column: 24,
    between: space.l,
  },
};

const styles = StyleSheet.create({
  inside: { padding: space.m, gap: space.xs },
  title: { gap: space.xs },
  spread: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  strong: { fontFamily: Fonts.medium },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.blueGrey },
  last: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  level: { flex: 1 },
  seats: { flexDirection: 'row', alignItems: 'center' },
  team: { gap: space.s, marginTop: space.xs },
  cup: { flex: 1, alignItems: 'flex-end' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    backgroundColor: Colors.strip,
  },
  place: { maxWidth: '24%' },
  extra: { flex: 1, gap: 2 },
  faces: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.xs },
  sport: { alignItems: 'center', gap: 2 },
  game: { textTransform: 'capitalize' },
});
