import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { addDays, addMonths, startOfMonth } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { openPage } from '~/test/openPage';
import { PlanButton } from './PlanButton';

const press = async (text: string) => userEvent.press(await screen.findByText(text));

async function openButton(isRefused = false) {
  const onConfirmPlan = jest.fn();
  const app = await openPage({
    name: 'Program',
    params: { id: 'program', pageContext: 'TRAINING' },
    page: () => <PlanButton type="PlannerRecipeEvent" contentId="RECIPE-shakshuka" onConfirmPlan={onConfirmPlan} />,
    prepare: ({ backend }) => isRefused && backend.faults.add({ operation: 'createPlannerEvents', code: 'REFUSED' }),
  });
  await userEvent.press(screen.getByRole('button', { name: 'Plan' }));
  // Today is chosen already. In the month after, every day can be.
  await userEvent.press(await screen.findByLabelText('Next month'));
  const day = addDays(startOfMonth(addMonths(new Date(), 1)), 9);
  await userEvent.press(screen.getByLabelText(dateService.format(day, 'PPPP')));
  await press('Confirm');
  return { ...app, onConfirmPlan, days: [dateService.getToday(), dateService.formatToCalendarDate(day)] };
}

it('plans a content on the chosen days and leads to the planner', async () => {
  const { account, onConfirmPlan, days, getScreens } = await openButton();
  await screen.findByText('Planning done');
  expect(onConfirmPlan).toHaveBeenCalledTimes(1);
  expect(account.plannerEvents.map(({ day }) => day)).toEqual(days);
  expect(screen.queryByText('Confirm')).toBeNull();
  await press('See');
  expect(getScreens().at(-1)?.name).toBe('Planner');
});

it('stays open, with nothing chosen, when the server refuses', async () => {
  const { onConfirmPlan } = await openButton(true);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled());
  expect(onConfirmPlan).not.toHaveBeenCalled();
});
