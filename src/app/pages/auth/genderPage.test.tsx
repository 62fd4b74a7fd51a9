import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { wait } from '~/core/utils/promises';
import { resetSignupFormValues } from '~/features/auth/signupFormValues';
import { RedirectAfterAuthenticationProvider } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import type { RootStackParams } from '~/navigation/routes';
import { env } from '~/platform/env';
import { createTestApp } from '~/test/createTestApp';
import { identity } from '~/test/identity';
import { SignUpFormPage } from './SignUpForm/SignUpFormPage';
import { SignUpGenderFormPage } from './SignUpGenderForm/SignUpGenderFormPage';

const Stack = createStackNavigator<RootStackParams>();

/** The sign-up of whom the remote configuration gives a page for the gender, with their details typed in. */
async function start() {
  env.remoteConfig.FEATURE_FLAG_SPLIT_SIGNUP_GENDER = true;
  const { wrapper } = await createTestApp({ isSignedOut: true });
  const navigator = createNavigationContainerRef<RootStackParams>();
  render(
    <RedirectAfterAuthenticationProvider redirect={() => {}}>
      <NavigationContainer ref={navigator} initialState={{ routes: [{ name: 'Auth' }, { name: 'SignUpForm' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="Auth" component={() => null} />
          <Stack.Screen name="SignUpForm" component={SignUpFormPage} />
          <Stack.Screen name="SignUpGenderForm" component={SignUpGenderFormPage} />
        </Stack.Navigator>
      </NavigationContainer>
    </RedirectAfterAuthenticationProvider>,
    { wrapper },
  );
  fireEvent.changeText(screen.getByTestId('signup.first_name_input'), 'Ada');
  fireEvent.changeText(screen.getByTestId('signup.email_input'), 'ada@mail.example');
  fireEvent.changeText(screen.getByTestId('signup.password_input'), 'correct horse');
  return () => navigator.getCurrentRoute()?.name;
}

const settle = () => act(() => wait(100));

afterEach(() => {
  env.remoteConfig.FEATURE_FLAG_SPLIT_SIGNUP_GENDER = false;
  resetSignupFormValues();
});

it('stays away from who has gone back while the address is being checked', async () => {
  const getScreen = await start();
  fireEvent.press(screen.getByTestId('signup.confirm_button'));
  fireEvent.press(screen.getByLabelText('Back'));
  await settle();
  expect(getScreen()).toBe('Auth');
});

it.each([
  ['leads back to a field that is refused', false],
  ['and no further, when the user has gone back already', true],
])('%s', async (_, hasGoneBack) => {
  const getScreen = await start();
  fireEvent.press(screen.getByTestId('signup.confirm_button'));
  await waitFor(() => expect(getScreen()).toBe('SignUpGenderForm'));

  jest.spyOn(identity, 'signUpWithPassword').mockRejectedValue({ code: 'auth/wrong-password' });
  fireEvent.press(screen.getByText('Female'));
  fireEvent.press(screen.getByText('Continue'));
  if (hasGoneBack) fireEvent.press(screen.getByLabelText('Back'));
  await settle();
  expect(getScreen()).toBe('SignUpForm');
  expect(screen.getByText('Wrong credentials')).toBeVisible();
});
