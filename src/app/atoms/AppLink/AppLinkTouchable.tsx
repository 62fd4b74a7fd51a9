import { ActivityIndicator } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';
import { AppLink, type AppLinkSize } from './AppLink';

type AppLinkTouchableProps = Omit<AppPressableProps, 'children'> & {
  text: string;
  color: string;
  size?: AppLinkSize;
  /** Shows a spinner in place of the text. It can still be pressed. */
  loading?: boolean;
};

export function AppLinkTouchable({ text, loading, color, size, ...props }: AppLinkTouchableProps) {
  const { hitSlops } = useTheme();
  return (
    <Touchable accessibilityLabel={text} aria-busy={loading} hitSlop={hitSlops.s1} {...props}>
      {loading ? <ActivityIndicator color={color} /> : <AppLink text={text} color={color} size={size} />}
    </Touchable>
  );
}

const Touchable = styled(AppPressable)`
  align-items: center;
  justify-content: center;
  padding: 11.5px ${({ theme }) => theme.margins.x6}px;
  opacity: ${({ disabled }) => (disabled ? 0.4 : 1)};
`;
