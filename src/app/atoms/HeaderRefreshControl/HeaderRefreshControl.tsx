import type { RefreshControlProps } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useFloatingHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { PullToRefresh } from './PullToRefresh';

/** The pull-to-refresh control of a list. The list hands it further properties of its own. */
export function HeaderRefreshControl(props: RefreshControlProps) {
  const { colors } = useTheme();
  const isUnderFloatingHeader = useFloatingHeaderHeight() > 0;
  return (
    <PullToRefresh
      // iOS has it lie on the picture that such a header floats over, Android on a disc.
      tintColor={isUnderFloatingHeader ? colors.text.overMedia : colors.deprecated_actionColor}
      colors={[colors.deprecated_actionColor]}
      progressBackgroundColor={colors.background.card}
      {...props}
    />
  );
}
