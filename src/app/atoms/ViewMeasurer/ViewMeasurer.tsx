import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';

type Size = { width: number; height: number };

type ViewMeasurerProps = {
  aspectRatio?: number;
  /** Spares the first measurement where the width is known. Needs `aspectRatio`. */
  initialViewWidth?: number;
  enabled: boolean;
  style?: StyleProp<ViewStyle>;
  children: (size?: Size) => ReactNode;
};

/** Measures itself once for each size of the window, and from then on has that size and gives it to its children. */
export function ViewMeasurer({ aspectRatio, initialViewWidth, enabled, style, children }: ViewMeasurerProps) {
  const window = useWindowDimensions();
  const isFocused = useIsFocused();
  const windowKey = `${window.width}x${window.height}`;
  const [measurement, setMeasurement] = useState<{ size: Size; windowKey: string } | undefined>(() =>
    initialViewWidth && aspectRatio
      ? { size: { width: initialViewWidth, height: initialViewWidth / aspectRatio }, windowKey }
      : undefined,
  );

  // A covered screen may be laid out anyhow, so it is measured again when it returns. The last size holds until
  // another one is reported: a view that is as large in the new window reports none.
  const isMeasured = !!measurement && (measurement.windowKey === windowKey || !isFocused);

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const { width, height } = layout;
    const fits = Math.round(width) <= Math.round(window.width) && Math.round(height) <= Math.round(window.height);
    if (!isMeasured && width && height && fits) setMeasurement({ size: { width, height }, windowKey });
  }

  if (!enabled) return <View style={style}>{children()}</View>;
  return (
    <View style={[isMeasured && measurement.size, style, { aspectRatio }]} onLayout={measure}>
      {children(measurement?.size)}
    </View>
  );
}
