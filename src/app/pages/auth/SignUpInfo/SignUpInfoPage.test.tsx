/*
 * Tests that the page leads on only while it is in front: the save is slowed, another page opens
 * over it, and going back must then lead on.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigate } from '~/navigation/navigate';
import { openPage } from '~/test/openPage';
import { SignUpInfoPage } from './SignUpInfoPage';

it('leads on once it is in front, and closes no page that a link has opened meanwhile', async () => {
  const { backend, getScreens, goBack } = await openPage({ name: 'SignUpInfo', page: SignUpInfoPage });
  backend.faults.add({ operation: 'UpdateUserApp', delayInMilliseconds: 300 });
  await userEvent.press(screen.getByRole('button', { name: "Let's go!" }));
  act(() => navigate('MyTheme'));
  // No busy button means the save has ended. Hidden elements count, as that button lies beneath
  // MyTheme.
  await waitFor(() => expect(screen.queryByRole('button', { busy: true, includeHiddenElements: true })).toBeNull());
  expect(getScreens().map(({ name }) => name)).toEqual(['SignUpInfo', 'MyTheme']);

  act(goBack);
  await waitFor(() => expect(getScreens()).toMatchObject([{ name: 'AuthenticatedSwitch' }]));
});
