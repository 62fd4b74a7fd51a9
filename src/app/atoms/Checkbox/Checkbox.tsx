import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';

type CheckboxProps = {
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** What it ticks, for screen readers. */
  accessibilityLabel: string;
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export function Checkbox({ value, onValueChange, ...props }: CheckboxProps) {
  const { colors, hitSlops } = useTheme();
  return (
    <Box
      accessibilityRole="checkbox"
      aria-checked={value}
      hitSlop={hitSlops.s2}
      onPress={() => onValueChange(!value)}
      {...props}
    >
      <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
        <Rect
          x={3}
          y={3}
          width={18}
          height={18}
          rx={5}
          strokeWidth={2}
          stroke={colors.deprecated_actionColor}
          fill={value ? colors.deprecated_actionColor : 'none'}
        />
        {value && (
          <Path
            d="M7.5 12.5l3 3 6-6.5"
            stroke={colors.deprecated_mono01}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
      </Svg>
    </Box>
  );
}

const Box = styled(AppPressable)`
  padding: ${({ theme }) => theme.margins.x2}px;
  opacity: ${({ disabled }) => (disabled ? 0.4 : 1)};
`;
