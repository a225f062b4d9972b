import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorToast } from '../../shell/toast';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { Checkbox } from '../../ui/Checkbox';
import { Field } from '../../ui/Field';
import { Sheet } from '../../ui/layers/Sheet';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { noFilter, type ClubFilter } from './useClubs';

const sports = [
  { title: 'All', sport: 'All' },
  { title: 'Pickleball', sport: 'pickleball' },
  { title: 'Padel', sport: 'padel' },
] as const;

interface Props {
  isOpen: boolean;
  onClose: () => void;
  inForce: ClubFilter;
  onApply: (filter: ClubFilter) => void;
}

// What was entered stays until another filter is in force: a search ends one too.
export function FilterClub({ isOpen, onClose, inForce, onApply }: Props) {
  const [filter, setFilter] = useState(inForce);
  const [followed, follow] = useState(inForce);
  if (followed !== inForce) {
    follow(inForce);
    setFilter(inForce);
  }

  const clear = () => {
    setFilter(noFilter);
    onApply(noFilter);
  };
  const apply = () => {
    if (filter.city === '' && filter.sport === '') errorToast('Please select any one option');
    else onApply(filter);
  };
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title="Filter"
      height={0.6}
      action={
        <Touch height={24} onPress={clear}>
          <Text look="strong" tone={Colors.active}>
            Clear Filter
          </Text>
        </Touch>
      }
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={clear} />
          <Button title="Apply" onPress={apply} />
        </Buttons>
      }
    >
      <Field
        label="City"
        placeholder="Enter city of club"
        value={filter.city}
        onChange={city => setFilter({ ...filter, city })}
      />
      <Text tone="second">Sport Type</Text>
      <View style={styles.sports}>
        {sports.map(({ title, sport }) => (
          <Checkbox
            key={sport}
            label={title}
            boxAtEnd
            isTicked={filter.sport === sport}
            onChange={() => setFilter({ ...filter, sport })}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ sports: { gap: space.xl } });
