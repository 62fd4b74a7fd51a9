import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { Sign } from '~/features/auth/Sign/Sign';
import { useSignIn } from '~/features/auth/useSignIn';

type SignInProps = { onPressOther: () => void; onPressPasswordButton: () => void };

export function SignIn(props: SignInProps) {
  const { createLoginWithSocialLogin, isLoading, errors } = useSignIn();
  useLogVisit({ logVisit: analytics.logSigninVisit, logLeave: analytics.logSigninLeave });

  return (
    <Sign
      variant="in"
      createWithSocialLogin={createLoginWithSocialLogin}
      isLoading={isLoading}
      globalError={errors.GLOBAL}
      {...props}
    />
  );
}
