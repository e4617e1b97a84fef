import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { emitEvent } from '@plovista/core/hooks/events';
import { RedrawProvider } from '@plovista/core/hooks/redraws';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { act, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Text } from 'react-native';
import { registerTemplateFunctions } from '../format/templateFunctions';
import { registerShopConfig, shopConfig, shopConfigRestored } from './shopConfig';
import { useStoreDetails } from './useStoreDetails';

const shop = {
  id: 'gid://shopify/Shop/1',
  moneyFormat: '₹{{amount}}',
  primaryDomain: { host: 'halvorn.example', sslEnabled: true, url: 'https://halvorn.example' },
};

const shopDetails = jest.fn();

function configure(baseUrl?: string): void {
  dataSourceConfig.registerDataSource('shopify', { source: 'shopify', config: { baseUrl } });
}

beforeAll(async () => {
  // The read of the phone's storage has to be over first, so that it cannot mix with what the
  // tests set.
  await shopConfigRestored;
  dataStore.registerDataSourceClass(
    'shopify',
    class {
      shopDetails = shopDetails;
    },
  );
  registerShopConfig();
  configure();
});

/**
 * `emitEvent` is not awaited here, so a short timer gives the load time to finish.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

it('loads the shop’s details with the app, and keeps them through failures and restarts', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  shopDetails.mockRejectedValueOnce(new Error('offline'));
  emitEvent('app-load', {});
  await settled();
  expect(shopConfig.get()).toEqual({});
  expect(useStoreDetails()).toMatchObject({ storeId: undefined, storeUrl: undefined });

  shopDetails.mockResolvedValueOnce({ data: { data: { shop } } });
  emitEvent('app-load', {});
  await settled();
  // An answer without data must not replace the details that are there; `init` sets nothing unless
  // it gets some.
  shopDetails.mockResolvedValueOnce({ data: { data: null, errors: [{ message: 'Throttled' }] } });
  await shopConfig.init();
  expect(shopConfig.get()).toEqual({ shop });
  expect(useStoreDetails()).toMatchObject({ storeId: shop.id, storeUrl: 'https://halvorn.example' });

  // A second copy of the module plays the next start of the app. It gets the same local store, so
  // it begins empty and then reads back what the first copy saved.
  await jest.isolateModulesAsync(async () => {
    jest.doMock('@plovista/platform/simpleLocalStore', () => ({ simpleLocalStore }));
    const next = require('./shopConfig') as typeof import('./shopConfig');
    expect(next.shopConfig.get()).toEqual({});
    await next.shopConfigRestored;
    expect(next.shopConfig.get()).toEqual({ shop });
  });
});

it.each([
  ['https://halvorn-demo.myshopify.com', 'halvorn-demo'],
  ['https://in.halvorn.myshopify.com/path', 'in.halvorn'],
  ['https://shop.halvorn.example', null],
  [undefined, null],
])('reads the store’s handle from %s', (baseUrl, handle) => {
  configure(baseUrl);
  expect(useStoreDetails().shopDomain).toBe(handle);
});

it('writes the prices on the screen anew when it learns how the shop writes them', () => {
  registerTemplateFunctions();
  registerViews({
    'test/price': ({ attributes }: BlockViewProps<{ text?: string }>) =>
      createElement(Text, null, attributes.text),
  });
  // Drops the money format that the first test left, so that the price is first written with its
  // currency code.
  shopConfig.set({});
  const attributes = { text: '{{currencyHelper(2490, "INR")}}' };
  renderPage([{ name: 'test/price', attributes }], { wrapper: RedrawProvider });
  expect(screen.getByText('INR 2490')).toBeOnTheScreen();
  // The attributes stay the same object, so the new text comes from the redraw that a changed
  // `moneyFormat` sets off.
  act(() => shopConfig.set({ shop }));
  expect(screen.getByText('₹2490')).toBeOnTheScreen();
});
