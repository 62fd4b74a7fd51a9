/*
 * Drives SnackbarHost through the real request queue and fake timers. The waits are set just
 * before and just after a message should go, and the later ones leave room for the 200 ms slide
 * that precedes its removal. The queue is shared by the tests, so each must end with it empty.
 */
import { act, screen, userEvent, within } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';
import { type SnackbarRequest, snackbarRequests } from '~/platform/snackbar';
import { renderInKit } from '~/test/renderInKit';
import { SnackbarHost } from './SnackbarHost';

jest.useFakeTimers();

const look = { kind: 'info', textColor: 'black', backgroundColor: 'white', numberOfLines: 1, duration: 3000 } as const;

/**
 * Adding a request notifies the mounted host at once, hence `act`.
 */
const show = (request: Pick<SnackbarRequest, 'text'> & Partial<SnackbarRequest>) =>
  act(() => snackbarRequests.add({ ...look, ...request }));

const wait = (duration: number) => act(() => jest.advanceTimersByTime(duration));

it('shows messages one after the other, each for its time or until its action is pressed', async () => {
  const onPress = jest.fn();
  renderInKit(<SnackbarHost />);
  show({ text: 'First' });
  show({ text: 'Second', action: { text: 'Undo', textColor: 'black', onPress } });
  show({ text: 'Third' });

  wait(2900);
  expect(screen.getByText('First')).toBeOnTheScreen();
  // 3300 ms in all: the message's 3000 ms, the slide of 200 ms and a little to spare.
  wait(400);
  expect(screen.queryByText('First')).toBeNull();

  await userEvent.press(screen.getByText('Undo'));
  expect(onPress).toHaveBeenCalledTimes(1);
  // The action removes its message without a slide, so no wait is needed.
  expect(screen.queryByText('Second')).toBeNull();

  expect(screen.getByText('Third')).toBeOnTheScreen();
  wait(3400);
  expect(screen.queryByText('Third')).toBeNull();
});

it('lets a long message give way to the next after the usual time', () => {
  renderInKit(<SnackbarHost />);
  show({ text: 'Verify your email', duration: 30_000 });
  wait(3000);
  // The first message has been up for 3000 ms of its 30,000. From now on another one waits, which
  // cuts its time to `LONG_DURATION` counted from when it appeared, not from now.
  show({ text: 'Wrong password' });
  wait(900);
  expect(screen.getByText('Verify your email')).toBeOnTheScreen();
  wait(400);
  expect(screen.getByText('Wrong password')).toBeOnTheScreen();
  // Lets the last message run out, so that the next test starts with an empty queue.
  wait(3300);
});

it('lets a success be seen for a second before an error that waits for it', () => {
  renderInKit(<SnackbarHost />);
  show({ text: 'Seen', kind: 'success' });
  wait(600);
  show({ text: 'Saved', kind: 'success' });
  show({ text: 'No network', kind: 'error' });
  wait(300);
  expect(screen.getByText('Seen')).toBeOnTheScreen();
  // 1300 ms after "Seen" came up: the waiting error cut it to 1000 ms, and the slide took 200.
  // "Saved" is a success too and gets the same short time.
  wait(400);
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  wait(1300);
  expect(screen.getByText('No network')).toBeOnTheScreen();
  wait(3300);
});

it('shows a message in the dialog that opens over it on Android, then on the page for what is left of its time', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const page = (isOpen: boolean) => (
    <>
      <SnackbarHost />
      <ModalWindow visible={isOpen} />
    </>
  );
  const { rerender } = renderInKit(page(false));
  show({ text: 'Saved' });
  wait(1000);

  rerender(page(true));
  expect(within(screen.UNSAFE_getByType(Modal)).getByText('Saved')).toBeOnTheScreen();
  // Only one host draws the message: the page's own yields while the dialog's is the topmost.
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  wait(1000);

  rerender(page(false));
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  // 3400 ms since the message first appeared, past its 3000 and the slide. Had the move between
  // hosts restarted its time, it would still be there.
  wait(1400);
  expect(screen.queryByText('Saved')).toBeNull();
});
