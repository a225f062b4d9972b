import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { knownSport, sports } from '../rules/sports';
import { Button } from '../ui/Button';
import { Buttons } from '../ui/Buttons';
import { Checkbox } from '../ui/Checkbox';
import { Icon } from '../ui/Icon';
import { IconButton } from '../ui/IconButton';
import { Sheet } from '../ui/layers/Sheet';
import { useLayer } from '../ui/layers/useLayer';
import { Text } from '../ui/Text';
import { Colors, space } from '../ui/theme';
import { Touch } from '../ui/Touch';
import { errorToast } from './toast';

interface Props<Filter> {
  inForce: Filter;
  none: Filter; // what clearing leaves
  onApply: (filter: Filter) => void;
  onClear?: () => void; // where clearing is more than applying nothing
  whenEmpty?: string; // why nothing can't be applied; it can unless told
  cancel?: 'closes' | 'clears'; // without a "Cancel", "Clear" stands in its place
  height: number; // its share of the window's
  sportsLabel?: string;
  overPicture?: boolean; // its button
  children: (filter: Filter, change: (change: Partial<Filter>) => void) => ReactNode; // the fields above the sports
}

// What narrows a list is a text or a list of them. Its numbers, such as the page, don't.
const hasWords = (filter: object) =>
  Object.values(filter).some(value => typeof value !== 'number' && String(value ?? '').trim());

const choices = [{ title: 'All', value: 'all' }, ...[...sports].reverse()];

// A list's filter: the button in its header, and the sheet that this opens. What was entered stays until another
// filter is in force.
export function FilterSheet<Filter extends { sport: string }>({
  inForce,
  none,
  onApply,
  onClear,
  whenEmpty,
  cancel,
  height,
  sportsLabel = 'Sport Type',
  overPicture,
  children,
}: Props<Filter>) {
  const sheet = useLayer();
  const sport = knownSport(inForce.sport);
  const [filter, enter] = useState(inForce);
  const [followed, follow] = useState(inForce);
  if (followed !== inForce) {
    follow(inForce);
    enter(inForce);
  }

  function putInForce(wanted: Filter) {
    enter(wanted);
    sheet.close();
    onApply(wanted);
  }

  function apply() {
    if (!hasWords(filter) && whenEmpty) errorToast(whenEmpty);
    else putInForce(filter);
  }

  function clear() {
    putInForce(none);
    onClear?.();
  }

  return (
    <>
      {sport && (
        <View style={styles.mark}>
          <Icon name={sport.icon} size={18} />
        </View>
      )}
      <IconButton
        icon="sliders-horizontal"
        label="Filter"
        look={overPicture ? 'overPicture' : 'plain'}
        hasNews={hasWords({ ...inForce, sport: sport?.value })}
        onPress={sheet.open}
      />
      <Sheet
        isOpen={sheet.isOpen}
        onClose={sheet.close}
        title="Filter"
        height={height}
        action={
          cancel && (
            <Touch height={24} onPress={clear}>
              <Text look="strong" tone={Colors.active}>
                Clear Filter
              </Text>
            </Touch>
          )
        }
        foot={
          <Buttons>
            <Button
              title={cancel ? 'Cancel' : 'Clear'}
              look="outline"
              onPress={cancel === 'closes' ? sheet.close : clear}
            />
            <Button title="Apply" onPress={apply} />
          </Buttons>
        }
      >
        {children(filter, change => enter({ ...filter, ...change }))}
        <Text tone="second">{sportsLabel}</Text>
        <View style={styles.sports}>
          {choices.map(({ title, value }) => (
            <Checkbox
              key={value}
              label={title}
              boxAtEnd
              isTicked={filter.sport === value}
              onChange={() => enter({ ...filter, sport: value })}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  mark: { transform: [{ rotate: '315deg' }] },
  sports: { gap: space.xl },
});
