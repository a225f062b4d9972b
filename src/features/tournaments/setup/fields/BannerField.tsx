import { StyleSheet, View } from 'react-native';

import type { FormFile } from '../../../../services/form';
import { uploadMedia } from '../../../../services/uploads';
import { useAction } from '../../../../shell/act';
import { tell } from '../../../../shell/ask';
import { errorToast } from '../../../../shell/toast';
import { FieldLabel } from '../../../../ui/FieldFrame';
import { Icon } from '../../../../ui/Icon';
import { MediaViewer } from '../../../../ui/layers/MediaViewer';
import { useLayer } from '../../../../ui/layers/useLayer';
import { Photo } from '../../../../ui/Photo';
import { Spinner } from '../../../../ui/Spinner';
import { Text } from '../../../../ui/Text';
import { Colors, radius, space } from '../../../../ui/theme';
import { Touch } from '../../../../ui/Touch';
import { pickBanner } from '../../pickBanner';
import type { Setup } from '../useSetup';
import { Tile } from './Tile';

export function useBanner({ change }: Setup) {
  const upload = useAction((file: FormFile) => uploadMedia(file, 'chats/images'), {
    done: tournament_banner_img => change({ tournament_banner_img }),
    failed: ({ message }) => errorToast(`The banner was not uploaded. ${message}`),
  });

  async function choose() {
    if (upload.isRunning) return;
    const picked = await pickBanner();
    if (picked) upload.run(picked.file);
  }

  return { choose, isRunning: upload.isRunning };
}

interface Props {
  form: Setup;
  banner: ReturnType<typeof useBanner>;
}

export function BannerField({ form: { values, changes }, banner }: Props) {
  const uri = values.tournament_banner_img;
  const preview = useLayer();
  return (
    <View style={styles.field}>
      <View style={styles.head}>
        <FieldLabel label="Tournament Banner Image" />
        <Touch height={20} onPress={uri ? preview.open : () => tell('No Image Found')}>
          <Text tone={Colors.active}>Preview</Text>
        </Touch>
      </View>
      <Tile
        title={changes.tournament_banner_img ? 'Banner Image Uploaded Successfully' : 'Upload Banner'}
        left={
          <View style={styles.picture}>
            {banner.isRunning ? <Spinner size={20} /> : <Icon name="plus" size={20} />}
            {uri !== '' && !banner.isRunning && <Photo source={uri} style={StyleSheet.absoluteFill} />}
          </View>
        }
        onPress={banner.choose}
      />
      <MediaViewer medium={preview.isOpen ? { kind: 'image', uri } : undefined} onClose={preview.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.xs + 2 },
  head: { zIndex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  picture: {
    width: 50,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.cell,
    backgroundColor: Colors.opwhite,
  },
});
