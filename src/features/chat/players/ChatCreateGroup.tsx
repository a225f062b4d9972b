/*
 * Names a new group and creates it from the players handed over by the screen before. The list is
 * the screen's own copy, from which players can be removed until the request starts. Create checks
 * the name and passes it with the players' ids to one group maker, through the hook that opens the
 * resulting chat. While that runs, the name field and the remove buttons are disabled.
 */
import { useEffect, useState } from 'react';

import { nameOf } from '../../../rules/nameOf';
import type { Player } from '../../../services/players';
import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Field } from '../../../ui/Field';
import { IconButton } from '../../../ui/IconButton';
import { Rows } from '../../../ui/Rows';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Colors } from '../../../ui/theme';
import { levelOf, PersonRow } from '../../players';
import { useOpenChat } from '../ways';
import { newGroupMaker } from './groupMaker';

export function ChatCreateGroup({ players: chosen }: { players?: Player[] }) {
  const userId = useUser()?._id ?? '';
  // Later changes to the prop are not followed. Removing a player compares objects, not ids, and
  // makes a new array, which is what sets off the effect below.
  const [players, setPlayers] = useState(chosen ?? []);
  const [name, setName] = useState('');
  // Kept for the life of the screen, because the maker remembers names whose creation got no clear
  // answer. A new one at each render would forget them, and a second press could make the group
  // twice.
  const [makeGroup] = useState(newGroupMaker);
  const creation = useOpenChat(makeGroup, 'afterAll');

  // Leaves the screen when the last player is removed, and also when it was opened without any.
  useEffect(() => {
    if (players.length === 0) goBack();
  }, [players]);

  function create() {
    // A name of nothing but spaces counts as empty. What is sent is trimmed too, so " Sunday "
    // becomes "Sunday".
    if (name.trim() === '') return errorToast('Group Name is required');
    creation.run(userId, { chatname: name.trim(), users: players.map(({ _id }) => _id) });
  }

  return (
    <Screen
      title="Find Players"
      onBack={goBack}
      foot={<Button title="Create" busy={creation.isRunning} onPress={create} />}
    >
      <Field
        label="Group Name *"
        placeholder="Enter group name"
        value={name}
        onChange={setName}
        editable={!creation.isRunning}
      />
      <Section title="Selected Players List">
        <Rows>
          {players.map(player => (
            <PersonRow
              key={player._id}
              player={player}
              note={levelOf(player) ?? 'Beginner'}
              right={
                <IconButton
                  icon="x-circle"
                  label={`Remove ${nameOf(player)}`}
                  color={Colors.red}
                  disabled={creation.isRunning}
                  onPress={() => setPlayers(players.filter(other => other !== player))}
                />
              }
            />
          ))}
        </Rows>
      </Section>
    </Screen>
  );
}
