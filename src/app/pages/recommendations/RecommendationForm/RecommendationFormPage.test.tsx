import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { wait } from '~/core/utils/promises';
import { isFollowingPostSignUpOnboardingSelector, setIsFollowingPostSignUpOnboarding } from '~/features/user/userSlice';
import { navigate } from '~/navigation/navigate';
import type { RootStackParams } from '~/navigation/routes';
import { storage } from '~/platform/storage';
import { openPage } from '~/test/openPage';
import { RecommendationFormPage } from './RecommendationFormPage';

type Options = { params?: RootStackParams['RecommendationForm']; hasQuestions?: boolean };

async function openForm({ params, hasQuestions = true }: Options = {}) {
  return openPage({
    name: 'RecommendationForm',
    page: RecommendationFormPage,
    params,
    below: ['BottomTabNavigator'],
    prepare({ backend, store }) {
      store.dispatch(setIsFollowingPostSignUpOnboarding(true));
      if (!hasQuestions) jest.spyOn(backend, 'fetch').mockImplementation(async () => noQuestions());
    },
  });
}

const noQuestions = () => Response.json([{ data: { recommendationFormQuestions: [] } }]);

/** Turns each page with a double press, which must not turn two. */
async function press(...names: string[]) {
  for (const name of names) {
    const element = await screen.findByText(name);
    await userEvent.press(element);
    if (name !== 'Next' && name !== 'Go back') continue;
    fireEvent.press(element);
    await act(() => wait(550));
  }
}

const answerAll = () =>
  press('Lose weight', 'Next', 'I’m starting', 'Next', 'At home', 'Next', 'With dumbbells', 'Next', '3 sessions');

const recommendations = { screen: 'Training', params: { focusOn: 'recommendations', hasJustAnsweredRecoForm: true } };

afterEach(() => jest.restoreAllMocks());

it('asks what the answers call for, and sends them once, also after a failure', async () => {
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  const { account, backend, client, store, getScreens } = await openForm();
  await press('Lose weight', 'Next', 'I’m starting', 'Next', 'At home', 'Next', 'With dumbbells');
  await press('Go back', 'At home', 'At the gym', 'Next');
  await press('3 sessions');

  backend.faults.add({ operation: 'submitRecommendationFormAnswers', httpStatus: 502, isLasting: true });
  await press('Start analyzing');
  await screen.findByText(/^A network error/);
  backend.faults.clear();

  // What the page shows may be asked for again meanwhile.
  const send = jest.spyOn(client, 'mutate');
  const button = await screen.findByText('Start analyzing');
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(getScreens().at(-1)?.name).toBe('RecommendationFormResults'));

  expect(send).toHaveBeenCalledTimes(1);
  expect(isFollowingPostSignUpOnboardingSelector(store.getState())).toBe(false);
  expect(account.recommendationAnswers).toEqual([
    { questionId: 'objective', choicesIds: ['objective-MACRO_OBJECTIVE_LOSE_WEIGHT'] },
    { questionId: 'level', choicesIds: ['level-beginner'] },
    { questionId: 'place', choicesIds: ['place-gym'] },
    { questionId: 'tools', choicesIds: ['tools-REQUIRED_TOOL_DUMBBELLS'] },
    { questionId: 'frequency', choicesIds: ['frequency-3'] },
  ]);
});

it('leads back to the recommendations when the results were seen before', async () => {
  await storage.setItem(AsyncStorageKey.hasAlreadySeenFormRecommendationsResults, 'true');
  const { getScreens } = await openForm();
  await answerAll();
  await press('Start analyzing');
  await waitFor(() => expect(getScreens()).toEqual([{ name: 'BottomTabNavigator', params: recommendations }]));
});

it('leaves who has gone elsewhere where they are when the answer comes', async () => {
  const { account, store, getScreens } = await openForm();
  await answerAll();
  fireEvent.press(await screen.findByText('Start analyzing'));
  act(() => navigate('MyAccount'));

  await waitFor(() => expect(isFollowingPostSignUpOnboardingSelector(store.getState())).toBe(false));
  expect(account.recommendationAnswers).toHaveLength(5);
  expect(getScreens().at(-1)?.name).toBe('MyAccount');
});

it('can be skipped unless the user asked for it', async () => {
  const { getScreens } = await openForm();
  await press('Skip');
  expect(getScreens()).toEqual([{ name: 'BottomTabNavigator', params: { screen: 'Training' } }]);

  screen.unmount();
  await openForm({ params: { trigger: 'manual' } });
  await screen.findByText('Lose weight');
  expect(screen.queryByText('Skip')).toBeNull();
});

it('makes way for the tabs when there is nothing to ask', async () => {
  const { getScreens } = await openForm({ hasQuestions: false });
  const tabs = { name: 'BottomTabNavigator', params: { initialRouteName: 'Training' } };
  await waitFor(() => expect(getScreens()).toEqual([tabs]));
});

it('stays on a question when the one on screen goes, and names a maximum only where there is one', async () => {
  const { client } = await openForm();
  await press('Lose weight', 'Next', 'I’m starting', 'Next');
  await screen.findByText('Where will you train?');
  expect(screen.queryByText(/max\./, { includeHiddenElements: true })).toBeNull();

  act(() => {
    client.cache.modify({ fields: { recommendationFormQuestions: questions => questions.slice(0, 2) } });
  });
  await screen.findByText('How fit do you feel?');
  expect(screen.getByText('Start analyzing')).toBeVisible();
});
