import { getProjectId } from '@plovista/core/config/project';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { requestLanguage } from '../data/client/storefrontAccess';

/** Asks for an address of the shop's account pages at which the customer is logged in already. */
export async function redirectLogin(accessToken: string): Promise<{ url?: string } | undefined> {
  const { data } = await http.post<{ url?: string } | undefined>(
    `${serviceUrl('commerce')}/${getProjectId()}/shopify/multipass/redirect-login`,
    { accessToken, redirectPath: '/account?from_mobile_app=1' },
    { headers: { 'Accept-Language': requestLanguage() } },
  );
  return data;
}
