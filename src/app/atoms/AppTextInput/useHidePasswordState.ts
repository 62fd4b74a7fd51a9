import { useState } from 'react';
import { os } from '~/platform/os';

type Options = { type?: 'email' | 'password'; enableAndroidWorkaroundSecureTextEntry?: boolean };

export function useHidePasswordState({ type, enableAndroidWorkaroundSecureTextEntry = false }: Options) {
  const shouldShowPasswordFirst = os === 'android' && type === 'password' && enableAndroidWorkaroundSecureTextEntry;
  const [hidePassword, setHidePassword] = useState(type === 'password' && !shouldShowPasswordFirst);
  const [hasShownPasswordFirst, setHasShownPasswordFirst] = useState(shouldShowPasswordFirst);

  if (shouldShowPasswordFirst && !hasShownPasswordFirst) {
    setHasShownPasswordFirst(true);
    setHidePassword(false);
  }

  const onShowPasswordButtonPress = () => setHidePassword(isHidden => !isHidden);
  return { hidePassword, onShowPasswordButtonPress, shouldShowPasswordFirst };
}
