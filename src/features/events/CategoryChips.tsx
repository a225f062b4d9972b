/*
 * Draws event categories as chips, either plain or as buttons that add or remove one. It keeps no
 * selection of its own: a press reports the category's id, and the caller passes new lists.
 */
import { StyleSheet } from 'react-native';

import type { EventCategory } from '../../services/events';
import { Chip } from '../../ui/Chip';
import { Chips } from '../../ui/Chips';
import { Icon } from '../../ui/Icon';
import { Pill } from '../../ui/Pill';
import { Text } from '../../ui/Text';
import { Colors } from '../../ui/theme';
import { Touch } from '../../ui/Touch';

interface Props {
  categories: EventCategory[];
  /**
   * Without it the chips can't be pressed. The verb decides both the spoken label and the icon:
   * 'Add' gives "Add Doubles" with a plus, 'Remove' gives an x.
   */
  press?: { does: 'Add' | 'Remove'; to: (id: string) => void };
}

export const CategoryChips = ({ categories, press }: Props) => (
  <Chips>
    {categories.map(({ _id, ui_name_for_tournament: name = '' }) =>
      press ? (
        <Touch
          key={_id}
          label={`${press.does} ${name}`}
          height={32}
          onPress={() => press.to(_id)}
          style={styles.chip}
        >
          <Pill height={32}>
            <Text lines={1} style={styles.name}>
              {name}
            </Text>
            <Icon name={press.does === 'Add' ? 'plus' : 'x'} size={14} color={Colors.active} />
          </Pill>
        </Touch>
      ) : (
        <Chip key={_id} title={name} />
      ),
    )}
  </Chips>
);

/**
 * A long name shrinks inside a chip that is at most as wide as its row, so the icon after it keeps
 * its place.
 */
const styles = StyleSheet.create({
  chip: { maxWidth: '100%' },
  name: { flexShrink: 1, marginHorizontal: 2 },
});
