import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { env } from '~/platform/env';
import { openWebAppUrl } from './openWebAppUrl';

const mockIdentity = { currentUser: null as object | null };
const mockMutate = jest.fn();
const mockOpen = jest.fn();

jest.mock('~/platform/identity', () => ({
  identity: {
    get currentUser() {
      return mockIdentity.currentUser;
    },
  },
}));
jest.mock('~/core/client/client', () => ({ client: { mutate: () => mockMutate() } }));
jest.mock('~/platform/systemLinks', () => ({
  systemLinks: { open: (link: string) => mockOpen(link) },
}));

const refusal = new CombinedGraphQLErrors({ errors: [{ message: 'No' }] });
const token = async () => ({ data: { createCustomToken: 'a.b' } });

it.each([
  ['signed in', {}, true, token, '/loginWithCustomToken?redirectTo=%2Faccount%2Forders&token=a.b'],
  ['signed in, without need', {}, false, token, '/account/orders'],
  ['signed out', null, true, token, '/account/orders'],
  ['signed in, without an answer', {}, true, () => Promise.reject(refusal), '/account/orders'],
])('opens a page of the web app for a user who is %s', async (_, user, withAuthentication, answer, address) => {
  env.WEB_URL = 'https://halvora.example';
  mockIdentity.currentUser = user;
  mockMutate.mockImplementation(answer);

  expect(await openWebAppUrl('/account/orders', withAuthentication)).toEqual({ opened: true });
  expect(mockOpen).toHaveBeenLastCalledWith(`https://halvora.example${address}`);
});

it('tells the user when an address can not be opened, and nobody its token', async () => {
  const { crashReporter } = require('~/platform/crashReporter');
  const recordError = jest.spyOn(crashReporter, 'recordError').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  mockOpen.mockImplementation(async link => Promise.reject(new Error(`Could not open ${link}`)));
  mockIdentity.currentUser = {};
  mockMutate.mockImplementation(token);

  expect(await openWebAppUrl('account', true)).toEqual({ opened: false });
  expect(String(recordError.mock.calls[0][0])).toContain('token=***');
});
