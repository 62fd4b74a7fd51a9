import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppLink } from '~/app/atoms/AppLink/AppLink';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Loader } from '~/app/atoms/Loader/Loader';
import { SeparatorWithLabel } from '~/app/atoms/SeparatorWithLabel/SeparatorWithLabel';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { os } from '~/platform/os';
import { socialSignIn } from '~/platform/socialSignIn';
import { GlobalErrorText } from '../GlobalErrorText';
import { AutomaticCGUAcceptation } from './AutomaticCGUAcceptation';
import { SignButton } from './SignButton';

type SignProps = {
  variant: 'in' | 'up';
  createWithSocialLogin: (kind: AuthProviderKind) => void;
  onPressPasswordButton: () => void;
  /** Switches to the other variant. */
  onPressOther: () => void;
  isLoading: boolean;
  /** Shown when signing in only: the sign-up has its own pages for errors. */
  globalError?: string;
  withAutomaticCGUAcceptation?: boolean;
};

/** The ways to sign in, or to create an account. */
export function Sign({ variant, globalError, isLoading, ...props }: SignProps) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.overMedia;
  const isSignIn = variant === 'in';
  return (
    <Column>
      <Title>{isSignIn ? i18n._('Sign in') : i18n._('Create your account')}</Title>
      {isSignIn && !!globalError && <GlobalErrorText>{globalError}</GlobalErrorText>}
      {isLoading ? (
        <LoaderBox>
          <Loader color={color} />
        </LoaderBox>
      ) : (
        <Choices isSignIn={isSignIn} {...props} />
      )}
    </Column>
  );
}

type ChoicesProps = Omit<SignProps, 'variant' | 'globalError' | 'isLoading'> & { isSignIn: boolean };

function Choices({
  isSignIn,
  createWithSocialLogin,
  onPressPasswordButton,
  onPressOther,
  withAutomaticCGUAcceptation,
}: ChoicesProps) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.overMedia;
  const { Google, Apple, Facebook, Password } = AuthProviderKind;
  const kinds = [Google, Apple, Facebook].filter(
    kind => socialSignIn.canSignInWith(kind) && (kind !== Apple || isSignIn || os === 'ios'),
  );

  return (
    <>
      {kinds.map(kind => (
        <SignButton
          key={kind}
          authProviderKind={kind}
          isSignIn={isSignIn}
          onPress={() => createWithSocialLogin(kind)}
        />
      ))}
      <SignButton
        authProviderKind={Password}
        isSignIn={isSignIn}
        onPress={onPressPasswordButton}
        testID={isSignIn ? 'login.password_button' : 'signup.password_button'}
      />
      <CloseSeparator label={i18n._('Or')} />
      <Other onPress={onPressOther} testID={isSignIn ? 'login.go_to_signup_button' : 'signup.go_to_login_button'}>
        <Text>
          {`${isSignIn ? i18n._('Not signed up?') : i18n._('Already signed up?')} `}
          <AppLink text={isSignIn ? i18n._('Create my account') : i18n._('Sign in')} color={color} />
        </Text>
      </Other>
      {withAutomaticCGUAcceptation && <AutomaticCGUAcceptation />}
    </>
  );
}

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x3}px;
`;

const Title = styled(AppText).attrs({ accessibilityRole: 'header' })`
  ${({ theme }) => theme.fonts.title_XL.css}
  margin-bottom: ${({ theme }) => theme.margins.x1}px;
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;

const LoaderBox = styled.View`
  justify-content: center;
  height: 300px;
`;

const CloseSeparator = styled(SeparatorWithLabel)`
  margin: ${({ theme }) => theme.margins.x1}px 0;
`;

const Other = styled(AppPressable)`
  justify-content: center;
  min-height: 44px;
`;

const Text = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
