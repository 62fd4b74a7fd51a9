import { useEffect } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { notEmpty } from '~/core/utils/notEmpty';
import { showAlert } from '~/platform/alert';
import { appVersion } from '~/platform/appVersion';
import { hideLaunchScreen } from '~/platform/launchScreen';
import { systemLinks } from '~/platform/systemLinks';
import { getRunningUpdate, hasUpdateFailed } from '~/platform/updates';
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
  const lines = [
    `Version: ${[appVersion.version, update?.label].filter(notEmpty).join('-')}`,
    hasUpdateFailed && 'Failed install',
    ...Object.entries(getDeviceInfo()).map(([label, value]) => value && `${label}: ${value}`),
    ...pendingSteps,
  ];
  showAlert({
    title: 'Debug',
    message: lines.filter(Boolean).join('\n'),
    buttons: [
      { text: 'Clear storage', style: 'destructive', onPress: clearStorageAndRestart },
      { text: 'Hide', style: 'cancel' },
    ],
  });
}
