/*
 * Lists the account entries in three sections above a logout button, with the password and
 * language dialogs mounted beside them. State and actions come from `useMyAccount`; the page
 * decides which rows exist and what they are called. The rows that show dialogs set flags in that
 * hook, which come back as `isVisible`, and each dialog's `onClose` takes its flag back. Deleting
 * the account starts from a row here but runs in the hook, which reports it through
 * `isRequestingMyDeletion`.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { FullscreenLoader } from '~/app/atoms/FullscreenLoader/FullscreenLoader';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { Locale } from '~/core/schemaEnums';
import { notEmpty } from '~/core/utils/notEmpty';
import { ChangeLocaleModal } from '~/features/account/ChangeLocaleModal';
import { ChangePasswordModal } from '~/features/account/ChangePasswordModal';
import { goToWebAppLegalNotice, goToWebAppPolicy, goToWebAppToc } from '~/features/account/legalLinks';
import { Section } from '~/features/account/Section';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { env } from '~/platform/env';
import { useMyAccount } from './useMyAccount';

/**
 * The rows for personal details and for the password need `account.me`. Until the query has
 * answered, or when it fails, those entries are empty and `notEmpty` takes them out of `data`; the
 * rest, logout included, stays without the record. The language row goes the same way when
 * `FEATURE_FLAG_I18N` is off.
 */
export function MyAccountPage() {
  // Taken from the hook rather than from the global `i18n`, so that the page renders again when
  // the language changes.
  const { i18n } = useLingui();
  const account = useMyAccount();
  useLogVisit({ logVisit: analytics.logAccountVisit, logLeave: analytics.logAccountLeave });

  /** Whoever can't read the active language still finds the way out of it. */
  const languageLabel = i18n.locale === Locale.En ? i18n._('Language') : `${i18n._('Language')} / Language`;

  // The loader stands beside the page instead of inside it, so it isn't bound to the scrolled
  // content and can cover the header as well.
  return (
    <>
      <PageWithHeader
        navigationTabRef={NavigationTabRef.Profile}
        headerLeftNode={<HeaderNavigationButton />}
        withHeaderBottomShadow
      >
        <PageScrollView>
          <ChangePasswordModal
            isVisible={account.isChangePasswordModalVisible}
            onClose={account.hideChangePasswordModal}
          />
          <ChangeLocaleModal isVisible={account.isChangeLocaleModalVisible} onClose={account.hideChangeLocaleModal} />
          <Sections>
            <Section
              title={i18n._('My account')}
              data={[
                account.me && { label: i18n._('My informations'), onPress: account.goToModifyProfile },
                { label: i18n._('Manage my communications'), onPress: account.goToMyCommunications },
                { label: i18n._('Manage cookies'), onPress: account.showCookieConsentSettings },
                account.me && { label: i18n._('Change my password'), onPress: account.showChangePasswordModal },
                { label: i18n._('Change my theme'), onPress: account.goToMyTheme },
              ].filter(notEmpty)}
            />
            <Section
              title={i18n._('Referral and vouchers')}
              data={[
                { label: i18n._('Referral program'), onPress: account.goToReferralProgram },
                { label: i18n._('E-card'), onPress: account.goToVouchers },
              ]}
            />
            <Section
              title={i18n._('Support / Help')}
              data={[
                { label: i18n._('Contact support'), onPress: account.openFAQUrl },
                { label: i18n._('Privacy policy'), onPress: goToWebAppPolicy },
                { label: i18n._('Terms and conditions'), onPress: goToWebAppToc },
                { label: i18n._('Legal notice'), onPress: goToWebAppLegalNotice },
                { label: i18n._('Delete my account'), onPress: account.deleteMyAccount },
                env.FEATURE_FLAG_I18N ? { label: languageLabel, onPress: account.showChangeLocaleModal } : undefined,
              ].filter(notEmpty)}
            />
            <AppButton outline title={i18n._('Logout')} loading={account.isLoggingOut} onPress={account.logout} />
          </Sections>
        </PageScrollView>
      </PageWithHeader>
      {account.isRequestingMyDeletion && <FullscreenLoader />}
    </>
  );
}

/**
 * `gap` parts the sections and the logout button evenly, so none of them needs a margin of its
 * own.
 */
const Sections = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;
