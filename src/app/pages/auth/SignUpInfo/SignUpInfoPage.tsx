/*
 * Asks a user for gender and first name, saves both on the server and then leads on into the app.
 * The form starts with what the stored user has already. Submitting checks the fields, sends them
 * and merges the answer into the store, but doesn't navigate: it sets isSaved, and an effect
 * leaves the page when that page is also in front.
 */
import { useLingui } from '@lingui/react';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppTextInput } from '~/app/atoms/AppTextInput/AppTextInput';
import { KeyboardAwareScrollView } from '~/app/atoms/KeyboardAwareScrollView/KeyboardAwareScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { useChange } from '~/core/client/useChange';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { setUser } from '~/core/userActions';
import { AuthFormTitle } from '~/features/auth/AuthFormTitle';
import { GenderButton } from '~/features/profile/GenderButton';
import { updateUserMutation } from '~/features/profile/updateUserMutation';
import { userSelector } from '~/features/user/userSlice';
import type { ScreenProps } from '~/navigation/routes';
import { FormColumn } from '../FormColumn';

/** Asks for what an account still lacks. */
export function SignUpInfoPage({ navigation }: ScreenProps<'SignUpInfo'>) {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  // The stored user gives only the first value, here and for the name; a later change of it
  // doesn't overwrite what was entered.
  const [gender, setGender] = useState(user?.gender);
  const [firstName, setFirstName] = useState(user?.firstName ?? '');
  const [errors, setErrors] = useState<{ gender?: string; firstName?: string }>({});
  // State and not a ref, because the effect below needs a render to notice the end of the save.
  const [isSaved, setIsSaved] = useState(false);
  const isFocused = useIsFocused();
  const [updateUser] = useChange(updateUserMutation);
  useLogVisit({ logVisit: analytics.logSignupInfoVisit, logLeave: analytics.logSignupInfoLeave });

  const [submit, isLoading] = useLoadingCallback(async () => {
    if (!gender || !firstName.trim()) {
      // Both keys are set anew, so a field put right since the last try loses its error even if
      // the other still fails. With a gender chosen and a name of two spaces, only firstName gets
      // a text.
      setErrors({
        gender: gender ? undefined : i18n._('No gender'),
        firstName: firstName.trim() ? undefined : i18n._('Empty first name'),
      });
      return;
    }
    const { data } = await updateUser({ userInput: { firstName, gender } });
    // Without data nothing is stored and the page stays, with the input kept for another try. The
    // merge below also needs a user.
    if (!data || !user) return;
    // Fields in the answer win, the others stay: { id: 'a', firstName: null } and an answer of {
    // firstName: 'Ada' } give { id: 'a', firstName: 'Ada' }. It comes before setIsSaved, so that
    // the next screen finds the new details in the store.
    dispatch(setUser({ ...user, ...data.updateUser }));
    setIsSaved(true);
  });

  // A link may have opened another page meanwhile, which stays until the user comes back.
  useEffect(() => {
    // The reset replaces the whole stack: nobody can go back to this form, but a page lying over
    // it would close as well. The two conditions may come true in either order, and the later one
    // sets it off.
    if (isSaved && isFocused) navigation.reset({ index: 0, routes: [{ name: 'AuthenticatedSwitch' }] });
  }, [isSaved, isFocused, navigation]);

  return (
    <PageWithHeader withQRNLOGO withHeaderBottomShadow>
      <KeyboardAwareScrollView>
        <Body>
          <AuthFormTitle>{i18n._('Last step before starting')}</AuthFormTitle>
          <GenderButton value={gender} onChangeValue={setGender} error={errors.gender} />
          <AppTextInput
            placeholder={i18n._('First Name')}
            textContentType="givenName"
            autoComplete="given-name"
            value={firstName}
            onChangeText={setFirstName}
            error={errors.firstName}
            testID="signup_info.first_name_input"
          />
          <AppButton
            title={i18n._("Let's go!")}
            onPress={submit}
            loading={isLoading}
            testID="signup_info.submit_button"
          />
        </Body>
      </KeyboardAwareScrollView>
    </PageWithHeader>
  );
}

/**
 * Sets one distance between the title, the inputs and the button.
 */
const Body = styled(FormColumn)`
  gap: ${({ theme }) => theme.margins.x6}px;
`;
