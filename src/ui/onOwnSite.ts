import type { WebViewProps } from 'react-native-webview';

const siteOf = (address: string) => /^https?:\/\/([^/?#]+)/i.exec(address)?.[1]?.toLowerCase();

// For a phone's web view: a pressed link to another site or app is handed over, and no page opens an app by itself.
export const onOwnSite = (address: string, onLink: (address: string) => void): WebViewProps => ({
  originWhitelist: ['*'], // what is not listed here, the package opens in other apps
  setSupportMultipleWindows: false,
  onShouldStartLoadWithRequest({ url, navigationType, loading }) {
    const isPressed = navigationType ? navigationType === 'click' : !loading; // Android tells no type
    if (!isPressed) return /^(https?|about|data|blob):/i.test(url);
    if (siteOf(url) === siteOf(address)) return true;
    onLink(url);
    return false;
  },
});
