import { useEffect, useState } from 'react';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { handleError } from '~/core/errors/handleError';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { showAlert } from '~/platform/alert';
import { downloadUpdate, getRunningUpdate, hasNewUpdate, useDownloadProgress } from '~/platform/updates';
import { restartApp } from '~/platform/updates/restartApp';
import type { RunningUpdate } from '~/platform/updates/types';

/** Looks for an over-the-air update and installs it at once. */
export function CodePushButton() {
  const [installed, setInstalled] = useState<string>();
  const [status, setStatus] = useState<string>();
  const progress = useDownloadProgress();

  useEffect(() => {
    getRunningUpdate()
      .then(update => setInstalled(update ? describe(update) : undefined))
      .catch(error => console.warn('The running update is unknown', error));
  }, []);

  const [update, isUpdating] = useLoadingCallback(async () => {
    try {
      setStatus('Checking for update');
      const isFound = await hasNewUpdate();
      if (isFound) setStatus('Awaiting action');
      if (!isFound || !(await askToInstall())) {
        setStatus('No update found');
        return;
      }
      setStatus('Downloading');
      await downloadUpdate();
      setStatus('Installing');
      await restartApp();
    } catch (error) {
      setStatus(undefined);
      handleError({ record: { error, context: 'Updating the app' } });
    }
  });

  const share = progress === undefined ? '' : ` ${(progress * 100).toFixed(1)}%`;
  return (
    <>
      <AppButton title={status ? status + share : 'Check update'} disabled={isUpdating} onPress={update} />
      {installed && <AppText numberOfLines={3}>{installed}</AppText>}
    </>
  );
}

const describe = ({ label, description }: RunningUpdate) =>
  `Installed: ${label}${description ? ` (${description})` : ''}`;

const askToInstall = () =>
  new Promise<boolean>(resolve =>
    showAlert({
      title: 'Update available',
      message: 'Install it now? The app restarts.',
      buttons: [
        { text: 'Ignore', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Install', onPress: () => resolve(true) },
      ],
    }),
  );
