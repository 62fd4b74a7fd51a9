import { useLingui } from '@lingui/react';
import { LinearGradient } from 'expo-linear-gradient';
import type { ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { QRNLogo } from '~/app/atoms/QRNLogo/QRNLogo';

/** The product's name and promise, over the media. */
export function LandingHeader({ isHidden = false, onLayout }: Pick<ViewProps, 'onLayout'> & { isHidden?: boolean }) {
  const { i18n } = useLingui();
  const { top } = useSafeAreaInsets();
  const { background, text } = useTheme().colors;
  return (
    <Column $top={top} $isHidden={isHidden} aria-hidden={isHidden} onLayout={onLayout}>
      <Shade colors={[`${background.dimmer}99`, `${background.dimmer}59`, `${background.dimmer}00`]} />
      <QRNLogo height={18} color={text.overMedia} />
      <Tagline>{i18n._('Reveal your potential')}</Tagline>
    </Column>
  );
}

const Column = styled.View<{ $top: number; $isHidden: boolean }>`
  opacity: ${({ $isHidden }) => ($isHidden ? 0 : 1)};
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme, $top }) => $top + theme.margins.x8}px ${({ theme }) => theme.margins.x4}px 0;
`;

/** The media may be as light as the text. */
const Shade = styled(LinearGradient).attrs({ pointerEvents: 'none' })`
  position: absolute;
  top: 0;
  right: 0;
  bottom: -${({ theme }) => theme.margins.x32}px;
  left: 0;
`;

const Tagline = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
