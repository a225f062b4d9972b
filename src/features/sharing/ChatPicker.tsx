import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getUserSkillLevelRatingByGame } from '../../rules/skills';
import { toggled } from '../../rules/toggled';
import type { Conversation } from '../../services/chat';
import { Loaded } from '../../shell/Loaded';
import type { Shared } from '../../shell/share';
import { errorToast } from '../../shell/toast';
import { answers } from '../../store/answers';
import { Avatar } from '../../ui/Avatar';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { Checkbox } from '../../ui/Checkbox';
import { EmptyList } from '../../ui/EmptyList';
import { Sheet } from '../../ui/layers/Sheet';
import { List } from '../../ui/List';
import { Outlines } from '../../ui/Outlines';
import { Pressable } from '../../ui/Pressable';
import { RatingBadge } from '../../ui/RatingBadge';
import { SearchField } from '../../ui/SearchField';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';
import { membersOf, partnerIn, pictureOf, titleOf } from '../chat';
import { found, kinds } from './chats';
import { sendShare } from './sendShare';
import { tellSent } from './tellSent';
import { useShareChats } from './useShareChats';

interface Props {
  kind: keyof typeof kinds;
  item: Shared;
  userId: string;
  onClose: () => boolean; // whether it was open still
}

// Ticks survive a search and a step back. A share that failed for some keeps those.
export function ChatPicker({ kind, item, userId, onClose }: Props) {
  const chats = useShareChats(kind, userId);
  const [search, setSearch] = useState('');
  const tickedBefore = ['ticked', kind, item.url];
  const [ticked, setTicked] = useState(() => answers.getQueryData<string[]>(tickedBefore) ?? []);
  const [isSending, setSending] = useState(false);

  function tick(ids: string[]) {
    setTicked(ids);
    answers.setQueryData(tickedBefore, ids);
  }

  const toggle = (id: string) => tick(toggled(ticked, id));

  function cancel() {
    tick([]);
    onClose();
  }

  async function send() {
    setSending(true);
    const { missed, failure } = await sendShare(item, ticked, userId);
    setSending(false);
    tick(missed);
    if (failure) return errorToast(failure.message);
    tellSent(onClose());
  }

  return (
    <Sheet
      title="Share"
      subtitle={kinds[kind].heading}
      height={0.67}
      scroll={false}
      onClose={onClose}
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={cancel} />
          <Button title="Share" disabled={ticked.length === 0} busy={isSending} onPress={send} />
        </Buttons>
      }
    >
      <SearchField value={search} onChange={setSearch} />
      <Loaded of={chats} name="Your chats" outline={<Outlines />} empty={<EmptyList />}>
        {all => (
          <List
            rows={found(all, search, userId)}
            idOf={({ _id }) => _id}
            empty={<EmptyList />}
            gap={space.s}
            bare
            draw={chat => (
              <ChatRow
                chat={chat}
                userId={userId}
                isTicked={ticked.includes(chat._id)}
                onPress={() => toggle(chat._id)}
              />
            )}
          />
        )}
      </Loaded>
    </Sheet>
  );
}

interface RowProps {
  chat: Conversation;
  userId: string;
  isTicked: boolean;
  onPress: () => void;
}

function ChatRow({ chat, userId, isTicked, onPress }: RowProps) {
  const partner = partnerIn(chat, userId);
  const name = titleOf(chat, userId);
  const members = membersOf(chat).length;
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.row}>
      <Avatar name={name} picture={pictureOf(chat, userId)} size={55} />
      <View style={styles.words}>
        <Text look="strong" lines={1}>
          {name}
        </Text>
        {chat.is_group ? (
          <Text look="note" tone="third">{`${members} Participants`}</Text>
        ) : (
          <RatingBadge rating={getUserSkillLevelRatingByGame('padel', partner?.skill_level_new)?.minRating} />
        )}
      </View>
      <View>
        <Checkbox label={name} isTicked={isTicked} onChange={onPress}>
          {null}
        </Checkbox>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.xs },
});
