import { Linking } from 'react-native';

/** Whether the phone has an app for links of this scheme. The build names the schemes that may be asked for. */
export const hasAppFor = (scheme: string) => Linking.canOpenURL(`${scheme}://`);
