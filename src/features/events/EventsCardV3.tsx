/*
 * Draws a player's tournament as a card: its creator and prizes on top, then the name with the
 * private or public mark, then the dates, sport and place through CardFacts. Most texts are
 * derived by the helpers of tournamentView, and the sport and the format are looked up in the
 * rules. Pressing the card opens the home screen that belongs to the tournament's format.
 */
import { StyleSheet, View } from 'react-native';

import { formatOf } from '../../rules/formats';
import { sportOf } from '../../rules/sports';
import type { Tournament } from '../../services/events';
import { navigateToScreen } from '../../shell/navigate';
import { Avatar } from '../../ui/Avatar';
import { Card, CardTitle } from '../../ui/Card';
import { Emphasis } from '../../ui/Emphasis';
import { Icon } from '../../ui/Icon';
import { IconLine } from '../../ui/IconLine';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { CardFacts } from './CardFacts';
import { ModeMark } from './ModeMark';
import { badgeOf, capitalised, prizesOf, tournamentPlace, tournamentTimes } from './tournamentView';

// A player's own tournament.
export function EventsCardV3({ event }: { event: Tournament }) {
  const { _id: id, user_details, tag } = event;
  const name = capitalised(event.tournament_name);
  // One lookup serves both the court picture behind the card and the sport's title in CardFacts.
  const sport = sportOf(event.sport_name);
  // The format decides the screen. The event goes along with the id, so the screen also receives
  // the record this card was drawn from.
  const open = () => navigateToScreen(formatOf(event.tournament_formate).home, { id, event });
  // The banner has to stay the first child: it fills the whole card, and later siblings are drawn
  // over it.
  return (
    <Card flush hasButtons label={name} onPress={open} style={styles.card}>
      <Picture art={sport.court} style={styles.banner} />
      <View style={[styles.row, styles.top]}>
        <View style={[styles.row, styles.creator]}>
          <Avatar size={40} name={user_details?.fullName} picture={user_details?.profile_url} />
          <Text lines={2} style={styles.words}>
            {user_details?.fullName}
          </Text>
        </View>
        <Prizes prizes={prizesOf(event.tournament_reward)} />
      </View>
      <View style={[styles.row, styles.title]}>
        <View style={styles.words}>
          <CardTitle>
            <Text look="heading" lines={3}>
              {name}
            </Text>
          </CardTitle>
          {tag !== undefined && (
            <Text look="note" tone="second" lines={1}>
              {tag} Event
            </Text>
          )}
        </View>
        <ModeMark tournament={event} />
      </View>
      <CardFacts event={event} times={tournamentTimes(event)} sports={[sport.title]}>
        <IconLine small icon="map-pin">
          {tournamentPlace(event)}
        </IconLine>
      </CardFacts>
    </Card>
  );
}

/**
 * The keys are the names that badgeOf returns, so a new badge there needs a colour here.
 */
const badges = {
  top: Colors.yellow,
  grey: Colors.light_blueGrey,
  pink: '#FF8FC7',
  blue: Colors.skyblue,
  green: Colors.beginner,
  red: Colors.deactivate,
};

/**
 * Without prizes this gives false, which React draws as nothing, and the creator stands alone in
 * the row. The place in the list serves as the key because two places may win the same sum. Each
 * entry gets its own line, so two prizes make two lines beside one trophy.
 */
const Prizes = ({ prizes }: { prizes: string[] }) =>
  prizes.length > 0 && (
    <View style={[styles.row, styles.prizes]}>
      <Icon name="trophy" filled size={27} color={badges[badgeOf(prizes)]} />
      <View style={styles.pool}>
        {prizes.map((cash, place) => (
          <Text key={place} look="note" tone="second">
            {'Prize pool worth  '}
            <Emphasis weight="bold" color={Colors.yellow}>
              ₹{cash}
            </Emphasis>
          </Text>
        ))}
      </View>
    </View>
  );

/**
 * The low opacity of the banner keeps the text over it readable. The creator has 40% of the top
 * row and the prizes share out the rest, aligned to the end.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: Colors.bluedark },
  banner: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', opacity: 0.16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  top: { padding: space.m },
  creator: { width: '40%' },
  title: { paddingHorizontal: space.m },
  words: { flex: 1 },
  prizes: { flex: 1, justifyContent: 'flex-end', gap: space.xs },
  pool: { flexShrink: 1 },
});
