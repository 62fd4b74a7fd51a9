import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { Sign } from '~/features/auth/Sign/Sign';
import { useSignUp } from '~/features/auth/useSignUp';

export function SignUp({ onPressOther }: { onPressOther: () => void }) {
  const { onClickAuthProvider, onClickPasswordProvider, isLoading } = useSignUp();
  useLogVisit({ logVisit: analytics.logSignupVisit, logLeave: analytics.logSignupLeave });

  return (
    <Sign
      variant="up"
      createWithSocialLogin={onClickAuthProvider}
      onPressPasswordButton={onClickPasswordProvider}
      onPressOther={onPressOther}
      isLoading={isLoading}
      withAutomaticCGUAcceptation
    />
  );
}
