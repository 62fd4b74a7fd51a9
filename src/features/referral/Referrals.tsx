import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppText } from '~/app/atoms/AppText/AppText';
import { LabelPresentation } from '~/app/atoms/LabelPresentation/LabelPresentation';
import { Loading } from '~/app/atoms/Loading/Loading';
import { PageList } from '~/app/atoms/PageList/PageList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { FooterInfoText } from './FooterInfoText';
import { NoReferralsFound } from './NoReferralsFound';
import { ReferralItem } from './ReferralItem';
import { useReferrals } from './useReferrals';

/** The friends whom the user invited, and their rewards. */
export function Referrals() {
  const { margins } = useTheme();
  const { referrals, isLoading, hasFailed, refetch } = useReferrals();
  useLogVisit({ logVisit: analytics.logVisitMyReferrals, logLeave: analytics.logLeaveMyReferrals });

  if (isLoading) return <Loading />;
  return (
    <RefreshView refetch={refetch} hasError={hasFailed} withoutScrollView>
      <PageList
        data={referrals}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ReferralItem item={item} />}
        ListHeaderComponent={referrals.length > 0 ? Header : undefined}
        ListFooterComponent={referrals.length > 0 ? FooterInfoText : undefined}
        ListEmptyComponent={NoReferralsFound}
        contentContainerStyle={[
          { flexGrow: 1, paddingVertical: margins.x6 },
          referrals.length > 0 && {
            alignSelf: 'center',
            gap: margins.x4,
            width: '100%',
            maxWidth: 500,
            paddingHorizontal: margins.x4,
          },
        ]}
      />
    </RefreshView>
  );
}

function Header() {
  const { i18n } = useLingui();
  return (
    <>
      <Title>
        {i18n._("Once you've shared your referral link with your zestmate, follow them up to get your rewards*")}
      </Title>
      <LabelPresentation label={i18n._('My referrals')} />
    </>
  );
}

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
`;
