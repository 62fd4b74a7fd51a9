/*
 * Gathers what the account page shows and does: the account record, two dialogs, navigation,
 * logout and deletion. The query's answer feeds the page as `me` and is also merged into the Redux
 * user, so that other readers of the store see it. One `logout` serves both the button and the
 * deletion, and one `openMailTo` both the contact row and the deletion.
 */
import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useModal } from '~/app/atoms/Modal/useModal';
import { handleError } from '~/core/errors/handleError';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { setUser } from '~/core/userActions';
import { CONTACT_EMAIL, CONTACT_LINK } from '~/features/account/contact';
import { GET_ME } from '~/features/account/documents';
import { useDeleteMyAccount } from '~/features/account/useDeleteMyAccount';
import { useOpenMailTo } from '~/features/account/useOpenMailTo';
import { useLogout } from '~/features/user/useLogout';
import { userSelector } from '~/features/user/userSlice';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { openWebAppUrl } from '~/navigation/openWebAppUrl';
import { consentPlatform } from '~/platform/consentPlatform';
import { env } from '~/platform/env';

export function useMyAccount() {
  const navigation = useNavigation();
  const store = useStore<Parameters<typeof userSelector>[0]>();
  const { data } = useQuery(GET_ME);
  const { logout, isLoggingOut } = useLogout();
  const { openMailTo } = useOpenMailTo({ link: CONTACT_LINK, email: CONTACT_EMAIL });
  const { deleteMyAccount, isRequestingMyDeletion } = useDeleteMyAccount({
    logout,
    sendEmailToQRNContactAddress: openMailTo,
  });
  const [openVouchers] = useLoadingCallback(goToVouchers);
  const passwordModal = useModal();
  const localeModal = useModal();
  const me = data?.me;

  // The user is read from `store` here and not through a selector, because each dispatch makes a
  // new user object: as a dependency, it would make the effect run itself again without end.
  useEffect(() => {
    // The answer leaves out what the account page doesn't show.
    const user = userSelector(store.getState());
    // `me` comes last and wins, while fields that it lacks keep their stored value. With no user
    // in the store nothing is written, so a late answer can't bring back somebody who has signed
    // out.
    if (me && user) store.dispatch(setUser({ ...user, ...me }));
  }, [me, store]);

  return {
    me,
    // The wrapper drops the press event, which would otherwise arrive as the argument.
    logout: () => logout(true),
    isLoggingOut,
    goToModifyProfile: () => me && navigation.navigate('ModifyProfile', { me }),
    goToMyCommunications: () => navigation.navigate('MyCommunications'),
    goToMyTheme: () => navigation.navigate('MyTheme'),
    goToReferralProgram: () => navigation.navigate('ReferralProgram'),
    goToVouchers: openVouchers,
    showCookieConsentSettings,
    openFAQUrl: () => (env.FAQ_URL ? checkAndOpenUrl(env.FAQ_URL) : openMailTo()),
    deleteMyAccount,
    isRequestingMyDeletion,
    isChangePasswordModalVisible: passwordModal.isModalVisible,
    showChangePasswordModal: passwordModal.showModal,
    hideChangePasswordModal: passwordModal.hideModal,
    isChangeLocaleModalVisible: localeModal.isModalVisible,
    showChangeLocaleModal: localeModal.showModal,
    hideChangeLocaleModal: localeModal.hideModal,
  };
}

function goToVouchers() {
  void analytics.logBuyVouchersVisit();
  return openWebAppUrl('/vouchers/buy', true);
}

async function showCookieConsentSettings() {
  void analytics.logManageCookiesVisit();
  try {
    // The preferences open only once the reset is done; if it fails, they stay closed and the
    // error is recorded.
    await consentPlatform.reset();
    consentPlatform.showPreferences();
  } catch (error) {
    handleError({ record: { error, context: 'Managing cookies' } });
  }
}
