import { Button } from 'react-native';
import { useFirebaseUser } from '~/features/user/useFirebaseUser';
import { navigate } from '~/navigation/navigate';
import { env } from '~/platform/env';
import { isTestLabAccount } from './isTestLabAccount';

/** Opens the debug page, in builds with developer tools. */
export function CheatCodesButton() {
  const user = useFirebaseUser();
  if (!env.FEATURE_FLAG_CHEAT_CODES || isTestLabAccount(user)) return null;
  return <Button title="CheatCodes" onPress={() => navigate('Debug')} />;
}
