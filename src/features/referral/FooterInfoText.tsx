/*
 * Shows one sentence whose middle part is a pressable link to the terms.
 */
import { useLingui } from '@lingui/react';
import { AppText } from '~/app/atoms/AppText/AppText';
import { goToWebAppToc } from '~/features/account/legalLinks';

/** Where the offer's small print is. */
export function FooterInfoText() {
  const { i18n } = useLingui();
  // The spaces next to the link are part of the strings, because JSX drops whitespace that
  // contains a line break.
  const [before, after] = [
    `${i18n._('*You can consult all the details of our referral offer in the')} `,
    ` ${i18n._('(referral section)')}`,
  ];
  return (
    <AppText>
      {before}
      <AppText accessibilityRole="link" style={{ textDecorationLine: 'underline' }} onPress={goToWebAppToc}>
        {i18n._('terms of Use and Sale')}
      </AppText>
      {after}
    </AppText>
  );
}
