import { emitEvent } from '@plovista/core/hooks/events';
import { getUser } from '@plovista/core/services/user';
import { installation } from '@plovista/platform/installation';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

declare module '@plovista/core/hooks/points' {
  interface Events {
    /** Who uses the app, for the plug-in that reports to Firebase. A guest has no id. */
    'firebase-user': (user: { id: string | null; properties: Record<string, string | null> }) => void;
  }
}

async function tell(id: string | null): Promise<void> {
  const Client_ID = await installation.getAppInstanceId();
  const properties = { User_ID: id ?? 'NA', Client_ID, user_type: id ? 'logged in' : 'guest' };
  emitEvent('firebase-user', { id, properties });
}

/** Says who uses the app. */
export async function setUserProperties(customerId: string): Promise<void> {
  try {
    await tell(shopifyIdHelper(customerId, true));
  } catch (error) {
    console.error('Error in setUserProperties:', error);
  }
}

/** Says that nobody is logged in any more. */
export async function setUserLogoutUserProperties(): Promise<void> {
  try {
    await tell(null);
  } catch (error) {
    console.error('Error in setUserLogoutUserProperties:', error);
  }
}

/** At the start of the app. */
export async function setFirstUserProperties(): Promise<void> {
  const customerId = getUser()?.id;
  await (typeof customerId === 'string' ? setUserProperties(customerId) : setUserLogoutUserProperties());
}
