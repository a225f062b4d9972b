import { applicationId } from 'expo-application';
import { WebView } from 'react-native-webview';

import { onOwnSite } from './onOwnSite';
import { hasEnded, listening } from './videoMessages';

export interface VideoFrameProps {
  address: string;
  onLink: (address: string) => void; // as a WebPage's
  onEnd: () => void;
}

// What the player tells its surroundings arrives in its own window here, which hands it on.
const handOn = `
  addEventListener('message', ({ data }) => ReactNativeWebView.postMessage(String(data)));
  postMessage(${JSON.stringify(listening)}, '*');
  true;`;

// The player of a video site, with its own controls. It plays only for those who say who embeds it.
export const VideoFrame = ({ address, onLink, onEnd }: VideoFrameProps) => (
  <WebView
    {...onOwnSite(address, onLink)}
    source={{ uri: address, headers: { Referer: `https://${applicationId}` } }}
    allowsInlineMediaPlayback
    allowsFullscreenVideo
    injectedJavaScript={handOn}
    onMessage={({ nativeEvent }) => hasEnded(nativeEvent.data) && onEnd()}
  />
);
