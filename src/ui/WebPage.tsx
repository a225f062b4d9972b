import type { Ref } from 'react';
import { WebView } from 'react-native-webview';

import { onOwnSite } from './onOwnSite';
import { Colors } from './theme';

// Steps through the pages that the reader has opened.
export interface WebPageSteps {
  goBack: () => void;
  goForward: () => void;
}

export interface WebPageProps {
  title: string; // spoken
  address: string;
  onLink: (address: string) => void; // pressed, to another site or app. A browser's frame can't tell
  onFail: () => void; // what came in the page's place is not for the reader
  ref?: Ref<WebPageSteps>;
}

export const WebPage = ({ title, address, onLink, onFail, ref }: WebPageProps) => (
  <WebView<object> // the library's own default allows no property
    {...onOwnSite(address, onLink)}
    ref={ref as Ref<WebView<object>>}
    aria-label={title}
    source={{ uri: address }}
    onError={onFail}
    onHttpError={onFail}
    style={{ backgroundColor: Colors.bluebg }}
  />
);
