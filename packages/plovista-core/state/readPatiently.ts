import { AppState } from 'react-native';

/** With the pauses between them, these take some three seconds. */
const mostTries = 6;
const longestPause = 1000;

/**
 * Reads what the phone may refuse to give for now: a push message can start the app before an iPhone has been unlocked for
 * the first time, and until then nothing that is stored can be read. Behind other apps it therefore tries for as long as it
 * takes. A shopper who looks at the app is not kept waiting for storage that is broken: it fails then.
 */
export async function readPatiently<T>(read: () => Promise<T>): Promise<T> {
  let pause = 100;
  for (let tries = 0; ; pause = Math.min(2 * pause, longestPause)) {
    try {
      return await read();
    } catch (error) {
      if (AppState.currentState !== 'background') tries += 1;
      if (tries === mostTries) throw error;
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}
