import { ApolloProvider } from '@apollo/client/react';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { createTestClient } from '~/test/createTestClient';
import { createBackend } from '../../../backend/createBackend';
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
  const send = jest.spyOn(backend, 'fetch');
  render(
    <ApolloProvider client={createTestClient(backend)}>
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
  expect(send).toHaveBeenCalledTimes(2);
});
