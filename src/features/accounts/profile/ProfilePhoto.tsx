/*
 * Shows the user's photo as a button and lets it be enlarged or replaced. Two layers hold the open
 * state, one for the large picture and one for the sheet that offers a new one. A picked file goes
 * from the sheet to the upload, and the saved answer is then laid over the user's record. While
 * the upload runs, a spinner covers the photo.
 */
import { StyleSheet, View } from 'react-native';

import { noteReplacedPicture } from '../../../platform/pictures/replaced';
import { nameOf } from '../../../rules/nameOf';
import { uploadPicture, type User } from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { PortraitSheet } from '../../../shell/PortraitSheet';
import { errorToast } from '../../../shell/toast';
import { Avatar } from '../../../ui/Avatar';
import { IconButton } from '../../../ui/IconButton';
import { EnlargeProfile } from '../../../ui/layers/EnlargeProfile';
import { useLayer } from '../../../ui/layers/useLayer';
import { Spinner } from '../../../ui/Spinner';
import { Colors, moveTime } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { changeUser } from './changeUser';

interface Props {
  user: User;
  canUpload: boolean;
}

/**
 * Shared by the touch area, the avatar and the cover that waits on top of it. The cover's radius
 * is size / 2 = 42, which makes it a circle.
 */
const size = 84;

// Pressed, it shows large, with the ways to replace it before it.
export function ProfilePhoto({ user, canUpload }: Props) {
  const sources = useLayer();
  const large = useLayer();

  // The user's record changes only after the upload has succeeded, so a failed one leaves the old
  // picture in place.
  const upload = useAction(uploadPicture, {
    done(saved) {
      // A new picture can come back under the very address of the old one. The address then shows
      // no difference, so the replacement has to be noted apart. Without an earlier picture there
      // is nothing to note.
      if (user.profile_url && saved.profile_url === user.profile_url) noteReplacedPicture(user.profile_url);
      changeUser(user._id, saved);
    },
    failed: () => errorToast('Failed to upload image. Please try again.'),
  });

  // One after the other, or the browser's Back would take them for one.
  function press() {
    // Without a picture there is nothing to enlarge, so the sheet opens at once and alone.
    if (!user.profile_url) return sources.open();
    large.open();
    setTimeout(sources.open, moveTime);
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
        name={nameOf(user)}
        picture={user.profile_url}
      />
      <PortraitSheet
        title="Your photo"
        isOpen={sources.isOpen}
        onClose={sources.close}
        onPick={({ file }) => upload.run(file)}
      />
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
