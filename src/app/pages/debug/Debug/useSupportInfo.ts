import { useEffect, useState } from 'react';
import { getAdjustId } from '~/analytics/backEnds/AdjustAnalyticsService';
import { errorReporting } from '~/core/errors/errorReporting';
import { getDeviceInfo } from '~/features/developerTools/getDeviceInfo';
import { useAppVersion } from '~/features/developerTools/useAppVersion';
import { useGoogleCastContext } from '~/features/video/cast/GoogleCastProvider';
import { device } from '~/platform/device';
import { getDiskSpace } from '~/platform/diskSpace';
import { trackingPermission } from '~/platform/trackingPermission';
import { formatUsage } from './formatUsage';

type Info = Record<string, string | undefined>;

/** What support asks for, by label and in the order of the page. What is undefined could not be known. */
export function useSupportInfo(): Info {
  const appVersion = useAppVersion();
  const deviceInfo = useDeviceInfo();
  const castDevice = useGoogleCastContext().lastKnownCastDeviceRef.current;
  const errors = errorReporting.getLastErrors();
  return {
    'App version': appVersion,
    ...deviceInfo,
    ...(castDevice && { 'Last known cast device': castDevice.modelName }),
    Log: errors.length === 0 ? 'None' : ['', ...errors.map(({ message }) => `  • ${message}`)].join('\n'),
  };
}

/** Shows what is known at once, then adds the rest. */
function useDeviceInfo() {
  const [info, setInfo] = useState<Info>(() => {
    const { Email, ...others } = getDeviceInfo();
    return { Email, 'Device UTC time': new Date().toISOString(), ...others };
  });

  useEffect(() => {
    const add = (more: Info) => setInfo(known => ({ ...known, ...more }));
    readSlowInfo().then(add, error => add({ 'Error when getting device infos': String(error?.message ?? error) }));
  }, []);

  return info;
}

async function readSlowInfo(): Promise<Info> {
  const [{ used, maximum }, userAgent, adjustId] = await Promise.all([
    device.getMemory(),
    device.getUserAgent(),
    getAdjustId(),
  ]);
  return {
    Memory: formatUsage(used, maximum, 'Mo'),
    Storage: readStorage(),
    'User agent': userAgent,
    ADID: adjustId ?? undefined,
    OS_ADID: trackingPermission.getAdvertisingId() ?? undefined,
  };
}

function readStorage() {
  try {
    const space = getDiskSpace();
    return space && formatUsage(space.total - space.free, space.total, 'Go');
  } catch {
    // The page says "Unknown".
    return undefined;
  }
}
