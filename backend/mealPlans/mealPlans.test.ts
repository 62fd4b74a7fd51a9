/** @jest-environment node */
import { mealPlans } from '../catalogue/mealPlans';
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';

// One user goes through a whole story, so each step builds on the state that the steps before it
// left behind. The expected numbers rest on meal plans of seven days.
it('follows one meal plan at a time, each from its beginning', async () => {
  const [first, second] = mealPlans.all;
  const backend = createBackend();
  await signUp(backend, 'ann');
  const send = sendTo(backend, 'ann');
  const MEAL_PLAN = 'id myEnrollmentStatus myProgress { remainingDaysCount nextDayIndex }';
  const inProgress = async () => {
    const { data } = await send({ query: `{ me { enrolledMealPlans(limit: 4, offset: 0) { ${MEAL_PLAN} } } }` });
    return data;
  };
  // The alias `change` puts the answer of every mutation under the same key, whichever field is
  // called.
  const change = async (field: string) => {
    const { data } = await send<{ change: unknown }>({ query: `mutation { change: ${field} }` });
    return data?.change;
  };
  const markDay = (index: number) =>
    change(`markMealPlanDayAsDone(input: { mealPlanDayId: "${first.days[index].id}", isDone: true }) { success }`);
  const confirmed = (id: string, remainingDaysCount: number, nextDayIndex: number) => ({
    id,
    myEnrollmentStatus: 'CONFIRMED',
    myProgress: { remainingDaysCount, nextDayIndex },
  });
  const join = (id: string) =>
    change(`replaceAllMealPlanEnrollments(input: { mealPlanId: "${id}" }) {
      me { enrolledMealPlans(limit: 4, offset: 0) { ${MEAL_PLAN} } }
      unenrolledMealPlans { ${MEAL_PLAN} }
    }`);

  // A pending enrollment is not in progress yet, so the list stays empty.
  await change(`enrollToMealPlan(input: { mealPlanId: "${first.id}", isEnrolled: true, status: PENDING }) { success }`);
  expect(await inProgress()).toEqual({ me: { enrolledMealPlans: [] } });

  // Joining turns the pending enrollment into a confirmed one. With day 0 done, six days remain
  // and index 1 is next.
  await join(first.id);
  await markDay(0);
  expect(await inProgress()).toEqual({ me: { enrolledMealPlans: [confirmed(first.id, 6, 1)] } });

  expect(await join(second.id)).toEqual({
    me: { enrolledMealPlans: [confirmed(second.id, 7, 0)] },
    unenrolledMealPlans: [{ id: first.id, myEnrollmentStatus: null, myProgress: null }],
  });

  // Day 0 was done in the first round, but leaving forgot it, so all seven days remain again.
  await join(first.id);
  expect(await inProgress()).toEqual({ me: { enrolledMealPlans: [confirmed(first.id, 7, 0)] } });
  await markDay(3);
  // Clears day 3 and keeps the enrollment; otherwise the meal plan would be missing from the list.
  await change(`resetMealPlanDoneDays(input: { mealPlanId: "${first.id}" }) { success }`);
  expect(await inProgress()).toEqual({ me: { enrolledMealPlans: [confirmed(first.id, 7, 0)] } });
  await markDay(0);
  // Five days in between are still open, yet doing the last one ends the meal plan.
  await markDay(first.days.length - 1);
  expect(await inProgress()).toEqual({ me: { enrolledMealPlans: [] } });
});
