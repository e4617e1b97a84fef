import type { PluginRecord } from '@plovista/core/types';
import { requestChange } from '@plovista/shopify/actions/login/customerRequest';
import { bridgeSignIns } from '../socialLogin/bridge';
import { enterStore } from '../socialLogin/enterStore';
import { exchangeToken } from '../socialLogin/exchangeToken';

/** Logs in whom a social login brings, by a token that the platform vouches for them with. */
export const shopifyMultipass: PluginRecord = {
  id: 'shopify_multipass',
  name: 'Multipass',
  activate: () =>
    bridgeSignIns(async (signIn) => {
      const { access_token, email } = signIn.authResponse;
      const token = await exchangeToken(access_token, email, signIn);
      if (!token) return;
      const request = requestChange('customerAccessTokenCreateWithMultipass', { token });
      await enterStore(signIn, request, () => ({ action: 'GO_TO_HOME' }));
    }),
};
