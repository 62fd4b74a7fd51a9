import { Text } from 'react-native';
import { identity } from '~/platform/identity';
import { storage } from '~/platform/storage';

export function App() {
  return <Text onPress={() => storage.clear()}>{identity.currentUser?.uid ?? 'Halvora'}</Text>;
}
