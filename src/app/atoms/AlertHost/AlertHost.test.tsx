import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { alertRequests } from '~/platform/alert/requests';
import type { AlertRequest } from '~/platform/alert/types';
import { renderInKit } from '~/test/renderInKit';
import { AlertHost } from './AlertHost';

const onDismiss = jest.fn();
const onPress = jest.fn();

afterEach(() => alertRequests.get().forEach(alertRequests.remove));

const show = (request: AlertRequest) => act(() => alertRequests.add(request));

/** Escape, as the toolkit reports it. */
const pressEscape = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');

it('shows alerts one after the other and runs the pressed button', async () => {
  renderInKit(<AlertHost />);
  show({
    title: 'Log out?',
    buttons: [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Log out', onPress },
    ],
    onDismiss,
  });
  show({ title: 'Second' });

  expect(screen.queryByText('Second')).toBeNull();
  pressEscape();
  await userEvent.press(screen.getByText('Log out'));
  expect(onPress).toHaveBeenCalledTimes(1);

  expect(screen.getByText('Second')).toBeVisible();
  await userEvent.press(screen.getByText('OK'));
  expect(screen.queryByText('Second')).toBeNull();
  expect(onDismiss).not.toHaveBeenCalled();
});

it('closes on Escape when it may', () => {
  renderInKit(<AlertHost />);
  show({ title: 'Log out?', cancelable: true, onDismiss });
  pressEscape();
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Log out?')).toBeNull();
});
