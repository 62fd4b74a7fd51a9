import { useNavigation } from '@react-navigation/native';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import type { AuthModalContent } from './Auth/AuthModalContent';

/** Leads back, and whoever has come by a link to all the ways to sign in or up. */
export function AuthBackButton({ modalContent }: { modalContent: AuthModalContent }) {
  const navigation = useNavigation();
  return (
    <HeaderNavigationButton
      overriddenGoBack={() =>
        navigation.canGoBack()
          ? navigation.goBack()
          : navigation.reset({ index: 0, routes: [{ name: 'Auth', params: { modalContent } }] })
      }
    />
  );
}
