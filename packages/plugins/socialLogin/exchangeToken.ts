import { getProjectId } from '@plovista/core/config/project';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { showFailure } from '@plovista/shopify/actions/showMessage';
import { requestLanguage } from '@plovista/shopify/data/client/storefrontAccess';

/** Gets a token that the shop takes for Firebase's. Without one, the shopper has been told. */
export async function exchangeToken(
  jwtToken: string | undefined,
  emailId: string | null | undefined,
  deps: ActionDeps,
): Promise<string | undefined> {
  try {
    const { data } = await http.post<{ token?: unknown } | undefined>(
      `${serviceUrl('commerce')}/v2/${getProjectId()}/shopify/multipass`,
      { emailId: emailId ?? undefined, jwtToken },
      { headers: { 'Accept-Language': requestLanguage(), 'Content-Type': 'Application/json' } },
    );
    const token = data?.token;
    if (!token || typeof token !== 'string') throw new Error('The answer holds no token');
    return token;
  } catch (error) {
    logError('The sign-in could not be exchanged', error);
    await showFailure(deps);
    return undefined;
  }
}
