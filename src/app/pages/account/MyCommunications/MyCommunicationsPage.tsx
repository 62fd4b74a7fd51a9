import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Checkbox } from '~/app/atoms/Checkbox/Checkbox';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { GET_MY_COMMUNICATION_PREFERENCES } from '~/features/account/documents';
import { EmailVerificationCard } from '~/features/account/EmailVerificationCard';
import { useMyCommunicationSubscriptions } from '~/features/account/useMyCommunicationSubscriptions';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';
import { useOnEmailVerification } from './useOnEmailVerification';

/** Which mails the user gets, and whether the address that they go to is verified. */
export function MyCommunicationsPage({ route }: ScreenProps<'MyCommunications'>) {
  const { i18n } = useLingui();
  const { bottom } = useSafeAreaInsets();
  const { data, loading, error, refetch } = useQuery(GET_MY_COMMUNICATION_PREFERENCES);
  const { communicationSubscriptions, changes, onChange, onSave, isSaving } = useMyCommunicationSubscriptions(data);
  const verification = useOnEmailVerification(route.params);
  useLogVisit({
    logVisit: analytics.logCommunicationPreferencesVisit,
    logLeave: analytics.logCommunicationPreferencesLeave,
  });

  const me = data?.me;
  // Nothing more is sent to an address that doesn't work.
  const canSave = changes.length > 0 && (me?.isEmailValid || changes.every(({ isSubscribed }) => !isSubscribed));

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('Manage my communications')}
      headerLeftNode={<HeaderNavigationButton />}
      withHeaderBottomShadow
      loading={!me && !error}
    >
      <RefreshView
        refetch={refetch}
        hasError={!me}
        stickyFooter={
          <Footer $bottomInset={bottom}>
            <AppButton
              title={i18n._('Save')}
              loading={isSaving || loading || verification.isLoading}
              disabled={!canSave}
              onPress={onSave}
            />
          </Footer>
        }
      >
        {me && (
          <Column>
            <EmailVerificationCard email={me.email} isValid={me.isEmailValid} isVerified={me.isEmailVerified} />
            {communicationSubscriptions.map(({ id, label: { localized }, isSubscribed }) => (
              <Row key={id}>
                <Label>{localized}</Label>
                <Checkbox
                  accessibilityLabel={localized}
                  value={isSubscribed}
                  onValueChange={value => onChange(id, value)}
                />
              </Row>
            ))}
          </Column>
        )}
      </RefreshView>
    </PageWithHeader>
  );
}

/** As wide as a phone on larger screens. */
const Column = styled.View`
  align-self: center;
  gap: ${({ theme }) => theme.margins.x6}px;
  width: 100%;
  max-width: 500px;
  padding: ${({ theme }) => `${theme.margins.x6}px ${theme.margins.x4}px`};
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Label = styled(AppText)`
  flex: 1;
`;

const Footer = styled(Column)<{ $bottomInset: number }>`
  padding-top: ${({ theme }) => theme.margins.x4}px;
  padding-bottom: ${({ theme, $bottomInset }) => theme.margins.x4 + $bottomInset}px;
  background-color: ${({ theme }) => theme.colors.background.page};
`;
