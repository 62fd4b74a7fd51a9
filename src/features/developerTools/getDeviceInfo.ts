import { device } from '~/platform/device';
import { identity } from '~/platform/identity';

/** What support asks for first, by label. */
export const getDeviceInfo = () => ({
  Email: identity.currentUser?.email ?? undefined,
  'System name': device.systemName,
  'System version': device.systemVersion,
  'Device type': device.type,
  'Device model': device.modelName,
  'Device ID': device.id,
  Brand: device.brand,
});
