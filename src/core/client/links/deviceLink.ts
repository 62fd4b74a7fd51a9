import { device } from '~/platform/device';
import { createHeaderLink } from './headerLink';

/** Tells which device sends the request: all of it, or nothing while the installation has no id. */
export function createDeviceLink(getInstallationId: () => Promise<string>) {
  let installationId: string | undefined;

  async function learnInstallationId() {
    try {
      installationId = await getInstallationId();
    } catch (error) {
      console.warn('Unable to find installation id', error);
    }
  }

  void learnInstallationId();

  return createHeaderLink(async () => {
    if (!installationId) await learnInstallationId();
    if (!installationId) return {};
    return {
      'qrn-client-system-name': device.systemName ?? 'unknown',
      'qrn-client-system-version': device.systemVersion ?? 'unknown',
      'qrn-client-device-model-id': device.modelId ?? 'unknown',
      'qrn-client-device-model-name': device.modelName ?? 'unknown',
      'qrn-firebase-installation-id': installationId,
    };
  });
}
