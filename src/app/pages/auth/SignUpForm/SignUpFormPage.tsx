import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { KeyboardAwareScrollView } from '~/app/atoms/KeyboardAwareScrollView/KeyboardAwareScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { AuthBackButton } from '../AuthBackButton';
import { FinishSocialSignUp } from './FinishSocialSignUp';
import { PasswordSignUp } from './PasswordSignUp';
import { useSignUpFormPage } from './useSignUpFormPage';

/** The new user's details, with an e-mail address or after a social network was chosen. */
export function SignUpFormPage() {
  const form = useSignUpFormPage();
  const { providerKind: authProvider } = form;
  useLogVisit({
    logVisit: () => analytics.logSignupFormVisit(authProvider),
    logLeave: ({ timeSpentOnPage }) => analytics.logSignupFormLeave({ timeSpentOnPage, authProvider }),
  });

  return (
    <PageWithHeader withQRNLOGO withHeaderBottomShadow headerLeftNode={<AuthBackButton modalContent="SignUp" />}>
      <KeyboardAwareScrollView>
        <Body>
          {authProvider === AuthProviderKind.Password ? <PasswordSignUp {...form} /> : <FinishSocialSignUp {...form} />}
        </Body>
      </KeyboardAwareScrollView>
    </PageWithHeader>
  );
}

const Body = styled.View`
  align-self: center;
  width: 100%;
  max-width: 500px;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;
