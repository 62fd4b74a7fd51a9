import { handleError } from '~/core/errors/handleError';
import { systemLinks } from '~/platform/systemLinks';
import { maskSecretsInError } from './links/maskSecrets';

/** Opens an address outside the app, or tells the user that it can't be opened. Never fails. */
export async function checkAndOpenUrl(url: string): Promise<{ opened: boolean }> {
  try {
    await systemLinks.open(url);
    return { opened: true };
  } catch (error) {
    handleError({
      errorMessageKey: 'CANNOT_OPEN_URL',
      record: { error: maskSecretsInError(error), context: 'Opening url' },
    });
    return { opened: false };
  }
}
