/*
 * Runs the page of a single day against the fake backend, and checks how marking it works with
 * enrolment, with slow answers and with refusals. `openDay` starts the app and watches its
 * mutations from the outset. Since the page has two buttons for the same day, above and below the
 * meals, a marked day counts as 2.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { RootStackParams } from '~/navigation/routes';
import { openPage } from '~/test/openPage';
import { mealPlanDays, mealPlans } from '../../../../../backend/catalogue/mealPlans';
import type { User } from '../../../../../backend/database';
import type { Fault } from '../../../../../backend/faults';
import { MealPlanDayPage } from './MealPlanDayPage';

const [mealPlan] = mealPlans.all;
const [firstDay] = mealPlan.days;

type Options = { user?: Partial<User>; params?: Partial<RootStackParams['MealPlanDay']>; fault?: Fault };

/**
 * Opens the first day of the first plan unless `params` says otherwise. They are spread last, so
 * even an `id` of undefined would replace the default.
 */
async function openDay({ user, params, fault }: Options = {}) {
  let mutate: jest.SpyInstance<Promise<unknown>> | undefined;
  const app = await openPage({
    name: 'MealPlanDay',
    page: MealPlanDayPage,
    params: { id: firstDay.id, pageContext: 'NUTRITION', ...params },
    user,
    // Spies before the page is opened, so that mutations sent by merely opening it are recorded
    // too.
    prepare({ backend, client }) {
      mutate = jest.spyOn(client, 'mutate');
      if (fault) backend.faults.add(fault);
    },
  });
  // Waits for the mutations sent up to the moment of the call; later ones aren't included.
  // `allSettled` doesn't fail when one of them is refused.
  const waitForAnswers = () => Promise.allSettled(mutate?.mock.results.map(({ value }) => value) ?? []);
  const countDone = () => screen.queryAllByRole('button', { name: 'Day done' }).length;
  return { ...app, countDone, waitForAnswers };
}

it('enrols who only looks, and joins who marks the day, even before the first has an answer', async () => {
  const { account, countDone, waitForAnswers } = await openDay({
    fault: { operation: 'ChangeMealPlanEnrollment', delayInMilliseconds: 700 },
  });
  // The buttons come in the order of the screen: the first is in the header, the second in the
  // footer.
  const [, below] = await screen.findAllByRole('button', { name: 'Validate the day' });
  await userEvent.press(below);
  await userEvent.press(await screen.findByRole('button', { name: 'Got it' }));
  // Pressing the lower button changes both, hence 2 and not 1. This comes while the delayed
  // enrolment may still be open.
  await waitFor(() => expect(countDone()).toBe(2));
  expect(account).toMatchObject({
    mealPlanEnrollments: { [mealPlan.id]: 'CONFIRMED' },
    doneMealPlanDayIds: [firstDay.id],
  });

  // Lets the delayed enrolment finish before the mark is taken back, so that its late answer is
  // part of what is tested.
  await act(waitForAnswers);
  const [above] = screen.getAllByRole('button', { name: 'Day done' });
  await userEvent.press(above);
  await waitFor(() => expect(account.doneMealPlanDayIds).toEqual([]));
  expect(countDone()).toBe(0);
});

it('shows that it is at work until it can ask whether the user joins', async () => {
  await openDay({ fault: { operation: 'CurrentlyEnrolledMealPlansNames', delayInMilliseconds: 300 } });
  const [above] = await screen.findAllByRole('button', { name: 'Validate the day' });
  // `fireEvent` returns at once, so the busy state can be seen during the 300 ms before the
  // question appears.
  fireEvent.press(above);
  expect(above).toBeBusy();
  await screen.findByRole('button', { name: 'Got it' });
  expect(above).not.toBeBusy();
});

it('takes a mark back that the server refuses', async () => {
  const { account, countDone } = await openDay({
    user: { mealPlanEnrollments: { [mealPlan.id]: 'CONFIRMED' } },
    fault: { operation: 'markMealPlanDayAsDone', code: 'REFUSED', delayInMilliseconds: 200 },
  });
  const [above] = await screen.findAllByRole('button', { name: 'Validate the day' });
  await userEvent.press(above);
  // Both buttons show the mark before the server has answered. The refusal comes after 200 ms and
  // takes both back to 0.
  expect(countDone()).toBe(2);
  await waitFor(() => expect(countDone()).toBe(0));
  expect(account.doneMealPlanDayIds).toEqual([]);
});

it('says when there is nothing to cook yet', async () => {
  // Looks for a day whose meals all lack recipes. `every` is also true for an empty list, so a day
  // without meals would do as well.
  const empty = mealPlanDays.all.find(({ meals }) => meals.every(({ mealRecipes }) => mealRecipes.length === 0));
  await openDay({ params: { id: empty?.id, dayNumberLabel: '7' } });
  await screen.findByText('The meal plan will be published soon.');
  expect(screen.getByText('Day 7')).toBeVisible();
  expect(screen.queryByText('Share the day')).toBeNull();
});
