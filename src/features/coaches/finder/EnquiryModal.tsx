/*
 * Asks the player once whether coaching interests them, and sends the enquiry on "Yes". Whether to
 * show depends on two things: the service's word on an earlier enquiry and a local flag for this
 * visit. Either answer sets the flag, but "Yes" does so only after the request succeeded, so a
 * failed one leaves the prompt up for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCoachingEnqSent, postCoachEnquiry } from '../../../services/coaching';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { useServiceQuery } from '../../../shell/load';
import { successToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/Text';
import { Colors, edge, height, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

// What a list keeps free at its end, so that the prompt covers nothing for good.
export const promptRoom = 96;

// Floats over the finder until the player has said "Yes". "No" holds for this visit.
export function EnquiryModal() {
  const userId = useUser()?._id ?? '';
  const { data: hasEnquired } = useServiceQuery(getCoachingEnqSent, [userId]);
  const [isAnswered, setAnswered] = useState(false);

  // The query named in changes is the one this request makes out of date. The flag set in done
  // hides the prompt at once, without waiting for that query's new answer.
  const confirm = useAction(postCoachEnquiry, {
    changes: [keyOf(getCoachingEnqSent)],
    done() {
      setAnswered(true);
      successToast('Your enquiry has been sent successfully.\nWe will contact you soon.');
    },
  });

  // Strictly false: hasEnquired is undefined until an answer is there, and the prompt must not
  // flash up for a player who has enquired before.
  if (isAnswered || hasEnquired !== false) return null;
  return (
    <View role="group" aria-label="Enquiry" style={styles.prompt}>
      <Icon name="headset" size={28} />
      <View style={styles.words}>
        <Text look="strong">Enquiry</Text>
        <Text look="note" tone="second">
          Interested in coaching?
        </Text>
      </View>
      <View style={styles.yes}>
        <Button title="Yes" busy={confirm.isRunning} onPress={() => confirm.run(userId)} />
      </View>
      <Touch onPress={() => setAnswered(true)} style={styles.no}>
        <Text look="strong">No</Text>
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: {
    position: 'absolute',
    left: edge,
    right: edge,
    bottom: space.m,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderWidth: 1,
    borderRadius: radius.card,
    borderColor: Colors.line,
    backgroundColor: Colors.bluebg,
  },
  words: { flex: 1 },
  yes: { width: 64 },
  no: { width: height.touch, height: height.touch, alignItems: 'center', justifyContent: 'center' },
});
