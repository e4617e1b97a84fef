import { handleAction } from '@plovista/app/actions/handleAction';
import { dispatched, runActions } from '@plovista/app/testing/actions';
import { queryClient } from '@plovista/core/services/queryClient';
import { forgetReads } from '@plovista/core/services/sharedReads';
import { createAppStateStore } from '@plovista/core/state/appState';
import { type AppStorage, appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { ActionHandler, ActionRecord, UnknownRecord } from '@plovista/core/types';
import { createCommerce } from '../../../local-backend/commerce/service';
import { duvuz } from '../../../local-backend/duvuz';
import { createFilters } from '../../../local-backend/filters/service';
import { createHalvorn } from '../../../local-backend/halvorn/service';
import { type Backend, startBackend } from '../../../local-backend/http';
import { maps } from '../../../local-backend/maps';
import { createNosto, nostoToken } from '../../../local-backend/nosto';
import { createOtpService } from '../../../local-backend/otp/service';
import { createSearch } from '../../../local-backend/search/service';
import type { Variant } from '../../../local-backend/shopify/catalogue/records';
import type { Customer } from '../../../local-backend/shopify/customers/customer';
import { createShopify } from '../../../local-backend/shopify/service';
import type { Shop } from '../../../local-backend/shopify/shop';
import { createWishlists } from '../../../local-backend/wishlist/service';
import { manageShopifyCartMutation } from '../data/cart/change/changeInTurn';
import { getCart } from '../data/cart/stored/storedCart';
import type { ShopifyCart } from '../data/client/documents/types';
import type { GraphQLBody } from '../data/client/operation';
import { fetchUser } from '../data/customer/fetchUser';
import { registerShopifyDataSource, ShopifyDataSource } from '../data/ShopifyDataSource';

/** The demo shop, which answers as the real API does, and the shopper in it. */
export interface OpenShop {
  /** What the shop has and knows: its products, customers, carts, orders … */
  records: Shop;
  /** Its `faults` make answers late or fail, its `requests` tell what was asked. */
  backend: Backend;
  /**
   * Leaves the next call whose URL holds this, and what it sends `sent`, without an answer until the function that it returns
   * is called. With an error status, it fails then.
   */
  holdBack(match: string, sent?: string, status?: number): () => void;
  /** Has the next calls, or those that send this, do what they ask for, but loses what is answered. */
  loseAnswers(times?: number, sent?: string): void;
  /** The first variant of a product. */
  variantOf(handle: string): Variant;
  /** Logs a customer in, at the shop and in the app, and gives the access token. */
  login(email?: string, password?: string): Promise<string>;
  /** What the shop knows of the one whom it logs in by default. */
  customer(): Customer;
  /** The customer as the app has it; an empty record for a guest. */
  user(): AppStorage['user'];
  /** Puts one of each product into the bag, and gives the bag. */
  fillBag(...handles: string[]): Promise<ShopifyCart>;
  /** Sells the last pieces of a product to others, of which the bag hears. */
  sellOut(handle: string): Promise<void>;
  /** Every action that was dispatched, in order. */
  dispatched: ActionRecord[];
  /** The messages that were shown. */
  messages(): unknown[];
  /** Runs an action as a page with this state does. */
  run(action: ActionRecord, pageState?: UnknownRecord): Promise<unknown>;
  /** The documents that the shop was sent since the last call. */
  takeSent(): GraphQLBody[];
  /** For calls of the shop's methods. */
  client(): ShopifyDataSource;
}

const customerOfTheHouse = { email: 'arjun@halvorn.example', password: 'linen-and-tea' };

/** A shop whose customers have put nothing into their bags. */
function createQuietShop() {
  const created = createShopify();
  created.shop.carts.clear();
  return created;
}

/** Opens the shop anew for each test of the file, with a guest in it. Only the given actions do anything. */
export function openShop(actions: Record<string, ActionHandler> = {}): OpenShop {
  runActions(actions);
  const sent: GraphQLBody[] = [];
  const storage = appStorageApi();
  let { shop, shopify } = createQuietShop();
  let backend: Backend | undefined;

  const open: OpenShop = {
    get records() {
      return shop;
    },
    get backend() {
      if (!backend) throw new Error('The shop answers only while a test runs.');
      return backend;
    },
    dispatched,
    holdBack(match, sent, status) {
      let answer = () => {};
      const until = new Promise<void>((resolve) => {
        answer = resolve;
      });
      open.backend.faults.push({ match, sent, until, status, times: 1 });
      return answer;
    },
    loseAnswers(times = 1, sent = '') {
      open.backend.faults.push({ match: '', sent, isLost: true, times });
    },
    variantOf(handle) {
      const variant = shop.products.find((product) => product.handle === handle)?.variants[0];
      if (!variant) throw new Error(`There is no product "${handle}".`);
      return variant;
    },
    async login(email = customerOfTheHouse.email, password = customerOfTheHouse.password) {
      const answer = await open.client().customerAccessTokenCreate({ email, password });
      const login = answer.data.data?.customerAccessTokenCreate;
      const accessToken = login?.customerAccessToken?.accessToken;
      if (!accessToken) throw new Error(JSON.stringify(login?.customerUserErrors));
      storage.setState({ user: { accessToken } });
      storage.setState({ user: { accessToken, ...(await fetchUser()) } });
      sent.length = 0;
      return accessToken;
    },
    customer() {
      const customer = shop.customers.find(({ email }) => email === customerOfTheHouse.email);
      if (!customer) throw new Error('The shop has lost its customer');
      return customer;
    },
    user: () => storage.getState().user,
    async fillBag(...handles) {
      const lineItemsToAdd = handles.map((handle) => ({ variantId: open.variantOf(handle).id, quantity: 1 }));
      const { cart, ...problems } = (await manageShopifyCartMutation({ lineItemsToAdd })) ?? {};
      if (!cart || problems.userErrors?.length)
        throw new Error(`The bag could not be filled: ${JSON.stringify(problems)}`);
      sent.length = 0;
      return cart;
    },
    async sellOut(handle) {
      open.variantOf(handle).stock = 0;
      await open.client().cartById(getCart()?.id ?? '');
    },
    messages: () =>
      dispatched.flatMap(({ action, params }) => (action === 'SHOW_MESSAGE' ? [params?.title] : [])),
    run: (action, pageState) => handleAction(action, { pageState, appStorageState: storage.getState() }),
    takeSent: () => sent.splice(0),
    client: () => new ShopifyDataSource({}),
  };

  beforeAll(async () => {
    await appStorageRestored;
    registerShopifyDataSource();
  });

  beforeEach(async () => {
    backend = await startBackend({
      shopify(call) {
        if (call.path.includes('graphql')) sent.push(JSON.parse(call.body) as GraphQLBody);
        return shopify(call);
      },
      commerce: createCommerce(shop),
      otp: createOtpService(shop),
      halvorn: createHalvorn(shop),
      wishlist: createWishlists(shop),
      filters: createFilters(shop),
      search: createSearch(shop),
      maps,
      duvuz,
      nosto: createNosto(shop, nostoToken),
    });
    sent.length = 0;
    process.env.EXPO_PUBLIC_BACKEND_URL = backend.url;
    createAppStateStore()();
    storage.setState({ user: {}, shopifyCart: null, checkout: {}, cart: undefined });
  });

  afterEach(async () => {
    // What still waits for its time finds nobody.
    storage.setState({ user: {}, shopifyCart: null });
    queryClient.clear();
    forgetReads();
    delete process.env.EXPO_PUBLIC_BACKEND_URL;
    await backend?.close();
    ({ shop, shopify } = createQuietShop());
  });

  return open;
}
