import { setAppState } from '@plovista/core/state/appState';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { setStorePincode } from '../../cache';

const key = 'storePincode';
let changes = 0;

function show(pincode: string | null): void {
  changes += 1;
  setStorePincode(pincode);
  setAppState(key, pincode);
}

/** Where the shopper looks for a store from now on. */
export async function rememberStorePincode(pincode: string): Promise<void> {
  show(pincode);
  await simpleLocalStore.save(key, pincode);
}

/** Whoever clears the phone's storage calls it, too. */
export const forgetStorePincode = (): void => show(null);

/** Brings back what the phone has stored, and tells whether that was anything. */
export async function restoreStorePincode(): Promise<boolean> {
  const before = changes;
  const stored = await simpleLocalStore.get<string>(key);
  // A shopper who has left in the meantime must not come back.
  if (stored && changes === before) show(stored);
  return stored !== null || changes !== before;
}
