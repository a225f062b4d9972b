import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isRight, problemsWith } from '../../../rules/typedPerson';
import {
  addBookingPlayerBulk,
  getBookingPlayerList,
  getPlayersListForbooking,
} from '../../../services/bookings';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { goBack } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Card } from '../../../ui/Card';
import { Field } from '../../../ui/Field';
import { IconButton } from '../../../ui/IconButton';
import { useIsHere } from '../../../ui/layers/navigation';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { newPlayer, type TypedPlayer } from './typedPlayer';

// For players who don't have the app. `id` is the booking's.
export default function AddPlayerForm({ id }: { id: string }) {
  const [players, setPlayers] = useState([newPlayer()]);
  const isHere = useIsHere();
  const addition = useAction(addBookingPlayerBulk, {
    changes: [keyOf(getBookingPlayerList, id), keyOf(getPlayersListForbooking, id)],
    done: () => isHere() && goBack(),
  });

  const change = (key: number, part: Partial<TypedPlayer>) =>
    setPlayers(players.map(player => (player.key === key ? { ...player, ...part } : player)));

  function save() {
    setPlayers(players.map(player => ({ ...player, isJudged: true })));
    if (!players.every(isRight)) return;
    addition.run({
      booking_id: id,
      players: players.map(({ name, phone }) => ({ name, mobileno: Number(phone), country: 'IND' })),
    });
  }

  return (
    <Screen
      title="Add Players"
      onBack={goBack}
      foot={<Button title="Save" busy={addition.isRunning} onPress={save} />}
    >
      <Text tone="second">Please enter Player&apos;s Details</Text>
      {players.map((player, at) => {
        const problems: ReturnType<typeof problemsWith> = player.isJudged ? problemsWith(player) : {};
        return (
          <Card key={player.key} style={styles.card}>
            <View style={styles.head}>
              <Text look="strong" style={styles.title}>
                Player {at + 1}
              </Text>
              {at > 0 && (
                <IconButton
                  icon="x"
                  label={`Remove player ${at + 1}`}
                  size={20}
                  color={Colors.red}
                  onPress={() => setPlayers(players.filter(({ key }) => key !== player.key))}
                />
              )}
            </View>
            <Field
              label="Name"
              placeholder="Enter Full Name"
              maxLength={50}
              value={player.name}
              error={problems.name}
              onChange={name => change(player.key, { name })}
            />
            <Field
              label="Phone Number"
              placeholder="Enter Phone Number"
              digits="phone"
              maxLength={12}
              value={player.phone}
              error={problems.phone}
              onChange={phone => change(player.key, { phone })}
            />
          </Card>
        );
      })}
      <Button
        title="Add More"
        look="outline"
        size="small"
        onPress={() => setPlayers([...players, newPlayer()])}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
