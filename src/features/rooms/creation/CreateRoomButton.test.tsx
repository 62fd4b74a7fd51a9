/*
 * Presses through the creation dialog against a slowed backend and compares the open screens
 * afterwards. The two cases differ only in whether the dialog is closed while the request is under
 * way.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { wait } from '~/core/utils/promises';
import { openPage } from '~/test/openPage';
import { CreateRoomButton } from './CreateRoomButton';

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

it.each([
  ['who waits for it', false, ['Player', 'Room']],
  ['nobody who has closed the dialog meanwhile', true, ['Player']],
])('opens a new room to %s', async (_, isClosed, screens) => {
  const { getScreens } = await openPage({
    name: 'Player',
    page: () => <CreateRoomButton videoId="plank" />,
    prepare: ({ backend }) => backend.faults.add({ operation: 'createRoom', delayInMilliseconds: 500 }),
  });
  await press('Visio');
  await press('Create');
  if (isClosed) await press('Close');
  // Longer than the backend's delay of 500, so the answer has arrived in both cases before the
  // screens are read.
  await act(() => wait(1000));
  expect(getScreens().map(({ name }) => name)).toEqual(screens);
});
