import { device } from '~/platform/device';

export type ThumbnailSize = 'SMALL' | 'NORMAL' | 'BIG';

/** Of the texts and margins over an info card's picture: distances in px, fonts by their names. */
const layouts = {
  SMALL: {
    inset: [16, 8],
    footerGap: 4,
    titleGap: 0,
    title: 'title_S',
    text: 'body_S',
    name: 'title_S',
    fact: 'body_XS',
    nameGap: 8,
    icon: 20,
  },
  NORMAL: {
    inset: [16, 16],
    footerGap: 8,
    titleGap: 4,
    title: 'title_S',
    text: 'body_S',
    name: 'title_L',
    fact: 'body_M',
    nameGap: 16,
    icon: 22,
  },
  BIG: {
    inset: [24, 24],
    footerGap: 16,
    titleGap: 4,
    title: 'title_M',
    text: 'body_M',
    name: 'title_L',
    fact: 'body_M',
    nameGap: 16,
    icon: 22,
  },
} as const satisfies Record<ThumbnailSize, object>;

/** Tablets have room for the biggest. */
export const getInfoCardLayout = (size: ThumbnailSize) => layouts[device.isTablet ? 'BIG' : size];

export type InfoCardLayout = ReturnType<typeof getInfoCardLayout>;
