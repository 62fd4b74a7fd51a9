import { useLingui } from '@lingui/react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppTextInput } from '~/app/atoms/AppTextInput/AppTextInput';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { KeyboardAvoidingView } from '~/app/atoms/KeyboardAvoidingView/KeyboardAvoidingView';
import { KeyboardAwareScrollView } from '~/app/atoms/KeyboardAwareScrollView/KeyboardAwareScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { useKeyboardHeight } from '~/core/hooks/useKeyboardHeight';
import { GenderButton } from '~/features/profile/GenderButton';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';
import { ProfilePictureSection } from './ProfilePictureSection';
import { useModifyProfile } from './useModifyProfile';

export function ModifyProfilePage(props: ScreenProps<'ModifyProfile'>) {
  const { i18n } = useLingui();
  const form = useModifyProfile(props);
  const { bottom } = useSafeAreaInsets();
  const isKeyboardShown = useKeyboardHeight() > 0;
  const email = useMyProfile().data?.me?.email;
  useLogVisit({ logVisit: analytics.logEditPersonalInfoVisit, logLeave: analytics.logEditPersonalInfoLeave });
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('Modify my profile')}
      headerLeftNode={<HeaderNavigationButton />}
      withHeaderBottomShadow
    >
      <Body>
        <KeyboardAwareScrollView>
          <Column>
            <ProfilePictureSection
              profilePictureSource={form.profilePictureSource}
              hasProfilePictureToDelete={form.hasProfilePictureToDelete}
              onProfilePictureLoadError={form.onProfilePictureLoadError}
              onProfilePictureChange={form.prepareChangingProfilePicture}
              onDeleteProfilePicture={form.prepareDeletionProfilePicture}
            />
            <GenderButton value={form.gender} onChangeValue={form.updateGender} error={form.validationErrors.gender} />
            <Inputs>
              <AppTextInput
                placeholder={i18n._('First Name')}
                textContentType="givenName"
                autoComplete="given-name"
                autoCapitalize="sentences"
                value={form.firstName}
                onChangeText={form.updateFirstName}
                error={form.validationErrors.firstName}
              />
              <AppTextInput placeholder={i18n._('Email address')} value={email ?? ''} editable={false} />
            </Inputs>
          </Column>
        </KeyboardAwareScrollView>
        <Footer $bottomInset={isKeyboardShown ? 0 : bottom}>
          <AppButton title={i18n._('Update')} loading={form.isUpdating} onPress={form.updateProfile} />
        </Footer>
      </Body>
    </PageWithHeader>
  );
}

const Body = styled(KeyboardAvoidingView)`
  flex: 1;
`;

/** As wide as a phone on larger screens. */
const Column = styled.View`
  align-self: center;
  width: 100%;
  max-width: 500px;
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px;
`;

const Inputs = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  margin-top: ${({ theme }) => theme.margins.x8}px;
`;

const Footer = styled(Column)<{ $bottomInset: number }>`
  padding-bottom: ${({ theme, $bottomInset }) => theme.margins.x8 + $bottomInset}px;
`;
