import { registerTable, renderPage } from '@plovista/app/testing/page';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { webPage } from '@plovista/platform/testing/webView';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { couponActions } from '@plovista/shopify/actions/coupon/couponActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { bagActions } from '@plovista/theme-halvorn/bag/actions/bagActions';
import { activateBag } from '@plovista/theme-halvorn/bag/activateBag';
import { loadProduct } from '@plovista/theme-halvorn/product/testing/loadProduct';
import { activateQueries } from '@plovista/theme-halvorn/queries/activateQueries';
import { fetchSizora } from '@plovista/theme-halvorn/sizes/profiles/fetchSizora';
import { sizeBlocks } from '@plovista/theme-halvorn/sizes/sizeBlocks';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DealCountdown } from './DealCountdown';

const actions = { ...cartActions, ...couponActions, ...bagActions };
const shop = openShop(actions);

test('a made-to-measure garment of a deal waits for its size when the shopper no longer wants his measures', async () => {
  activateBag();
  activateQueries();
  registerTable({ ...sizeBlocks, deal: () => DealCountdown });
  const id = 'countdown-timer';
  const countdownTimer = new Date(Date.now() + 3_600_000).toISOString();
  const blockData = await loadProduct(shop, 'white-oxford-button-down-shirt');
  const settings = { countdownTimer, productTag: blockData.node.tags?.[0], appCoupon: 'LINEN15' };
  appPluginStoreApi().setState({ plugins: { [id]: { id, settings } } });
  await shop.login();
  await fetchSizora();

  const { page } = renderPage([{ name: 'halvorn/product-size-guide' }, { name: 'deal' }], {
    blockData,
    actions,
  });
  fireEvent.press(await screen.findByText('EDIT CUSTOM SIZE'));
  webPage.say({ plovistaAction: { action: 'SWITCH_TO_STANDARD' } }, shop.backend.url);
  await waitFor(() => expect(page().isSizeSaved).toBe(true));
  fireEvent.press(screen.getByRole('button', { name: 'Claim' }));
  await waitFor(() => expect(shop.messages()).toEqual(['Please Select Size First']));
  expect(getCart()?.lines.nodes ?? []).toEqual([]);

  fireEvent.press(screen.getByRole('radio', { name: '42' }));
  await waitFor(() => expect(page().selectSizeLoaded).toBe(false));
  fireEvent.press(screen.getByRole('button', { name: 'Claim' }));
  await waitFor(() => expect(getCart()?.lines.nodes).toHaveLength(1));
  expect(getCart()?.lines.nodes[0]?.attributes).toContainEqual({ key: '_Shirt Size?', value: 'l' });
  await waitFor(() => expect(screen.getByRole('button', { name: 'Claim' })).not.toBeBusy());
});
