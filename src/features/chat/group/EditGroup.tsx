import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Portrait } from '../../../platform/media';
import { editGroupInfo, getChatList, type Conversation } from '../../../services/chat';
import { useAction } from '../../../shell/act';
import { PortraitSheet } from '../../../shell/PortraitSheet';
import { saveWhole } from '../../../shell/saveWhole';
import { errorToast, successToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Field } from '../../../ui/Field';
import { Icon } from '../../../ui/Icon';
import { useIsHere } from '../../../ui/layers/navigation';
import { Sheet } from '../../../ui/layers/Sheet';
import { useLayer } from '../../../ui/layers/useLayer';
import { Colors, radius } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { Face } from '../Face';
import { chatLists } from '../useChats';
import { toChats } from '../ways';

interface Props {
  group: Conversation;
  isOpen: boolean;
  onClose: () => void;
}

// The group's name and picture. What was changed outlasts a closing and a refusal; only "Cancel" drops it.
export function EditGroup({ group, isOpen, onClose }: Props) {
  const userId = useUser()?._id ?? '';
  const isHere = useIsHere();
  const sources = useLayer();
  const [typed, setTyped] = useState<string>();
  const [picked, setPicked] = useState<Portrait>();
  const name = typed ?? group.chatname ?? '';

  function end() {
    setTyped(undefined);
    setPicked(undefined);
    onClose();
  }

  // A name goes with every picture.
  const store = () =>
    saveWhole(getChatList, [userId], {
      write(chats) {
        const newest = chats.find(({ _id }) => _id === group._id)?.chatname;
        return editGroupInfo(group._id, (typed ?? newest ?? name).trim(), picked?.file);
      },
    });

  const saving = useAction(store, {
    changes: chatLists,
    done() {
      if (isHere()) toChats(group);
      end();
      successToast('Group info updated');
    },
    failed: () => errorToast('Something went wrong. Please try again'),
  });

  function save() {
    if (name.trim() === '') return errorToast('Group Name is required');
    saving.run();
  }

  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title="Edit Group"
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" disabled={saving.isRunning} onPress={end} />
          <Button title="Save" busy={saving.isRunning} onPress={save} />
        </Buttons>
      }
    >
      <Touch
        label="Replace the group's picture"
        disabled={saving.isRunning}
        onPress={sources.open}
        style={styles.picture}
      >
        <Face name={name} picture={picked?.uri ?? group.group_profile} size={96} />
        <View style={styles.camera}>
          <Icon name="camera" size={18} />
        </View>
      </Touch>
      <Field
        label="Group Name"
        placeholder="Enter Group Name"
        autoCorrect={false}
        editable={!saving.isRunning}
        value={name}
        onChange={setTyped}
      />
      <PortraitSheet
        title="Group picture"
        isOpen={sources.isOpen}
        onClose={sources.close}
        onPick={setPicked}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  camera: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    padding: 6,
    borderWidth: 2,
    borderColor: Colors.bluebg,
    borderRadius: radius.round,
    backgroundColor: Colors.active,
  },
});
