/*
 * Checks the single retry of a social sign-in. The identity service and the provider are both
 * mocked, so the test can see which credentials were sent and in what order.
 */
import type { SocialCredential } from '~/platform/identity/types';
import { signInWithSocialLoginOnFirebase } from './signInWithSocialLogin';

const old: SocialCredential = { providerId: 'google.com', idToken: 'old' };
const mockFresh: SocialCredential = { providerId: 'google.com', idToken: 'fresh' };
const mockSignIn = jest.fn();

jest.mock('~/platform/identity', () => ({
  identity: { signInWithCredential: (credential: SocialCredential) => mockSignIn(credential) },
}));
jest.mock('~/platform/socialSignIn', () => ({
  socialSignIn: { signIn: async () => ({ authCredential: mockFresh }) },
}));

it('goes to the provider again, once, when the credential it was given has grown too old', async () => {
  // Refuses every call, not just the first, which shows that the fresh credential isn't followed
  // by a third try.
  mockSignIn.mockRejectedValue({ code: 'auth/invalid-credential' });
  await expect(signInWithSocialLoginOnFirebase('google.com', { credential: old })).rejects.toBeDefined();
  expect(mockSignIn.mock.calls).toEqual([[old], [mockFresh]]);
});
