import { useLingui } from '@lingui/react';
import type { StyleProp, TextStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppLink } from '~/app/atoms/AppLink/AppLink';
import { AppText } from '~/app/atoms/AppText/AppText';
import { goToWebAppPolicy, goToWebAppToc } from '~/features/account/legalLinks';

/** What signing up means, with the pages that say it in full. */
export function AutomaticCGUAcceptation({ style }: { style?: StyleProp<TextStyle> }) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.overMedia;
  const link = (text: string, open: () => Promise<unknown>) => (
    <AppLink
      accessibilityRole="link"
      text={text.toLowerCase()}
      size="buttonLink_XS"
      color={color}
      onPress={() => void open()}
    />
  );

  return (
    <Text style={style}>
      {`${i18n._('By signing up')} `}
      {link(i18n._('Terms and conditions'), goToWebAppToc)}
      {` ${i18n._('and the')} `}
      {link(i18n._('privacy policy'), goToWebAppPolicy)}
      {'.'}
    </Text>
  );
}

const Text = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  margin-bottom: ${({ theme }) => theme.margins.x1}px;
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
