import { createValue } from '@plovista/core/state/createValue';
import { installation } from '@plovista/platform/installation';

// What the theme remembers for as long as the app runs. Nothing of it is stored.

let appInstanceId: string | null = null;
const sizoraResponse = createValue<unknown>(null);
let storePincode: string | null = null;

/**
 * Asks for the id under which the analytics service knows this installation. It is there once the answer comes, and stays
 * away in a build without that service.
 */
export async function setAppInstanceId(): Promise<void> {
  appInstanceId = await installation.getAppInstanceId().catch(() => null);
}
export const getAppInstanceId = () => appInstanceId;

/** The shopper's fit profiles, as the sizing service last told them. */
export const setSizoraResponse = (response: unknown): void => sizoraResponse.set(response);
export const getSizoraResponse = () => sizoraResponse.get();
export const useSizoraResponse = () => sizoraResponse.useValue();

/** Where the shopper looks for a store. */
export const setStorePincode = (pincode: string | null): void => {
  storePincode = pincode;
};
export const getStorePincode = () => storePincode;
