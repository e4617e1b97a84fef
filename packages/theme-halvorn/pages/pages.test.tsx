import { registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { registerTemplateFunctions } from '@plovista/shopify/data/format/templateFunctions';
import { screen, waitFor } from '@testing-library/react-native';
import { OrderDetailPriceTable } from '../orders/OrderDetailPriceTable';
import { bagPages } from './bagPages';
import { cataloguePages } from './cataloguePages';
import { orderPages } from './orderPages';
import { cartCount } from './pageParts';

// The templates call helpers such as `getCartTotalItemsCount`, which have to exist before the
// first page is drawn.
beforeAll(registerTemplateFunctions);

/** Draws one part of a page, and tells what each block is given, by block type. */
function drawn(blocks: BlockRecord[] = [], options: Parameters<typeof renderPage>[1] = {}) {
  // Keyed by block type, so a second block of the same type overwrites the first. Keys keep the
  // order in which the types were first drawn, which the tests below compare.
  const given: Record<string, Record<string, unknown>> = {};
  const note = (name: string) => {
    const Note = ({ attributes }: BlockViewProps) => {
      // Runs at every drawing, so the entry holds the latest attributes.
      given[name] = attributes;
      return null;
    };
    return [name, Note];
  };
  registerViews(Object.fromEntries(blocks.map(({ name }) => note(name))));
  // Without a screen, a list would draw only its beginning.
  const page: InAppPageRecord = { blocks, attributes: { renderType: 'normal' } };
  renderPage(page, options);
  // The live object, not a copy: values that arrive after the first drawing still turn up in it.
  return given;
}

const sizes = 'halvorn/product-size-guide';
const designedFooter = 'plovista/hvn-product-footer';

test.each([
  ['made to measure', { productType: 'Shirt', tags: [] }, [sizes, designedFooter]],
  [
    'ready to wear',
    { productType: 'Shirt', tags: ['Product Type-ready-to-wear'] },
    [sizes, 'halvorn/rtw-select-size'],
  ],
  [
    'a gift card',
    { productType: 'Gift Card', tags: [] },
    ['halvorn/send-as-gift', 'plovista/hvn-product-new-customize', designedFooter],
  ],
])('what is %s is bought in its own way', (_, node, ways) => {
  const { blocks = [], stickyFooter } = cataloguePages.productDetail ?? {};
  // The footer goes last, so a way to buy that sits there ends the expected list.
  const all = [...blocks, ...(stickyFooter?.blocks ?? [])];
  const shown = Object.keys(drawn(all, { blockData: { node } }));
  const waysToBuy = /size|gift|customize|product-footer/;
  expect(shown.filter((name) => waysToBuy.test(name))).toEqual(ways);
});

test('headers and orders count pieces, as the tabs do', () => {
  const lineItems = { edges: [{ node: { quantity: 2 } }, { node: { quantity: 1 } }] };
  // The cart has a total of 3 and the order has lines of 2 and 1, so both ways of counting must
  // give 3, not the 2 lines.
  storeAnyway({ shopifyCart: { totalQuantity: 3 }, checkout: { lineItems } });
  expect(drawn([{ name: 'bag', attributes: { itemCount: cartCount } }]).bag).toMatchObject({ itemCount: 3 });
  renderBlock(OrderDetailPriceTable, { attributes: { blockData: { lineItems } } });
  expect(screen.getByText('QTY : 3')).toBeVisible();
});

test('an order tells when each garment comes, what it cost before and where it goes', async () => {
  // The original price is fixed at 2990, so the second argument decides whether the line is
  // reduced.
  const line = (product: string, price: string) => ({
    node: {
      title: product,
      variant: { product: { id: product } },
      originalTotalPrice: { amount: '2990.0', currencyCode: 'INR' },
      discountedTotalPrice: { amount: price, currencyCode: 'INR' },
    },
  });
  const shirt = line('shirt', '2490.0');
  const node = {
    name: '#1042',
    lineItems: { edges: [shirt] },
    shippingAddress: {
      firstName: 'Ada',
      address1: '7 Mill Road',
      zip: '400050',
      city: 'Mumbai',
      country: 'India',
    },
  };
  // The match comes last, behind a line without a variant and one of another product, so neither
  // taking the first line nor reading a missing variant would pass.
  const productStatus = [
    // The shop has deleted its product.
    { node: { title: 'scarf', variant: null } },
    { ...line('tie', '1'), shippingDate: '2025-01-01' },
    { ...shirt, shippingDate: '2025-03-07', message: 'On its way' },
  ];
  const given = drawn(orderPages.orderDetail?.blocks, { blockData: { node }, pageState: { productStatus } });
  expect(given['plovista/order-detail-header']).toMatchObject({ orderId: '1042', numberOfItems: 1 });
  // The item card repeats over a data source, so its values are awaited.
  await waitFor(() =>
    expect(given['plovista/order-item-card']).toMatchObject({
      shippingDate: 'Fri, 07 Mar',
      shippingMessage: 'On its way',
      strikeText: expect.stringContaining('2990'),
    }),
  );
  expect(given['plovista/address-card']).toMatchObject({
    shippingAddress: { name: 'Ada', address: '7 Mill Road\n400050 Mumbai India' },
    billingAddress: { name: '' },
  });
});

test.each([
  ['the shop’s own chooser', {}, 'shopify/apply-coupon'],
  ['the page that a plug-in fills', { 'app-only-coupons': { id: 'app-only-coupons' } }, 'plovista/actionbar'],
])('a code for the bag is entered in %s, which the way to the checkout does not cover', (_, more, way) => {
  const shopify = { id: 'shopify', settings: { show_apply_coupon: '1' } };
  appPluginStoreApi()
    .getState()
    .setPlugins({ shopify, ...more });
  const shown = Object.keys(drawn(bagPages.cartPageCheckout?.blocks));
  const waysToCode = /coupon|actionbar/;
  expect(shown.filter((name) => waysToCode.test(name))).toEqual([way]);
  // The code has to be entered above the summary, because the checkout button lies over the page's
  // end.
  expect(shown.indexOf(way)).toBeLessThan(shown.indexOf('halvorn/qty-and-total'));
});
