import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { User } from '../../../services/accounts';
import type { Conversation, ConversationMember } from '../../../services/chat';
import { Loaded } from '../../../shell/Loaded';
import { goBack } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { EmptyList } from '../../../ui/EmptyList';
import { IconButton } from '../../../ui/IconButton';
import { useBackFirst } from '../../../ui/layers/useBackFirst';
import { useLayer } from '../../../ui/layers/useLayer';
import { List } from '../../../ui/List';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import { SearchField } from '../../../ui/SearchField';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { searchPlayers, usePicks } from '../../players';
import { administers, listedMembersOf } from '../chats';
import { useConversation, type OfConversation } from '../useConversation';
import { AddMembers } from './AddMembers';
import { EditGroup } from './EditGroup';
import { GroupOptions } from './GroupOptions';
import { MemberRow } from './MemberRow';
import { Portrait } from './Portrait';
import { useRemoval } from './useMembers';

export function ChatGroupProfile({ id, data, isSupport = false }: OfConversation) {
  const user = useUser();
  const group = useConversation({ id, data, isSupport });
  if (group.data && user) return <GroupInfo group={group.data} user={user} isSupport={isSupport} />;
  return (
    <Screen title="Group Info" onBack={goBack}>
      <Loaded of={{ ...group, data: undefined }} name="The group" outline={<Outlines />}>
        {() => null}
      </Loaded>
    </Screen>
  );
}

const head = { _id: 'head' } as ConversationMember;

function GroupInfo({ group, user, isSupport }: { group: Conversation; user: User; isSupport: boolean }) {
  const isAdmin = administers(group, user._id);
  const editing = useLayer();
  const adding = useLayer();
  const [search, setSearch] = useState('');
  const [isTicking, setTicking] = useState(false);
  const ticked = usePicks<ConversationMember>(Infinity);
  const removal = useRemoval(group, user);

  function stopTicking() {
    setTicking(false);
    ticked.clear();
  }
  useBackFirst(isTicking, stopTicking);

  const found = searchPlayers(listedMembersOf(group, user._id), search);
  const top = (
    <View style={styles.head}>
      <Portrait name={group.chatname ?? ''} picture={group.group_profile}>
        {Boolean(group.members_length) && (
          <Text tone="second">{`Group - ${group.members_length} members`}</Text>
        )}
      </Portrait>
      <SearchField label="Search group members" value={search} onChange={setSearch} />
      <Section title="Members List" />
    </View>
  );

  const foot = isTicking ? (
    <Buttons>
      <Button title="Cancel" look="outline" onPress={stopTicking} />
      <Button
        title="Remove"
        look="delete"
        disabled={ticked.players.length === 0}
        busy={removal.isRunning}
        onPress={() => removal.ask(ticked.players)}
      />
    </Buttons>
  ) : (
    <Buttons>
      <Button title="Edit Members" look="outline" onPress={() => setTicking(true)} />
      <Button title="Add Members" onPress={adding.open} />
    </Buttons>
  );

  return (
    <Screen
      title="Group Info"
      onBack={isTicking ? stopTicking : goBack}
      actions={
        isAdmin && (
          <IconButton icon="pencil-simple" label="Edit" color={Colors.active} onPress={editing.open} />
        )
      }
      foot={isAdmin && foot}
      scroll={false}
    >
      <List
        rows={[head, ...found]}
        idOf={({ _id }) => _id}
        gap={0}
        draw={member =>
          member === head ? (
            top
          ) : (
            <MemberRow
              member={member}
              group={group}
              userId={user._id}
              isSupport={isSupport}
              ticked={isTicking && isAdmin ? ticked : undefined}
            />
          )
        }
        foot={
          <>
            {search !== '' && found.length === 0 && <EmptyList />}
            <GroupOptions group={group} user={user} isSupport={isSupport} />
          </>
        }
      />
      {isAdmin && <EditGroup group={group} isOpen={editing.isOpen} onClose={editing.close} />}
      {isAdmin && <AddMembers group={group} user={user} isOpen={adding.isOpen} onClose={adding.close} />}
    </Screen>
  );
}

const styles = StyleSheet.create({ head: { gap: space.m } });
