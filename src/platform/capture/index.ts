import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import { asFile } from '../media/asFile';

// What a view shows now, as a multipart form takes it.
export async function captureView(view: View) {
  const address = await captureRef(view, { format: 'png', quality: 0.9 });
  const uri = address.startsWith('/') ? `file://${address}` : address; // iOS answers a bare path
  return asFile(uri, 'card.png', 'image/png');
}
