/*
 * Opens the Training tab with a user who has answered the recommendation form, and checks the
 * scroll to the recommendations, their place among the rows and the way back to the form after a
 * reset. The open helper switches the remote flag that lets the server choose the place. The
 * scroll test opens the page twice on the same storage, because the stored key is what prevents a
 * second scroll.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { wait } from '~/core/utils/promises';
import { storage } from '~/platform/storage';
import { openTabPage } from '~/test/openPage';
import type { User } from '../../../../../backend/database';
import { TrainingPage } from './TrainingPage';

const recommendationAnswers: User['recommendationAnswers'] = [
  { questionId: 'objective', choicesIds: ['objective-MACRO_OBJECTIVE_GET_FITTER'] },
  { questionId: 'place', choicesIds: ['place-gym'] },
];

const SECTION = 'Based on your preferences';
/** The first on the page. */
const ROW = 'A good place to start';

const open = (isOrderChosen = false) =>
  openTabPage({
    name: 'Training',
    page: TrainingPage,
    user: { recommendationAnswers },
    config: { FEATURE_FLAG_TRAINING_ADMIN_ORDER: isOrderChosen },
  });

it('leads to the first recommendations by itself, once', async () => {
  // The spy sits on the prototype, so it catches the scroll of whichever list the page renders,
  // and the empty implementation keeps the real one from running.
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockImplementation();
  await open();
  await waitFor(() => expect(scroll).toHaveBeenCalledWith(expect.objectContaining({ index: 0 })));
  expect(await storage.getItem(AsyncStorageKey.hasAlreadyScrolledToMyRecommendations)).toBe('true');
  screen.unmount();

  await open();
  await screen.findByText(SECTION);
  // A scroll that must not happen gives nothing to wait for, so the test allows it half a second
  // to show up before it counts the calls.
  await new Promise(resolve => setTimeout(resolve, 500));
  expect(scroll).toHaveBeenCalledTimes(1);
});

it.each([
  ['above the rows', false, [SECTION, ROW]],
  ['where the team wants them', true, [ROW, SECTION]],
])('shows the recommendations %s', async (_, isOrderChosen, order) => {
  await open(isOrderChosen);
  // Both texts are matched by one expression because getAllBy returns the matches in the order of
  // the tree, which is what the test compares.
  const labels = () =>
    screen.getAllByText(/^(Based on your preferences|A good place to start)$/, { includeHiddenElements: true });
  await waitFor(() => expect(labels().map(({ props }) => props.children)).toEqual(order));
});

it('asks anew after the old answers were forgotten, although that empties the section first', async () => {
  const { account, client, getScreens } = await open();
  // As in the app, the page hears of the answer first.
  const { mutate } = client;
  // mutate was taken from the client before the spy replaced it; calling client.mutate in here
  // would call the spy without end. The promise returned by finally holds the result back for 50
  // ms, so the caller goes on after the page has rendered without the answers.
  jest.spyOn(client, 'mutate').mockImplementation(options => mutate(options).finally(() => wait(50)));
  await userEvent.press(await screen.findByRole('button', { name: 'Reset' }));
  await userEvent.press(screen.getByText('The scheduling'));
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));

  await screen.findByText('Your recommendations have been removed');
  expect(account.recommendationAnswers).toBeNull();
  expect(getScreens().at(-1)?.name).toBe('RecommendationForm');
  // hidden: true also searches the page that now lies below the form, where the button must be
  // gone as well.
  expect(screen.queryByRole('button', { name: 'Reset', hidden: true })).toBeNull();
});
