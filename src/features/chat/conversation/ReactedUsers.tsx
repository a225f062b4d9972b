/*
 * Lists the reactions to one message in a sheet, each with the person and the emoji. The presence
 * of a message opens the sheet, and a press on the user's own row runs the removal, with `onClose`
 * handed over for when it is done.
 */
import { View } from 'react-native';

import { nameOf } from '../../../rules/nameOf';
import type { ChatMessage } from '../../../services/chat';
import { useAction } from '../../../shell/act';
import { Sheet } from '../../../ui/layers/Sheet';
import { Row } from '../../../ui/Row';
import { Text } from '../../../ui/Text';
import { Face } from '../Face';
import type { Thread } from '../thread/thread';

interface Props {
  message?: ChatMessage; // closed without one
  userId: string;
  takeBack: Thread['takeBack'];
  onClose: () => void;
}

// Who has reacted with what. The user's own row takes the reaction back.
export function ReactedUsers({ message, userId, takeBack, onClose }: Props) {
  // Runs `takeBack` as an action, so the row's press only has to supply the message id and the
  // reaction.
  const removal = useAction(takeBack, { done: onClose });
  return (
    <Sheet isOpen={message !== undefined} onClose={onClose} title="Reactions">
      <View>
        {message?.reaction?.map(reaction => {
          // `user_id` holds the person, not a bare id, so the comparison needs its `_id`. That id
          // is also the row's key, which relies on one reaction per person.
          const { user_id: person, emoji } = reaction;
          const isOwn = person._id === userId;
          return (
            <Row
              key={person._id}
              title={isOwn ? 'You' : nameOf(person)}
              note={isOwn ? 'Tap to remove' : undefined}
              left={<Face name={person.firstname} picture={person.profile_url} size={28} />}
              right={<Text look="heading">{emoji}</Text>}
              onPress={isOwn ? () => removal.run(message._id, reaction) : undefined}
            />
          );
        })}
      </View>
    </Sheet>
  );
}
