import { useEffect } from 'react';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { notEmpty } from '~/core/utils/notEmpty';
import { showAlert } from '~/platform/alert';
import { appVersion } from '~/platform/appVersion';
import { hideLaunchScreen } from '~/platform/launchScreen';
import { systemLinks } from '~/platform/systemLinks';
import { clearUpdates, getRunningUpdate, hasUpdateFailed, isUpdatePending } from '~/platform/updates';
import { clearStorageAndRestart } from './clearStorageAndRestart';
import { getDeviceInfo } from './getDeviceInfo';

type StartUp = {
  apolloClient: boolean;
  finishedMigrating: boolean;
  isRemoteConfigInitialized: boolean;
  isConsenting: boolean;
};

/** Lets support help who is stuck in the start: a link with "debug" then tells what the app waits for. */
export function useDebugLinking({ apolloClient, finishedMigrating, isRemoteConfigInitialized, isConsenting }: StartUp) {
  useEffect(() => {
    if (apolloClient && finishedMigrating && isRemoteConfigInitialized && !isConsenting) return;
    return systemLinks.onLink(link => {
      if (!link.includes('debug')) return;
      void showSupportAlert([
        !apolloClient && 'Without AC',
        !finishedMigrating && 'Pending cache migration',
        !isRemoteConfigInitialized && 'Pending RC init',
        isConsenting && 'Pending GDPR',
      ]);
    });
  }, [apolloClient, finishedMigrating, isRemoteConfigInitialized, isConsenting]);
}

async function showSupportAlert(pendingSteps: (string | false)[]) {
  hideLaunchScreen();
  const update = await getRunningUpdate().catch(error => {
    recordSilently('Debug get CodePush update metadata')(error);
    return null;
  });
  const marks = [
    update?.isFirstRun && 'First run',
    hasUpdateFailed && 'Failed install',
    isUpdatePending() && 'Pending',
  ];
  const lines = [
    `Version: ${[appVersion.version, update?.label].filter(notEmpty).join('-')}`,
    marks.filter(Boolean).join(' | '),
    ...Object.entries(getDeviceInfo()).map(([label, value]) => value && `${label}: ${value}`),
    ...pendingSteps,
  ];
  showAlert({
    title: 'Debug',
    message: lines.filter(Boolean).join('\n'),
    buttons: [
      { text: 'Clear updates', onPress: forgetUpdates },
      { text: 'Clear storage', style: 'destructive', onPress: clearStorageAndRestart },
      { text: 'Hide', style: 'cancel' },
    ],
  });
}

/** The running app can't leave its update by itself. */
async function forgetUpdates() {
  try {
    await clearUpdates();
    showAlert({ title: 'Updates cleared', message: 'Close the app and open it again.', buttons: [{ text: 'OK' }] });
  } catch (error) {
    handleError({ record: { error, context: 'Clearing the updates' } });
  }
}
