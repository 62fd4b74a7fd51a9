import { useEffect, useState } from 'react';
import { notEmpty } from '~/core/utils/notEmpty';
import { appVersion } from '~/platform/appVersion';
import { getRunningUpdate } from '~/platform/updates';

/** The installed version with the running update. Absent until both are known. */
export function useAppVersion() {
  const [text, setText] = useState<string>();
  useEffect(() => {
    getRunningUpdate()
      .then(update => setText([appVersion.version, update?.label].filter(notEmpty).join(' - ')))
      .catch(error => console.warn('The running update is unknown', error));
  }, []);
  return text;
}
