import { useLingui } from '@lingui/react';
import type { ComponentType } from 'react';
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { IconProps } from '~/app/atoms/icons/createIcon';
import { AppleIcon, EmailIcon, FacebookIcon, GoogleIcon } from '~/app/atoms/icons/signInIcons';
import type { AuthProviderKind } from '~/features/user/AuthProviderKind';

type Look = {
  name?: string;
  Icon: ComponentType<IconProps>;
  /** Apple's stands a little low in its box. */
  iconRise?: number;
  /** The provider's own colours, the same in every theme. Without them the button is an outline over the media. */
  backgroundColor?: string;
  color?: string;
};

const looks: Record<AuthProviderKind, Look> = {
  'google.com': { name: 'Google', Icon: () => <GoogleIcon />, backgroundColor: '#FFFFFF', color: '#1C1C1C' },
  'apple.com': { name: 'Apple', Icon: AppleIcon, iconRise: 1, backgroundColor: '#1C1C1C', color: '#FFFFFF' },
  'facebook.com': { name: 'Facebook', Icon: FacebookIcon, backgroundColor: '#1877F2', color: '#FFFFFF' },
  password: { Icon: EmailIcon },
};

type SignButtonProps = {
  authProviderKind: AuthProviderKind;
  onPress: () => void;
  isSignIn?: boolean;
  isLoading?: boolean;
  /** Replaces the button's own text. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** One way to sign in or up, in the colours of whoever offers it. */
export function SignButton({ authProviderKind, isSignIn = false, isLoading, label, ...props }: SignButtonProps) {
  const overMedia = useTheme().colors.text.overMedia;
  const { name, Icon, iconRise = 0, backgroundColor, color = overMedia } = looks[authProviderKind];
  const ownLabel = useLabel(name, isSignIn);

  if (isLoading) return <ActivityIndicator size="small" color={overMedia} />;
  return (
    <Block activeOpacity={0.8} {...props} $backgroundColor={backgroundColor} $borderColor={overMedia}>
      <IconBox $rise={iconRise}>
        <Icon color={color} />
      </IconBox>
      <Label $color={color}>{label || ownLabel}</Label>
    </Block>
  );
}

function useLabel(socialMethod: string | undefined, isSignIn: boolean) {
  const { i18n } = useLingui();
  if (!socialMethod) return isSignIn ? i18n._('Sign in with email') : i18n._('Sign up with email');
  return isSignIn
    ? i18n._('Sign in with {socialMethod}', { socialMethod })
    : i18n._('Sign up with {socialMethod}', { socialMethod });
}

const Block = styled(AppPressable)<{ $backgroundColor?: string; $borderColor: string }>`
  justify-content: center;
  width: 100%;
  min-height: 48px;
  padding: ${({ theme }) => theme.margins.x3}px ${({ theme }) => theme.margins.x12}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  border: 1px solid ${({ $backgroundColor, $borderColor }) => $backgroundColor ?? $borderColor};
  background-color: ${({ $backgroundColor }) => $backgroundColor ?? 'transparent'};
`;

const IconBox = styled.View<{ $rise: number }>`
  position: absolute;
  top: 0;
  bottom: ${({ $rise }) => $rise * 2}px;
  left: ${({ theme }) => theme.margins.x4}px;
  align-items: center;
  justify-content: center;
  width: 24px;
`;

const Label = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.button_M.css}
  text-align: center;
  color: ${({ $color }) => $color};
`;
