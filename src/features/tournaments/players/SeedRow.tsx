import { StyleSheet, View } from 'react-native';

import type { Team } from '../../../services/tournaments';
import { Field } from '../../../ui/Field';
import { InfoTip } from '../../../ui/InfoTip';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { TeamBadge, teamName } from '../TeamBadge';
import { seedOf } from './seeds';
import type { useSortAtRest } from './useSortAtRest';

export const SeedHeads = () => (
  <View style={[styles.row, styles.heads]}>
    <Text look="strong" style={styles.team}>
      Teams
    </Text>
    <Text look="strong" center style={styles.seed}>
      Seed
    </Text>
    <View style={[styles.status, styles.explained]}>
      <Text look="strong">Q. Status</Text>
      <InfoTip about="Q. Status" text="The buttons below show the qualification status. Click to change it" />
    </View>
  </View>
);

interface Props extends ReturnType<typeof useSortAtRest> {
  team: Team;
  typed?: string;
  isEditing: boolean;
  qualifiedSeed: number; // for a team that is let in again: beyond all seeds that count
  onType: (id: string, text: string) => void;
}

const unseeded = 100; // as the services mark it

export function SeedRow({ team, typed, isEditing, qualifiedSeed, onType, setDue, setPressing }: Props) {
  const id = team.registration_id;
  const seed = seedOf(team, { [id]: typed });
  const digits = String(seed ?? '');
  const status = seed === 0 ? 'Not Qualified' : 'Qualified';

  function leave() {
    if (typed !== undefined && typed !== digits) onType(id, digits);
    setDue(true);
  }

  return (
    <View style={styles.row}>
      <View style={styles.team}>
        <TeamBadge team={team} look="seed" />
      </View>
      <View style={styles.seed}>
        {isEditing ? (
          <Field
            digits
            isLabelHidden
            selectTextOnFocus
            label={`Seed of ${teamName(team)}`}
            placeholder="-"
            maxLength={15}
            value={typed ?? digits}
            onChange={text => onType(id, text)}
            onFocus={() => setDue(false)}
            onBlur={leave}
            style={styles.digits}
          />
        ) : (
          <Text look="strong" center lines={1}>
            {seed === unseeded ? 'N/A' : digits}
          </Text>
        )}
      </View>
      <Touch
        label={`${status}: ${teamName(team)}`}
        height={36}
        onPressIn={() => setPressing(true)}
        onPressOut={() => setPressing(false)}
        onPress={() => onType(id, seed === 0 ? String(qualifiedSeed) : '0')}
        style={styles.status}
      >
        <View style={[styles.button, seed === 0 && styles.out]}>
          <Text center style={styles.words}>
            {status}
          </Text>
        </View>
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    height: 68,
    borderBottomWidth: 1,
    borderBottomColor: Colors.line,
  },
  heads: { height: height.touch },
  team: { flex: 1 },
  seed: { width: 72 },
  digits: { textAlign: 'center' },
  status: { width: 108 },
  explained: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  button: {
    height: 36,
    justifyContent: 'center',
    borderRadius: radius.button,
    backgroundColor: Colors.active,
  },
  out: { backgroundColor: Colors.disabled },
  words: { fontFamily: Fonts.semiBold },
});
