import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';

export type ListItemProps = {
  label: string;
  onPress: () => void;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function ListItem({ label, onPress, isLoading = false, style }: ListItemProps) {
  const { colors, hitSlops } = useTheme();
  const color = colors.text.card;
  return (
    <Row onPress={onPress} disabled={isLoading} aria-busy={isLoading} hitSlop={hitSlops.s1} style={style}>
      <Label>{label}</Label>
      {isLoading ? <ActivityIndicator size="small" color={color} /> : <RightArrowIcon size={16} color={color} />}
    </Row>
  );
}

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  justify-content: space-between;
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  flex: 1;
  margin-right: ${({ theme }) => theme.margins.x4}px;
  color: ${({ theme }) => theme.colors.text.card};
`;
