/*
 * Records an enquiry for the selected session and opens a WhatsApp chat with the coach if there is
 * a number. Both start on one press, and neither waits for the other. The outcome of the recording
 * comes back through the action: a failure stays above the button until the next valid press, and
 * success is announced only if no chat was opened.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { nameOf } from '../../../rules/nameOf';
import type { User } from '../../../services/accounts';
import { OUTCOME_UNKNOWN, type Failed } from '../../../services/apiResult';
import { applyProgramEnquiry, type CoachingProgram, type ProgramSession } from '../../../services/coaching';
import { useAction } from '../../../shell/act';
import { errorToast, successToast } from '../../../shell/toast';
import { openWhatsApp } from '../../../shell/whatsApp';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';

interface Props {
  program: CoachingProgram;
  session?: ProgramSession; // the selected one
}

export function EnquireNow({ program, session }: Props) {
  const user = useUser();
  // No toast: that would be gone before the player is back from WhatsApp.
  const [failure, setFailure] = useState<Failed>();
  const enquiry = useAction(enquire, {
    done() {
      if (!program.coach?.mobileno) successToast('Your enquiry has been sent successfully.'); // nothing else has shown it
    },
    failed: setFailure,
  });

  // A missing session is caught before the old failure is cleared, so that message stays until
  // there is a new attempt.
  function press() {
    if (!session) return errorToast('Please select a session.');
    setFailure(undefined);
    if (user) enquiry.run(user, program, session);
  }

  // With an unknown outcome the enquiry may have arrived after all, so the text doesn't claim that
  // it failed. A programme without sessions has nothing to select, hence the disabled button.
  return (
    <View style={styles.foot}>
      {failure && (
        <Text role="alert" tone={Colors.toastError}>
          {failure.code === OUTCOME_UNKNOWN
            ? 'Your enquiry may not have been recorded.'
            : 'Your enquiry was not recorded.'}{' '}
          {failure.message}
        </Text>
      )}
      <Button
        title="Enquire Now"
        busy={enquiry.isRunning}
        disabled={!program.sessions?.length}
        onPress={press}
      />
    </View>
  );
}

const handOver = 1000; // while WhatsApp opens, a second press is the same one

// WhatsApp doesn't wait for the answer: it opens whatever that is.
async function enquire(user: User, { _id, title, coach }: CoachingProgram, session: ProgramSession) {
  // Deliberately not awaited: the request is under way while WhatsApp opens.
  const answer = applyProgramEnquiry({ program_id: _id, session_id: session._id, user_id: user._id });
  if (coach?.mobileno) {
    openWhatsApp(
      `+91${coach.mobileno}`,
      `Hi ${coach.name},\nI'm ${nameOf(user)}.\nI'm interested in the ${title} for ${session.title} session.\n` +
        'I would like to know more about it.',
    );
  }
  // Keeps the button busy for at least a second. An answer after 200 ms is held back until then;
  // one that takes 3 seconds keeps it busy for 3.
  await new Promise(resolve => setTimeout(resolve, handOver));
  return answer;
}

const styles = StyleSheet.create({ foot: { gap: space.s } });
