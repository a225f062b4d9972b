import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { isTodaysDate } from '../../rules/clubTime';
import { cut } from '../../rules/cut';
import { rounded } from '../../rules/rounded';
import { sportOf } from '../../rules/sports';
import type { Match } from '../../services/matches';
import { navigateToScreen } from '../../shell/navigate';
import { Card, CardTitle } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { StatusLabel } from '../../ui/StatusLabel';
import { Text } from '../../ui/Text';
import { Colors, Fonts, space } from '../../ui/theme';
import { useNow } from '../../ui/useNow';
import { ViewAllButton } from '../../ui/ViewAllButton';
import { Sets } from './Board';
import { MatchBoard } from './MatchBoard';
import {
  canTakeSeat,
  extraSeats,
  isOver,
  levelsOf,
  scoreOf,
  statusOf,
  timesOf,
  wantsScore,
  winnerOf,
} from './matchView';
import { FreeExtraSeat, Player } from './PlayerSeat';
import { shareCard, shareMatch, type CardWording } from './shareMatch';

interface Props {
  match: Match;
  size?: keyof typeof sizes; // small in a strip
  isFacility?: boolean; // with the foot that tells where it is
  disable?: boolean; // does not open the match
  payStatus?: boolean; // for its own players
  wording?: CardWording; // where it is shared in other words
}

// The tile of a match wherever matches are listed.
export function MatchCard({ match, size = 'md', isFacility = true, disable, payStatus, wording }: Props) {
  const { line, note } = sizes[size];
  const card = useRef<View>(null);
  const times = timesOf(match);
  const { facility, match_mode } = match;
  const club = facility?.name ?? '';

  return (
    <Card ref={card} flush hasButtons onPress={disable ? undefined : () => open(match)}>
      <View style={styles.inside}>
        <CardTitle>
          <View style={styles.title}>
            <View style={styles.spread}>
              <Text lines={1} style={[line, styles.strong, styles.whole]}>
                {times.date}
              </Text>
              <Dot />
              <Text lines={1} style={[line, styles.strong, styles.whole]}>
                {times.start}
              </Text>
              <Dot />
              <Text lines={1} tone="second" style={[line, styles.whole]}>
                {times.length}
              </Text>
              <Dot />
              <Text lines={1} tone="second" style={[line, styles.last]}>
                {times.kind}
              </Text>
            </View>
            <View style={styles.row}>
              <Text lines={1} style={[line, styles.strong, styles.last]}>
                {cut(club, 25)}
              </Text>
              <Icon name="star" filled size={note + 2} color={Colors.amateur} />
              <Text lines={1} tone="second" style={[line, styles.level]}>
                {levelsOf(match)}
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
      {isFacility && (
        <Foot
          match={match}
          size={size}
          payStatus={payStatus}
          onShare={() =>
            wording ? shareCard(wording, match, card.current) : shareMatch(match, card.current)
          }
        />
      )}
    </Card>
  );
}

const open = (match: Match) => navigateToScreen('MatchDetails', { id: match._id, matchdetails: match });

function nameOf(match: Match) {
  const { date, start } = timesOf(match);
  return `the match at ${match.facility?.name ?? 'a club'}, ${date}, ${start}`;
}

const Dot = () => <View style={styles.dot} />;

type PartProps = Pick<Props, 'match' | 'payStatus'> & { size: keyof typeof sizes };

function Teams({ match, size }: PartProps) {
  const { board, column, between } = sizes[size];
  const now = useNow();
  const isOpen = canTakeSeat(match, now);
  const sets = scoreOf(match);

  const freeSeat = (playerPosition: number) => ({
    label: `Seat ${playerPosition + 1} of ${nameOf(match)}`,
    onPress: () =>
      navigateToScreen('UserMatchJoinSummary', {
        id: match._id,
        createMatchData: match,
        playerPosition,
        isRedirect: true,
      }),
  });

  return (
    <MatchBoard
      match={match}
      size={board}
      winner={winnerOf(sets)}
      freeSeat={at => (isOpen ? freeSeat(at) : undefined)}
      hidesFree={isOver(match, now)}
    >
      <Sets sets={sets} size={board} width={column} between={sets.length > 3 ? 2 : between} />
    </MatchBoard>
  );
}

function Foot({ match, size, payStatus, onShare }: PartProps & { onShare: () => void }) {
  const { line, note } = sizes[size];
  const extra = extraSeats(match);
  const place = { face: 20, note: 8, width: 36 };
  const now = useNow();
  const day = isTodaysDate(match.booking_date, new Date(now));
  const offersExtra = extra.hasFree && !isOver(match, now);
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
          {match.distance !== undefined && `${rounded(match.distance, 1)} km`}
        </Text>
      </View>
      <View style={styles.extra}>
        {(offersExtra || extra.taken.length > 0) && (
          <Text tone="second" lines={1} style={{ fontSize: note, lineHeight: note + 3 }}>
            Extra Players
          </Text>
        )}
        <View style={styles.faces}>
          {extra.taken.map(({ index, user_id }) => (
            <Player key={index} {...place} player={user_id} />
          ))}
          {offersExtra && <FreeExtraSeat {...place} />}
        </View>
      </View>
      {payStatus && wantsScore(match, now) && (
        <ViewAllButton title="Update Score" of={nameOf(match)} onPress={() => open(match)} />
      )}
      <View style={styles.sport}>
        <Icon name={sportOf(match.court?.game).icon} size={note + 5} />
        <Text style={[line, styles.game]}>{match.court?.game}</Text>
      </View>
      <IconButton icon="share-fat" label={`Share ${nameOf(match)}`} size={note + 7} onPress={onShare} />
    </View>
  );
}

const sizes = {
  small: {
    line: { fontSize: 10, lineHeight: 13 },
    note: 9,
    board: { face: 35, note: 9, width: 55, gap: 0, net: 17 },
    column: 20,
    between: space.s,
  },
  md: {
    line: { fontSize: 12, lineHeight: 16 },
    note: 10,
    board: { face: 45, note: 10, width: 68, gap: 12, net: 17 },
    column: 24,
    between: space.l,
  },
};

const styles = StyleSheet.create({
  inside: { padding: space.m, gap: space.s },
  title: { gap: space.xs },
  spread: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 2,
  },
  strong: { fontFamily: Fonts.medium },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.blueGrey },
  whole: { flexShrink: 0 }, // in a browser all would give way
  last: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  level: { flex: 1 },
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
