import { ApolloProvider } from '@apollo/client/react';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { toast } from '~/core/errors/toast';
import { wait } from '~/core/utils/promises';
import { setIsFollowingPostSignUpOnboarding, userReducer } from '~/features/user/userSlice';
import { openTab, reset } from '~/navigation/navigate';
import type { RootStackParams } from '~/navigation/routes';
import { createTestClient } from '~/test/createTestClient';
import { OneScreen } from '~/test/OneScreen';
import { renderInKit } from '~/test/renderInKit';
import { createBackend } from '../../../../../backend/createBackend';
import { signUp } from '../../../../../backend/testing/sendTo';
import { RecommendationFormPage } from './RecommendationFormPage';

jest.mock('~/navigation/navigate');

type Options = { params?: RootStackParams['RecommendationForm']; hasQuestions?: boolean };

async function openForm({ params, hasQuestions = true }: Options = {}) {
  const backend = createBackend();
  await signUp(backend, 'ada');
  const network = { isOnline: true, sendings: 0 };
  const client = createTestClient({
    async fetch(address, options) {
      if (String(options.body).includes('submitRecommendationFormAnswers')) network.sendings += 1;
      if (!network.isOnline) throw new TypeError('Network request failed');
      if (!hasQuestions) return Response.json([{ data: { recommendationFormQuestions: [] } }]);
      return backend.fetch(address, options);
    },
  });
  const store = configureStore({ reducer: combineReducers({ user: userReducer }) });
  store.dispatch(setIsFollowingPostSignUpOnboarding(true));

  renderInKit(
    <Provider store={store}>
      <ApolloProvider client={client}>
        <OneScreen name="RecommendationForm" page={RecommendationFormPage} params={params} />
      </ApolloProvider>
    </Provider>,
  );
  return { backend, client, store, network };
}

/** Turns each page with a double press, which must not turn two. */
async function press(...names: string[]) {
  for (const name of names) {
    const element = await screen.findByText(name);
    await userEvent.press(element);
    if (name !== 'Next' && name !== 'Go back') continue;
    fireEvent.press(element);
    await act(() => wait(350));
  }
}

beforeEach(() => jest.clearAllMocks());
afterEach(() => jest.restoreAllMocks());

it('asks what the answers call for, and sends them once, also after a failure', async () => {
  const showError = jest.spyOn(toast, 'showError').mockImplementation();
  const { backend, store, network } = await openForm();

  await press('Lose weight', 'Next', 'I’m starting', 'Next', 'At home', 'Next', 'With dumbbells');
  await press('Go back', 'At home', 'At the gym', 'Next');
  await press('3 sessions');

  network.isOnline = false;
  await press('Start analyzing');
  await waitFor(() => expect(showError).toHaveBeenCalledTimes(1));
  expect(openTab).not.toHaveBeenCalled();

  network.isOnline = true;
  network.sendings = 0;
  const button = await screen.findByText('Start analyzing');
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(openTab).toHaveBeenCalled());

  expect(network.sendings).toBe(1);
  expect(openTab).toHaveBeenCalledWith('Training', { focusOn: 'recommendations', hasJustAnsweredRecoForm: true });
  expect(store.getState().user.isFollowingPostSignUpOnboarding).toBe(false);
  expect(backend.database.users.get('ada')?.recommendationAnswers).toEqual([
    { questionId: 'objective', choicesIds: ['objective-MACRO_OBJECTIVE_LOSE_WEIGHT'] },
    { questionId: 'level', choicesIds: ['level-beginner'] },
    { questionId: 'place', choicesIds: ['place-gym'] },
    { questionId: 'tools', choicesIds: ['tools-REQUIRED_TOOL_DUMBBELLS'] },
    { questionId: 'frequency', choicesIds: ['frequency-3'] },
  ]);
});

it('can be skipped unless the user asked for it', async () => {
  await openForm();
  await press('Skip');
  expect(openTab).toHaveBeenCalledWith('Training');

  screen.unmount();
  await openForm({ params: { trigger: 'manual' } });
  await screen.findByText('Lose weight');
  expect(screen.queryByText('Skip')).toBeNull();
});

it('makes way for the tabs when there is nothing to ask', async () => {
  await openForm({ hasQuestions: false });
  await waitFor(() => expect(reset).toHaveBeenCalledWith('BottomTabNavigator', { initialRouteName: 'Training' }));
});

it('stays on a question when the one on screen goes', async () => {
  const { client } = await openForm();
  await press('Lose weight', 'Next', 'I’m starting', 'Next');
  await screen.findByText('Where will you train?');

  act(() => {
    client.cache.modify({ fields: { recommendationFormQuestions: questions => questions.slice(0, 2) } });
  });
  await screen.findByText('How fit do you feel?');
  expect(screen.getByText('Start analyzing')).toBeVisible();
});
