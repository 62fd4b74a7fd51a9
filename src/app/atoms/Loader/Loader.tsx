import { useLingui } from '@lingui/react';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useTheme } from 'styled-components/native';

type LoaderProps = ActivityIndicatorProps & {
  /** For a surface in the theme's action colour. */
  inverseColor?: boolean;
};

/** The spinner inside a page's content. */
export function Loader({ color, inverseColor, ...props }: LoaderProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const ownColor = inverseColor ? colors.deprecated_mono01 : colors.deprecated_actionColor;
  return <ActivityIndicator accessibilityLabel={i18n._('Loading')} color={color ?? ownColor} {...props} />;
}
