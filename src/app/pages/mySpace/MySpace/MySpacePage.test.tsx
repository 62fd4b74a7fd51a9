/*
 * Opens the MySpace page in a test app with a prepared account, then checks the screen, the
 * account and the screens that were navigated to. openToday plans two events for today and chooses
 * that day; openMealPlan starts from one confirmed enrollment whose first day is done. Both can
 * name an operation that the backend is to refuse, which is how the failure cases are made.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { dateService } from '~/core/dates/dateService';
import { openTabPage } from '~/test/openPage';
import { mealPlans } from '../../../../../backend/catalogue/mealPlans';
import { MySpacePage } from './MySpacePage';

const day = dateService.getToday();
/**
 * Waits for the element to appear before pressing it, so callers needn't wait for loading or for a
 * dialog to open.
 */
const press = async (name: string, role: 'button' | 'radio' = 'button') =>
  userEvent.press(await screen.findByRole(role, { name }));

async function openToday(fault?: { operation: string }) {
  const app = await openTabPage({
    name: 'MySpace',
    page: MySpacePage,
    user: {
      plannerEvents: [
        { id: 'dal', type: 'RECIPE', day, contentId: 'RECIPE-red-lentil-dal' },
        { id: 'push', type: 'PROGRAM', day, contentId: 'PROGRAM-first-push-ups' },
      ],
    },
    prepare: ({ backend }) => fault && backend.faults.add({ ...fault, code: 'REFUSED' }),
  });
  // The radio button of a day is named by its short weekday and two-digit date, so the name has to
  // be built from the same day as the events.
  await press(`${dateService.formatISOStringDateAbbreviatedDayOfWeek(day)} ${dateService.format(day, 'dd')}`, 'radio');
  return app;
}

it('shows what is planned for the chosen day, opens it and deletes it', async () => {
  const { account, getScreens } = await openToday();
  // Both events have a Delete button. The first is taken to be the dal's, so the test depends on
  // the dal being listed before the push-ups.
  const [remove] = await screen.findAllByRole('button', { name: 'Delete' });
  await userEvent.press(remove);
  await press('Confirm');
  await waitFor(() => expect(screen.queryByText('Red lentil dal')).not.toBeOnTheScreen());
  // The account is checked as well as the screen: the deletion must have reached it, and must have
  // left the other event alone.
  expect(account.plannerEvents.map(({ id }) => id)).toEqual(['push']);

  await userEvent.press(screen.getByText('My First Push-Ups'));
  await waitFor(() => expect(getScreens().at(-1)).toMatchObject({ name: 'Program', params: { id: 'first-push-ups' } }));
});

it('keeps an event that the server refuses to delete', async () => {
  await openToday({ operation: 'deletePlannerEvent' });
  const [remove] = await screen.findAllByRole('button', { name: 'Delete' });
  await userEvent.press(remove);
  await press('Confirm');
  // The dal is on screen before the server answers, too. Without waiting for the dialog to close,
  // the next check could pass before the refusal has had any effect.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).not.toBeOnTheScreen());
  expect(screen.getAllByText('Red lentil dal')).not.toHaveLength(0);
});

it('shows the others when one event can’t be shown', async () => {
  await openToday({ operation: 'EventContent' });
  await screen.findByRole('button', { name: 'Retry' });
  // The pattern matches either title, so it doesn't matter which of the two events meets the
  // fault. One match means that the other event is still shown.
  expect(await screen.findAllByText(/Red lentil dal|My First Push-Ups/)).toHaveLength(1);
});

describe('with a meal plan', () => {
  const [{ id, days, title }] = mealPlans.all;
  // With days[0] done, the next day is days[1], which the first test expects under the label '2'.
  const openMealPlan = async (fault?: string) => {
    const app = await openTabPage({
      name: 'MySpace',
      page: MySpacePage,
      user: { mealPlanEnrollments: { [id]: 'CONFIRMED' }, doneMealPlanDayIds: [days[0].id] },
      prepare: ({ backend }) => fault && backend.faults.add({ operation: fault, code: 'REFUSED' }),
    });
    // Under today, which is open from the start, and nowhere else.
    await userEvent.press(await screen.findByText(title.en));
    return app;
  };

  it('leads to its next day, and invites to no other', async () => {
    const { getScreens } = await openMealPlan();
    expect(screen.queryByText('Nothing planned')).toBeNull();
    expect(screen.queryByText('My meal plan in progress')).toBeNull();
    await waitFor(() =>
      expect(getScreens().at(-1)).toMatchObject({
        name: 'MealPlanDay',
        params: { id: days[1].id, dayNumberLabel: '2', isLastDay: false, pageContext: 'NUTRITION' },
      }),
    );
  });

  it('leads to the meal plan when its next day is not to be known', async () => {
    // Refusing this one query leaves the enrollment itself known, so the press can still lead to
    // the meal plan by its id.
    const { getScreens } = await openMealPlan('mealPlanNextDay');
    await waitFor(() =>
      expect(getScreens().at(-1)).toMatchObject({ name: 'MealPlan', params: { id, analyticsOrigin: 'my-space' } }),
    );
  });
});

it('invites whom follows no meal plan to the Nutrition tab', async () => {
  await openTabPage({ name: 'MySpace', page: MySpacePage });
  await screen.findByText("You don't have a meal plan in place");
});
