import type { IconName } from '../content/onboarding/icons';
import type { Context } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import type { Locale } from '../graphql/schemaTypes';
import type { PictureSize } from '../media/pictures';

/** The path of each size on this back end. */
export type Image = {
  id: string;
  hasIntegratedText?: boolean;
  pathOf: (size: PictureSize, locale: Locale) => string;
};

/** A picture that the back end composes, under the key that `pictures.ts` knows it by. */
export function composedImage(key: string): Image {
  return { id: key, pathOf: size => `/media/picture/${size}/${key}.webp` };
}

const SIZES_WITH_TITLE: PictureSize[] = ['url', 'appListUrl', 'appSquarishUrl', 'webSquarishUrl'];

/** The same with its title written into it, where it is shown as a card. */
export function titledImage(key: string): Image {
  return {
    id: `${key}-titled`,
    hasIntegratedText: true,
    pathOf: (size, locale) =>
      `/media/picture/${size}/${key}${SIZES_WITH_TITLE.includes(size) ? `-${locale}` : ''}.webp`,
  };
}

/** A page of a file to download, in the language of whoever looks. */
export function filePageImage(fileKey: string, number: number): Image {
  return {
    id: `file-${fileKey}-page-${number}`,
    pathOf: (_, locale) => `/media/page/${number}/${fileKey}-${locale}.jpg`,
  };
}

export function iconImage(name: IconName) {
  return sameImageEverywhere(`icon-${name}`, `/icons/${name}.svg`);
}

export function sameImageEverywhere(id: string, path: string): Image {
  return { id, pathOf: () => path };
}

const address =
  (size: PictureSize) =>
  (image: Image, _: unknown, { publicUrl, locale }: Context) =>
    publicUrl + image.pathOf(size, locale);

export const imageResolvers: Resolvers = {
  Image: {
    url: address('url'),
    appDetailUrl: address('appDetailUrl'),
    appListUrl: address('appListUrl'),
    appListUrlWithoutText: address('appListUrlWithoutText'),
    appSquarishUrl: address('appSquarishUrl'),
    webDetailUrl: address('webDetailUrl'),
    webSquarishUrl: address('webSquarishUrl'),
    hasIntegratedText: ({ hasIntegratedText }: Image) => hasIntegratedText ?? false,
  },
};
