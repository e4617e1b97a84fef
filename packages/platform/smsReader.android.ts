import { addListener, getHash, getOtp } from 'react-native-otp-verify';
import type { ReadMessages } from './smsReader';

/** Only messages that end in the app's own hash reach it, so this needs no permission. */
export const readMessages: ReadMessages = (onMessage) => {
  let subscription: { remove(): void } | undefined;
  let isOver = false;
  const start = async () => {
    try {
      // Whoever sends the messages needs it.
      console.log('SMS hash:', await getHash());
      if (isOver) return;
      subscription = addListener(onMessage);
      await getOtp();
    } catch (error) {
      console.log('SMS read error:', error);
    }
  };
  void start();
  return () => {
    isOver = true;
    subscription?.remove();
  };
};
