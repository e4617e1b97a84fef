import { createAppStateStore } from '@plovista/core/state/appState';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { ActionHandler, ActionRecord, HandleAction, UnknownRecord } from '@plovista/core/types';
import { type Backend, startBackend } from '../../../../../local-backend/http';
import { createShopify } from '../../../../../local-backend/shopify/service';
import { registerShopifyDataSource } from '../../../data/ShopifyDataSource';

/** The demo shop, with whoever runs actions at its door. */
export interface OpenShop extends ReturnType<typeof createShopify> {
  backend: Backend;
  /** Every action that was dispatched, in order. */
  dispatched: ActionRecord[];
  /** The messages that were shown. */
  messages(): unknown[];
  run(action: ActionRecord, pageState?: UnknownRecord): Promise<unknown>;
  user(): UnknownRecord | null | undefined;
}

/** Opens the shop before each test of the file, with a guest in it. Only the given actions do anything. */
export function openShop(actions: Record<string, ActionHandler>): OpenShop {
  const open = {} as OpenShop;

  beforeAll(async () => {
    await appStorageRestored;
    registerShopifyDataSource();
  });

  beforeEach(async () => {
    const shopify = createShopify();
    const backend = await startBackend({ shopify: shopify.shopify });
    process.env.EXPO_PUBLIC_BACKEND_URL = backend.url;
    createAppStateStore()();
    appStorageApi().setState({ user: {}, shopifyCart: null, checkout: {}, cart: undefined });

    const dispatched: ActionRecord[] = [];
    const handleAction: HandleAction = async (action, deps) => {
      dispatched.push(action);
      return actions[action.action ?? '']?.(action, { handleAction, ...deps });
    };
    Object.assign(open, shopify, {
      backend,
      dispatched,
      messages: () =>
        dispatched.flatMap(({ action, params }) => (action === 'SHOW_MESSAGE' ? [params?.title] : [])),
      run: (action: ActionRecord, pageState?: UnknownRecord) =>
        handleAction(action, { pageState, appStorageState: appStorageApi().getState() }),
      user: () => appStorageApi().getState().user,
    });
  });

  afterEach(async () => {
    delete process.env.EXPO_PUBLIC_BACKEND_URL;
    await open.backend.close();
  });

  return open;
}
