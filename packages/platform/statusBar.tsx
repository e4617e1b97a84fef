import { StatusBar as PhoneStatusBar } from 'react-native';

export interface StatusBarProps {
  backgroundColor: string;
  barStyle: 'dark-content' | 'light-content';
}

/** Sets the colours of the phone's status bar while it is mounted. The one that was mounted last counts. */
export const StatusBar = (props: StatusBarProps) => <PhoneStatusBar {...props} />;
