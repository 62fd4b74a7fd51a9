import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useTheme } from 'styled-components/native';

/** The pull-to-refresh control of a list. The list hands it further properties of its own. */
export function HeaderRefreshControl(props: RefreshControlProps) {
  const { colors } = useTheme();
  return (
    <RefreshControl
      tintColor={colors.deprecated_actionColor}
      colors={[colors.deprecated_actionColor]}
      progressBackgroundColor={colors.background.card}
      {...props}
    />
  );
}
