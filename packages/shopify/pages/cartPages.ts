import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { fillScreen } from './fillScreen';

const setting = (name: string) => `checkIfTrueFalse(plugins.shopify.settings.${name})`;
export const showsCoupons = `{{${setting('show_apply_coupon')}}}`;

/** An amount of the page's data, as the shopper reads it. */
export const money = (path: string) => `{{currencyHelper(${path}.amount,${path}.currencyCode)}}`;

/** What a cart or one of its lines costs before and after the discounts. */
export const costOf = (owner: string) => ({
  subtotal: `${owner}.estimatedCost.subtotalAmount`,
  total: `${owner}.estimatedCost.totalAmount`,
});

export const isReduced = ({ subtotal, total }: ReturnType<typeof costOf>) =>
  `{{Number(${subtotal}.amount) > Number(${total}.amount) ? 1 : 0}}`;

export const orderNotes = (): BlockRecord => ({
  name: 'plovista/order-notes',
  attributes: { __display: `{{${setting('show_order_notes')}}}`, orderNote: '{{blockData.note}}' },
});

/** The bar that leads on from a bag. Plug-ins find it by its clientId. */
export const checkoutButton = (attributes: UnknownRecord): BlockRecord => ({
  name: 'plovista/checkout-button',
  clientId: 'checkout-sumbit',
  attributes: { show: true, viewCartText: 'Checkout', ...attributes },
});

const address = 'blockData.shippingAddress';

/** Only a cart in the older shape says where it goes. */
const deliveryAddress: BlockRecord = {
  name: 'plovista/address-display',
  attributes: {
    title: `{{ ${address} ? "Delivering to" : "Choose Address" }}`,
    subTitle: `{{ ${address} ? [${address}.address1, ${address}.address2, ${address}.city].filter(Boolean).join(" ") : "" }}`,
    loading: false,
    __display: `{{ (blockData && blockData.lineItems && blockData.lineItems.edges.length && (plugins.shopify && ${setting('enable_native_checkout')})) ? true : false }}`,
    plovistaAction: { action: 'CHOOSE_ADDRESS' },
  },
};

const cost = costOf('blockData');

/** The bag. Its data source, and what shows when it is empty, come with the defaults of the shop's pages. */
export const cartPageCheckout: InAppPageRecord = {
  title: 'Cart',
  attributes: {
    loadingLayout: 'product',
    insideSafeAreaView: true,
    showLoadingTillData: true,
    reloadOnFocus: true,
    ...fillScreen('white'),
  },
  blocks: [
    { name: 'shopify/cart-line-items', attributes: {} },
    { name: 'shopify/cart-summary-table', clientId: 'cart-summary-table', attributes: {} },
    // It comes and goes with the quantities. Above the lines, it would move what changes them.
    { name: 'shopify/header-notice', attributes: {} },
  ],
  stickyFooter: {
    blocks: [
      orderNotes(),
      { name: 'shopify/apply-coupon', attributes: { __display: showsCoupons } },
      {
        name: 'shopify/apply-coupon-modal',
        attributes: { __display: showsCoupons },
      },
      {
        name: 'shopify/cart-free-gift-notice-wrapper',
        attributes: { themeColor: '#760489' },
      },
      deliveryAddress,
      checkoutButton({
        type: 'type-1',
        itemCount: '{{getCartTotalItemsCount(appStorageState.checkout)}}',
        totalPrice: money(cost.total),
        showSubTotalAmount: isReduced(cost),
        subtotalAmount: money(cost.subtotal),
        __plovistaStylesClassName: 'checkoutCustomStyle',
        plovistaAction: { action: 'START_CHECKOUT' },
      }),
    ],
  },
};

export const emptyCartNotice: BlockRecord = {
  name: 'shopify/empty-block',
  attributes: {
    type: 'empty-cart',
    title: 'Your Cart is Empty',
    description: 'Start shopping today and fill your cart with your favorite products.',
  },
};

const emptyCart: InAppPageRecord = { title: 'Cart', blocks: [emptyCartNotice] };

/** The shopper's bag. */
export const cartPages: Record<string, InAppPageRecord> = { cartPageCheckout, emptyCart };
