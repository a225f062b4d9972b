/*
 * Shows the extra seats of a match, where people are invited and removed. A free seat opens one
 * shared picker, and the person picked is invited to the first free extra seat, whichever one was
 * pressed. Removal asks first and then blocks the screen while it runs.
 */
import { StyleSheet, View } from 'react-native';

import type { Person } from '../../../services/accounts';
import type { Match } from '../../../services/matches';
import { Card } from '../../../ui/Card';
import { Blocking } from '../../../ui/layers/Blocking';
import { useLayer } from '../../../ui/layers/useLayer';
import { Section } from '../../../ui/Section';
import { space } from '../../../ui/theme';
import { firstFreeExtraSeat, seatedIds } from '../matchRights';
import { extraSeats } from '../matchView';
import { FreeExtraSeat, Player } from '../PlayerSeat';
import { InviteSheet } from '../seats/InviteSheet';
import { RemovePlayer } from '../seats/RemovePlayer';
import { useInviting } from '../seats/useInviting';
import { agreesToExit, useRemoval } from '../seats/useRemoval';
import { useSeatSize } from './useSeatSize';

interface Props {
  match: Match;
  userId: string;
  canSeat: boolean;
  isPast: boolean;
}

// Those who come along without a team. They stand first, whichever of the seats they have.
export function ExtraPlayers({ match, userId, canSeat, isPast }: Props) {
  const { gap, face, note, width } = useSeatSize();
  const place = { face, note, width };
  const picker = useLayer();
  const inviting = useInviting(match, userId, picker.close);
  const removal = useRemoval(match);
  const { taken, offered } = extraSeats(match);
  // This return has to follow the hooks above, as React needs the same hooks in each render.
  if (isPast && taken.length === 0) return null;

  async function remove(player: Person) {
    // A refusal ends it here. No refund option is passed, unlike for the court players in
    // PlayerDetails.
    if (await agreesToExit(match, player)) removal.run(player._id);
  }

  // Here at counts along the taken list and is not a seat number of the match, so gaps between
  // taken seats don't show.
  function seat(at: number) {
    const player = taken[at]?.user_id;
    const press = canSeat ? { label: `Add extra player ${at + 1}`, onPress: picker.open } : undefined;
    if (!player) return <FreeExtraSeat key={at} {...place} isGone={isPast} isClosed={!press} press={press} />;
    return (
      <Player key={at} {...place} player={player}>
        {canSeat && <RemovePlayer player={player} face={face} onPress={() => remove(player)} />}
      </Player>
    );
  }

  // A past match gets four places, the free ones marked as gone. Otherwise the larger count wins:
  // with 1 offered and 2 taken, both players still show. The side margin is negative where a seat
  // is wider than its face: a face of 36 in a width of 56 gives -10, which brings the outer faces
  // out towards the card's edges.
  return (
    <Section title={isPast ? 'Extra Players' : 'Add Extra Player'}>
      <Card style={styles.card}>
        <View style={[styles.seats, { gap, marginHorizontal: (face - width) / 2 }]}>
          {Array.from({ length: isPast ? 4 : Math.max(offered, taken.length) }, (_, at) => seat(at))}
        </View>
      </Card>
      <InviteSheet
        isOpen={picker.isOpen}
        onClose={picker.close}
        seated={seatedIds(match)}
        isBusy={inviting.isRunning}
        onPick={player => inviting.run(player._id, firstFreeExtraSeat(match))}
      />
      <Blocking isOpen={removal.isRunning} message="Please wait …" />
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: space.l },
  seats: { flexDirection: 'row' },
});
