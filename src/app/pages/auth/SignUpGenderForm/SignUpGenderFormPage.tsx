import { useLingui } from '@lingui/react';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { ThemeProvider } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { Gender } from '~/core/schemaEnums';
import { darkTheme } from '~/core/theme/darkTheme';
import { AuthFormTitle } from '~/features/auth/AuthFormTitle';
import { GlobalErrorText } from '~/features/auth/GlobalErrorText';
import { GroupNote, NewsletterRow } from '~/features/auth/signUpParts/NewsletterRow';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { GenderImage } from './GenderImage';
import { useSignUpGenderFormPage } from './useSignUpGenderFormPage';
import { zIndexMap } from './zIndexMap';

/** Ends a sign-up. Always dark, for its pictures. */
export const SignUpGenderFormPage = () => (
  <ThemeProvider theme={darkTheme}>
    <GenderForm />
  </ThemeProvider>
);

const genders = [Gender.Male, Gender.Female];

function GenderForm() {
  const { i18n } = useLingui();
  const { bottom } = useSafeAreaInsets();
  const {
    providerKind: authProvider,
    errors,
    gender,
    setGender,
    isLoading,
    submitEmailPasswordForm,
    createSignUpWithSocialLogin,
    isNewsletterActivated,
    onNewsletterCheckboxValueChange,
    onTopContainerLayout,
    onBottomContainerLayout,
    onNewsletterContainerLayout,
    newsletterContainerYPosition,
    maxPictureHeight,
  } = useSignUpGenderFormPage();
  useLogVisit({
    logVisit: () => analytics.logSignupGenderFormVisit(authProvider),
    logLeave: ({ timeSpentOnPage }) => analytics.logSignupGenderFormLeave({ timeSpentOnPage, authProvider }),
  });

  return (
    <BlackPage withQRNLOGO headerLeftNode={<HeaderNavigationButton />}>
      <Body $bottom={bottom}>
        <View onLayout={onTopContainerLayout}>
          <AuthFormTitle>{i18n._('Welcome to the team')}</AuthFormTitle>
          <Subtitle>{i18n._('Customize your experience')}</Subtitle>
          {!!errors.GLOBAL && <GlobalError>{errors.GLOBAL}</GlobalError>}
        </View>
        <View onLayout={onBottomContainerLayout}>
          <Shadow colors={['#00000000', '#000000FF']} locations={[0, 0.5]} />
          {newsletterContainerYPosition !== undefined &&
            maxPictureHeight !== undefined &&
            genders.map(one => (
              <GenderImage
                key={one}
                gender={one}
                currentGender={gender}
                onChange={setGender}
                newsletterContainerYPosition={newsletterContainerYPosition}
                maxPictureHeight={maxPictureHeight}
              />
            ))}
          <GenderButtons role="radiogroup">
            {genders.map(one => (
              <GenderButton key={one} gender={one} isSelected={one === gender} onChangeValue={setGender} />
            ))}
          </GenderButtons>
          <Newsletter
            onLayout={onNewsletterContainerLayout}
            isNewsletterActivated={isNewsletterActivated}
            onNewsletterCheckboxValueChange={onNewsletterCheckboxValueChange}
          />
          <Controls>
            <AppButton
              title={i18n._('Continue')}
              loading={isLoading}
              disabled={!gender}
              onPress={
                authProvider === AuthProviderKind.Password
                  ? submitEmailPasswordForm
                  : createSignUpWithSocialLogin(authProvider)
              }
              testID="signup.confirm_button"
            />
            <GroupNote />
          </Controls>
        </View>
      </Body>
    </BlackPage>
  );
}

type GenderButtonProps = { gender: Gender; onChangeValue: (gender: Gender) => void; isSelected: boolean };

function GenderButton({ gender, onChangeValue, isSelected }: GenderButtonProps) {
  const { i18n } = useLingui();
  return (
    <FilledButton
      accessibilityRole="radio"
      aria-checked={isSelected}
      buttonSize="SMALL"
      title={gender === Gender.Female ? i18n._('Female') : i18n._('Male')}
      outline={!isSelected}
      onPress={() => onChangeValue(gender)}
      $isFilled={!isSelected}
    />
  );
}

const BlackPage = styled(PageWithHeader)`
  background-color: ${({ theme }) => theme.colors.background.dimmer};
`;

const Body = styled.View<{ $bottom: number }>`
  flex: 1;
  justify-content: space-between;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
  padding-bottom: ${({ theme, $bottom }) => theme.margins.x3 + $bottom}px;
`;

const Subtitle = styled(AppText)`
  margin-top: ${({ theme }) => theme.margins.x2}px;
  text-align: center;
`;

const GlobalError = styled(GlobalErrorText)`
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;

const Shadow = styled(LinearGradient).attrs({ pointerEvents: 'none' })`
  position: absolute;
  top: -${({ theme }) => theme.margins.x16}px;
  right: -${({ theme }) => theme.margins.x4}px;
  bottom: 0;
  left: -${({ theme }) => theme.margins.x4}px;
  z-index: ${zIndexMap.shadow};
`;

const GenderButtons = styled.View`
  z-index: ${zIndexMap.ui};
  flex-direction: row;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x8}px;
  margin-bottom: ${({ theme }) => theme.margins.x6}px;
`;

const FilledButton = styled(AppButton)<{ $isFilled: boolean }>`
  ${({ theme, $isFilled }) => ($isFilled ? `background-color: ${theme.buttonsColors.primary.textColor};` : '')}
`;

const Newsletter = styled(NewsletterRow)`
  z-index: ${zIndexMap.ui};
  margin-bottom: ${({ theme }) => theme.margins.x3}px;
`;

const Controls = styled.View`
  z-index: ${zIndexMap.ui};
`;
