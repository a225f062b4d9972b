import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { deleteChatById, type Conversation } from '../../../services/chat';
import { useAction } from '../../../shell/act';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { confirm } from '../../../shell/ask';
import { LoadedList } from '../../../shell/LoadedList';
import { navigateToScreen, pushScreen } from '../../../shell/navigate';
import { opensIn } from '../../../shell/opens';
import { successToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { EmptyList } from '../../../ui/EmptyList';
import { IconButton } from '../../../ui/IconButton';
import { rare } from '../../../ui/icons/rare';
import { EnlargeProfile } from '../../../ui/layers/EnlargeProfile';
import { useLayer } from '../../../ui/layers/useLayer';
import { Screen } from '../../../ui/Screen';
import { SearchField } from '../../../ui/SearchField';
import { Tabs } from '../../../ui/Tabs';
import { edge, space } from '../../../ui/theme';
import { filterChats } from '../chats';
import { FindPlayerNearMe } from '../players/FindPlayerNearMe';
import { threadOf } from '../thread/threadOf';
import { chatLists } from '../useChats';
import { useSelection } from '../useSelection';
import { ChatRow, ChatRowOutlines } from './ChatRow';
import { SwipeToDelete } from './SwipeToDelete';
import { useFoundChats } from './useFoundChats';

const titles = ['Private Chats', 'Public Groups'] as const;
const icons = { 'Private Chats': rare.chats, 'Public Groups': 'users-three' } as const;
const titleAt = (id?: number) => titles[Number(id) === 1 ? 1 : 0]; // a link brings it as a text

export function ChatList({ id }: { id?: number }) {
  const user = useUser();
  const userId = user?._id ?? '';
  const { chats, search } = useFoundChats(userId);
  const nearby = useLayer();
  const [enlarged, setEnlarged] = useState<Conversation>();
  const [swiped, setSwiped] = useState<string>();

  const { setParams } = useNavigation<NavigationProp<{ ChatList: { id?: number } }, 'ChatList'>>();
  const title = titleAt(id); // in the route, so that whoever leads here decides anew
  const split = chats.data && filterChats(chats.data);
  const rows = title === 'Private Chats' ? split?.privateChats : split?.publicGroups;
  const selection = useSelection(chosen => rows?.some(({ _id }) => _id === chosen) ?? false);

  useEffect(() => {
    sendCleverTapEvent('Chat Screen Displayed');
    sendCleverTapEvent('Public Group Displayed');
  }, []);

  // What the phone holds of them goes too.
  async function deleteChats(chatId: string[]) {
    const answer = await deleteChatById({ chatId, userId });
    if (answer.ok && user) chatId.forEach(gone => threadOf(gone, user).cleared('me'));
    return answer;
  }

  const deletion = useAction(deleteChats, {
    changes: chatLists,
    done() {
      successToast('Chat deleted');
      selection.end();
    },
  });

  async function askToDelete(chatId: string[]) {
    const isSure = await confirm({
      title: 'Are you sure?',
      description: `You are about to delete the selected ${selection.isOn ? 'Chats' : 'Chat'}. Are you sure you want to continue?`,
      yes: 'Continue',
      look: 'danger',
    });
    setSwiped(undefined);
    if (isSure) deletion.run(chatId);
  }

  function findNearby() {
    sendCleverTapEvent('Find Player Clicked');
    nearby.open();
  }

  function startChat() {
    sendCleverTapEvent('New Chat Clicked');
    pushScreen('ChatFindPlayers');
  }

  function choose(chosen: (typeof titles)[number]) {
    sendCleverTapEvent('Chat Type Clicked');
    setSwiped(undefined);
    if (!selection.isOn) setParams({ id: titles.indexOf(chosen) });
  }

  function press(chat: Conversation) {
    if (swiped) setSwiped(undefined);
    else if (selection.isOn) selection.toggle(chat._id);
    else navigateToScreen('MessageBox', { id: chat._id, data: chat });
  }

  return (
    <Screen
      title="Chats"
      onBack={selection.isOn ? selection.end : opensIn('Home', 'home')}
      actions={
        <>
          <IconButton icon={rare['user-focus']} label="Find players near me" onPress={findNearby} />
          <IconButton icon="plus" label="New chat" look="accent" onPress={startChat} />
        </>
      }
      top={
        <>
          <View style={styles.search}>
            <SearchField
              label="Search chat or group"
              value={search.text}
              onChange={search.type}
              onFocus={() => sendCleverTapEvent('Chat Search Clicked')}
            />
          </View>
          <Tabs titles={titles} icons={icons} chosen={title} onChoose={choose} />
        </>
      }
      foot={
        selection.isOn && (
          <Buttons>
            <Button title="Cancel" look="outline" onPress={selection.end} />
            <Button
              title="Delete"
              look="delete"
              busy={deletion.isRunning}
              onPress={() => askToDelete(selection.ids)}
            />
          </Buttons>
        )
      }
      scroll={false}
    >
      <LoadedList
        key={title}
        of={chats}
        rows={rows}
        name="Your chats"
        idOf={({ _id }) => _id}
        gap={0}
        outline={<ChatRowOutlines />}
        empty={<EmptyList message="No messages found" />}
        bare={Boolean(rows?.length)}
        draw={chat => (
          <SwipeToDelete
            isOpen={swiped === chat._id}
            isLocked={selection.isOn}
            onChange={isOpen => setSwiped(isOpen ? chat._id : undefined)}
            onDelete={() => askToDelete([chat._id])}
          >
            <ChatRow
              chat={chat}
              userId={userId}
              isSelected={selection.isOn ? selection.ids.includes(chat._id) : undefined}
              onPress={() => press(chat)}
              onHold={() => !swiped && selection.toggle(chat._id)}
              onEnlarge={() => setEnlarged(chat)}
            />
          </SwipeToDelete>
        )}
      />
      <EnlargeProfile
        isOpen={enlarged !== undefined}
        onClose={() => setEnlarged(undefined)}
        name={enlarged?.chatname ?? ''}
        picture={enlarged?.group_profile}
      />
      <FindPlayerNearMe isOpen={nearby.isOpen} onClose={nearby.close} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { paddingTop: space.xs, paddingBottom: space.s, paddingHorizontal: edge },
});
