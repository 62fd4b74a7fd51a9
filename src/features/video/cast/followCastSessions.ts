/*
 * Listens to the cast service and the app's state for as long as its caller wants. A started
 * session, or one found at the beginning, gives the device id that a later return to the
 * foreground uses to connect again. An end without an error clears that id, while a failure keeps
 * it. Suspensions, failed ends and failed starts go to the error reporting, with the reason's name
 * where there is one.
 */
import type { RefObject } from 'react';
import { AppState } from 'react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { subscribeToAppState } from '~/core/hooks/useAppState';
import { debug } from '~/core/utils/debug';
import { cast } from '~/platform/cast';
import type { CastDevice, CastFailure, CastSession } from '~/platform/cast/types';
import { formatCastReasonCode, formatCastSuspendReasonCode } from './castReasonCodes';

/**
 * The reporting needs an Error. A string becomes its message, and anything else is written out as
 * JSON.
 */
const toError = (error: unknown) =>
  error instanceof Error ? error : new Error(typeof error === 'string' ? error : JSON.stringify(error));

function logReason(code: number | undefined, getName: (code: number) => string | undefined, context: string) {
  if (code !== undefined) errorReporting.recordLog(`Cast reason code ${getName(code) ?? code}`, { context });
}

/**
 * Notes which device is in use, and connects it again when the app returns after the connection was lost. Gives the
 * function that ends it.
 */
export function followCastSessions(lastKnownCastDeviceRef: RefObject<CastDevice | null>) {
  /** Whose session nobody has ended. */
  let deviceId: string | undefined;
  // Removes the listener that waits for a device list, and does nothing until there is one.
  let stopWaiting = () => {};

  async function noteDevice(session: CastSession) {
    let device: CastDevice | null = null;
    try {
      device = await session.getDevice();
      deviceId = device?.deviceId;
      // Unlike deviceId, the ref keeps the earlier device when the session names none.
      if (device) lastKnownCastDeviceRef.current = device;
      const { modelName, deviceVersion, isOnLocalNetwork, capabilities } = device ?? {};
      errorReporting.recordLog(
        JSON.stringify({ name: modelName, version: deviceVersion, isOnLocalNetwork, capabilities }),
        { context: 'Using cast device' },
      );
    } catch (error) {
      const context = 'Casting video - on session change getting device id';
      // A session without a device to read fails with 'No session', which isn't worth a record.
      // Analytics is told either way, then without model and version.
      if (!(error instanceof Error) || error.message !== 'No session') recordSilently(context)(error);
    }
    void analytics.logGoogleCastSessionChange({
      castDeviceModel: device?.modelName,
      castDeviceVersion: device?.deviceVersion,
    });
  }

  async function reconnect(id: string) {
    if ((await cast.getState()) === 'connected') return;
    await cast.startDiscovery();
    const startIfFound = async (devices: CastDevice[]) => {
      const isFound = devices.some(device => device.deviceId === id);
      if (isFound) await cast.startSession(id);
      return isFound;
    };
    // The device may be known already. If not, the next list gets one chance, and after that
    // nothing more is tried until the app returns again.
    if (await startIfFound(await cast.getDevices())) return;
    // Several returns to the foreground would otherwise leave several listeners, each starting a
    // session.
    stopWaiting();
    stopWaiting = cast.onDevicesUpdated(devices => {
      // Unsubscribes before starting the session, so that a further list can't start a second one.
      stopWaiting();
      startIfFound(devices).catch(ignore);
    });
  }
  const ignore = (error: unknown) => debug('[cast] The last device could not be connected again', error);

  function logSuspension({ errorReasonCode, errorCode }: CastFailure = {}) {
    const context = 'Video cast session suspended';
    logReason(errorReasonCode, formatCastSuspendReasonCode, context);
    errorReporting.recordLog(errorCode ? `Error code ${errorCode}` : 'Unknown error', { context });
  }

  function end(error?: unknown, failure?: CastFailure) {
    // No error means that the session was ended on purpose. Forgetting the device keeps the next
    // return to the foreground from connecting it again.
    if (!error) {
      deviceId = undefined;
      return;
    }
    const context = 'Video cast session ended';
    logReason(failure?.errorReasonCode, formatCastReasonCode, context);
    recordSilently(context)(toError(error));
  }

  function tellOfFailedStart(error: unknown, failure?: CastFailure) {
    const context = 'Starting video casting session';
    logReason(failure?.errorReasonCode, formatCastReasonCode, context);
    handleError({ record: { error: toError(error), context } });
  }

  const subscriptions = [
    cast.onSessionStarted(noteDevice),
    cast.onSessionSuspended(logSuspension),
    cast.onSessionEnded(end),
    cast.onSessionStartFailed(tellOfFailedStart),
    subscribeToAppState(() => {
      // Runs on changes of the app's state and acts only when the app is active now. It needs a
      // device whose session was not ended on purpose.
      if (AppState.currentState === 'active' && deviceId) reconnect(deviceId).catch(ignore);
    }),
  ];
  // One may have outlived the app's last run.
  cast.getSession().then(session => session && noteDevice(session), recordSilently('Reading cast session'));

  return () => {
    stopWaiting();
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}
