import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { InfoIcon } from '~/app/atoms/icons/interfaceIcons';

type InfoButtonProps = {
  onPress: () => void;
  filled?: boolean;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function InfoButton({ filled, color, size, ...props }: InfoButtonProps) {
  const { i18n } = useLingui();
  const { hitSlops } = useTheme();
  return (
    <AppPressable accessibilityLabel={i18n._('Information')} hitSlop={hitSlops.s4} {...props}>
      <InfoIcon filled={filled} color={color} size={size} />
    </AppPressable>
  );
}
