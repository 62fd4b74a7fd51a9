import { useWindowDimensions } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import { device } from '~/platform/device';
import type { ContentItemType } from '../contentFacts';

/** The card's share of the window's width: on phones, on upright and on lying tablets. */
type Shares = readonly [phone: number, portrait: number, landscape: number];

export const createGetShare =
  ([phone, portrait, landscape]: Shares) =>
  (isTablet: boolean, isLandscape: boolean) => {
    if (!isTablet) return phone;
    return isLandscape ? landscape : portrait;
  };

export const getSmallImagePercentageWidth = createGetShare([0.81, 0.51, 0.31]);
export const getCompactImagePercentageWidth = createGetShare([0.51, 0.3, 0.2]);
export const getProgramOrDownloadableFileAssetImagePercentageWidth = createGetShare([0.59, 0.4, 0.3]);
export const getBigImagePercentageWidth = createGetShare([0.58, 0.3, 0.2]);

/** Their big cards are a little wider than those of the other kinds. */
export const isProgramOrFile = (itemType: ContentItemType | undefined) =>
  itemType === 'program' || itemType === 'downloadableFileAsset';

function chooseGetShare(template: ThumbnailTemplates | undefined, isWider: boolean) {
  if (template === ThumbnailTemplates.SmallImage) return getSmallImagePercentageWidth;
  if (template === ThumbnailTemplates.Compact) return getCompactImagePercentageWidth;
  return isWider ? getProgramOrDownloadableFileAssetImagePercentageWidth : getBigImagePercentageWidth;
}

/** How wide a card of a row is, and how far from the next. It follows the window when that turns. */
export function useContentConditionalStyle(
  template: ThumbnailTemplates | undefined,
  isOnlyContent: boolean,
  isProgramOrDownloadableFileAsset: boolean,
) {
  const { width, height } = useWindowDimensions();
  const { margins } = useTheme();
  const { isTablet } = device;
  if (isOnlyContent && !isTablet) return { containerWidth: '100%' as const, contentMarginRight: 0 };
  const getShare = chooseGetShare(template, isProgramOrDownloadableFileAsset);
  return { containerWidth: getShare(isTablet, width > height) * width, contentMarginRight: margins.x4 };
}
