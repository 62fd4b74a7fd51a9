import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { device } from '~/platform/device';
import { getNumColumns } from './columns';

type ColumnItemContainerProps = { children: ReactNode; isGridLayout?: boolean; testID?: string };

/** The place of one entry in a list of columns. The last one of a short row is as wide as those above it. */
export function ColumnItemContainer({ children, isGridLayout = false, testID }: ColumnItemContainerProps) {
  const { margins } = useTheme();
  const { width } = useWindowDimensions();
  const columns = getNumColumns(isGridLayout, device.isTablet);
  const style =
    columns > 1
      ? { flex: 0.5, maxWidth: (width - 2 * margins.x2) / columns, paddingHorizontal: margins.x2 }
      : { paddingHorizontal: margins.x4 };
  return (
    <View testID={testID} style={style}>
      {children}
    </View>
  );
}
