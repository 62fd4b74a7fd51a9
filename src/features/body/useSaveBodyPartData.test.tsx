import { act, renderHook, waitFor } from '@testing-library/react-native';
import { deliverOutbox } from '~/core/client/outbox';
import { getStoredRequests } from '~/core/client/storedRequests';
import { createTestApp } from '~/test/createTestApp';
import { useSaveBodyPartData } from './useSaveBodyPartData';

const day = '2026-03-29';

async function openDay() {
  const app = await createTestApp();
  const { result } = renderHook(() => useSaveBodyPartData({ bodyEvolutionViewMode: 'CURRENT', calendarDate: day }), {
    wrapper: app.wrapper,
  });
  return { ...app, save: result.current.saveBodyPartData };
}

it('keeps the later of two values, however slow the first one is', async () => {
  const { account, backend, save } = await openDay();
  backend.faults.add({ operation: 'saveMyBodyMeasurement', delayInMilliseconds: 300 });
  await act(() => Promise.all([save({ weight: 72 }), save({ weight: 73 })]));
  expect(account.body.measurements).toEqual({ [day]: { weight: 73 } });
});

it('lets no value of an earlier run of the app come over a newer one, and loses none', async () => {
  const { account, backend, client, save } = await openDay();
  // It stays on the device.
  backend.faults.add({ operation: 'saveMyBodyMeasurement', code: 'INCOMPATIBLE_VERSION' });
  await act(() => save({ weight: 72, arm: 30 }));
  await act(() => save({ weight: 73, waist: 80 }));
  await act(() => deliverOutbox(client));
  expect(account.body.measurements).toEqual({ [day]: { weight: 73, waist: 80, arm: 30 } });
});

// Stays last: other saves of the day would wait for its answer, which never comes.
it('is on the device until the server has answered: the next start sends what the end of the app has cut off', async () => {
  const { backend, save } = await openDay();
  const send = jest.spyOn(backend, 'fetch').mockImplementation(() => new Promise(() => {}));
  act(() => void save({ weight: 72 }));
  await waitFor(() => expect(send).toHaveBeenCalled());
  expect((await getStoredRequests()).map(({ variables }) => variables)).toMatchObject([
    { measurementCalendarDate: day, bodyMeasurement: { weight: 72 } },
  ]);
});
