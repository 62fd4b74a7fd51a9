import type { PhotoLibrary } from './types';

/** A browser has downloads in place of photos. */
export const photoLibrary: PhotoLibrary = {
  requestPermission: async () => true,
  async savePhoto(address) {
    const link = Object.assign(document.createElement('a'), { href: address, download: 'halvora.png' });
    link.click();
  },
};
