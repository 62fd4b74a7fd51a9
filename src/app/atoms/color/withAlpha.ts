import { processColor } from 'react-native';

/** The colour at another opacity, as "#rrggbbaa". A text that is no colour stays as it is. */
export function withAlpha(color: string, alpha: number) {
  const number = processColor(color);
  if (typeof number !== 'number') return color;
  return `#${toHex(number & 0xffffff, 6)}${toHex(Math.round(alpha * 255), 2)}`;
}

const toHex = (value: number, digits: number) => value.toString(16).padStart(digits, '0');
