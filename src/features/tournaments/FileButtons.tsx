/*
 * Loads a PDF through the caller's load and passes its bytes to sharePdf or to keepPdf, one button
 * for each. Both go through useFile, which checks the bytes first and gives a failed load, a
 * broken file and a failed hand-over each their own message. A button is disabled while its own
 * action runs; the other stays free.
 */
import { StyleSheet, View } from 'react-native';

import { keepPdf, sharePdf } from '../../platform/print';
import type { ApiResult } from '../../services/apiResult';
import { useAction } from '../../shell/act';
import { tell } from '../../shell/ask';
import { successToast } from '../../shell/toast';
import { IconButton } from '../../ui/IconButton';
import { rare } from '../../ui/icons/rare';
import { isWholePdf } from './isWholePdf';

interface Props {
  load: () => Promise<ApiResult<Uint8Array<ArrayBuffer>>>;
  prefix: string; // of the file's name
}

// Shares or keeps a PDF that the services make.
export function FileButtons({ load, prefix }: Props) {
  const sharing = useFile(load, bytes => sharePdf(bytes, prefix + Date.now()));
  // The toast depends on what keepPdf resolves to: a falsy answer passes in silence.
  const keeping = useFile(load, async bytes => {
    if (await keepPdf(bytes, prefix + Date.now())) successToast('PDF Downloaded successfully');
  });
  return (
    <View style={styles.buttons}>
      <IconButton icon="whatsapp-logo" label="Share" disabled={sharing.isRunning} onPress={sharing.run} />
      <IconButton
        icon={rare['download-simple']}
        label="Download"
        disabled={keeping.isRunning}
        onPress={keeping.run}
      />
    </View>
  );
}

const useFile = (load: Props['load'], handOver: (bytes: Uint8Array<ArrayBuffer>) => Promise<unknown>) =>
  useAction(() => load(), {
    // The catch covers only the hand-over, so an error there is logged and told, and does not
    // leave this callback as a rejection.
    done: bytes =>
      isWholePdf(bytes)
        ? handOver(bytes).catch(error => {
            console.error('A PDF could not be handed over', error);
            return tell('Could not save or open the file.', 'Error');
          })
        : tell('Error processing PDF file.', 'Error'),
    failed: () => tell('Error downloading PDF. Please try again.', 'Error'),
  });

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 20 } });
