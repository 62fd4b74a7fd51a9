import type { IconName } from '../content/onboarding/icons';
import type { Context } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import type { PictureSize } from '../media/pictures';

/** The path of each size on this back end. */
export type Image = { id: string; pathOf: (size: PictureSize) => string };

/** A picture that the back end composes, under the key that `pictures.ts` knows it by. */
export function composedImage(key: string): Image {
  return { id: key, pathOf: size => `/media/picture/${size}/${key}.jpg` };
}

export function iconImage(name: IconName) {
  return sameImageEverywhere(`icon-${name}`, `/icons/${name}.svg`);
}

export function sameImageEverywhere(id: string, path: string): Image {
  return { id, pathOf: () => path };
}

const address =
  (size: PictureSize) =>
  (image: Image, _: unknown, { publicUrl }: Context) =>
    publicUrl + image.pathOf(size);

export const imageResolvers: Resolvers = {
  Image: {
    url: address('url'),
    appDetailUrl: address('appDetailUrl'),
    appListUrl: address('appListUrl'),
    appListUrlWithoutText: address('appListUrlWithoutText'),
    appSquarishUrl: address('appSquarishUrl'),
    webDetailUrl: address('webDetailUrl'),
    webSquarishUrl: address('webSquarishUrl'),
    hasIntegratedText: () => false,
  },
};
