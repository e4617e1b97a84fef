/*
 * Describes the pages for past orders and for saved addresses. Most values are template strings,
 * put together here from shared pieces when the module loads and filled in later with the data of
 * the block that holds them. An order card passes its own item on as `pageData` when it opens
 * `orderDetail`, whose templates read an order under `node` too. The address list has a data
 * source of its own, hands the chosen address to actions, and shows either the list or a "not
 * found" block, depending on whether the shop could be read.
 */
import type { InAppPageRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { shopifySource } from '@plovista/shopify/data/requests/shopifySource';
import { formFields } from '@plovista/shopify/pages/address/addressPages';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { below, block, white } from './pageParts';

const { spacing } = HvnStyleTokens;

/**
 * A bare path without braces, to be placed inside larger templates. What it points to depends on
 * the block: an order in the order card and the detail header, one line of the order in the item
 * card, an address in the address chooser.
 */
const order = 'blockItem.node';

/** The retailer's plug-in says where garments and their states are asked for; the one for trying changes out comes first. */
const pluginSettings = `{{ (plugins['halvorn-staging-${shop.staging.projectId}'] || plugins['halvorn-${shop.projectId}'] || {}).settings }}`;

/**
 * Shared by the card in the list and the header of the detail page, so both show an order alike.
 * The name `#1042` becomes the id `1042`. `paymentMethod` carries the financial status.
 */
const ofOrder = {
  orderId: `{{${order}.name.replace('#','')}}`,
  status: `{{${order}.fulfillmentStatus}}`,
  paymentMethod: `{{${order}.financialStatus}}`,
};

/** What the retailer's backend says of the first garment of the same product. */
const sameProduct = `lodash.find(pageState.productStatus, (line) => line.node.variant?.product.id === ${order}.variant.product.id)`;

/** Where the order could not be loaded, its header says so, and the other blocks have nothing to show. */
const isLoaded = `{{Boolean(${order})}}`;

/**
 * Used in the item card, where the path stands for one line of the order. Amounts of `2490.0` and
 * `2990.0` differ, so the original price is shown struck through; equal amounts leave that text
 * empty.
 */
const isReduced = `${order}.discountedTotalPrice.amount !== ${order}.originalTotalPrice.amount`;

/**
 * Builds one template that joins the fields with spaces and drops those without a value, so a
 * first name without a last name gives `Ada` and no trailing space. The array of paths turns into
 * a comma-separated list by being placed in the string, which makes it the array literal that
 * `compact` receives.
 */
const inWords = (name: string, ...fields: string[]) =>
  `{{ lodash.compact([${fields.map((field) => `${order}.${name}.${field}`)}]).join(" ") }}`;

/**
 * The address is two templates with a real line break between them, outside the braces. A missing
 * `provinceCode` leaves no gap: the result is `7 Mill Road`, then `400050 Mumbai India`. Without a
 * billing address the name comes out empty.
 */
const addressOf = (name: 'shippingAddress' | 'billingAddress') => ({
  name: inWords(name, 'firstName', 'lastName'),
  address: `${inWords(name, 'address1', 'address2')}\n${inWords(name, 'zip', 'city', 'provinceCode', 'country')}`,
});

/** The shop could not be reached, which says nothing of what it knows. */
const isUnread = 'lodash.isEmpty(blockData) && Boolean(pageState.blockDataError)';
/**
 * The two things that `isUnread` reads. The "not found" block and the layout with the list show on
 * opposite outcomes of it, so both need the same dependencies; if one missed a change, both could
 * show at once, or neither.
 */
const ofData = { pageState: ['blockData', 'blockDataError'] };

/**
 * One form for editing and creating, with the same block and client id. Extra attributes come last
 * and win; only the edit page adds any, to wait for its data. The block is not wrapped in `below`,
 * so this record does not ask the bar with the offers to hide.
 */
const addressForm = (title: string, attributes = {}): InAppPageRecord => ({
  type: 'normal',
  title,
  attributes: {
    renderInScroll: true,
    renderType: 'normal',
    insideSafeAreaView: true,
    rootContainerStyle: { flex: 1, backgroundColor: HvnStyleTokens.color.white },
    contentContainerStyle: { flex: 1, marginHorizontal: spacing.md },
    ...attributes,
  },
  blocks: [block('shopify/create-address', {}, 'plovista-create-address')],
});

/** Orders and addresses. */
export const orderPages: Record<string, InAppPageRecord> = {
  OrderList: {
    title: 'My Orders',
    attributes: {
      showLoadingTillData: true,
      renderType: 'normal',
      ...white(),
      contentContainerStyle: { flex: 1, paddingTop: spacing.mini },
    },
    blocks: below(
      block(
        'plovista/order-card',
        {
          dataSource: shopifySource('orders', 'data.data.customer.orders.edges', {
            attributes: { params: { accessToken: '{{blockData.accessToken}}', ordersLimit: 10 } },
          }),
          hasPages: true,
          ...ofOrder,
          data: '{{blockItem}}',
          items: `{{${order}.lineItems.edges.length}}`,
          firstItemTitle: `{{${order}.lineItems.edges[0].node.title}}`,
          orderDate: `{{momentJS(${order}.processedAt,'MMM Do YY')}}`,
          featureImg: `{{lodash.get(${order}, 'lineItems.edges[0].node.variant.image.url', '')}}`,
          totalAmount: `{{${order}.totalPrice.amount}} {{${order}.totalPrice.currencyCode}}`,
          pluginSettings,
          plovistaAction: {
            action: 'OPEN_INAPP_PAGE',
            pageId: 'orderDetail',
            params: { pageData: '{{blockItem}}' },
          },
        },
        'order-list-card',
      ),
    ),
    stickyFooter: { blocks: [] },
  },

  orderDetail: {
    title: 'Order Details',
    attributes: { showLoadingTillData: true, insideSafeAreaView: true, ...white() },
    blocks: below(
      block(
        'plovista/order-detail-header',
        {
          ...ofOrder,
          data: '{{blockData}}',
          orderDate: `{{momentJS(${order}.processedAt,'MMMM DD, YYYY [at] h:mm A')}}`,
          topNotice: '{{[]}}',
          can_repeat_order: '{{false}}',
          canCancelOrder: '{{false}}',
          orderFulfillment: `{{${order}.successfulFulfillments}}`,
          numberOfItems: `{{${order}.lineItems.edges.length}}`,
        },
        'order-detail-header',
      ),
      {
        ...block(
          'plovista/order-item-card',
          {
            dataSource: {
              source: 'variables',
              repeatable: 'Yes',
              repeatItem: 'DataVariable',
              attributes: { params: '{{blockData.node.lineItems.edges}}' },
            },
            __plovistaAttributes: { emptyViewAttribute: { showEmptyView: false } },
            status: '{{blockData.node.fulfillmentStatus}}',
            title: `{{${order}.title}}`,
            data: '{{blockItem}}',
            productStatus: '{{pageState.productStatus}}',
            strikeText: `{{ ${isReduced} ? currencyHelper(${order}.originalTotalPrice.amount, ${order}.discountedTotalPrice.currencyCode) : '' }}`,
            shippingDate: `{{ ${sameProduct}.shippingDate ? momentJS(${sameProduct}.shippingDate, 'ddd, DD MMM') : '' }}`,
            shippingMessage: `{{ ${sameProduct}.message || '' }}`,
          },
          'order-detail-product-card',
        ),
        dependencies: { pageState: ['productStatus', 'metaData'] },
      },
      block(
        'halvorn/order-detail-price-table',
        { __display: isLoaded, blockData: '{{blockData.node}}' },
        'order-detail-price-table',
      ),
      block('plovista/address-card', {
        __display: isLoaded,
        shippingAddress: addressOf('shippingAddress'),
        billingAddress: addressOf('billingAddress'),
      }),
    ),
    stickyFooter: {
      blocks: [block('plovista/confirm-fit-widget', { pluginSettings }, 'widget-confirm-fit')],
    },
  },

  AddressListCustomerCart: {
    type: 'normal',
    title: 'Saved Addresses',
    attributes: { showLoadingTillData: true, renderType: 'normal', ...white() },
    dataSource: shopifySource('customerAddressList', 'data.data.customer', {
      attributes: { params: '{{appStorageStateApi.user}}', reloadOnFocus: true },
    }),
    blocks: below(
      { ...block('shopify/page-not-found', { __display: `{{${isUnread}}}` }), dependencies: ofData },
      {
        // A list shows that it is empty whatever its own conditions say.
        ...block('plovista/layout', { style: { flex: 1 }, __display: `{{!(${isUnread})}}` }),
        dependencies: ofData,
        innerBlocks: [
          block('plovista/address-chooser', {
            // The button for a new address floats over the end of the list.
            __plovistaFlatListProps: { contentContainerStyle: { paddingBottom: 96 } },
            __plovistaAttributes: {
              emptyViewAttribute: { message: 'No saved addresses yet', icon: 'map-pin' },
            },
            dataSource: {
              source: 'variables',
              repeatable: 'Yes',
              repeatItem: 'DataVariable',
              responseType: 'replace',
              dependencies: { pageState: ['blockData'] },
              attributes: { params: '{{blockData.addresses.edges}}' },
            },
            ...Object.fromEntries(formFields.map((field) => [field, `{{${order}.${field}}}`])),
            defaultAddressId: '{{pageState.blockData.defaultAddress.id}}',
            loading: false,
            plovistaAction: { action: 'SET_SHIPPING_ADDRESS', params: { address: `{{${order}}}` } },
            plovistaEditAction: {
              action: 'EDIT_SHIPPING_ADDRESS_CUSTOMER',
              params: { pageData: '{{blockItem}}' },
            },
            plovistaDeleteAction: { action: 'DELETE_ADDRESS', params: { id: `{{${order}.id}}` } },
          }),
        ],
      },
    ),
    stickyFooter: {
      blocks: [
        {
          ...block('plovista/layout', {}),
          innerBlocks: [
            block('halvorn/add-address-button', {
              plovistaAction: { action: 'OPEN_SHIPPING_ADDRESS_CREATE' },
            }),
          ],
        },
      ],
    },
  },

  shippingAddressEditCustomer: addressForm('Edit Address', { showLoadingTillData: true }),
  shippingAddressCreateCustomer: addressForm('Create Address'),
};
