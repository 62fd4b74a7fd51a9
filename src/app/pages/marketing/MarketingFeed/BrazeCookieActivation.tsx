import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { useMarketingFeedCookieConsent } from '~/analytics/consent/useDidomiConsents';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { createIcon, line } from '~/app/atoms/icons/createIcon';
import { circle } from '~/app/atoms/icons/paths';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';

/** Stands in for the news until the user accepts the cookies that they need. */
export function BrazeCookieActivation() {
  const { i18n } = useLingui();
  const { enable } = useMarketingFeedCookieConsent();
  const [onPress, isEnabling] = useLoadingCallback(enable);
  return (
    <Column>
      <CookieIcon size={56} />
      <Title accessibilityRole="header">{i18n._('Enable cookies')}</Title>
      <Explanation>
        {i18n._("You've trained well, you've earned it! To access the QRN news, we need your consent.")}
      </Explanation>
      <AppButton buttonSize="SMALL" title={i18n._('Enable')} loading={isEnabling} onPress={onPress} />
    </Column>
  );
}

/** Two bites are missing at the top right. */
const CookieIcon = createIcon({
  drawing: [
    line('M12 2.5a9.5 9.5 0 1 0 9.5 9.5 4 4 0 0 1-4.6-4.4A4.2 4.2 0 0 1 12 2.5z', 1.75),
    circle(8.5, 9, 1.25) + circle(7.8, 14.6, 1.25) + circle(13, 12.6, 1.25) + circle(14, 17.2, 1.25),
  ],
});

const Column = styled.View`
  flex: 1;
  align-self: center;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  max-width: 400px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  text-align: center;
`;

const Explanation = styled(AppText)`
  text-align: center;
`;
