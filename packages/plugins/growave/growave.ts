import { returnTo } from '@plovista/app/navigation/navigationRef';
import { remoteAppConfig } from '@plovista/core/config/appConfig';
import type { ActionRecord, PluginRecord } from '@plovista/core/types';
import { configuredUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { requestChange } from '@plovista/shopify/actions/login/customerRequest';
import { requestLanguage } from '@plovista/shopify/data/client/storefrontAccess';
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
  const { data } = await http.post<Credentials | undefined>(`${store}/apps/ssw/lite2/auth/glogin`, form, {
    headers: { 'Accept-Language': requestLanguage() },
  });
  if (!data?.email || !data.password) throw new Error('Growave let nobody in');
  return data;
}

/** One step back from the page of the login, also from pages above it. Who has left that page already stays. */
const leave = (loginPage?: string): ActionRecord => ({
  action: loginPage && !returnTo(loginPage) ? 'NO_ACTION' : 'GO_BACK',
});

/** Logs in whom a social login brings, by the loyalty service that the store uses. */
export const growave: PluginRecord = {
  id: 'growave',
  name: 'Growave',
  activate: () =>
    bridgeSignIns(async (signIn) => {
      const request = async () => {
        const { email, password } = await requestCredentials(signIn.authResponse);
        return requestChange('customerAccessTokenCreate', { email, password });
      };
      await enterStore(signIn, request(), () => leave(signIn.navigationRoute?.key));
    }),
};
