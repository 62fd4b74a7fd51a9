import { useWindowDimensions } from 'react-native';
import { device } from '~/platform/device';

/** Size in px of the banner at the top of a detail page. */
export function useBannerDimensions() {
  const window = useWindowDimensions();
  return { width: window.width, height: getBannerHeight(window, device.isTablet) };
}

export function getBannerHeight({ width, height }: { width: number; height: number }, isTablet: boolean) {
  if (!isTablet) return Math.round(width / 0.77);
  return height < width ? Math.round(width / 2) : width;
}
