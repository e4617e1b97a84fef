import { analytics } from '@plovista/core/analytics/analytics';
import { isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { installation } from '@plovista/platform/installation';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

/**
 * Reports what a customer does, with who and where he is; what the caller says of that counts before it. Guests are
 * not reported.
 */
export async function GoogleAnalytics(
  event: string,
  params: UnknownRecord = {},
  context?: UnknownRecord,
): Promise<void> {
  try {
    const storedPincode = await simpleLocalStore.get('storePincode');
    if (!isLoggedIn()) return;
    const common = {
      Client_ID_event: await installation.getAppInstanceId(),
      user_type_event: 'logged in',
      User_ID_event: shopifyIdHelper(appStorageApi().getState().user?.id, true),
      Pincode: 'pincodeNumber' in params ? params.pincodeNumber : (storedPincode ?? 'NA'),
    };
    analytics.track(event, { ...common, ...params }, context);
  } catch (error) {
    console.error('ANALYTICS ERROR: ', error);
  }
}
