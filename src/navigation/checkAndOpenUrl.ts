import { Linking } from 'react-native';
import { handleError } from '~/core/errors/handleError';

/** Opens an address outside the app, or tells the user that it can't be opened. Never fails. */
export async function checkAndOpenUrl(url: string): Promise<{ opened: boolean }> {
  try {
    if (!(await Linking.canOpenURL(url))) throw new Error('CANNOT_OPEN_URL');
    await Linking.openURL(url);
    return { opened: true };
  } catch (error) {
    handleError({ errorMessageKey: 'CANNOT_OPEN_URL', record: { error, context: 'Opening url' } });
    return { opened: false };
  }
}
