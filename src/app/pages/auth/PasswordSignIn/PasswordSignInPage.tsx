/*
 * Shows the form for signing in with an e-mail address and a password, and offers a reset mail to
 * those who forgot the latter. useSignIn holds the values, the errors and the submit, which the
 * button and the keyboard's send key share. The reset takes its address from the same field, and
 * checks it here before anything is requested.
 */
import { useLingui } from '@lingui/react';
import { useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppTextInput } from '~/app/atoms/AppTextInput/AppTextInput';
import { EmailIcon } from '~/app/atoms/icons/signInIcons';
import { KeyboardAwareScrollView } from '~/app/atoms/KeyboardAwareScrollView/KeyboardAwareScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { AuthFormTitle } from '~/features/auth/AuthFormTitle';
import { EMAIL_REGEX } from '~/features/auth/emailRegex';
import { GlobalErrorText } from '~/features/auth/GlobalErrorText';
import { useSignIn } from '~/features/auth/useSignIn';
import { useTriggerPasswordReset } from '~/features/auth/useTriggerPasswordReset';
import { showAlert } from '~/platform/alert';
import { AuthBackButton } from '../AuthBackButton';
import { FormColumn } from '../FormColumn';

export function PasswordSignInPage() {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  // Lets the next key of the e-mail field move the focus to the password. That field has
  // submitBehavior "submit", which keeps the keyboard open on the way.
  const passwordRef = useRef<TextInput>(null);
  const { email, setEmail, password, setPassword, errors, isLoading, submitEmailPasswordForm } = useSignIn();
  // Renamed, as both hooks report an isLoading. A running reset disables the sign-in button and
  // shows as loading on the link, so the button can't start a sign-in in the middle of it.
  const { resetPassword, isLoading: isResetting } = useTriggerPasswordReset();
  useLogVisit({ logVisit: analytics.logPasswordSigninVisit, logLeave: analytics.logPasswordSigninLeave });

  // A failed check ends in an alert under the same title, and resetPassword isn't called.
  function onForgotPassword() {
    const title = i18n._('Forgot password?');
    // Checked before the pattern, so that an empty field gets a message of its own.
    if (!email) return showAlert({ title, message: i18n._('Empty email') });
    if (!EMAIL_REGEX.test(email)) return showAlert({ title, message: i18n._('Invalid email') });
    // The e-mail field takes the focus when the page opens, so the keyboard may well be up still.
    Keyboard.dismiss();
    // Not awaited: the handler returns at once, and isResetting shows the progress.
    void resetPassword(email);
  }

  // The address is trimmed at each change, so a space pasted around it reaches neither the state
  // nor the pattern above. The password is kept as typed, since a space may belong to it. An error
  // for one field is shown at that field, and GLOBAL above both.
  return (
    <PageWithHeader withQRNLOGO withHeaderBottomShadow headerLeftNode={<AuthBackButton modalContent="SignIn" />}>
      <KeyboardAwareScrollView>
        <Body>
          <AuthFormTitle>{i18n._('Sign in')}</AuthFormTitle>
          {!!errors.GLOBAL && <GlobalErrorText>{errors.GLOBAL}</GlobalErrorText>}
          <AppTextInput
            placeholder={i18n._('Email address')}
            type="email"
            textContentType="username"
            autoComplete="username"
            startWithLowerCase
            autoFocus
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordRef.current?.focus()}
            value={email}
            onChangeText={text => setEmail(text.trim())}
            error={errors.EMAIL}
            testID="password_login.email_input"
          />
          <AppTextInput
            ref={passwordRef}
            placeholder={i18n._('Password')}
            type="password"
            textContentType="password"
            autoComplete="current-password"
            startWithLowerCase
            returnKeyType="send"
            onSubmitEditing={submitEmailPasswordForm}
            value={password}
            onChangeText={setPassword}
            error={errors.PASSWORD}
            testID="password_login.password_input"
          />
          <AppButton
            title={i18n._('ToSignIn')}
            LeftComponent={EmailIcon}
            onPress={submitEmailPasswordForm}
            loading={isLoading}
            disabled={isResetting}
            testID="password_login.login_button"
          />
          <AppLinkTouchable
            text={i18n._('ForgotPasswordPopup')}
            color={colors.text.overPage}
            onPress={onForgotPassword}
            loading={isResetting}
            testID="password_login.forgot_password_link"
          />
        </Body>
      </KeyboardAwareScrollView>
    </PageWithHeader>
  );
}

/**
 * The gap lies between all children, so it also parts the title and the general error from the
 * fields.
 */
const Body = styled(FormColumn)`
  gap: ${({ theme }) => theme.margins.x4}px;
`;
