import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useBackHandler } from '~/core/hooks/useBackHandler';
import type { ScreenProps } from '~/navigation/routes';
import { type AuthModalContent, isAuthModalContent } from './AuthModalContent';

type Auth = ScreenProps<'Auth'>;

/** Whether the card signs in or up, and how that changes. */
export function useAuth() {
  const navigation = useNavigation<Auth['navigation']>();
  const isFocused = useIsFocused();
  const { modalContent: given, ...credentials } = useRoute<Auth['route']>().params ?? {};
  const modalContent = isAuthModalContent(given) ? given : 'SignUp';
  const hasSwitched = useRef(false);

  const show = (content: AuthModalContent) => navigation.setParams({ modalContent: content });

  /** Never leaves the app: a first press undoes the last switch, and further ones do nothing. */
  useBackHandler(() => {
    if (!isFocused) return false;
    if (navigation.canGoBack()) navigation.goBack();
    else if (hasSwitched.current) show(modalContent === 'SignIn' ? 'SignUp' : 'SignIn');
    hasSwitched.current = false;
    return true;
  });

  const switchTo = (content: AuthModalContent) => () => {
    hasSwitched.current = true;
    show(content);
  };

  return {
    modalContent,
    showSignUp: switchTo('SignUp'),
    showSignIn: switchTo('SignIn'),
    showPasswordSignIn: () => navigation.navigate('PasswordSignIn', credentials),
  };
}
