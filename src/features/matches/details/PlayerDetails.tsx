/*
 * Shows the court seats with the score below and lets the score be entered in place. The sets
 * being typed live in useScoreSheet; while they exist and the user may score, they replace the
 * saved sets on the board and turn the header button into Save. Taking a free seat leads to
 * another screen, while a removal runs here and blocks the page.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../../rules/sports';
import type { Person } from '../../../services/accounts';
import type { Match } from '../../../services/matches';
import { navigateToScreen } from '../../../shell/navigate';
import { Card } from '../../../ui/Card';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Blocking } from '../../../ui/layers/Blocking';
import { Section } from '../../../ui/Section';
import { Colors, space } from '../../../ui/theme';
import { ViewAllButton } from '../../../ui/ViewAllButton';
import { ScrollingSets } from '../Board';
import { MatchBoard } from '../MatchBoard';
import type { Rights } from '../matchRights';
import { scoreOf, winnerOf } from '../matchView';
import { ScoreField } from '../ScoreField';
import { RemovePlayer } from '../seats/RemovePlayer';
import { agreesToExit, useRemoval } from '../seats/useRemoval';
import { isPictured, shareMatch } from '../shareMatch';
import { playedSets } from './scoreSheet';
import { useScoreSheet } from './useScoreSheet';
import { useSeatSize } from './useSeatSize';

interface Props {
  match: Match;
  rights: Rights;
  userId: string;
}

// The seats on court, and the score that is entered and shared here.
export function PlayerDetails({ match, rights, userId }: Props) {
  const size = useSeatSize();
  // Points at the card itself, which shareMatch gets for the shared result.
  const card = useRef<View>(null);
  const score = useScoreSheet(match, userId);
  const removal = useRemoval(match);
  // Losing the right to score also hides a sheet already begun, as fields and header button both
  // depend on this value.
  const entered = rights.canScore ? score.entered : undefined;
  const sets = scoreOf(match);
  // Five tight sets need 5 × 20 + 4 × 2 = 108 in width, where the usual columns alone take 120
  // before their gaps.
  const isTight = isPictured.useValue() && sets.length > 3; // a picture doesn't scroll

  async function remove(player: Person) {
    // A court player is removed with the refund option; ExtraPlayers removes its people without
    // it.
    if (await agreesToExit(match, player)) removal.run(player._id, { withRefund: true });
  }

  // Gives no action when the match is closed to the user or they already come along as an extra.
  // Positions count from 0 and the label from 1, so position 2 reads as seat 3.
  function freeSeat(playerPosition: number) {
    if (!rights.isOpen || rights.isExtra) return undefined;
    const params = { id: match._id, createMatchData: match, playerPosition, isRedirect: true };
    return {
      label: `${rights.invites ? 'Invite a player to' : 'Take'} seat ${playerPosition + 1}`,
      onPress: () => navigateToScreen('UserMatchJoinSummary', params),
    };
  }

  // The order matters: an approved score can be shared and no longer edited here, even if a sheet
  // is open. Next comes the button that begins a sheet, for those who may score, and last the one
  // that saves it.
  function action() {
    if (match.match_score_approved) {
      const share = () => shareMatch(match, card.current, 'resultInFull');
      return <IconButton icon="share-fat" label="Share the result" onPress={share} />;
    }
    if (!entered) return rights.canScore && <ViewAllButton title="Update Score" onPress={score.begin} />;
    return (
      <IconButton
        icon="check"
        label="Save the score"
        color={Colors.beginner}
        disabled={score.isSaving}
        onPress={score.save}
      />
    );
  }

  // No winner is marked during entry, since the saved sets may no longer agree with those being
  // typed. Otherwise sets with '-' on both sides are dropped first: 11-4 followed by an empty set
  // is judged on 11-4 alone. The fields are read-only during a save, so what is on screen stays
  // what was sent.
  return (
    <Section title="Player Details" action={action()}>
      <Card ref={card} style={styles.card}>
        <MatchBoard
          match={match}
          size={size}
          winner={entered ? undefined : winnerOf(playedSets(sets))}
          freeSeat={freeSeat}
          isClosed={!rights.isOpen || rights.isExtra}
          markOf={player =>
            rights.canSeat && <RemovePlayer player={player} face={size.face} onPress={() => remove(player)} />
          }
        >
          {entered ? (
            <ScrollingSets
              marginRight={space.xl}
              sets={entered}
              size={size}
              width={34}
              between={6}
              field={(at, side) => (
                <ScoreField
                  label={`Set ${at + 1}, team ${side === 'score1' ? 1 : 2}`}
                  value={entered[at]?.[side] ?? ''}
                  readOnly={score.isSaving}
                  onChange={typed => score.type(at, side, typed)}
                />
              )}
            />
          ) : (
            <ScrollingSets
              marginRight={space.xl}
              sets={sets}
              size={size}
              width={isTight ? 20 : 24}
              between={isTight ? 2 : space.l}
            />
          )}
        </MatchBoard>
        <View style={styles.sport}>
          <Icon name={sportOf(match.court?.game).icon} size={18} color={Colors.light_blueGrey} />
        </View>
        {entered && (
          <View style={styles.more}>
            <IconButton icon="plus" label="Add a set" look="round" size={28} onPress={score.addSet} />
          </View>
        )}
      </Card>
      <Blocking isOpen={removal.isRunning} message="Please wait …" />
    </Section>
  );
}

/**
 * The margin of -14 is half of the button's 28, which puts its middle, not its top edge, at half
 * the card's height.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: space.l },
  sport: { position: 'absolute', top: space.m, right: space.m },
  more: { position: 'absolute', top: '50%', right: space.s, marginTop: -14 },
});
