/*
 * Renders the recommendations on a page of its own and checks three outcomes against the test
 * backend. A press opens the recommended program, a confirmed hide clears the list on screen and
 * in the account, and a refused hide leaves the section and its question open. Each test opens its
 * own page, and the two hiding tests go through the same two presses.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { openPage } from '~/test/openPage';
import { programs } from '../../../../backend/catalogue/programs';
import { RecommendedSubsequentProgramsSection } from './RecommendedSubsequentProgramsSection';
import { useMyRecommendedSubsequentPrograms } from './useMyRecommendedSubsequentPrograms';

/**
 * The first program is the one just followed; the other two are recommended after it, in this
 * order.
 */
const [source, ...next] = ['strong-foundations', 'back-to-it', 'move-freely'].map(programs.get);

function Home() {
  const { recommendedSubsequentPrograms } = useMyRecommendedSubsequentPrograms();
  // Undefined before the data arrives, null and an empty list all render nothing.
  if (!recommendedSubsequentPrograms?.length) return null;
  return <RecommendedSubsequentProgramsSection programs={recommendedSubsequentPrograms} />;
}

const openHome = (isRefused = false) =>
  openPage({
    name: 'MarketingFeed',
    page: Home,
    user: { subsequentPrograms: { sourceProgramId: source.id, programIds: next.map(({ id }) => id) } },
    // With `isRefused` false the `&&` stops here, no fault is added and the deletion goes through.
    prepare: ({ backend }) =>
      isRefused && backend.faults.add({ operation: 'DeleteAllRecommendedSubsequentPrograms', code: 'REFUSED' }),
  });

const hide = async () => {
  await userEvent.press(await screen.findByRole('button', { name: 'Hide these recommendations' }));
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));
};

it('opens a program that follows the latest one', async () => {
  const { getScreens } = await openHome();
  await userEvent.press(await screen.findByRole('button', { name: 'Move Freely' }));
  expect(getScreens().at(-1)).toMatchObject({ name: 'Program', params: { id: 'move-freely' } });
});

it('goes when the user hides it', async () => {
  const { account } = await openHome();
  await hide();
  await screen.findByText('Your recommendations have been removed');
  // `queryByText` does not wait, so the message has to be awaited first.
  expect(screen.queryByText('After Strong Foundations')).toBeNull();
  expect(account.subsequentPrograms).toBeNull();
});

it('keeps asking when the server refuses', async () => {
  await openHome(true);
  await hide();
  // Right after the press the title could still be there only because no answer had come, so the
  // button's return to enabled is awaited first.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled());
  expect(screen.getByText('After Strong Foundations')).toBeVisible();
});
