/*
 * Shows an empty state with a button that shares the user's referral link, and the offer's terms
 * below it. The sharing logic comes from the same hook as on the referral page.
 */
import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { ReferralIcon } from '~/app/atoms/icons/referralIcons';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { FooterInfoText } from './FooterInfoText';
import { useReferral } from './useReferral';

/** Stands in for the list of friends until there are any. */
export function NoReferralsFound() {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  // The two flags act differently: `loading` disables the button, while `isSharingReferralLink`
  // puts it in its loading state.
  const { onShareCode, loading, isSharingReferralLink } = useReferral();
  return (
    <NoContentFound
      style={{ flex: 1 }}
      icon={<ReferralIcon size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} color={colors.text.iconOverPage} />}
      title={i18n._("You don't have any referrals yet. Refer* your Zestmate and earn rewards!")}
      titleStyle={{ width: '100%' }}
      buttonProps={{ title: i18n._('Share'), disabled: loading, loading: isSharingReferralLink, onPress: onShareCode }}
      buttonStyle={{ width: '100%' }}
      bottomComponent={<FooterInfoText />}
    />
  );
}
