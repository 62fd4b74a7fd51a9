import type { TextProps } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

export type AppLinkSize = 'buttonLink_S' | 'buttonLink_XS';

type AppLinkProps = TextProps & { text: string; size?: AppLinkSize; color: string };

/** An underlined text. `AppLinkTouchable` is the one to press. */
export function AppLink({ text, size = 'buttonLink_S', color, ...props }: AppLinkProps) {
  return (
    <LinkText {...props} $size={size} $color={color}>
      {text}
    </LinkText>
  );
}

const LinkText = styled(AppText)<{ $size: AppLinkSize; $color: string }>`
  ${({ theme, $size }) => theme.fonts[$size].css}
  color: ${({ $color }) => $color};
  text-decoration-color: ${({ $color }) => $color};
`;
