/*
 * Sends one request to the platform's commerce service, with the customer's token and email in the
 * body and the shop's storefront token in a header. Whatever is thrown on the way is logged and
 * turned into a general text for the caller.
 */
import { getProjectId } from '@plovista/core/config/project';
import { logError } from '@plovista/core/log/developerLog';
import { expectDone } from '@plovista/platform/answers';
import { serviceUrl } from '@plovista/platform/endpoints';
import { type HttpResponse, http } from '@plovista/platform/http';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { Platform } from 'react-native';
import { somethingWentWrong } from '../format/failureText';

interface Account {
  email?: string;
  accessToken?: string;
  storeUrl?: string;
  storeAccessToken?: string;
}

/** Asks the platform to delete the customer's account at the shop. Never fails: what went wrong is in `error`. */
export async function deleteAccount({
  email,
  accessToken,
  storeUrl,
  storeAccessToken,
}: Account): Promise<HttpResponse | { error: string }> {
  // An empty string counts as missing, and nothing is sent.
  if (!email || !accessToken || !storeUrl || !storeAccessToken) return { error: 'Invalid input' };
  try {
    // Built inside the `try`, because reading the version from storage can fail as well.
    const body = {
      customerAccessToken: accessToken,
      shopUrl: storeUrl,
      email,
      platform: Platform.OS,
      // Kept there with the installation's identity.
      appVersion: await simpleLocalStore.get('_plovista_app_version'),
    };
    const headers = {
      'x-plovista-project-id': getProjectId(),
      'x-shopify-storefront-access-token': storeAccessToken,
    };
    // Awaited here so that a rejected request reaches the `catch` below.
    return expectDone(await http.post(`${serviceUrl('commerce')}/account-delete`, body, { headers }));
  } catch (error) {
    logError('The account could not be deleted', error);
    return { error: somethingWentWrong };
  }
}
