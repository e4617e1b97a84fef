import { remoteAppConfig } from '@plovista/core/config/appConfig';
import type { PluginRecord } from '@plovista/core/types';
import { configuredUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { requestChange } from '@plovista/shopify/actions/login/customerRequest';
import { requestLanguage } from '@plovista/shopify/data/client/store';
import { bridgeSignIns, type SocialAuthRecord } from '../socialLogin/bridge';
import { enterStore } from '../socialLogin/enterStore';

interface Credentials {
  email?: string;
  password?: string;
}

/** The service runs on the store's own address, and keeps a password for each customer whom it lets in. */
async function requestCredentials(authResponse: SocialAuthRecord['authResponse']): Promise<Credentials> {
  const form = new FormData();
  for (const [name, value] of Object.entries(authResponse)) form.append(name, String(value || ''));
  const store = configuredUrl('shopify', remoteAppConfig?.datasources?.shopify?.config?.baseUrl);
  const { data } = await http.post<Credentials>(`${store}/apps/ssw/lite2/auth/glogin`, form, {
    headers: { 'Accept-Language': requestLanguage() },
  });
  return data;
}

/** Logs in whom a social login brings, by the loyalty service that the store uses. */
export const growave: PluginRecord = {
  id: 'growave',
  name: 'Growave',
  activate: () =>
    bridgeSignIns(async (signIn) => {
      const { email, password } = await requestCredentials(signIn.authResponse);
      const request = requestChange('customerAccessTokenCreate', { email, password });
      await enterStore(signIn, request, { action: 'GO_BACK' });
    }),
};
