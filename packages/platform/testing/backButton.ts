import { BackHandler } from 'react-native';

/** Gives what presses the phone's back button, and tells whether the app took it. */
export function backButton() {
  const listening = jest.spyOn(BackHandler, 'addEventListener');
  return () => listening.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 });
}
