import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import { useMyProfilePicture } from './useMyProfilePicture';

function Picture() {
  const { profilePicture, onLoadError } = useMyProfilePicture();
  const source = profilePicture ? { uri: profilePicture.url } : undefined;
  return <Image testID="picture" source={source} onError={onLoadError} />;
}

it('asks once for a new address when the picture does not load, then gives it up until the next chance', async () => {
  const setAppState = driveAppState();
  const { backend, account, wrapper } = await createTestApp({ user: { profilePicture: 'ada.png' } });
  const send = jest.spyOn(backend, 'fetch');
  render(<Picture />, { wrapper });
  const getAddress = () => screen.getByTestId('picture').props.source?.uri;
  const fail = () => fireEvent(screen.getByTestId('picture'), 'error');
  await waitFor(() => expect(getAddress()).toMatch(/ada\.png/));

  account.profilePicture = 'ada-2.png';
  fail();
  // Before the answer.
  fail();
  await waitFor(() => expect(getAddress()).toMatch(/ada-2\.png/));
  fail();
  fail();
  expect(getAddress()).toBeUndefined();
  setAppState('active');
  expect(getAddress()).toMatch(/ada-2\.png/);
  fail();
  expect(getAddress()).toBeUndefined();
  expect(send).toHaveBeenCalledTimes(2);
});
