/*
 * Checks the percentage and the state of a meal plan's progress against small tables of cases.
 */
import { getMealPlanProgressionPercentage, getMealPlanProgressState } from './mealPlanProgress';

// 3 of 10 days left gives 70, and 1 of 3 gives 66.67, rounded to 67. Without its guard, 0 of 0
// would give NaN.
it.each([
  [70, 10, 3],
  [67, 3, 1],
  [0, 0, 0],
])('is at %i % of %i days with %i left', (percentage, totalDaysCount, remainingDaysCount) => {
  expect(getMealPlanProgressionPercentage({ totalDaysCount, remainingDaysCount })).toBe(percentage);
});

const progress = { __typename: 'MealPlanProgress', totalDaysCount: 7, remainingDaysCount: 7, nextDayIndex: 0 } as const;
const ongoing = { ...progress, nextDay: { __typename: 'MealPlanDay', id: 'first' } } as const;

// Pending counts as unenrolled even with a next day, and Confirmed without progress as finished.
it.each([
  ['unenrolled', null, null],
  ['unenrolled', 'PENDING', ongoing],
  ['nextDayAvailable', 'CONFIRMED', ongoing],
  ['finished', 'CONFIRMED', { ...progress, nextDay: null }],
  ['finished', 'CONFIRMED', null],
] as const)('is %s with the status %s', (state, myEnrollmentStatus, myProgress) => {
  expect(getMealPlanProgressState({ myEnrollmentStatus, myProgress })).toBe(state);
});
