/*
 * Turns whichever of the four size props it gets into the height or width of an empty view. Units
 * are multiplied by the theme's `x1`, so 3 units of 4 px give 12 px.
 */
import { View } from 'react-native';
import { useTheme } from 'styled-components/native';

/** An empty box: px, or a count of the theme's spacing units. */
type SpacerProps =
  { vertical: number } | { horizontal: number } | { verticalUnit: number } | { horizontalUnit: number };

export function Spacer(size: SpacerProps) {
  const unit = useTheme().margins.x1;
  // Tests for the key and not the value, so a size of 0 still takes its own branch.
  if ('vertical' in size) return <View style={{ height: size.vertical }} />;
  if ('horizontal' in size) return <View style={{ width: size.horizontal }} />;
  if ('verticalUnit' in size) return <View style={{ height: size.verticalUnit * unit }} />;
  return <View style={{ width: size.horizontalUnit * unit }} />;
}
