import { ApolloProvider } from '@apollo/client/react';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { env } from '~/core/env';
import { wait } from '~/core/utils/promises';
import { resetSignupFormValues } from '~/features/auth/signupFormValues';
import { userReducer } from '~/features/user/userSlice';
import { RedirectAfterAuthenticationProvider } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import type { RootStackParams } from '~/navigation/routes';
import { createTestClient } from '~/test/createTestClient';
import { renderInKit } from '~/test/renderInKit';
import { createBackend } from '../../../../backend/createBackend';
import { SignUpFormPage } from './SignUpForm/SignUpFormPage';
import { SignUpGenderFormPage } from './SignUpGenderForm/SignUpGenderFormPage';

const mockSignUp = jest.fn();
jest.mock('~/platform/identity', () => ({
  identity: { currentUser: null, signUpWithPassword: () => mockSignUp(), signInWithPassword: () => mockSignUp() },
}));

const Stack = createStackNavigator<RootStackParams>();

/** The sign-up of whom the remote configuration gives a page for the gender, with their details typed in. */
function start() {
  env.remoteConfig.FEATURE_FLAG_SPLIT_SIGNUP_GENDER = true;
  const navigator = createNavigationContainerRef<RootStackParams>();
  renderInKit(
    <Provider store={configureStore({ reducer: combineReducers({ user: userReducer }) })}>
      <ApolloProvider client={createTestClient(createBackend())}>
        <RedirectAfterAuthenticationProvider redirect={() => {}}>
          <NavigationContainer ref={navigator} initialState={{ routes: [{ name: 'Auth' }, { name: 'SignUpForm' }] }}>
            <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
              <Stack.Screen name="Auth" component={() => null} />
              <Stack.Screen name="SignUpForm" component={SignUpFormPage} />
              <Stack.Screen name="SignUpGenderForm" component={SignUpGenderFormPage} />
            </Stack.Navigator>
          </NavigationContainer>
        </RedirectAfterAuthenticationProvider>
      </ApolloProvider>
    </Provider>,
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
  const getScreen = start();
  fireEvent.press(screen.getByTestId('signup.confirm_button'));
  fireEvent.press(screen.getByLabelText('Back'));
  await settle();
  expect(getScreen()).toBe('Auth');
});

it.each([
  ['leads back to a field that is refused', false],
  ['and no further, when the user has gone back already', true],
])('%s', async (_, hasGoneBack) => {
  const getScreen = start();
  fireEvent.press(screen.getByTestId('signup.confirm_button'));
  await waitFor(() => expect(getScreen()).toBe('SignUpGenderForm'));

  mockSignUp.mockRejectedValue({ code: 'auth/wrong-password' });
  fireEvent.press(screen.getByText('Female'));
  fireEvent.press(screen.getByText('Continue'));
  if (hasGoneBack) fireEvent.press(screen.getByLabelText('Back'));
  await settle();
  expect(getScreen()).toBe('SignUpForm');
  expect(screen.getByText('Wrong credentials')).toBeVisible();
});
