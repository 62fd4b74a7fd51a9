/*
 * Picks one of two sign-up forms by the provider kind, and gives either the full result of a
 * single hook call. The header, the scroll view and the visit log are common to both.
 */
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { KeyboardAwareScrollView } from '~/app/atoms/KeyboardAwareScrollView/KeyboardAwareScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { AuthBackButton } from '../AuthBackButton';
import { FormColumn } from '../FormColumn';
import { FinishSocialSignUp } from './FinishSocialSignUp';
import { PasswordSignUp } from './PasswordSignUp';
import { useSignUpFormPage } from './useSignUpFormPage';

/** The new user's details, with an e-mail address or after a social network was chosen. */
export function SignUpFormPage() {
  // Called here and not in the forms, so that the log and the choice of form go by the same
  // provider kind.
  const form = useSignUpFormPage();
  const { providerKind: authProvider } = form;
  // Arrows add the provider: the visit gets it alone, the leave together with the time spent.
  useLogVisit({
    logVisit: () => analytics.logSignupFormVisit(authProvider),
    logLeave: ({ timeSpentOnPage }) => analytics.logSignupFormLeave({ timeSpentOnPage, authProvider }),
  });

  return (
    <PageWithHeader withQRNLOGO withHeaderBottomShadow headerLeftNode={<AuthBackButton modalContent="SignUp" />}>
      <KeyboardAwareScrollView>
        <FormColumn>
          {authProvider === AuthProviderKind.Password ? <PasswordSignUp {...form} /> : <FinishSocialSignUp {...form} />}
        </FormColumn>
      </KeyboardAwareScrollView>
    </PageWithHeader>
  );
}
