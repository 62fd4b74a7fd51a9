import { useLingui } from '@lingui/react';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import styled, { css, useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { NutritionChefHatIcon } from '~/app/atoms/icons/contentIcons';
import { DropIcon, HomeIcon, ProfileIcon } from '~/app/atoms/icons/tabIcons';
import { getTabTitlesByTabRef } from '~/app/atoms/PageWithHeader/tabs';
import { os } from '~/platform/os';
import type { NavigationTabRef } from '../NavigationTabRef';
import { bottomTabNavigatorOrder, tabRoutes } from '../routes';
import { TabItem } from './TabItem';

type TabIcon = ComponentType<{ size: number; color: string }>;

/** Of each tab: the icon of the one in front, and the icon of the others. */
const icons: Record<NavigationTabRef, [focused: TabIcon, notFocused: TabIcon]> = {
  MYSPACE: [props => <HomeIcon solid {...props} />, HomeIcon],
  TRAINING: [props => <DropIcon solid {...props} />, DropIcon],
  NUTRITION: [props => <NutritionChefHatIcon type="filled" {...props} />, NutritionChefHatIcon],
  PROFILE: [props => <ProfileIcon solid {...props} />, ProfileIcon],
};

export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  useLingui();
  const { BottomTabIconFocused, BottomTabIconNotFocused, BottomTabLabelFocused, BottomTabLabelNotFocused } =
    useTheme().colors.text.components;
  const titles = getTabTitlesByTabRef();

  return (
    <Bar role="tablist" $bottomSpace={insets.bottom}>
      {bottomTabNavigatorOrder.map((name, index) => {
        const { tabRef } = tabRoutes[name];
        const { key } = state.routes[index];
        const isFocused = state.index === index;
        const [FocusedIcon, NotFocusedIcon] = icons[tabRef];

        function open() {
          // Pages answer it too, by scrolling to their top.
          const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (!isFocused && !defaultPrevented) navigation.navigate(name);
        }

        return (
          <Tab
            key={name}
            testID={`bottom_tab_bar.${name}`}
            accessibilityRole="tab"
            aria-selected={isFocused}
            onPress={open}
          >
            <TabItem
              title={titles[tabRef]}
              TabIcon={isFocused ? FocusedIcon : NotFocusedIcon}
              iconColor={isFocused ? BottomTabIconFocused : BottomTabIconNotFocused}
              textColor={isFocused ? BottomTabLabelFocused : BottomTabLabelNotFocused}
            />
          </Tab>
        );
      })}
    </Bar>
  );
}

/** Above the home indicator of newer iPhones the bar is as high as its content, elsewhere it has a height of its own. */
const Bar = styled.View<{ $bottomSpace: number }>`
  flex-direction: row;
  padding-bottom: ${({ $bottomSpace }) => $bottomSpace}px;
  ${({ $bottomSpace }) =>
    os === 'ios' && $bottomSpace > 0
      ? css`
          padding-top: 10px;
        `
      : css`
          height: ${64 + $bottomSpace}px;
        `}
  background-color: ${({ theme }) => theme.colors.deprecated_mono01};
  border-top-width: ${os === 'android' ? 0.5 : 0}px;
  border-color: ${({ theme }) => theme.colors.deprecated_mono08};
  box-shadow: 0 -0.5px 0 ${({ theme }) => theme.colors.deprecated_mono05};
`;

const Tab = styled(AppPressable)`
  flex: 1;
  min-height: 44px;
  justify-content: center;
`;
