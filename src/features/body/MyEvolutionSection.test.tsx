import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { subDays } from 'date-fns';
import { useState } from 'react';
import { Text } from 'react-native';
import { dateService } from '~/core/dates/dateService';
import { openTabPage } from '~/test/openPage';
import { MyEvolutionSection } from './MyEvolutionSection';

const press = async (role: 'button' | 'radio' | 'tab', name: string | RegExp) =>
  userEvent.press(await screen.findByRole(role, { name }));

const today = dateService.getToday();
const daysAgo = (count: number) => dateService.formatToCalendarDate(subDays(new Date(), count));

function Profile() {
  const [isOnScreen, setIsOnScreen] = useState(false);
  return (
    <>
      <Text onPress={() => setIsOnScreen(true)}>Scroll down</Text>
      <MyEvolutionSection isViewableOnScreen={isOnScreen} />
    </>
  );
}

const createBody = () => ({
  startingPoint: { weight: 80 },
  objective: { weight: 70 },
  measurements: { [daysAgo(400)]: { weight: 79, arm: 30 }, [daysAgo(3)]: { weight: 75.04 } },
});

async function openSection() {
  const app = await openTabPage({ name: 'MyProfile', page: Profile, user: { body: createBody() } });
  const send = jest.spyOn(app.backend, 'fetch');
  const show = () => userEvent.press(screen.getByText('Scroll down'));
  return { ...app, send, show };
}

it('loads once it is seen, and each period once it is chosen', async () => {
  const { send, show } = await openSection();
  expect(send).not.toHaveBeenCalled();
  await show();
  expect(await screen.findByText('75 kg')).toBeVisible();
  expect(send).toHaveBeenCalledTimes(1);

  await press('tab', 'Month');
  expect(await screen.findAllByRole('radio', { name: /^20\d\d / })).toHaveLength(2);
  await press('tab', 'Day');
  await press('tab', 'Month');
  expect(send).toHaveBeenCalledTimes(2);
});

it('shows the value of the point in the middle', async () => {
  const { show } = await openSection();
  await show();
  const inTheMiddle = async (day: string, value: string) => {
    const name = `, ${dateService.format(day, 'd MMMM yyyy')} ${value}, objective 70 kg`;
    expect(await screen.findByRole('image', { name: new RegExp(name) })).toBeVisible();
    const [date] = screen.getAllByRole('radio', { checked: true });
    expect(date).toHaveAccessibleName(`${dateService.formatISOStringDateAbbreviatedMonth(day)} ${day.slice(8)}`);
  };
  await inTheMiddle(daysAgo(3), '75 kg');
  const graph = screen.getByTestId('evolution-graph', { includeHiddenElements: true });
  fireEvent.scroll(graph, { nativeEvent: { contentOffset: { x: 0, y: 0 } } });
  await inTheMiddle(daysAgo(400), '79 kg');
});

it('takes a new current value as the measurement of today, and keeps the dialog when that fails', async () => {
  const { account, backend, show } = await openSection();
  await show();
  expect(await screen.findByLabelText('Evolution -5 kg')).toBeVisible();

  backend.faults.add({ operation: 'saveMyBodyMeasurement', code: 'REFUSED' });
  await press('button', /Current/);
  expect(screen.getByText(dateService.format(today, 'd MMMM yyyy'))).toBeVisible();
  const field = screen.getByLabelText('Weight (kg)');
  expect(field).toHaveDisplayValue('75.04');
  await userEvent.clear(field);
  await userEvent.type(field, '74,2');
  await press('button', 'Confirm');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled());
  expect(field).toHaveDisplayValue('74.2');

  await press('button', 'Confirm');
  expect(await screen.findByLabelText('Evolution -5.8 kg')).toBeVisible();
  expect(account.body.measurements).toEqual({ ...createBody().measurements, [today]: { weight: 74.2 } });
  expect(screen.queryByLabelText('Weight (kg)')).toBeNull();
});

it('sends no field that was left as it was, but a current value that still holds', async () => {
  const { account, send, show } = await openSection();
  await show();
  await screen.findByText('75 kg');
  send.mockClear();
  await press('radio', 'Thigh');
  for (const record of [/Starting point/, /Current/]) {
    await press('button', record);
    expect(screen.getByLabelText('Thigh (cm)')).toHaveDisplayValue('');
    await press('button', 'Confirm');
    await waitFor(() => expect(screen.queryByLabelText('Thigh (cm)')).not.toBeOnTheScreen());
  }
  expect(send).not.toHaveBeenCalled();

  await press('radio', 'Weight');
  await press('button', /Current/);
  await press('button', 'Confirm');
  await waitFor(() => expect(account.body.measurements[today]).toEqual({ weight: 75.04 }));
});

it('leaves the dialog open for the next value while the last one is still being saved', async () => {
  const { account, backend, show } = await openSection();
  await show();
  await screen.findByText('75 kg');
  const { fetch } = backend;
  let answer = () => {};
  jest.spyOn(backend, 'fetch').mockImplementationOnce(async (...request) => {
    await new Promise<void>(resolve => {
      answer = resolve;
    });
    return fetch(...request);
  });
  await press('button', /Objective/);
  await userEvent.type(screen.getByLabelText('Weight (kg)'), '.5');
  await press('button', 'Confirm');
  await press('button', 'Close');
  await press('button', /Current/);
  await act(async () => answer());
  await waitFor(() => expect(account.body.objective).toEqual({ weight: 70.5 }));
  await screen.findByText('70.5 kg');
  expect(screen.getByLabelText('Weight (kg)')).toBeVisible();
});

it('opens no record before its value is known, and asks again for what has failed', async () => {
  const { backend, show } = await openSection();
  backend.faults.add({ operation: 'myBodyEvolution', delayInMilliseconds: 100, code: 'REFUSED' });
  backend.faults.add({ operation: 'myWeeklyBodyMeasurement', code: 'REFUSED' });
  await show();
  expect(screen.getByText('Objective')).toBeVisible();
  expect(screen.queryByRole('button', { name: /Objective/ })).toBeNull();
  await press('button', 'Retry');
  expect(await screen.findByRole('button', { name: /Objective/ })).toHaveTextContent('70 kgObjective');

  await press('tab', 'Week');
  await press('button', 'Retry');
  expect(await screen.findByRole('image', { name: /objective 70 kg/ })).toBeVisible();
});

it('knows what the tape measured in months of daily weighing, and draws the latest points', async () => {
  const weighings = Array.from({ length: 100 }, (_, age) => [daysAgo(age), { weight: 75 }]);
  const measurements = { ...Object.fromEntries(weighings), [daysAgo(90)]: { waist: 83.6 } };
  await openTabPage({
    name: 'MyProfile',
    page: () => <MyEvolutionSection isViewableOnScreen />,
    user: { body: { ...createBody(), measurements } },
  });
  await screen.findByText('80 kg');
  expect(screen.getAllByRole('radio', { name: / \d\d$/ })).toHaveLength(30);
  await press('radio', 'Waist size');
  expect(screen.getByRole('button', { name: /Current/ })).toHaveTextContent('83.6 cmCurrent');
});

it('tells how to begin as long as there is no objective or no measurement', async () => {
  const { show } = await openSection();
  await show();
  await screen.findByText('75 kg');
  expect(screen.queryByText('To begin')).toBeNull();
  await press('radio', 'Arm');
  expect(screen.getByText('To begin')).toBeVisible();
});
