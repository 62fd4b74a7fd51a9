import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageHandle = {
  /** Runs a script in the page. Before the page has loaded, nothing happens. */
  run(script: string): void;
};

export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /**
   * The page from its `head` on. It talks to the app by `ReactNativeWebView.postMessage(text)`. Another text loads anew, and
   * phones begin the same one again when they have ended it.
   */
  html: string;
  /** By which other sites know the page. Without one it is a file, and reads files. */
  address?: string;
  onMessage: (text: string) => void;
  /** The page itself could not be loaded. */
  onError?: (reason: string) => void;
  /**
   * For a page that runs scripts of others: it reaches neither files nor the app, and decides by this which addresses
   * open in it. Without it the page is all our own, and starts faster.
   */
  mayOpen?: (address: string) => boolean;
  allowsFullscreenVideo?: boolean;
  /** Offers the video to other screens; true when left out. */
  allowsAirPlay?: boolean;
  style?: StyleProp<ViewStyle>;
};
