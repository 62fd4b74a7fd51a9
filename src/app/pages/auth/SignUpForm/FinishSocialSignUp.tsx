/*
 * Shows the rest of a sign-up that began with a social network: gender, first name and newsletter,
 * with a confirm button for that network. The form's values, setters and errors come from the
 * page's hook, and the props not named here go on to NewsletterRow.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { View } from 'react-native';
import { AppTextInput } from '~/app/atoms/AppTextInput/AppTextInput';
import { GroupNote, NewsletterRow } from '~/features/auth/signUpParts/NewsletterRow';
import { SignUpConfirmationButton } from '~/features/auth/signUpParts/SignUpConfirmationButton';
import { GenderButton } from '~/features/profile/GenderButton';
import { Blocks, FormHead } from './formLayout';
import type { SignUpFormValues } from './useSignUpFormPage';

/** What a social network doesn't tell. */
export function FinishSocialSignUp({
  providerKind,
  createSignUpWithSocialLogin,
  gender,
  setGender,
  firstName,
  setFirstName,
  errors,
  isLoading,
  ...newsletter
}: SignUpFormValues) {
  const { i18n } = useLingui();
  // Fixed at the first render. A name that came as 'Ada' gives false, and it stays false when the
  // user clears the field.
  const [isNameMissing] = useState(!firstName);

  // createSignUpWithSocialLogin runs at each render and returns the handler; only the press starts
  // the sign-up.
  return (
    <Blocks>
      <FormHead error={errors.GLOBAL} />
      <GenderButton value={gender} onChangeValue={setGender} error={errors.GENDER} />
      <AppTextInput
        placeholder={i18n._('First Name')}
        textContentType="givenName"
        autoComplete="given-name"
        autoFocus={isNameMissing}
        value={firstName}
        onChangeText={setFirstName}
        error={errors.FIRST_NAME}
        testID="signup.first_name_input"
      />
      <NewsletterRow {...newsletter} />
      <View>
        <SignUpConfirmationButton
          authProviderKind={providerKind}
          onPress={createSignUpWithSocialLogin(providerKind)}
          loading={isLoading}
          testID="signup.confirm_button"
        />
        <GroupNote />
      </View>
    </Blocks>
  );
}
