import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderCrossFade } from '~/app/atoms/PageWithHeader/HeaderCrossFade';

/** A link for the header's right slot. Without a colour of its own it changes colour with the header. */
export function SkipButton({ onPress, color }: { onPress: () => void; color?: string }) {
  const { i18n } = useLingui();
  return (
    <AppPressable accessibilityLabel={i18n._('Skip')} hitSlop={useTheme().hitSlops.s3} onPress={onPress}>
      <HeaderCrossFade>
        {headerColor => (
          <Label numberOfLines={1} $color={color || headerColor}>
            {i18n._('Skip')}
          </Label>
        )}
      </HeaderCrossFade>
    </AppPressable>
  );
}

const Label = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.buttonLink_XS.css}
  color: ${({ theme, $color }) => $color || theme.colors.text.overMedia};
  text-decoration-color: ${({ theme, $color }) => $color || theme.colors.text.overMedia};
`;
