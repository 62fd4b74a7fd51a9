import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { navigate } from '~/navigation/navigate';
import { localNotifications } from '~/platform/localNotifications';
import { createSound } from '~/platform/sound';
import { openPage } from '~/test/openPage';
import { RecipeStepByStepPage } from './RecipeStepByStepPage';

jest.mock('~/platform/sound', () => {
  const sound = { play: jest.fn(async () => {}), stop: jest.fn() };
  return { createSound: () => sound };
});

const alarm = createSound('');
const recipeId = 'thai-chicken-curry';
/** So long the dialog that a timer's end has opened ignores touches. */
const REACTION_SECONDS = 0.4;
const params = { recipeId, currentServings: 6 };

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

async function cook() {
  const opening = openPage({
    name: 'RecipeStepByStep',
    page: RecipeStepByStepPage,
    params,
    below: ['BottomTabNavigator'],
  });
  await jest.advanceTimersByTimeAsync(100);
  const page = await opening;
  await pass(1);
  return page;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const getOpenWindows = () => screen.UNSAFE_getAllByType(Modal).filter(({ props }) => props.visible);
const expectStep = (number: number) => expect(screen.getByRole('header', { name: `Step ${number}` })).toBeVisible();

function startTimer(minutes: string) {
  press('Timer');
  fireEvent.changeText(screen.getAllByLabelText('Minutes')[0], minutes);
  press('Start up');
}

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('returns to the step that the user has come to, until the dish is finished', async () => {
  const { getScreens } = await cook();
  expectStep(1);
  press('Validate');
  press('Validate');
  await pass(1);
  expectStep(2);

  press('Step 4');
  expectStep(4);
  expect(screen.queryByRole('button', { name: 'Validate' })).toBeNull();
  press('Back');
  await pass(1);
  act(() => navigate('RecipeStepByStep', params));
  await pass(1);
  expectStep(2);

  while (screen.queryByRole('button', { name: 'Validate' })) {
    press('Validate');
    await pass(1);
  }
  press('Finish');
  await pass(1);
  expect(getScreens()).toEqual([
    { name: 'BottomTabNavigator' },
    { name: 'Recipe', params: { id: recipeId, pageContext: 'NUTRITION', shouldDisplayShareBottomSheet: false } },
  ]);

  act(() => navigate('RecipeStepByStep', params));
  await pass(1);
  expectStep(1);
});

it('shows the ingredients for the servings chosen on the recipe', async () => {
  await cook();
  press('Ingredients');
  expect(screen.getByText('For: 6 persons')).toBeVisible();
});

it('tells the phone when a timer ends, also after a pause and an added minute', async () => {
  const schedule = jest.spyOn(localNotifications, 'schedule');
  const cancel = jest.spyOn(localNotifications, 'cancel');
  await cook();
  startTimer('2');
  await pass(0);
  const start = Date.now();
  const getLastEnd = () => Math.round(((schedule.mock.lastCall?.[0].date.getTime() ?? 0) - start) / 1000);
  expect(schedule.mock.lastCall?.[0]).toMatchObject({
    id: `${recipeId}-step-1`,
    title: expect.stringMatching(/^Step 1/),
    body: 'Time is up!',
    channel: { sound: 'wecker.mp3' },
    data: { deeplink: expect.stringMatching(RegExp(`://recipeStepByStep/${recipeId}\\?currentServings=6$`)) },
  });
  expect(getLastEnd()).toBe(120);

  press('Timer');
  await pass(20);
  press('Pause');
  await pass(30);
  press('Start up');
  expect(getLastEnd()).toBe(150);
  press('+ 1 min');
  expect(getLastEnd()).toBe(210);
  expect(screen.getByRole('timer')).toHaveTextContent(/^00h02min40/);

  press('Remove');
  expect(cancel).toHaveBeenLastCalledWith([`${recipeId}-step-1`]);
  expect(screen.getByRole('header', { name: 'Create a timer' })).toBeVisible();
});

it('shows timers that have ended one after the other, each once', async () => {
  await cook();
  startTimer('1');
  await pass(0);
  press('Step 3');
  startTimer('1');
  await pass(0);
  // Its own dialog is open when it ends.
  press('Timer');
  await pass(61);
  await pass(REACTION_SECONDS);

  const [window] = getOpenWindows();
  press('See Step');
  expect(alarm.stop).toHaveBeenCalled();
  expectStep(3);
  // iOS would open no second window while the first one closes.
  expect(getOpenWindows()).toEqual([window]);
  press('See Step');
  expectStep(1);
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
});

it('keeps a timer that ends under a finger', async () => {
  await cook();
  startTimer('1');
  const pressOutside = () => fireEvent.press(screen.getByTestId('outside', { includeHiddenElements: true }));
  while (getOpenWindows().length === 0) await pass(0.1);
  pressOutside();
  expect(getOpenWindows()).toHaveLength(1);
  await pass(REACTION_SECONDS);
  pressOutside();
  expect(getOpenWindows()).toHaveLength(0);
});

it('shows a timer that ends over the ingredients', async () => {
  await cook();
  startTimer('1');
  await pass(0);
  press('Ingredients');
  await pass(61);
  await pass(REACTION_SECONDS);
  const [ingredients, timer] = getOpenWindows();
  // iOS would open no window beside another one.
  expect(ingredients.findAllByType(Modal)).toContain(timer);
  press('See Step');
  expect(screen.getByText('For: 6 persons')).toBeVisible();
});
