import type { StatusBarStyle } from 'react-native';
import { convertToRGBA, isColor } from 'react-native-reanimated';

/** The status bar's texts follow the colour of the header's parts: light with light ones. */
export function getStatusBarStyle(color: string, fallbackColor: string) {
  if (isColor(color)) return getStyle(color);
  console.warn(
    '[useHeaderAnimation] Invalid color supplied to getStatusBarStyle, falling back to initial color',
    color,
  );
  return getStyle(fallbackColor);
}

function getStyle(color: string): StatusBarStyle {
  return getLuminance(color) > 0.5 ? 'light-content' : 'dark-content';
}

/** From 0 for black to 1 for white, as the eye weighs it (WCAG's relative luminance). */
function getLuminance(color: string) {
  const [red, green, blue] = convertToRGBA(color).map(toLinear);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

const toLinear = (channel: number) => (channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4);
