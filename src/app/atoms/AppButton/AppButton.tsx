import { type ComponentType, useState } from 'react';
import { ActivityIndicator, type LayoutChangeEvent, type StyleProp, type TextStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getShadowStyle, type ShadowName } from '~/app/atoms/shadow/getShadowStyle';
import type { ButtonVariant } from '~/core/theme/createTheme';
import { getColors, getDefaultDisabledColor } from './buttonColors';

export type ButtonSize = 'FULL_WIDTH' | 'SMALL';

type ButtonIcon = ComponentType<{ color: string; maxSize: number }>;

export type AppButtonProps = Omit<AppPressableProps, 'children'> & {
  title: string;
  variant?: ButtonVariant;
  outline?: boolean;
  buttonSize?: ButtonSize;
  /** Shows a spinner in place of the title. A small button given it, even false, never shrinks. */
  loading?: boolean;
  /** The compact form of radio buttons. */
  isSelectable?: boolean;
  LeftComponent?: ButtonIcon;
  RightComponent?: ButtonIcon;
  allowSeveralLines?: boolean;
  allowFontScaling?: boolean;
  adjustsFontSizeToFit?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

export function AppButton({
  title,
  variant = 'primary',
  outline = false,
  buttonSize = 'FULL_WIDTH',
  disabled = false,
  loading,
  isSelectable = false,
  LeftComponent,
  RightComponent,
  allowSeveralLines = false,
  allowFontScaling,
  adjustsFontSizeToFit,
  textStyle,
  ...props
}: AppButtonProps) {
  const theme = useTheme();
  const isDimmed = !!disabled && !loading;
  const colors = getColors({ variant, theme, outline, noShadow: isSelectable });
  const color = isDimmed ? getDefaultDisabledColor(colors.textColor) : colors.textColor;
  const maxSize = isSelectable ? 20 : 24;
  const widthMemory = useWidthMemory(buttonSize === 'SMALL' && loading !== undefined, props.onLayout);
  const Container = getButtonContainer(buttonSize);

  return (
    <Container
      accessibilityLabel={title}
      aria-busy={loading}
      disabled={disabled || loading}
      {...props}
      {...widthMemory}
      $backgroundColor={isDimmed ? getDefaultDisabledColor(colors.backgroundColor) : colors.backgroundColor}
      $borderColor={isDimmed ? getDefaultDisabledColor(colors.borderColor) : colors.borderColor}
      $shadow={disabled || outline ? undefined : colors.shadow}
      $outline={outline}
      $isSelectable={isSelectable}
      $isRow={!!LeftComponent || !!RightComponent}
    >
      {LeftComponent && !loading && (
        <IconBox $maxSize={maxSize}>
          <LeftComponent color={color} maxSize={maxSize} />
        </IconBox>
      )}
      {loading ? (
        <SpinnerBox $size={maxSize}>
          <ActivityIndicator color={color} />
        </SpinnerBox>
      ) : (
        <AppButtonTitle
          $color={color}
          $isSelectable={isSelectable}
          numberOfLines={allowSeveralLines ? undefined : 1}
          allowFontScaling={allowFontScaling}
          adjustsFontSizeToFit={adjustsFontSizeToFit}
          style={textStyle}
        >
          {title}
        </AppButtonTitle>
      )}
      {RightComponent && !loading && (
        <IconBox $maxSize={maxSize}>
          <RightComponent color={color} maxSize={maxSize} />
        </IconBox>
      )}
    </Container>
  );
}

/** Keeps the widest width that the button has had, so that it doesn't jump when its spinner comes and goes. */
function useWidthMemory(isOn: boolean, onLayout: AppButtonProps['onLayout']) {
  const [minWidth, setMinWidth] = useState(0);
  if (!isOn) return undefined;
  return {
    $minWidth: minWidth,
    onLayout: (event: LayoutChangeEvent) => {
      setMinWidth(Math.max(minWidth, event.nativeEvent.layout.width));
      onLayout?.(event);
    },
  };
}

export const AppButtonTitle = styled(AppText)<{ $color: string; $isSelectable?: boolean }>`
  ${({ theme, $isSelectable }) => ($isSelectable ? theme.fonts.body_M : theme.fonts.button_M).css}
  flex-shrink: 1;
  margin: 0 ${({ theme }) => theme.margins.x2}px;
  text-align: center;
  color: ${({ $color }) => $color};
`;

type ContainerProps = {
  $backgroundColor: string;
  $borderColor: string;
  $shadow?: ShadowName;
  $outline: boolean;
  $isSelectable: boolean;
  $isRow: boolean;
  $minWidth?: number;
};

/** Taken off the paddings of an outlined button, which so has the size of a filled one. */
const BORDER_WIDTH = 1.5;

const Container = styled(AppPressable)<ContainerProps>`
  flex-direction: ${({ $isRow }) => ($isRow ? 'row' : 'column')};
  align-items: center;
  justify-content: center;
  padding: 0 ${({ theme, $isSelectable, $outline }) =>
    theme.margins[$isSelectable ? 'x2' : 'x4'] - ($outline ? BORDER_WIDTH : 0)}px;
  border-radius: 999px;
  border-width: ${({ $outline }) => ($outline ? BORDER_WIDTH : 0)}px;
  border-color: ${({ $borderColor }) => $borderColor};
  background-color: ${({ $backgroundColor }) => $backgroundColor};
  ${({ theme, $shadow }) => $shadow && getShadowStyle($shadow, theme)}
`;

const containers = {
  FULL_WIDTH: styled(Container)`
    width: 100%;
    padding-top: ${({ theme, $outline }) => theme.margins.x4 - ($outline ? BORDER_WIDTH : 0)}px;
    padding-bottom: ${({ theme, $outline }) => theme.margins.x4 - ($outline ? BORDER_WIDTH : 0)}px;
  `,
  SMALL: styled(Container).attrs({ hitSlop: { top: 4, bottom: 4 } })`
    align-self: center;
    min-width: ${({ $minWidth = 0 }) => $minWidth}px;
    padding-top: ${({ theme, $outline }) => theme.margins.x2 - ($outline ? BORDER_WIDTH : 0)}px;
    padding-bottom: ${({ theme, $outline }) => theme.margins.x2 - ($outline ? BORDER_WIDTH : 0)}px;
  `,
};

export const getButtonContainer = (buttonSize: ButtonSize) => containers[buttonSize];

const IconBox = styled.View<{ $maxSize: number }>`
  max-width: ${({ $maxSize }) => $maxSize}px;
  max-height: ${({ $maxSize }) => $maxSize}px;
`;

const SpinnerBox = styled.View<{ $size: number }>`
  align-items: center;
  justify-content: center;
  width: ${({ $size }) => $size}px;
  height: ${({ $size }) => $size}px;
`;
