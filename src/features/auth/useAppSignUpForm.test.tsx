import { ApolloProvider } from '@apollo/client/react';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { getAndStoreAdjustAttribution } from '~/analytics/attribution/campaignAttributionStore';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { isFollowingPostSignUpOnboardingSelector, userReducer, userSelector } from '~/features/user/userSlice';
import { RedirectAfterAuthenticationProvider } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import { storage } from '~/platform/storage';
import { createTestClient } from '~/test/createTestClient';
import { createBackend } from '../../../backend/createBackend';
import { signUp } from '../../../backend/testing/sendTo';
import { CREATEDAT_QUERY } from './documents';
import { resetSignupFormValues, signupFormValues } from './signupFormValues';
import { useAppSignUpForm } from './useAppSignUpForm';

const ada = { user: { uid: 'ada', email: 'ada@mail.example', providerIds: [] }, isNewUser: true };

const mockIdentity = {
  currentUser: null,
  signUpWithPassword: jest.fn(async () => ada),
  signInWithPassword: jest.fn(async () => ada),
  deleteCurrentUser: jest.fn(async () => {}),
};

jest.mock('~/platform/identity', () => ({
  get identity() {
    return mockIdentity;
  },
}));
jest.mock('~/analytics/attribution/campaignAttributionStore', () => ({ getAndStoreAdjustAttribution: jest.fn() }));

afterEach(() => {
  resetSignupFormValues();
  jest.clearAllMocks();
  jest.restoreAllMocks();
});

/** The form of a new user whose phone reaches the back end. */
function start() {
  const backend = createBackend();
  const client = createTestClient(backend);
  const store = configureStore({ reducer: combineReducers({ user: userReducer }) });
  const redirect = jest.fn(() => isFollowingPostSignUpOnboardingSelector(store.getState()));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ApolloProvider client={client}>
        <RedirectAfterAuthenticationProvider redirect={redirect}>{children}</RedirectAfterAuthenticationProvider>
      </ApolloProvider>
    </Provider>
  );
  const { result } = renderHook(
    () => useAppSignUpForm({ steps: ['gender', 'firstName', 'email', 'password', 'newsletter'] }),
    { wrapper },
  );
  const fill = () =>
    act(() => {
      result.current.setGender('FEMALE');
      result.current.setFirstName('Ada');
      result.current.setEmail('ada@mail.example');
      result.current.setPassword('correct horse');
    });
  const submit = () => act(() => result.current.submitEmailPasswordForm());
  return { backend, client, store, redirect, form: result, fill, submit };
}

it('names everything that is missing at once, and sends nothing', async () => {
  const { form, submit } = start();
  await submit();

  expect(form.current.errors).toEqual({
    GENDER: 'No gender',
    FIRST_NAME: 'Empty first name',
    EMAIL: 'Empty email',
    PASSWORD: 'Empty password',
  });
  expect(mockIdentity.signUpWithPassword).not.toHaveBeenCalled();
});

it('says so when the server is down and the address cannot be checked', async () => {
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  const showError = jest.spyOn(toast, 'showError').mockImplementation();
  const { backend, form, fill, submit } = start();
  backend.faults.add({ operation: 'validateEmail', httpStatus: 500 });
  fill();
  await submit();

  expect(showError).toHaveBeenCalledTimes(1);
  expect(form.current.isLoading).toBe(false);
  expect(mockIdentity.signUpWithPassword).not.toHaveBeenCalled();
});

it('makes one account for a double press, signs its user in and forgets what was typed', async () => {
  const { store, redirect, form, fill } = start();
  fill();
  expect(signupFormValues).toMatchObject({ password: 'correct horse' });
  await act(() => Promise.all([form.current.submitEmailPasswordForm(), form.current.submitEmailPasswordForm()]));

  expect(mockIdentity.signUpWithPassword).toHaveBeenCalledTimes(1);
  expect(userSelector(store.getState())).toMatchObject({ id: 'ada', firstName: 'Ada', gender: 'FEMALE' });
  // The first screen depends on the onboarding, so that had to be known by then.
  expect(redirect).toHaveReturnedWith(true);
  expect(signupFormValues).toEqual({});
  expect(await storage.getItem('shouldLogFirstSeenMySpace')).toBe('true');
  await waitFor(async () => expect(await storage.getItem('lastLoginDate')).not.toBeNull());
});

it('forgets the user whom the last run has left', async () => {
  const { client, fill, submit } = start();
  const zelda = { __typename: 'User', id: 'zelda', createdAt: '2026-01-01T00:00:00Z' } as const;
  client.writeQuery({ query: CREATEDAT_QUERY, data: { me: zelda } });
  fill();
  await submit();

  expect(client.readQuery({ query: CREATEDAT_QUERY })).toMatchObject({ me: { id: 'ada' } });
  expect(client.cache.extract()).not.toHaveProperty(['User:zelda']);
});

it('signs in who had an account already', async () => {
  const { backend, store, fill, submit } = start();
  await signUp(backend, 'ada');
  mockIdentity.signUpWithPassword.mockRejectedValueOnce({ code: 'auth/email-already-in-use' });
  fill();
  await submit();

  expect(userSelector(store.getState())).toMatchObject({ id: 'ada', firstName: 'Alex' });
});

it('refuses an invalid invitation once, and discards the identity made for it', async () => {
  const invitation = { source: 'referral', campaign: null, content: 'UNKNOWN', term: null };
  jest.mocked(getAndStoreAdjustAttribution).mockResolvedValue(invitation);
  const { store, form, fill, submit } = start();
  fill();
  await submit();
  expect(form.current.errors).toEqual({ GLOBAL: expect.stringContaining('referral link') });
  expect(mockIdentity.deleteCurrentUser).toHaveBeenCalledTimes(1);

  await submit();
  expect(userSelector(store.getState())).toMatchObject({ id: 'ada' });
});
