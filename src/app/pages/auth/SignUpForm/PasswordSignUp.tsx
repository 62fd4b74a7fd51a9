/*
 * Shows the sign-up with an e-mail address and a password, in one of two shapes that a remote flag
 * picks. With the flag off this is the last page, and has the gender, the newsletter and the
 * general error too; with it on, name, address and password remain. The submit from the page's
 * hook follows the same flag, so the button needs no case of its own. The form's values live in
 * that hook, and only what steers the focus is kept here.
 */
import { useLingui } from '@lingui/react';
import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { AppTextInput } from '~/app/atoms/AppTextInput/AppTextInput';
import { GroupNote, NewsletterRow } from '~/features/auth/signUpParts/NewsletterRow';
import { SignUpConfirmationButton } from '~/features/auth/signUpParts/SignUpConfirmationButton';
import { GenderButton } from '~/features/profile/GenderButton';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { env } from '~/platform/env';
import { Blocks, Fields, FormHead } from './formLayout';
import type { SignUpFormValues } from './useSignUpFormPage';

/** Where the gender has a page of its own, that page also has what belongs to the end of the sign-up. */
export function PasswordSignUp({
  submitEmailPasswordForm,
  isLoading,
  firstName,
  setFirstName,
  gender,
  setGender,
  email,
  setEmail,
  password,
  setPassword,
  errors,
  ...newsletter
}: SignUpFormValues) {
  const { i18n } = useLingui();
  // The next key leads from the name to the address and on to the password through these two refs.
  const emailRef = useRef<TextInput>(null);
  const passwordRef = useRef<TextInput>(null);
  // Only the first render counts, so autoFocus doesn't change while the user types a name.
  const [isNameMissing] = useState(!firstName);
  // Must agree with the flag's use in useSignUpFormPage, or the fields shown wouldn't fit what the
  // submit does. With the flag on this is false: the password's key reads 'send' and submits. With
  // it off the key reads 'next' and has no handler, as the newsletter choice still follows.
  const isLastPage = !env.remoteConfig.FEATURE_FLAG_SPLIT_SIGNUP_GENDER;

  // The button's provider is fixed, because SignUpFormPage shows this form for that kind only.
  return (
    <Blocks>
      <FormHead error={isLastPage ? errors.GLOBAL : undefined} />
      {isLastPage && <GenderButton value={gender} onChangeValue={setGender} error={errors.GENDER} />}
      <Fields>
        <AppTextInput
          placeholder={i18n._('First Name')}
          textContentType="givenName"
          autoComplete="given-name"
          autoFocus={isNameMissing}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => emailRef.current?.focus()}
          value={firstName}
          onChangeText={setFirstName}
          error={errors.FIRST_NAME}
          testID="signup.first_name_input"
        />
        <AppTextInput
          ref={emailRef}
          placeholder={i18n._('Email address')}
          type="email"
          textContentType="username"
          startWithLowerCase
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordRef.current?.focus()}
          value={email}
          onChangeText={text => setEmail(text.trim())}
          error={errors.EMAIL}
          testID="signup.email_input"
        />
        <AppTextInput
          ref={passwordRef}
          placeholder={i18n._('Password')}
          focusedPlaceholder={i18n._('Password (8 characters min)')}
          type="password"
          textContentType="newPassword"
          autoComplete="new-password"
          startWithLowerCase
          returnKeyType={isLastPage ? 'next' : 'send'}
          onSubmitEditing={isLastPage ? undefined : submitEmailPasswordForm}
          value={password}
          onChangeText={setPassword}
          error={errors.PASSWORD}
          testID="signup.password_input"
        />
      </Fields>
      {isLastPage && <NewsletterRow {...newsletter} />}
      <View>
        <SignUpConfirmationButton
          authProviderKind={AuthProviderKind.Password}
          onPress={submitEmailPasswordForm}
          loading={isLoading}
          testID="signup.confirm_button"
        />
        {isLastPage && <GroupNote />}
      </View>
    </Blocks>
  );
}
