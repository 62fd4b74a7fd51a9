import { Alert } from 'react-native';
import type { AlertRequest } from './types';

export function showAlert({ title, message, buttons, cancelable = false, onDismiss }: AlertRequest) {
  Alert.alert(title, message, buttons, { cancelable, onDismiss });
}
