import { queryClient } from '@plovista/core/services/queryClient';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { createCommerce } from '../../../../../local-backend/commerce/service';
import { startBackend } from '../../../../../local-backend/http';
import { createShopify } from '../../../../../local-backend/shopify/service';
import type { GraphQLBody } from '../../client/operation';
import { registerShopifyDataSource, ShopifyDataSource } from '../../ShopifyDataSource';

/** Opens the demo shop and the platform's commerce services for the tests of a file. */
export function openDemoShop() {
  const { shop, shopify } = createShopify();
  const sent: GraphQLBody[] = [];
  let close = async () => {};

  beforeAll(async () => {
    const backend = await startBackend({
      shopify(call) {
        sent.push(JSON.parse(call.body) as GraphQLBody);
        return shopify(call);
      },
      commerce: createCommerce(shop),
    });
    close = backend.close;
    process.env.EXPO_PUBLIC_BACKEND_URL = backend.url;
    await appStorageRestored;
    registerShopifyDataSource();
  });
  beforeEach(() => {
    sent.length = 0;
  });
  afterAll(async () => {
    queryClient.clear();
    delete process.env.EXPO_PUBLIC_BACKEND_URL;
    await close();
  });

  const client = () => new ShopifyDataSource({});
  return {
    shop,
    client,
    /** What the shop was asked since the last login or call of this. */
    takeSent: () => sent.splice(0),

    /** Logs a customer in, at the shop and in the app. */
    async login(email = 'arjun@halvorn.example', password = 'linen-and-tea'): Promise<string> {
      const answer = await client().customerAccessTokenCreate({ email, password });
      const login = answer.data.data?.customerAccessTokenCreate;
      const accessToken = login?.customerAccessToken?.accessToken;
      if (!accessToken) throw new Error(JSON.stringify(login?.customerUserErrors));
      appStorageApi().setState({ user: { accessToken } });
      sent.length = 0;
      return accessToken;
    },
  };
}
