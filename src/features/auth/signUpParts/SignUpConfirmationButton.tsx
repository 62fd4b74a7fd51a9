/*
 * Shows the button that creates the account, with the icon of the provider in use. The caller's
 * props are spread last, so they win over the icon set here.
 */
import { useLingui } from '@lingui/react';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { AppButton, type AppButtonProps } from '~/app/atoms/AppButton/AppButton';
import { AppleIcon, EmailIcon, FacebookIcon, GoogleIcon } from '~/app/atoms/icons/signInIcons';
import type { AuthProviderKind } from '~/features/user/AuthProviderKind';

/**
 * The record has to name every provider kind: a new one doesn't compile until it has an icon.
 * Google's ignores the colour that it is handed.
 */
const icons: Record<AuthProviderKind, ComponentType<{ color: string; maxSize: number }>> = {
  'google.com': () => <GoogleIcon />,
  'apple.com': ({ color }) => (
    <View style={{ top: -1 }}>
      <AppleIcon color={color} />
    </View>
  ),
  'facebook.com': FacebookIcon,
  password: EmailIcon,
};

/** Ends a sign-up with the provider that it began with. */
export function SignUpConfirmationButton({
  authProviderKind,
  ...props
}: Omit<AppButtonProps, 'title'> & { authProviderKind: AuthProviderKind }) {
  const { i18n } = useLingui();
  return <AppButton title={i18n._('Create my account')} LeftComponent={icons[authProviderKind]} {...props} />;
}
