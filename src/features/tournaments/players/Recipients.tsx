import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { firstLetters } from '../../../rules/cut';
import { toggled } from '../../../rules/toggled';
import type { Team } from '../../../services/tournaments';
import type { Loading } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { Tick } from '../../../ui/Checkbox';
import { EmptyList } from '../../../ui/EmptyList';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Outlines } from '../../../ui/Outlines';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, height, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { TeamFaces, teamName } from '../TeamBadge';

// Who gets the message. The ticks are one category's: with another they are gone, and so is that of a team that has left.
export function useTicks(categoryId: string, teams: Team[] | undefined) {
  const none = { categoryId, ids: [] as string[], isAll: false };
  const [ticks, setTicks] = useState(none);
  if (ticks.categoryId !== categoryId) setTicks(none);
  const all = teams?.map(team => team.registration_id) ?? [];
  return {
    ids: ticks.ids.filter(id => all.includes(id)),
    isAll: ticks.isAll,
    toggle: (id: string) => setTicks(now => ({ ...now, ids: toggled(now.ids, id) })),
    toggleAll: () => setTicks(ticks.isAll ? none : { categoryId, ids: all, isAll: true }),
  };
}

interface Props {
  teams: Loading<Team[]>;
  ticks: ReturnType<typeof useTicks>;
}

export function Recipients({ teams, ticks }: Props) {
  const waits = use(FieldsWait);
  return (
    <View>
      <View style={styles.row}>
        <Text role="heading" look="strong" style={styles.words}>
          Registered Userd List
        </Text>
        <Pressable
          role="checkbox"
          aria-checked={ticks.isAll}
          disabled={waits || !teams.data?.length}
          onPress={ticks.toggleAll}
          style={styles.all}
        >
          <Text tone={Colors.active}>Select All</Text>
          <Tick isTicked={ticks.isAll} />
        </Pressable>
      </View>
      <Loaded
        of={teams}
        name="The registrations"
        outline={<Outlines />}
        empty={<EmptyList message="No one registered yet !" />}
      >
        {rows =>
          rows.map(team => (
            <Recipient
              key={team.registration_id}
              team={team}
              isTicked={ticks.ids.includes(team.registration_id)}
              onToggle={ticks.toggle}
            />
          ))
        }
      </Loaded>
    </View>
  );
}

interface RecipientProps {
  team: Team;
  isTicked: boolean;
  onToggle: (id: string) => void;
}

function Recipient({ team, isTicked, onToggle }: RecipientProps) {
  const waits = use(FieldsWait);
  const press = { disabled: waits, onPress: () => onToggle(team.registration_id) };
  return (
    <Pressable accessible={false} tabIndex={-1} {...press} style={[styles.row, styles.ruled]}>
      <TeamFaces team={team} size={40} overlap={10} />
      <Text look="strong" lines={1} style={styles.words}>
        {[team.name1, team.name2].flatMap(name => (name ? firstLetters(name, 8) : [])).join(' & ')}
      </Text>
      <Touch role="checkbox" label={teamName(team)} aria-checked={isTicked} width={22} height={22} {...press}>
        <Tick isTicked={isTicked} />
      </Touch>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: height.row },
  ruled: { borderTopWidth: 1, borderTopColor: Colors.line },
  words: { flex: 1 },
  all: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: height.touch },
});
