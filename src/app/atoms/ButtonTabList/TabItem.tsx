import type { ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useFittingLine } from '~/app/atoms/AppText/useFittingLine';

/** A text, or what draws the tab's content, such as an icon. */
export type TabTitle = string | ((content: { color: string; selected: boolean }) => ReactNode);

type TabItemProps = Pick<AppPressableProps, 'accessibilityLabel' | 'onPress' | 'testID'> & {
  title: TabTitle;
  isSelected: boolean;
};

export function TabItem({ title, isSelected, ...props }: TabItemProps) {
  const { colors, margins } = useTheme();
  const { buttonTabListItemLabel, buttonTabListItemLabelSelected } = colors.text;
  const fittingLine = useFittingLine();
  const color = isSelected ? buttonTabListItemLabelSelected : buttonTabListItemLabel;
  return (
    <Tab {...props} accessibilityRole="tab" aria-selected={isSelected} hitSlop={margins.x1} $isSelected={isSelected}>
      {typeof title === 'string' ? (
        <Title {...fittingLine} $color={color}>
          {title}
        </Title>
      ) : (
        title({ color, selected: isSelected })
      )}
    </Tab>
  );
}

const Tab = styled(AppPressable)<{ $isSelected: boolean }>`
  flex: 1;
  align-items: center;
  padding: ${({ theme }) => theme.margins.x2}px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme, $isSelected }) =>
    $isSelected ? theme.colors.background.buttonTabListItemSelected : 'transparent'};
`;

const Title = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
  color: ${({ $color }) => $color};
`;
