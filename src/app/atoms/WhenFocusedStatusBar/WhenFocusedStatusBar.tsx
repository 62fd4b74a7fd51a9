import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarProps } from 'react-native';

type WhenFocusedStatusBarProps = Pick<StatusBarProps, 'backgroundColor' | 'barStyle'>;

/** Sets the phone's status bar each time its screen gains focus: the bar that is mounted last wins. */
export function WhenFocusedStatusBar(props: WhenFocusedStatusBarProps) {
  return useIsFocused() ? <StatusBar {...props} /> : null;
}
