import { Linking } from 'react-native';
import type { SystemLinks } from './types';

export const systemLinks: SystemLinks = {
  getInitialLink: () => Linking.getInitialURL(),
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: link => Linking.canOpenURL(link),
  async open(link) {
    await Linking.openURL(link);
  },
  openSettings: () => Linking.openSettings(),
};
