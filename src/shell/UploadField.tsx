import { use, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { pickMedia, type PickedMedium } from '../platform/media';
import { FieldFrame, FieldsWait } from '../ui/FieldFrame';
import { useFocusable, type Focusable } from '../ui/focusable';
import { Icon } from '../ui/Icon';
import { IconButton } from '../ui/IconButton';
import { rare } from '../ui/icons/rare';
import { Picture } from '../ui/Picture';
import { Spinner } from '../ui/Spinner';
import { Text } from '../ui/Text';
import { Colors, radius, space } from '../ui/theme';
import { Touch } from '../ui/Touch';
import { errorToast } from './toast';
import { repeatUpload, startUpload, stateOf, withoutAttempt, type EditUpload, type Upload } from './upload';

interface Props {
  label: string;
  kind: PickedMedium['kind'];
  folder: string;
  fileName: string; // what it is called once it is stored
  value: Upload;
  onEdit: EditUpload;
  error?: string;
  ref?: Ref<Focusable>;
}

// A file is uploaded as soon as it is chosen.
export function UploadField({ label, kind, folder, fileName, value, onEdit, error, ref }: Props) {
  const button = useFocusable(ref);
  const waits = use(FieldsWait);
  const state = stateOf(value);

  async function choose() {
    const picked = await pickMedia(kind);
    if (picked?.kind === kind) startUpload(picked, folder, onEdit);
    else if (picked) errorToast(`Please choose a ${kind === 'image' ? 'picture' : 'video'}.`);
  }

  const failure = `${label} was not uploaded. ${value.failure ?? 'The app was closed meanwhile.'}`;
  return (
    <FieldFrame label={label} error={state === 'failed' ? failure : error}>
      <Touch ref={button} label={`Choose file: ${label}`} height={28} disabled={waits} onPress={choose}>
        <View style={styles.choose}>
          <Text>Choose file</Text>
        </View>
      </Touch>
      <View aria-live="polite" collapsable={false} style={styles.state}>
        {state === 'running' && (
          <>
            <Spinner size={20} />
            <Text tone="second">Uploading …</Text>
          </>
        )}
        {state === 'failed' && (
          <Touch
            label={`Try Again: ${label}`}
            height={20}
            disabled={waits}
            onPress={() => repeatUpload(value, onEdit) || choose()}
          >
            <Text tone={Colors.active}>Try Again</Text>
          </Touch>
        )}
        {state === 'done' && (
          <>
            {kind === 'image' ? (
              <Picture source={value.address} width={28} height={28} round={radius.cell} />
            ) : (
              <Icon name={rare['video-camera']} size={20} />
            )}
            <Text lines={1} style={styles.name}>
              {fileName}
            </Text>
          </>
        )}
      </View>
      {state !== 'none' && (
        <IconButton
          icon="x"
          label={`Remove ${label}`}
          size={18}
          disabled={waits}
          onPress={() => onEdit(now => (now.attempt ? withoutAttempt(now) : {}))}
        />
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  choose: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.cell,
    backgroundColor: Colors.opwhite1,
  },
  state: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s, marginLeft: space.xs },
  name: { flexShrink: 1 },
});
