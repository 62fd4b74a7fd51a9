/*
 * Runs the meal plan page in a test app with a fake backend, and checks joining, marking days,
 * finishing, restarting and leaving. `openMealPlan` sets up the user, an optional fault of the
 * server and a watched list of plans in progress. The tests then press what a user would and
 * compare three things: the screen, the `account` held by the backend, and the ids in the client's
 * cache. Many of them delay or refuse one operation, to show that a late or failed answer leaves
 * these three in agreement.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { getQueryNameFromDocumentNode } from '~/core/client/getQueryNameFromDocumentNode';
import { getStringError } from '~/core/errors/errorCatalogue';
import { wait } from '~/core/utils/promises';
import { GET_PRIVATE_MEAL_PLAN_BY_ID, GET_PUBLIC_MEAL_PLAN_BY_ID } from '~/features/mealPlans/documents';
import { firstMealPlansInProgress, GET_ENROLLED_MEAL_PLANS } from '~/features/mealPlans/inProgress/documents';
import { navigate } from '~/navigation/navigate';
import type { createTestApp } from '~/test/createTestApp';
import { openPage } from '~/test/openPage';
import { mealPlans } from '../../../../../backend/catalogue/mealPlans';
import type { User } from '../../../../../backend/database';
import type { Fault } from '../../../../../backend/faults';
import { MealPlanPage } from './MealPlanPage';

const [mealPlan, other] = mealPlans.all;
const dayIds = mealPlan.days.map(({ id }) => id);
/**
 * A user who follows the first meal plan, with no day marked by this object itself. Spread it and
 * add `doneMealPlanDayIds` for one who is further on.
 */
const joined: Partial<User> = { mealPlanEnrollments: { [mealPlan.id]: 'CONFIRMED' } };
const finished: Partial<User> = { ...joined, doneMealPlanDayIds: dayIds };

type App = Awaited<ReturnType<typeof createTestApp>>;

/**
 * Opens the page for the given user over the tab navigator, so that there is a screen to go back
 * to when the page is removed. The user has no enrolment unless the test gives one.
 */
async function openMealPlan(user: Partial<User> = {}, fault?: Fault, prepare?: (app: App) => unknown) {
  const app = await openPage({
    name: 'MealPlan',
    page: MealPlanPage,
    params: { id: mealPlan.id, pageContext: 'NUTRITION' },
    below: ['BottomTabNavigator'],
    user,
    // The fault is in place before the page sends its first request, and before the test's own
    // preparation, whose requests it could therefore hit as well.
    async prepare(app) {
      if (fault) app.backend.faults.add(fault);
      await prepare?.(app);
    },
  });
  // One object serves both the watching and the reading below. The variables must be the same,
  // since the cache keeps a result for each set of them.
  const request = {
    query: GET_ENROLLED_MEAL_PLANS,
    variables: { ...firstMealPlansInProgress, includeAppFields: true },
  };
  // As My space does below the page.
  app.client.watchQuery(request).subscribe(() => {});
  // The second argument makes the read include optimistic results, so the ids are those that the
  // user sees before the server has answered. It gives undefined while the list isn't in the
  // cache, which is why some tests wait for it first.
  const getIdsInProgress = () => app.client.readQuery(request, true)?.me?.enrolledMealPlans.map(({ id }) => id);
  // The spy still lets each mutation through. It is set once the page is open, so mutations sent
  // during opening aren't counted.
  const mutate = jest.spyOn(app.client, 'mutate');
  const countRequests = (operation: string) =>
    mutate.mock.calls.filter(([{ mutation }]) => getQueryNameFromDocumentNode(mutation) === operation).length;
  return { ...app, getIdsInProgress, countRequests };
}

