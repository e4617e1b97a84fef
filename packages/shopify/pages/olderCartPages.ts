import { appSettings } from '@plovista/core/appSettings';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { emptyCartVariant } from '../data/pageDefaults/defaultPageMetadata';
import { shopifySource } from '../data/requests/shopifySource';
import {
  checkoutButton,
  costOf,
  emptyCartNotice,
  isReduced,
  money,
  orderNotes,
  showsCoupons,
} from './cartPages';
import { appOnlyCoupons, autoApply, cartCoupon } from './couponPages';
import { fillScreen } from './fillScreen';

const node = 'blockItem.node';
const withoutDefault = (title: string) => `{{${title} === "Default Title" ? "" : ${title}}}`;

/** A card for each line. Plug-ins bring its view. */
const lineCards = (lines: string, attributes: UnknownRecord): BlockRecord => ({
  name: 'plovista/CartCard',
  attributes: {
    dataSource: {
      source: 'variables',
      repeatable: 'Yes',
      repeatItem: 'DataVariable',
      responseType: 'replace',
      attributes: { params: `{{${lines}}}` },
    },
    product: `{{${node}}}`,
    count: `{{parseFloat(${node}.quantity)}}`,
    hasPages: false,
    ...attributes,
  },
});

/** Shows the checkout that came before carts. */
const cartPage: InAppPageRecord = {
  title: 'Cart',
  attributes: { showLoadingTillData: true, renderType: 'normal', ...fillScreen('white') },
  dataSource: {
    ...shopifySource('checkoutById', 'data.data.node', {
      attributes: { params: '{{appStorageState.checkout.id}}' },
    }),
    dependencies: { appStorageState: ['checkout'] },
  },
  blocks: [
    lineCards('blockData.lineItems.edges', {
      salePrice: money(`${node}.variant.price`),
      title: `{{${node}.title}}`,
      featureImg: `{{${node}.variant.image.src}}`,
      variation: withoutDefault(`${node}.variant.title`),
    }),
    cartCoupon({
      __display: !appSettings.getOptionAsBoolean('hide_cart_coupon'),
      couponDiscounted: '{{blockData.discountApplications.edges}}',
    }),
  ],
  fixedFooter: checkoutButton({
    itemCount: '{{blockData.lineItems.edges.length}}',
    totalPrice: money('blockItem.lineItemsSubtotalPrice'),
    plovistaAction: { action: 'OPEN_CHECKOUT' },
  }),
};

const line = costOf(node);
const cart = costOf('blockItem');

/** Shows a cart with the blocks of the older page. Its data source comes with the defaults of the shop's pages. */
const cartPageV2: InAppPageRecord = {
  title: 'Cart',
  attributes: {
    insideSafeAreaView: true,
    loadingLayout: 'product',
    showLoadingTillData: true,
    reloadOnFocus: true,
    renderType: 'normal',
    ...fillScreen('white'),
  },
  blocks: [
    // Carts come without edges by now.
    lineCards('blockData.lines.nodes.map((node) => ({ node: node }))', {
      plovistaAction: { action: 'OPEN_PRODUCT', productId: `{{${node}.merchandise.product.id}}` },
      title: `{{${node}.merchandise.product.title}}`,
      featureImg: `{{${node}.merchandise.image.thumbnail}}`,
      variation: withoutDefault(`${node}.merchandise.title`),
      regularPrice: money(line.subtotal),
      priceSale: money(line.subtotal),
      salePrice: money(line.total),
      onSale: isReduced(line),
      currency: `{{getCurrency(${line.total}.currencyCode)}}`,
      discountTotal: `{{${node}.discountAllocations}}`,
      aditionalInfo: `{{((${node}.sellingPlanAllocation || {}).sellingPlan || {}).name || ""}}`,
      __plovistaStylesClassName: 'cartCardCustomStyle',
    }),
    orderNotes(),
    cartCoupon({
      plugin: `{{${appOnlyCoupons}}}`,
      __display: showsCoupons,
      couponDiscounted: '{{blockData.discountCodes}}',
      couponDiscountedLength: '{{blockData.discountCodes.length}}',
      ...autoApply,
    }),
  ],
  fixedFooter: checkoutButton({
    itemCount: '{{blockData.lines.nodes.length}}',
    totalPrice: money(cart.total),
    subtotalAmount: money(cart.subtotal),
    showSubTotalAmount: isReduced(cart),
    __plovistaStylesClassName: 'checkoutCustomStyle',
    plovistaAction: { action: 'OPEN_CHECKOUT' },
  }),
  // Themes stand their own page of an empty bag among tabs, which this one may have around it already.
  pageVariants: { empty: emptyCartVariant(emptyCartNotice) },
};

const whiteScreen = { rootContainerStyle: { flex: 1, backgroundColor: styles.color.white } };

const price = 'blockItem.price';

const PickShippingMethod: InAppPageRecord = {
  title: 'Shipping Method',
  attributes: { renderType: 'normal', insideSafeAreaView: true, ...whiteScreen },
  blocks: [
    {
      name: 'plovista/text',
      attributes: { content: 'SHIPPING OPTIONS', category: 'bodyParagraph', status: 'demiDark' },
    },
    {
      // Plug-ins bring its view, which writes the choice into the page's form.
      name: 'plovista/form-radio-item',
      attributes: {
        dataSource: shopifySource(
          'availableShippingRates',
          'data.data.node.availableShippingRates.shippingRates',
          { attributes: { params: '{{appStorageStateApi.checkout.id}}' } },
        ),
        name: 'shipping_method',
        id: '{{blockItem.handle}}',
        label: '{{blockItem.title}}',
        additionalText: `{{Number(${price}.amount) === 0 ? "Free" : currencyHelper(${price}.amount,${price}.currencyCode)}}`,
      },
    },
  ],
  fixedFooter: {
    name: 'plovista/button',
    clientId: 'checkout-sumbit',
    attributes: {
      content: 'Continue to payment',
      status: 'dark',
      plovistaAction: { action: 'SET_SHIPPING_METHOD' },
    },
  },
};

const migrateCart: InAppPageRecord = {
  title: 'Shipping Address',
  attributes: { showLoadingTillData: true, renderType: 'normal', ...whiteScreen },
  blocks: [
    {
      name: 'plovista/layout',
      attributes: { style: { flexDirection: 'row' } },
      innerBlocks: [
        {
          name: 'plovista/button',
          attributes: { content: 'Migrate', plovistaAction: { action: 'MIGRAGE_CART' } },
        },
      ],
    },
  ],
};

/** The steps of the checkout that came before carts, for whoever still opens them. */
export const olderCartPages: Record<string, InAppPageRecord> = {
  cartPage,
  cartPageV2,
  PickShippingMethod,
  migrateCart,
};
