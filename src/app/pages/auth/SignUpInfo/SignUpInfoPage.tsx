import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppTextInput } from '~/app/atoms/AppTextInput/AppTextInput';
import { KeyboardAwareScrollView } from '~/app/atoms/KeyboardAwareScrollView/KeyboardAwareScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { handleError } from '~/core/errors/handleError';
import { useOneAtATime } from '~/core/hooks/useOneAtATime';
import { AuthFormTitle } from '~/features/auth/AuthFormTitle';
import { GenderButton } from '~/features/profile/GenderButton';
import { userSelector } from '~/features/user/userSlice';
import type { ScreenProps } from '~/navigation/routes';
import { FormColumn } from '../FormColumn';
import { useSignUpInfo } from './useSignUpInfo';

/** Asks for what an account still lacks. */
export function SignUpInfoPage({ navigation }: ScreenProps<'SignUpInfo'>) {
  const { i18n } = useLingui();
  const user = useSelector(userSelector);
  const [gender, setGender] = useState(user?.gender);
  const [firstName, setFirstName] = useState(user?.firstName ?? '');
  const [errors, setErrors] = useState<{ gender?: string; firstName?: string }>({});
  const { updateUser } = useSignUpInfo();
  const { run, isLoading } = useOneAtATime();
  useLogVisit({ logVisit: analytics.logSignupInfoVisit, logLeave: analytics.logSignupInfoLeave });

  const submit = () =>
    run(async () => {
      if (!gender || !firstName.trim()) {
        setErrors({
          gender: gender ? undefined : i18n._('No gender'),
          firstName: firstName.trim() ? undefined : i18n._('Empty first name'),
        });
        return;
      }
      try {
        await updateUser(firstName, gender);
        navigation.reset({ index: 0, routes: [{ name: 'AuthenticatedSwitch' }] });
      } catch (error) {
        handleError({ record: { error, context: 'Updating the user' } });
      }
    });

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

const Body = styled(FormColumn)`
  gap: ${({ theme }) => theme.margins.x6}px;
`;
