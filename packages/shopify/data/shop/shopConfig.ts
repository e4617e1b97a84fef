import { onEvent } from '@plovista/core/hooks/events';
import { drawAnew } from '@plovista/core/hooks/redraws';
import { logError } from '@plovista/core/log/developerLog';
import { createValue } from '@plovista/core/state/createValue';
import { isRecord } from '@plovista/platform/isRecord';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import type { Shop } from '@shopify/hydrogen-react/storefront-api-types';
import { runShopifyMethod } from '../requests/runShopifyMethod';

export interface ShopConfig {
  /** Absent until the details have been loaded once on this phone. */
  shop?: Partial<Pick<Shop, 'name' | 'moneyFormat' | 'shipsToCountries' | 'id' | 'primaryDomain'>>;
}

const storageKey = 'shopify-shop-config';
const value = createValue<ShopConfig>({});

function take(next: ShopConfig): void {
  const previous = value.get().shop?.moneyFormat;
  value.set(next);
  // At the first start prices may be on the screen by now, written without it.
  if (next.shop?.moneyFormat !== previous) drawAnew();
}

/** What the app knows of the shop itself. The details of the last start hold until this one's have arrived. */
export const shopConfig = {
  ...value,

  set(next: ShopConfig): void {
    take(next);
    simpleLocalStore
      .save(storageKey, next)
      .catch((error) => logError('The shop details were not kept', error));
  },

  /** Loads the details anew. A failure leaves those that are there. */
  async init(): Promise<void> {
    try {
      const details = await runShopifyMethod<ShopConfig>('shopDetails');
      if (details) shopConfig.set(details);
    } catch (error) {
      logError('The shop details could not be loaded', error);
    }
  },
};

async function restore(): Promise<void> {
  const initial = value.get();
  try {
    const stored = await simpleLocalStore.get<ShopConfig>(storageKey);
    // Fresh details may have been faster.
    if (isRecord(stored) && isRecord(stored.shop) && value.get() === initial) take(stored);
  } catch (error) {
    logError('The kept shop details could not be read', error);
  }
}

export const shopConfigRestored = restore();

/** Loads the shop's details after each load of the remote configuration. */
export function registerShopConfig(): void {
  onEvent('app-load', () => shopConfig.init());
}