/**
 * Waits for the button to appear, and fails if two have the same name. For the buttons of the days
 * the tests take the whole list and choose from it.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const countDoneDays = () => screen.queryAllByRole('button', { name: 'Day done' }).length;

it('joins in place of the meal plan that the user follows, which begins anew', async () => {
  const logEnrollment = jest.spyOn(analytics, 'logMealPlanEnrollment');
  const { account, getIdsInProgress, countRequests } = await openMealPlan({
    mealPlanEnrollments: { [other.id]: 'CONFIRMED' },
    doneMealPlanDayIds: [other.days[0].id],
  });
  // The list must be loaded before joining, or the later check couldn't show that the joined plan
  // took the place of the other one.
  await waitFor(() => expect(getIdsInProgress()).toEqual([other.id]));
  await press('Join');
  await screen.findByText(new RegExp(`automatically unenrolled from ${other.title.en}`));
  const confirm = screen.getByRole('button', { name: 'Continue' });
  // Two presses with nothing awaited between them stand for a quick double tap. Just one request
  // may come of it, as the count below checks.
  fireEvent.press(confirm);
  fireEvent.press(confirm);

  await screen.findByText('You joined the meal plan');
  await screen.findByRole('button', { name: 'Resume' });
  expect(countRequests('ReplaceAllMealPlanEnrollments')).toBe(1);
  // The done day belonged to the other plan, so the empty list shows that its marks went with the
  // enrolment.
  expect(account).toMatchObject({ ...joined, doneMealPlanDayIds: [] });
  expect(getIdsInProgress()).toEqual([mealPlan.id]);
  expect(logEnrollment.mock.lastCall).toMatchObject([{ enrollmentType: 'join_click', mealPlanId: mealPlan.id }]);
});

it('asks nothing on a page to which the user has gone on', async () => {
  await openMealPlan({}, { operation: 'CurrentlyEnrolledMealPlansNames', delayInMilliseconds: 500 });
  await press('Join');
  await userEvent.press(screen.getByText('Day 1'));
  // Waiting 600 ms outlasts the delay of 500, so the answer has come by the time of the check.
  // Without the wait the check would pass before the question had any chance to appear.
  await act(() => wait(600));
  expect(screen.queryByText('Advice')).toBeNull();
});

it('marks no day when the server lets nobody join, and lets the user try again', async () => {
  const { account, getIdsInProgress } = await openMealPlan(
    {},
    { operation: 'ReplaceAllMealPlanEnrollments', code: 'REFUSED' },
  );
  // Marking a day without having joined asks the user to join first, so one press starts two
  // steps: the enrolment and then the mark. When the first is refused, the second must not be
  // sent.
  const [firstDay] = await screen.findAllByRole('button', { name: 'Validate the day' });
  await userEvent.press(firstDay);
  await press('Got it');
  await screen.findByText(getStringError('UNKNOWN'));
  expect(account).toMatchObject({ mealPlanEnrollments: {}, doneMealPlanDayIds: [] });
  expect(getIdsInProgress()).toEqual([]);

  // The question is still open after the refusal, and the same button tries again. This time both
  // steps go through: one of 7 days is done, so 6 are left.
  await press('Got it');
  await screen.findByText(/Only 6 days left/);
  expect(account).toMatchObject({ ...joined, doneMealPlanDayIds: [dayIds[0]] });
  expect(countDoneDays()).toBe(1);
  expect(getIdsInProgress()).toEqual([mealPlan.id]);
});

it('is over with its last day, and starts again without its old marks', async () => {
  const { account, getIdsInProgress, countRequests } = await openMealPlan({
    ...joined,
    doneMealPlanDayIds: dayIds.slice(0, 2),
  });
  // Days 1 and 2 are already done, so the last of the remaining buttons belongs to day 7. Marking
  // it makes 3 done days out of 7, and yet the plan is over: the last day decides, not the number
  // of marks.
  const lastDay = (await screen.findAllByRole('button', { name: 'Validate the day' })).at(-1);
  if (lastDay) await userEvent.press(lastDay);
  await press('Restart');
  // A finished plan is no longer among those in progress, though its marks stay on the page until
  // the restart is confirmed.
  expect(getIdsInProgress()).toEqual([]);
  expect(countDoneDays()).toBe(3);

  const confirm = await screen.findByTestId('Confirm-RESTART');
  // Again a double tap, which may reset the days just once.
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  await screen.findByText('Meal plan reset');
  expect(countRequests('ResetMealPlanDoneDays')).toBe(1);
  expect(account).toMatchObject({ ...joined, doneMealPlanDayIds: [] });
  await screen.findByRole('button', { name: 'Resume' });
  expect(countDoneDays()).toBe(0);
  expect(getIdsInProgress()).toEqual([mealPlan.id]);
});

it('keeps a finished meal plan as it is when the server refuses to start it again', async () => {
  const { getIdsInProgress } = await openMealPlan(finished, { operation: 'ResetMealPlanDoneDays', code: 'REFUSED' });
  await press('Restart');
  await userEvent.press(await screen.findByTestId('Confirm-RESTART'));
  await waitFor(() => expect(screen.queryByText('Meal plan reset')).not.toBeOnTheScreen());
  // The form stays open after a refusal, so that the user can confirm again. The marks and the
  // list are as they were before.
  expect(screen.getByTestId('Confirm-RESTART')).toBeVisible();
  expect(countDoneDays()).toBe(dayIds.length);
  expect(getIdsInProgress()).toEqual([]);
});

it('starts again at once while the page still asks, whose answer is from before', async () => {
  // Holds back one answer until the test calls `sendAnswer`. The promise's callback runs at once,
  // so the empty function is replaced before anybody can call it.
  let sendAnswer = () => {};
  const isAnswerSent = new Promise<void>(resolve => {
    sendAnswer = resolve;
  });
  await openMealPlan(finished, undefined, async ({ backend, client }) => {
    const variables = { id: mealPlan.id };
    // Both queries are answered beforehand, so the page can show the plan from the cache while its
    // own request is still open.
    await client.query({ query: GET_PUBLIC_MEAL_PLAN_BY_ID, variables: { ...variables, includeAppFields: true } });
    await client.query({ query: GET_PRIVATE_MEAL_PLAN_BY_ID, variables });
    // The original is taken before the spy replaces it, or the replacement would call itself
    // without end.
    const { fetch } = backend;
    jest.spyOn(backend, 'fetch').mockImplementation(async (address, options) => {
      // The answer is fetched first and held afterwards, so it carries the marks from before the
      // restart. Waiting before the fetch would give the new state and prove nothing.
      const answer = await fetch(address, options);
      if (String(options.body).includes('getPrivateMealPlan')) await isAnswerSent;
      return answer;
    });
  });
  await press('Restart');
  await userEvent.press(await screen.findByTestId('Confirm-RESTART'));
  await screen.findByText('Meal plan reset');
  expect(countDoneDays()).toBe(0);
  // Lets the old answer go, and gives the client 50 ms to take it in. The marks must not come back
  // with it.
  await act(async () => {
    sendAnswer();
    await wait(50);
  });
  expect(countDoneDays()).toBe(0);
});

it('goes on to the day after one that is being marked, until that is refused', async () => {
  const { getScreens } = await openMealPlan(joined, {
    operation: 'markMealPlanDayAsDone',
    code: 'REFUSED',
    delayInMilliseconds: 1000,
  });
  const [firstDay] = await screen.findAllByRole('button', { name: 'Validate the day' });
  await userEvent.press(firstDay);
  // One day of 7 is 14.28 percent, shown as 14. It appears before the server has answered, whose
  // refusal takes 1000 ms.
  expect(screen.getByText('14%')).toBeVisible();
  await press('Resume');
  // The day still being marked counts as done already, so the next one is index 1 with the label
  // "2".
  expect(getScreens().at(-1)?.params).toMatchObject({ id: dayIds[1], dayNumberLabel: '2' });
  // Goes back to the meal plan to see the mark taken away. The longer timeout leaves room for the
  // delayed refusal.
  act(() => navigate('MealPlan', { id: mealPlan.id, pageContext: 'NUTRITION' }));
  await screen.findByText('0%', {}, { timeout: 3000 });
});

it('stays left when a mark from before is accepted late', async () => {
  const { account, getIdsInProgress } = await openMealPlan(joined, {
    operation: 'markMealPlanDayAsDone',
    delayInMilliseconds: 1500,
  });
  const [firstDay] = await screen.findAllByRole('button', { name: 'Validate the day' });
  await userEvent.press(firstDay);
  // Leaves while the mark is still on its way: its answer is held for 1500 ms.
  await press('Unenroll from the meal plan');
  await press('Skip');
  await screen.findByText('You are unsubscribed');
  expect(getIdsInProgress()).toEqual([]);
  // The backend does record the late mark. The check after it shows that this answer doesn't put
  // the plan back among those in progress, and the 50 ms give the client time to handle it.
  await waitFor(() => expect(account.doneMealPlanDayIds).toEqual([dayIds[0]]), { timeout: 3000 });
  await act(() => wait(50));
  expect(getIdsInProgress()).toEqual([]);
});

it('leaves only once the server agrees, and tells why', async () => {
  const logUnenrollment = jest.spyOn(analytics, 'logMealPlanUnenrollment');
  const { account, getIdsInProgress, getScreens } = await openMealPlan(
    { ...joined, doneMealPlanDayIds: [dayIds[0]] },
    { operation: 'ChangeMealPlanEnrollment', code: 'REFUSED' },
  );
  await press('Unenroll from the meal plan');
  // The reason is chosen by its translated text, but the analytics at the end get the fixed
  // English wording from `analyticsReason`, which differs from it.
  await userEvent.press(screen.getByText("I don't like recipes"));
  await userEvent.press(screen.getByTestId('Confirm-UNENROLL'));
  await screen.findByText(getStringError('UNKNOWN'));
  // After a refusal nothing has changed: the plan is still in progress, the account is still
  // enrolled and nothing has been logged.
  expect(getIdsInProgress()).toEqual([mealPlan.id]);
  expect(account).toMatchObject(joined);
  expect(logUnenrollment).not.toHaveBeenCalled();

  await userEvent.press(screen.getByTestId('Confirm-UNENROLL'));
  // Confirming again succeeds, and the page is taken off the stack, which leaves the tab navigator
  // alone.
  await waitFor(() => expect(getScreens().map(({ name }) => name)).toEqual(['BottomTabNavigator']));
  expect(account).toMatchObject({ mealPlanEnrollments: {}, doneMealPlanDayIds: [] });
  expect(getIdsInProgress()).toEqual([]);
  expect(logUnenrollment.mock.calls).toMatchObject([[{ unenrollmentReason: "Don't like recipes" }]]);
});

it('keeps who joins again while the answer to having left is on its way', async () => {
  const { account, getIdsInProgress, getScreens } = await openMealPlan(joined, {
    operation: 'ChangeMealPlanEnrollment',
    delayInMilliseconds: 600,
  });
  await press('Unenroll from the meal plan');
  await press('Skip');
  // Closes the form and joins again before the answer to leaving has come, which takes 600 ms.
  await press('Close');
  await press('Join');
  await press('Got it');
  await screen.findByRole('button', { name: 'Resume' }, { timeout: 3000 });
  // Outlasts that delay, so the late answer has been handled. It may neither undo the new
  // enrolment nor remove the page that the user is still on.
  await act(() => wait(700));
  expect(account).toMatchObject(joined);
  expect(getIdsInProgress()).toEqual([mealPlan.id]);
  expect(getScreens().at(-1)?.name).toBe('MealPlan');
});

it('leads to the next day, which may be the last', async () => {
  const { getScreens } = await openMealPlan({ ...joined, doneMealPlanDayIds: dayIds.slice(0, -1) });
  await screen.findByText(/Only 1 day left/);
  // Six days of 7 are 85.7 percent, rounded to 86.
  expect(screen.getByText('86%')).toBeVisible();
  await press('Resume');
  expect(getScreens().at(-1)).toMatchObject({
    name: 'MealPlanDay',
    params: { id: dayIds.at(-1), dayNumberLabel: '7', isLastDay: true, mealPlanName: mealPlan.title.en },
  });
});

it('shows the meal plan once the network is back and the user tries again', async () => {
  // The cut lasts until the faults are cleared, so the first retry fails as well. Waiting for the
  // button to be enabled again makes sure that this retry has ended before the network comes back.
  const { backend } = await openMealPlan({}, { isNetworkCut: true, isLasting: true });
  await press('Retry');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Retry' })).toBeEnabled());
  backend.faults.clear();
  await press('Retry');
  await screen.findByRole('button', { name: 'Join' });
});
