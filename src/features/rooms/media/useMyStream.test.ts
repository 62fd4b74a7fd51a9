/*
 * Runs the hook as on Android, sends the app to the background and back, and records each write to
 * the camera track's enabled flag.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { driveAppState } from '~/test/driveAppState';
import { useMyStream } from './useMyStream';

jest.mock('~/platform/os', () => ({ os: 'android' }));

it('starts a camera that is on anew when the user comes back', async () => {
  const driveTo = driveAppState();
  const { result } = renderHook(useMyStream);
  await waitFor(() => expect(result.current.myStream).toBeDefined());
  const [track] = result.current.myStream?.getVideoTracks() ?? [];
  const switched: boolean[] = [];
  let isOn = true;
  // An accessor replaces the plain flag, because off and on again leaves the same value and would
  // go unnoticed.
  Object.defineProperty(track, 'enabled', {
    get: () => isOn,
    set(value: boolean) {
      isOn = value;
      switched.push(value);
    },
  });
  driveTo('background');
  driveTo('active');
  expect(switched).toEqual([false, true]);

  // This write is the third entry. Coming back adds none, so a camera the user has switched off
  // stays off.
  track.enabled = false;
  driveTo('active');
  expect(switched).toEqual([false, true, false]);
});
