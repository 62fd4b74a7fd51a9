import { ApolloProvider } from '@apollo/client/react';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { createClient } from '~/core/client/createClient';
import { createBackend } from '../../../backend/createBackend';
import { makeUnsignedToken } from '../../../backend/graphql/identity';
import { signUp } from '../../../backend/testing/sendTo';
import { useMyProfilePicture } from './useMyProfilePicture';

jest.mock('~/platform/identity', () => ({ identity: { currentUser: null } }));

function Picture() {
  const { profilePicture, onLoadError } = useMyProfilePicture();
  const source = profilePicture ? { uri: profilePicture.url } : undefined;
  return <Image testID="picture" source={source} onError={onLoadError} />;
}

it('asks once for a new address when the picture does not load, then gives it up', async () => {
  const backend = createBackend();
  await signUp(backend, 'ada');
  const account = backend.database.users.get('ada');
  if (account) account.profilePicture = 'ada.png';
  const sent = jest.fn();
  const client = createClient({
    identity: {
      currentUser: { uid: 'ada', email: null, providerIds: [] },
      getToken: async () => makeUnsignedToken({ uid: 'ada' }),
    },
    getInstallationId: async () => 'installation',
    getRunningUpdate: async () => null,
    onLocaleChange: async () => {},
    async fetch(address, options = {}) {
      sent();
      return backend.fetch(new URL(String(address), 'http://backend'), options);
    },
  });
  render(
    <ApolloProvider client={client}>
      <Picture />
    </ApolloProvider>,
  );
  const getAddress = () => screen.getByTestId('picture').props.source?.uri;
  const fail = () => fireEvent(screen.getByTestId('picture'), 'error');
  await waitFor(() => expect(getAddress()).toMatch(/ada\.png/));

  if (account) account.profilePicture = 'ada-2.png';
  fail();
  await waitFor(() => expect(getAddress()).toMatch(/ada-2\.png/));
  fail();
  fail();
  expect(getAddress()).toBeUndefined();
  expect(sent).toHaveBeenCalledTimes(2);
});
