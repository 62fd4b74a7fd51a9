import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { withAlpha } from '~/app/atoms/color/withAlpha';

type PlaceholderBannerProps = { children: string; onPress?: () => void };

/** A few words over a poster. */
export const PlaceholderBanner = ({ children, onPress }: PlaceholderBannerProps) => (
  <Box>
    <Text onPress={onPress} accessibilityRole={onPress && 'link'}>
      {children}
    </Text>
  </Box>
);

const Box = styled.View`
  max-width: 420px;
  margin: 0 ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x3}px;
  border-radius: ${({ theme }) => theme.borderRadius.deprecated_x5}px;
  background-color: ${({ theme }) => withAlpha(theme.colors.deprecated_actionColor, 0.9)};
`;

const Text = styled(AppText)`
  ${({ theme }) => theme.fonts.deprecated_footnote}
  color: ${({ theme }) => theme.colors.deprecated_mono01};
  text-align: center;
`;
