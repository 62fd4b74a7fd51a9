import { act, fireEvent, screen } from '@testing-library/react-native';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { driveAppState } from '~/test/driveAppState';
import { openPage } from '~/test/openPage';
import { ChronoButton } from './ChronoButton';
import { RestTimeModalContextProvider, useRestTimeModalContext } from './RestTimeModalContext';

const onRestSuccess = jest.fn();

/** A session in which the user rests for a minute after each of two series. */
const Page = () => (
  <PageWithHeader headerLeftNode={<HeaderLeftButtons />}>
    <RestTimeModalContextProvider isSessionActiveTimeRunning={false}>
      <Series id="one" />
      <Series id="two" />
    </RestTimeModalContextProvider>
  </PageWithHeader>
);

function Series({ id }: { id: string }) {
  const { isRestTimeModalOpened, getTimerIsRunning, openRestTimeModal } = useRestTimeModalContext();
  return (
    <ChronoButton
      testID={id}
      restTimeSeconds={60}
      hasBeenValidated={false}
      inProgress={getTimerIsRunning(id)}
      disabled={isRestTimeModalOpened}
      onPress={() =>
        openRestTimeModal({ seriesItemId: id, restTimeSeconds: 60, onRestSuccess: () => onRestSuccess(id) })
      }
    />
  );
}

async function rest() {
  const opening = openPage({
    name: 'Session',
    page: Page,
    params: { id: 'any', programId: 'any', pageContext: 'TRAINING' },
    below: ['BottomTabNavigator'],
  });
  await jest.advanceTimersByTimeAsync(100);
  const page = await opening;
  fireEvent.press(screen.getByTestId('one'));
  return page;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const expectTimeLeft = (seconds: number) => expect(screen.getByRole('timer')).toHaveTextContent(RegExp(`^${seconds}`));

beforeEach(() => {
  onRestSuccess.mockClear();
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each([
  ['it is over', [], 1],
  ['the user finishes it', ['Finish'], 1],
  ['the user finishes it while it is paused', ['Pause', 'Finish'], 1],
  ['the user closes it', ['Close'], 0],
])('validates the series at most once when %s', async (_, buttons, validationCount) => {
  await rest();
  buttons.forEach(press);
  if (buttons.length === 0) await pass(60.5);
  expect(onRestSuccess).toHaveBeenCalledTimes(validationCount);

  await pass(120);
  expect(screen.queryByText('Rest time')).toBeNull();
  expect(onRestSuccess).toHaveBeenCalledTimes(validationCount);
});

it('holds a paused rest, and adds to it', async () => {
  await rest();
  await pass(20);
  press('Pause');
  press('+ 10 sec');
  await pass(300);
  expectTimeLeft(50);

  press('Start up');
  await pass(49);
  expect(onRestSuccess).not.toHaveBeenCalled();
  await pass(1.5);
  expect(onRestSuccess).toHaveBeenCalledTimes(1);
});

it('keeps a rest that begins while the last one slides away', async () => {
  await rest();
  press('Finish');
  fireEvent.press(screen.getByTestId('two'));
  await pass(2);
  expectTimeLeft(58);
  await pass(59);
  expect(onRestSuccess.mock.calls).toEqual([['one'], ['two']]);
});

it('validates the series when the app returns after the end', async () => {
  const setAppState = driveAppState();
  await rest();
  setAppState('background');
  // The phone stops the app.
  jest.setSystemTime(Date.now() + 300_000);
  setAppState('active');
  await pass(10);
  expect(onRestSuccess).toHaveBeenCalledTimes(1);
});

it('asks before the page is left during a rest', async () => {
  const { getScreens } = await rest();
  press('Back');
  press('Cancel');
  expect(getScreens()).toHaveLength(2);
  expectTimeLeft(60);

  press('Back');
  press('Leave');
  expect(getScreens()).toHaveLength(1);
  await pass(120);
  expect(onRestSuccess).not.toHaveBeenCalled();
});
