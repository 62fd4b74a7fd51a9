import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { showSystemWindow } from '~/platform/systemWindows';
import { ModalWindow } from './ModalWindow';

jest.unmock('~/app/atoms/Modal/useDialogTurn');
jest.useFakeTimers();

const FADED = 1000;
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

type Dialogs = { first?: boolean; inner?: boolean; second?: boolean; isPassing?: boolean };

const App = ({ first = false, inner = false, second = false, isPassing = false }: Dialogs) => (
  <>
    <ModalWindow visible={first}>
      <Text>First</Text>
      <ModalWindow visible={inner}>
        <Text>Inner</Text>
      </ModalWindow>
    </ModalWindow>
    <ModalWindow visible={second}>
      <Text>Second</Text>
    </ModalWindow>
    {isPassing && <ModalWindow />}
  </>
);

const show = (dialogs: Dialogs) => screen.rerender(<App {...dialogs} />);
const getOpen = () => screen.queryAllByText(/./).map(({ props }) => props.children);
/** As the system tells it. The toolkit's stand-in has an outer element for each dialog, which is always there. */
const tellClosed = (index: number) => fireEvent(screen.UNSAFE_getAllByType(Modal)[index], 'dismiss');

beforeEach(() => void render(<App />));
afterEach(() => pass(FADED));

it('opens a dialog beside another when that one has closed, and one inside another at once', () => {
  show({ first: true, second: true });
  expect(getOpen()).toEqual(['First']);
  show({ first: true, inner: true, second: true });
  expect(getOpen()).toEqual(['First', 'Inner']);

  // The outer one waits for the inner one.
  show({ inner: true, second: true });
  expect(getOpen()).toEqual(['First']);
  tellClosed(1);
  expect(getOpen()).toEqual([]);
  tellClosed(0);
  expect(getOpen()).toEqual(['Second']);
});

it('goes on after a dialog that was unmounted while open', async () => {
  show({ isPassing: true });
  show({ second: true });
  expect(getOpen()).toEqual([]);
  await pass(FADED);
  expect(getOpen()).toEqual(['Second']);
});

it('opens a share sheet when no dialog moves any more, and moves none before that has closed', async () => {
  show({ first: true });
  let close = () => {};
  const open = jest.fn(() => new Promise<void>(resolve => (close = resolve)));
  void showSystemWindow(open);
  show({ second: true });
  await pass(100);
  expect(open).not.toHaveBeenCalled();
  await pass(FADED);
  expect(open).toHaveBeenCalledTimes(1);
  expect(getOpen()).toEqual(['First']);

  close();
  await pass(100);
  expect(getOpen()).toEqual(['First']);
  await pass(FADED);
  await pass(FADED);
  expect(getOpen()).toEqual(['Second']);

  // A browser would refuse it after the press.
  await pass(FADED);
  void showSystemWindow(open);
  expect(open).toHaveBeenCalledTimes(2);
  close();
});
