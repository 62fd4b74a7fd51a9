import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { identity, setIdentityUser } from '~/test/identity';
import { openPage } from '~/test/openPage';
import { LoginWithCustomTokenPage } from './LoginWithCustomTokenPage';

const open = (prepare?: () => void) =>
  openPage({
    name: 'LoginWithCustomToken',
    page: LoginWithCustomTokenPage,
    params: { token: 'token' },
    isSignedOut: true,
    prepare,
  });

it('signs in whom the link was made for', async () => {
  await open();
  await screen.findByText('Authenticated as ada@halvora.example');
});

it.each(['Logout', 'Cancel'])('never replaces somebody else, and leads on after "%s"', async answer => {
  const { getScreens } = await open(() => setIdentityUser({ uid: 'ben', email: null, providerIds: [] }));
  await userEvent.press(await screen.findByText('Logout'));
  await userEvent.press(await screen.findByText(answer));

  await waitFor(() => expect(getScreens()).toEqual([{ name: 'UnauthenticatedSwitch' }]));
  expect(identity.currentUser?.uid).toBe(answer === 'Logout' ? undefined : 'ben');
});
