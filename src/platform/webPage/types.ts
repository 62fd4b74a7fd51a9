import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageHandle = {
  /** Runs a script in the page. Before the page has loaded, nothing happens. */
  run(script: string): void;
};

export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /** The page from its `head` on. It talks to the app by `ReactNativeWebView.postMessage(text)`. Another text loads anew. */
  html: string;
  onMessage: (text: string) => void;
  /** The page itself could not be loaded. */
  onError?: (reason: string) => void;
  allowsFullscreenVideo?: boolean;
  style?: StyleProp<ViewStyle>;
};
