import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { dateService } from '~/core/dates/dateService';
import { openTabPage } from '~/test/openPage';
import { MySpacePage } from './MySpacePage';

const day = dateService.getToday();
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
  await press(`${dateService.formatISOStringDateAbbreviatedDayOfWeek(day)} ${dateService.format(day, 'dd')}`, 'radio');
  return app;
}

it('shows what is planned for the chosen day, opens it and deletes it', async () => {
  const { account, getScreens } = await openToday();
  const [remove] = await screen.findAllByRole('button', { name: 'Delete' });
  await userEvent.press(remove);
  await press('Confirm');
  await waitFor(() => expect(screen.queryByText('Red lentil dal')).toBeNull());
  expect(account.plannerEvents.map(({ id }) => id)).toEqual(['push']);

  await userEvent.press(screen.getByText('My First Push-Ups'));
  await waitFor(() => expect(getScreens().at(-1)).toMatchObject({ name: 'Program', params: { id: 'first-push-ups' } }));
});

it('keeps an event that the server refuses to delete', async () => {
  await openToday({ operation: 'deletePlannerEvent' });
  const [remove] = await screen.findAllByRole('button', { name: 'Delete' });
  await userEvent.press(remove);
  await press('Confirm');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull());
  expect(screen.getAllByText('Red lentil dal')).not.toHaveLength(0);
});

it('lets the user out of the error when one event can’t be shown', async () => {
  await openToday({ operation: 'EventContent' });
  await press('Close');
  expect(await screen.findAllByText(/Red lentil dal|My First Push-Ups/)).not.toHaveLength(0);
});
