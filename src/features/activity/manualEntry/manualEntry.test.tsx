import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { subDays } from 'date-fns';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { useModal } from '~/app/atoms/Modal/useModal';
import { dateService } from '~/core/dates/dateService';
import { getStringError } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { createTestApp } from '~/test/createTestApp';
import { MyManualActivityTimeModal } from './MyManualActivityTimeModal';
import type { AddActivityTimeOptions } from './useAddActivityTime';

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const type = (field: string, digits: string) => fireEvent.changeText(screen.getAllByLabelText(field)[0], digits);
const addButton = () => screen.getByRole('button', { name: 'Add' });

type FormOptions = Partial<AddActivityTimeOptions> & { onSubmitSuccess: () => void };

function FormWithButton(options: FormOptions) {
  const { isModalVisible, showModal, hideModal } = useModal();
  return (
    <>
      <AppButton title="Open" onPress={showModal} />
      <MyManualActivityTimeModal {...options} isVisible={isModalVisible} onClose={hideModal} />
    </>
  );
}

async function openForm(options: Partial<AddActivityTimeOptions> = {}) {
  const app = await createTestApp({ user: { timezone: 'UTC' } });
  const onSubmitSuccess = jest.fn();
  render(<FormWithButton {...options} onSubmitSuccess={onSubmitSuccess} />, { wrapper: app.wrapper });
  await press('Open');
  return { ...app, onSubmitSuccess };
}

it('adds up to six hours to one of the last 21 days', async () => {
  const { account, onSubmitSuccess } = await openForm();
  expect(addButton()).toBeDisabled();
  type('Hours', '6');
  type('Minutes', '1');
  screen.getByText('Max input value allowed: 6h');
  expect(addButton()).toBeDisabled();

  type('Minutes', '0');
  await userEvent.press(screen.getAllByRole('radio')[0]);
  await press('Swimming');
  await press('Add');
  await waitFor(() => expect(onSubmitSuccess.mock.calls).toEqual([[6 * 3600]]));
  expect(screen.queryByText('Add training time')).toBeNull();
  const [{ date, ...entry }] = account.activeTimes;
  expect(entry).toEqual({ seconds: 6 * 3600, kind: 'SWIMMING', source: 'MANUAL_INPUT' });
  expect(dateService.formatToCalendarDate(date)).toBe(dateService.formatToCalendarDate(subDays(new Date(), 20)));

  await press('Open');
  await userEvent.press(screen.getAllByRole('radio')[0]);
  type('Minutes', '2');
  await press('Add');
  await screen.findByText('Max cumulated value allowed on 1 day: 6h');
  expect(addButton()).toBeDisabled();
  type('Minutes', '1');
  expect(addButton()).toBeEnabled();
  expect(account.activeTimes).toHaveLength(1);
});

it('says that there is no network, and no longer when it opens again', async () => {
  const { account, backend, store } = await openForm({ forcedActivityKind: 'QRN' });
  const message = 'You seem to be offline, check your Internet connection and try again.';
  expect(screen.queryByText('Swimming')).toBeNull();
  backend.faults.add({ operation: 'logActiveTime', isNetworkCut: true, isLasting: true });
  type('Minutes', '10');
  await press('Add');
  await screen.findByText(message);
  expect(addButton()).toBeEnabled();

  await press('Close');
  await press('Open');
  expect(screen.queryByText(message)).toBeNull();
  expect([account.activeTimes, store.getState().pendingActivities.pendingActiveTimesByKey]).toEqual([[], {}]);
});

it('leaves it to the client to tell of a refusal without a text of its own', async () => {
  const { backend } = await openForm();
  const showError = jest.spyOn(toast, 'showError');
  backend.faults.add({ operation: 'logActiveTime', code: 'REFUSED' });
  type('Minutes', '10');
  await press('Add');
  await waitFor(() => expect(addButton()).toBeEnabled());
  expect(showError.mock.calls).toEqual([[getStringError('UNKNOWN'), undefined]]);
  expect(screen.queryByText(/^You seem to be offline/)).toBeNull();
});

it('adds an hour once whose answer was lost, however often it is sent', async () => {
  const { account, backend, onSubmitSuccess } = await openForm();
  backend.faults.add({ operation: 'logActiveTime', isAnswerLost: true, isLasting: true });
  type('Hours', '1');
  await press('Add');
  await screen.findByText(/^You seem to be offline/);
  backend.faults.clear();
  await press('Add');
  await waitFor(() => expect(onSubmitSuccess).toHaveBeenCalled());
  expect(account.activeTimes.map(({ seconds }) => seconds)).toEqual([3600]);

  // The next one is another.
  await press('Open');
  type('Hours', '1');
  await press('Add');
  await waitFor(() => expect(account.activeTimes).toHaveLength(2));
});
