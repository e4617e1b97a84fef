import { Alert, type AlertButton, type AlertOptions } from 'react-native';

/** Shows the system's alert dialog; without buttons of its own it has one that closes it. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  Alert.alert(title, message, buttons, options);
}
