import { focusManager, onlineManager } from '@tanstack/react-query';
import { forgetSilence } from './sharedReads';

/** Calls back whenever what has failed may succeed: the phone is online again, or the shopper comes back to the app. */
export function onSecondChance(again: () => void): () => void {
  const listen = (isThere: boolean) => {
    if (!isThere) return;
    forgetSilence();
    again();
  };
  const stopListening = [onlineManager.subscribe(listen), focusManager.subscribe(listen)];
  return () => {
    for (const stop of stopListening) stop();
  };
}
