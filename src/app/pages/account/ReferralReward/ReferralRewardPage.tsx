import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { CONTACT_EMAIL } from '~/features/account/contact';
import { FooterInfoText } from '~/features/referral/FooterInfoText';
import { ReferralColumn } from '~/features/referral/ReferralColumn';
import { ReferralRewardConfirmationModal } from '~/features/referral/ReferralRewardConfirmationModal';
import { ShopsSection } from '~/features/referral/ShopsSection';
import { type OfferedReward, useReferralReward } from '~/features/referral/useReferralReward';
import { removePage } from '~/navigation/callingPage';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';

/** The codes that one friend has earned the user, to choose one from. */
export function ReferralRewardPage({ route, navigation }: ScreenProps<'ReferralReward'>) {
  const { i18n } = useLingui();
  const { referral, emailInfo, claimReward, isLoading, hasFailed, refetch } = useReferralReward(route.params);
  const [selectedReward, setSelectedReward] = useState<OfferedReward>();
  useLogVisit({ logVisit: analytics.logVisitReferralReward, logLeave: analytics.logLeaveReferralReward });

  const unselect = () => setSelectedReward(undefined);

  const [submit, isSubmitting] = useLoadingCallback(async () => {
    if (!selectedReward || !(await claimReward(selectedReward.id, selectedReward.reward.shopName))) return;
    unselect();
    removePage(navigation);
  });

  function verifyEmail() {
    unselect();
    navigation.navigate('MyCommunications');
  }

  const firstName = referral?.referredUserFirstname;
  const rewards = referral?.eligibleRewards ?? [];
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('Referral program')}
      headerLeftNode={<HeaderNavigationButton />}
      withHeaderBottomShadow
      loading={isLoading}
    >
      <RefreshView refetch={refetch} hasError={hasFailed}>
        <ReferralColumn>
          <Title accessibilityRole="header">
            {firstName
              ? i18n._("Thank you for referring {0}, here's your sponsor gift*", { 0: firstName })
              : i18n._("Thank you for referring, here's your sponsor gift*")}
          </Title>
          <AppText>{i18n._('Choose your promo code*:')}</AppText>
          {rewards.length === 0 && (
            <ErrorText>
              {i18n._('An error occurred, contact QRN support team with an email to {CONTACT_EMAIL}', {
                CONTACT_EMAIL,
              })}
            </ErrorText>
          )}
          <Rewards $isRow={rewards.length === 2}>
            {rewards.map(reward => (
              <RewardCard key={reward.id} $isInRow={rewards.length === 2} onPress={() => setSelectedReward(reward)}>
                <ShopName>{reward.reward.shopName}</ShopName>
              </RewardCard>
            ))}
          </Rewards>
          <ShopsSection />
          <FooterInfoText />
        </ReferralColumn>
      </RefreshView>
      <ReferralRewardConfirmationModal
        opened={!!selectedReward && !!emailInfo}
        selectedReward={selectedReward}
        emailInfo={emailInfo}
        isSubmitting={isSubmitting}
        onSubmit={submit}
        onCancel={unselect}
        onVerifyEmail={verifyEmail}
      />
    </PageWithHeader>
  );
}

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
`;

const ErrorText = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.error};
`;

const Rewards = styled.View<{ $isRow: boolean }>`
  flex-direction: ${({ $isRow }) => ($isRow ? 'row' : 'column')};
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const RewardCard = styled(Card)<{ $isInRow: boolean }>`
  align-items: center;
  justify-content: center;
  ${({ $isInRow }) => ($isInRow ? 'flex: 1;' : '')}
`;

const ShopName = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
  text-transform: uppercase;
  color: ${({ theme }) => theme.colors.text.card};
`;
