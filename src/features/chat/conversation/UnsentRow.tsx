import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import type { Thread } from '../thread/thread';
import type { Unsent } from '../thread/unsent';
import { Bubble } from './Bubble';
import { gistOf } from './rows';

// An own message that is on its way, or that did not get through and waits for the user's word.
export function UnsentRow({ unsent, outbox }: { unsent: Unsent; outbox: Thread['outbox'] }) {
  const { _id, medium, hasFailed } = unsent;
  const said = medium ? { ...unsent, [medium.kind]: medium.uri } : unsent;
  const choice = (title: string, tone: string, onPress: () => void) => (
    <Touch label={`${title}: ${gistOf(said)}`} height={28} onPress={onPress}>
      <Text tone={tone} style={styles.choice}>
        {title}
      </Text>
    </Touch>
  );
  return (
    <View style={styles.row}>
      <Bubble said={said} isOwn>
        <View style={styles.state}>
          <Text look="note">{hasFailed ? 'Not sent' : 'Sending...'}</Text>
          <Icon
            name={hasFailed ? 'warning-circle' : 'clock'}
            size={14}
            color={hasFailed ? Colors.yellow : undefined}
          />
        </View>
      </Bubble>
      {hasFailed && (
        <View style={styles.choices}>
          {choice('Discard', 'second', () => outbox.drop(_id))}
          {choice('Send again', Colors.active, () => outbox.sendAgain(_id))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-end' },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: space.xs,
    marginTop: 'auto',
  },
  choices: { flexDirection: 'row', gap: space.xl, paddingVertical: space.xs },
  choice: { fontFamily: Fonts.medium, lineHeight: 28 },
});
