/*
 * Connects the app to the phone's links through `expo-linking` and React Native: the starting link
 * is read on request, later ones arrive as events.
 */
import { getLinkingURL } from 'expo-linking';
import { Linking } from 'react-native';
import type { SystemLinks } from './types';

export const systemLinks: SystemLinks = {
  getInitialLink: async () => getLinkingURL(),
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  async open(link) {
    await Linking.openURL(link);
  },
  openSettings: () => Linking.openSettings(),
};
