import { nameOf } from '../../../rules/nameOf';
import type { ConversationMember } from '../../../services/chat';
import { goBack } from '../../../shell/navigate';
import { EmptyList } from '../../../ui/EmptyList';
import { Line } from '../../../ui/Line';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { levelOf } from '../../players';
import { Portrait } from './Portrait';

// A group's administrator, as its members know them.
export const ChatUserProfile = ({ data }: { data?: ConversationMember }) => (
  <Screen title="Player Info" onBack={goBack}>
    {data ? (
      <>
        <Portrait name={nameOf(data)} picture={data.profile}>
          <Text tone="second">{levelOf(data) ?? 'Beginner'}</Text>
        </Portrait>
        <Line />
      </>
    ) : (
      <EmptyList />
    )}
  </Screen>
);
