import { renderHook, waitFor } from '@testing-library/react-native';
import { env } from '~/platform/env';
import { downloadUpdate, hasNewUpdate } from '~/platform/updates';
import { driveAppState } from '~/test/driveAppState';
import { useUpdateOnResume } from './useUpdateOnResume';

jest.mock('~/platform/updates', () => ({ hasNewUpdate: jest.fn(async () => true), downloadUpdate: jest.fn() }));

it.each([
  ['downloads a new update when the app comes back', true, false, 1],
  ['leaves manual updates to the developer menu', true, true, 0],
  ['never looks for one where updates are off', false, false, 0],
])('%s', async (_, FEATURE_FLAG_CODE_PUSH, FEATURE_FLAG_CODE_PUSH_MANUAL, times) => {
  jest.clearAllMocks();
  Object.assign(env, { FEATURE_FLAG_CODE_PUSH, FEATURE_FLAG_CODE_PUSH_MANUAL });
  const changeAppState = driveAppState();
  renderHook(useUpdateOnResume);
  expect(hasNewUpdate).not.toHaveBeenCalled();

  changeAppState('background');
  changeAppState('active');

  await waitFor(() => expect(downloadUpdate).toHaveBeenCalledTimes(times));
  expect(hasNewUpdate).toHaveBeenCalledTimes(times);
});
