/*
 * Lays out tabs side by side on a panel and reports presses to its owner. It holds no state: the
 * highlighted tab is the one whose key equals `selectedTabKey`, so the highlight moves once the
 * owner answers `onChange` with a new key.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { tabKeys } from '~/app/atoms/AppPressable/arrowKeys';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import { TabItem, type TabTitle } from './TabItem';

type ButtonTabListProps<Key extends string> = {
  /** A title without a text needs a label. */
  tabList: readonly { key: Key; title: TabTitle; accessibilityLabel?: string }[];
  /**
   * When it is left out or equals no entry's key, no tab is highlighted.
   */
  selectedTabKey?: Key;
  /** Also called with the key that is selected already. */
  onChange: (key: Key) => void;
  style?: StyleProp<ViewStyle>;
};

/** A few tabs of equal width on a raised panel. */
export function ButtonTabList<Key extends string>({
  tabList,
  selectedTabKey,
  onChange,
  style,
}: ButtonTabListProps<Key>) {
  return (
    <Panel accessibilityRole="tablist" {...tabKeys} style={style}>
      {tabList.map(({ key, title, accessibilityLabel }) => (
        <TabItem
          key={key}
          testID={`button_tab_list.${key}`}
          title={title}
          accessibilityLabel={accessibilityLabel}
          isSelected={key === selectedTabKey}
          onPress={() => onChange(key)}
        />
      ))}
    </Panel>
  );
}

/**
 * The tabs' equal widths come from `flex: 1` in `TabItem`, which leaves `space-between` no spare
 * room to share out.
 */
const Panel = styled.View`
  flex-direction: row;
  justify-content: space-between;
  gap: ${({ theme }) => theme.margins.x1}px;
  padding: ${({ theme }) => theme.margins.x1}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.buttonTabListContainer};
  ${({ theme }) => getShadowStyle('default', theme)}
`;
