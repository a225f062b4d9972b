import { StyleSheet, View } from 'react-native';

import { pickPortrait } from '../../../platform/media';
import { noteReplacedPicture } from '../../../platform/pictures/replaced';
import { uploadPicture, type User } from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { offerSettings } from '../../../shell/offerSettings';
import { errorToast } from '../../../shell/toast';
import { Avatar } from '../../../ui/Avatar';
import { Button } from '../../../ui/Button';
import { IconButton } from '../../../ui/IconButton';
import { EnlargeProfile } from '../../../ui/layers/EnlargeProfile';
import { Sheet } from '../../../ui/layers/Sheet';
import { useLayer } from '../../../ui/layers/useLayer';
import { Spinner } from '../../../ui/Spinner';
import { Colors, moveTime } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { changeUser } from './changeUser';

interface Props {
  user: User;
  canUpload: boolean;
}

const size = 84;

// Pressed, it shows large, with the ways to replace it before it.
export function ProfilePhoto({ user, canUpload }: Props) {
  const sources = useLayer();
  const large = useLayer();

  const upload = useAction(uploadPicture, {
    done(saved) {
      if (user.profile_url && saved.profile_url === user.profile_url) noteReplacedPicture(user.profile_url);
      changeUser(user._id, saved);
    },
    failed: () => errorToast('Failed to upload image. Please try again.'),
  });

  // One after the other, or the browser's Back would take them for one.
  function press() {
    if (!user.profile_url) return sources.open();
    large.open();
    setTimeout(sources.open, moveTime);
  }

  async function replace(source: 'library' | 'camera') {
    try {
      const photo = await pickPortrait(source);
      if (!photo) return;
      if (photo === 'blocked')
        return offerSettings('Camera permission is blocked. Please enable it in settings.');
      sources.close();
      upload.run(photo);
    } catch (error) {
      console.warn('The picture could not be read', error);
      errorToast('Failed to upload image. Please try again.');
    }
  }

  return (
    <View>
      <Touch label="Your photo" width={size} height={size} onPress={press}>
        <Avatar name={user.firstname} picture={user.profile_url} size={size} />
        {upload.isRunning && (
          <View style={styles.waiting}>
            <Spinner />
          </View>
        )}
      </Touch>
      {canUpload && (
        <View style={styles.camera}>
          <IconButton
            icon="camera"
            label="Replace your photo"
            look="accent"
            size={28}
            onPress={sources.open}
          />
        </View>
      )}
      <EnlargeProfile
        isOpen={large.isOpen}
        onClose={large.close}
        name={`${user.firstname} ${user.lastname}`}
        picture={user.profile_url}
      />
      <Sheet isOpen={sources.isOpen} onClose={sources.close} title="Your photo" hasCloseIcon>
        <Button title="Choose from Library" onPress={() => replace('library')} />
        <Button title="Upload from Camera" look="outline" onPress={() => replace('camera')} />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  camera: { position: 'absolute', right: -4, bottom: -4 },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: Colors.mask,
  },
});
