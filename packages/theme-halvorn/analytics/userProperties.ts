import { getUser } from '@plovista/core/services/user';
import { nativeAnalytics } from '@plovista/platform/analytics';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

async function send(userId: string, userType: 'logged in' | 'guest'): Promise<void> {
  const clientId = await nativeAnalytics.getAppInstanceId();
  nativeAnalytics.setUserProperty('User_ID', userId);
  nativeAnalytics.setUserProperty('Client_ID', clientId);
  nativeAnalytics.setUserProperty('user_type', userType);
}

/** Tells Firebase who uses the app. */
export async function setUserProperties(customerId: string): Promise<void> {
  try {
    const id = shopifyIdHelper(customerId, true);
    await send(id, 'logged in');
    nativeAnalytics.setUserId(id);
  } catch (error) {
    console.error('Error in setUserProperties:', error);
  }
}

/** Tells Firebase that nobody is logged in any more. */
export async function setUserLogoutUserProperties(): Promise<void> {
  try {
    await send('NA', 'guest');
  } catch (error) {
    console.error('Error in setUserLogoutUserProperties:', error);
  }
}

/** At the start of the app. */
export async function setFirstUserProperties(): Promise<void> {
  const customerId = getUser()?.id;
  await (typeof customerId === 'string' ? setUserProperties(customerId) : setUserLogoutUserProperties());
}
