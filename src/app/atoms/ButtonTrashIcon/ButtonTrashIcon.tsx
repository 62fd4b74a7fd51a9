import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { TrashIcon } from '~/app/atoms/icons/interfaceIcons';

type ButtonTrashIconProps = {
  onPress: () => void;
  size?: number;
  color?: string;
  noPaddingMargin?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

export function ButtonTrashIcon({ size = 22, color, noPaddingMargin = false, ...props }: ButtonTrashIconProps) {
  const { i18n } = useLingui();
  const { hitSlops } = useTheme();
  return (
    <Holder accessibilityLabel={i18n._('Delete')} hitSlop={hitSlops.s2} {...props} $isBare={noPaddingMargin}>
      <TrashIcon outline size={size} color={color} />
    </Holder>
  );
}

const Holder = styled(AppPressable)<{ $isBare: boolean }>`
  align-items: center;
  justify-content: center;
  margin-left: ${({ theme, $isBare }) => ($isBare ? 0 : theme.margins.x6)}px;
  padding-top: ${({ theme, $isBare }) => ($isBare ? 0 : theme.margins.x2)}px;
`;
