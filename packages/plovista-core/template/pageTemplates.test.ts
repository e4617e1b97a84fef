import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import lodash from 'lodash';
import { addFilter } from '../hooks/bus';
import type { UnknownRecord } from '../types';
import { parse } from './parse';

dayjs.extend(advancedFormat);

const numericTail = (id: string) => id.slice(id.lastIndexOf('/') + 1);

/** Plain stand-ins for what the commerce package gives to templates. */
const commerceFunctions = {
  checkIfTrueFalse: (value: unknown) => [1, '1', true, 'true'].includes(value as string),
  isBlank: (value: unknown) => value === null || value === '',
  returnUndefinedElse: (condition: unknown, value: unknown) => (condition ? value : undefined),
  hasTag: (tag: string, tags: string[]) => tags.some((entry) => entry.toLowerCase() === tag.toLowerCase()),
  currencyHelper: (amount: string, currency: string) => `${currency} ${Number(amount)}`,
  getCurrency: (currency: string) => `${currency} `,
  differenceAmountCalculator: (a: string, b: string, currency: string) =>
    `${currency} ${Math.abs(Number(a) - Number(b))}`,
  getCartTotalItemsCount: () => 3,
  shopifyIdHelper: (id: string, numeric?: boolean) => (numeric ? numericTail(id) : id),
  momentJS: (date: string, pattern: string) => dayjs(date).format(pattern),
};

addFilter('parse-helper-functions', 'commerce', (names: UnknownRecord) => ({
  ...names,
  ...commerceFunctions,
}));

const evaluate = (template: string, data: UnknownRecord) =>
  parse({ template: { value: template }, data }).value;

const bindings = `
  {{ blockItem }}
  {{ blockItem.email }}
  {{ blockItem.email_disabled }}
  {{ blockItem.first_name }}
  {{ blockItem.last_name }}
  {{ blockItem.phone }}
  {{ blockItem.phone_disabled }}
  {{ pageState.variant.node.price.amount }}
  {{(pageState.metaData.savedItem.data)}}
  {{appStorageState.checkout.id}}
  {{appStorageState.user}}
  {{appStorageState.user.displayName}}
  {{appStorageState.user.email}}
  {{appStorageState.user.phone}}
  {{appStorageStateApi.cart.id}}
  {{appStorageStateApi.checkout.id}}
  {{appStorageStateApi.shopifyCart.id}}
  {{appStorageStateApi.user}}
  {{blockData}}
  {{blockData.accessToken}}
  {{blockData.addresses.edges}}
  {{blockData.data}}
  {{blockData.data.data.page.body}}
  {{blockData.discountApplications.edges}}
  {{blockData.discountApplications.edges.length}}
  {{blockData.discountCodes}}
  {{blockData.discountCodes.length}}
  {{blockData.email}}
  {{blockData.injectedJavaScript}}
  {{blockData.lineItems.edges}}
  {{blockData.lineItems.edges.length}}
  {{blockData.lines.edges}}
  {{blockData.lines.edges.length}}
  {{blockData.node}}
  {{blockData.node.fulfillmentStatus}}
  {{blockData.node.lineItems.edges}}
  {{blockData.node.options}}
  {{blockData.node.successfulFulfillments}}
  {{blockData.note}}
  {{blockData.product_id}}
  {{blockData.source}}
  {{blockData[0]}}
  {{blockData[0].node.lineItems.edges}}
  {{blockData[0].node.lineItems.edges.length}}
  {{blockItem}}
  {{blockItem.collection.image}}
  {{blockItem.collection.image.url}}
  {{blockItem.collection.title}}
  {{blockItem.coupon}}
  {{blockItem.description}}
  {{blockItem.dropdown_cpn_code}}
  {{blockItem.dropdown_cpn_text}}
  {{blockItem.handle}}
  {{blockItem.key}}
  {{blockItem.language}}
  {{blockItem.languages}}
  {{blockItem.name}}
  {{blockItem.node}}
  {{blockItem.node.bestseller_tag}}
  {{blockItem.node.city}}
  {{blockItem.node.contentHtml}}
  {{blockItem.node.custom_pair_with}}
  {{blockItem.node.custom_product_variants.value}}
  {{blockItem.node.discountAllocations}}
  {{blockItem.node.excerptHtml}}
  {{blockItem.node.financialStatus}}
  {{blockItem.node.fulfillmentStatus}}
  {{blockItem.node.id}}
  {{blockItem.node.image.url}}
  {{blockItem.node.images.edges}}
  {{blockItem.node.images.edges[0].node.height}}
  {{blockItem.node.images.edges[0].node.url}}
  {{blockItem.node.images.edges[0].node.width}}
  {{blockItem.node.lineItems.edges.length}}
  {{blockItem.node.lineItems.edges[0].node.title}}
  {{blockItem.node.looking_for_more}}
  {{blockItem.node.merchandise.image.src}}
  {{blockItem.node.merchandise.product.id}}
  {{blockItem.node.merchandise.product.title }}
  {{blockItem.node.my_fields_product_colors.value}}
  {{blockItem.node.new_tag}}
  {{blockItem.node.onlineStoreUrl}}
  {{blockItem.node.successfulFulfillments}}
  {{blockItem.node.tags}}
  {{blockItem.node.title }}
  {{blockItem.node.title}}
  {{blockItem.node.variant.image.src}}
  {{blockItem.node.variant.image.url}}
  {{blockItem.node.vendor}}
  {{blockItem.options}}
  {{blockItem.otp_id}}
  {{blockItem.title}}
  {{blockItem.type}}
  {{blockItem[0]}}
  {{currentAction}}
  {{currentAction.params}}
  {{currentAction.params.collection}}
  {{currentAction.params.collectionHandle}}
  {{currentAction.params.collectionId}}
  {{currentAction.params.extraParams.cartProduct}}
  {{currentAction.params.fit}}
  {{currentAction.params.isCurrentLocation}}
  {{currentAction.params.orderId}}
  {{currentAction.params.productHandle}}
  {{currentAction.params.productId}}
  {{currentAction.params.searchedTxt}}
  {{currentAction.params.storeList}}
  {{currentAction.params.storeList[0]}}
  {{pageState}}
  {{pageState._formData.phone}}
  {{pageState.availableOptions}}
  {{pageState.blockData.defaultAddress.id}}
  {{pageState.blockData.phone}}
  {{pageState.filter}}
  {{pageState.metaData.savedItem.data}}
  {{pageState.productStatus}}
  {{pageState.searchKey}}
  {{pageState.showSingleProduct}}
  {{pageState.sort}}
  {{pageState.variant.node.availableForSale}}
  {{pageState.variant.node.id}}
  {{pageState.variant.node.image.src}}
  {{plugins.gumstack.settings.url}}
  {{plugins.shopify.settings.show_collection_title}}
  {{plugins['plovista-currency-switcher'].settings.currency.currency_list}}
  {{plugins['ziveve-simple-otp'].settings.phone_number_digit_count}}
  {{plugins['ziveve-simple-otp'].settings.total_otp_digit_count}}
  {{plugins[\`plovista-upsell\`].settings.num_of_product_cart}}
  {{user.user.avatar}}
`;

test.each(bindings.trim().split(/\n\s*/))('%s hands over the value itself', (template) => {
  const value = { some: 'value' };
  const path = template.replace(/[{}()'`\s]/g, '');
  expect(evaluate(template, lodash.set({}, path, value))).toBe(value);
});

const settings = (values: UnknownRecord, plugin = 'shopify') => ({
  plugins: { [plugin]: { settings: values } },
});
const item = (node: UnknownRecord) => ({ blockItem: { node } });
const price = (amount: string) => ({ amount, currencyCode: 'INR' });
const variant = (node: UnknownRecord) => ({ pageState: { variant: { node } } });
const processed = item({ processedAt: '2024-03-05T14:30:00' });
const onSale = {
  ...variant({ price: price('75.00'), compareAtPrice: price('100.00') }),
  ...item({ priceRange: { minVariantPrice: price('75.00'), maxVariantPrice: price('90.00') } }),
};

test.each<[template: string, data: UnknownRecord, expected: unknown]>([
  // Counts in the header
  ['<% try{echo(appStorageState.saved_items_count)}catch(e){echo(0)}%>', { appStorageState: {} }, '0'],
  [
    '<% try{echo(appStorageState.saved_items_count)}catch(e){echo(0)}%>',
    { appStorageState: { saved_items_count: 4 } },
    '4',
  ],
  [
    '<% try{echo(appStorageState.checkout.lineItems.edges.length)}catch(e){echo(0)}%>',
    { appStorageState: {} },
    '0',
  ],
  [
    '<% try{echo(appStorageState.checkout.lineItems.edges.length)}catch(e){echo(0)}%>',
    { appStorageState: { checkout: { lineItems: { edges: [1, 2] } } } },
    '2',
  ],
  ['{{getCartTotalItemsCount(appStorageState.checkout)}}', { appStorageState: {} }, 3],
  ['{{getCartTotalItemsCount(appStorageState.shopifyCart)}}', { appStorageState: {} }, 3],

  // Settings that show and hide
  ['{{checkIfTrueFalse(!!appStorageState.user)}}', { appStorageState: { user: {} } }, true],
  [
    '{{checkIfTrueFalse(currentAction.params.showSearch)}}',
    { currentAction: { params: { showSearch: '1' } } },
    true,
  ],
  ['{{checkIfTrueFalse(plugins.shopify.settings.enable_wishlist_floating_button)}}', settings({}), false],
  [
    '{{checkIfTrueFalse(plugins.shopify.settings.order_page_in_webview)}}',
    settings({ order_page_in_webview: 1 }),
    true,
  ],
  [
    '{{checkIfTrueFalse(plugins.shopify.settings.show_apply_coupon)}}',
    settings({ show_apply_coupon: 'true' }),
    true,
  ],
  ['{{checkIfTrueFalse(plugins.shopify.settings.show_collection_banner)}}', settings({}), false],
  [
    '{{checkIfTrueFalse(plugins.shopify.settings.show_order_notes)}}',
    settings({ show_order_notes: '0' }),
    false,
  ],
  [
    "{{checkIfTrueFalse(plugins['judgeme-reviews'].settings.force_inject_judgeme_reviews_button_in_pdp)}}",
    settings({ force_inject_judgeme_reviews_button_in_pdp: true }, 'judgeme-reviews'),
    true,
  ],
  ['{{!checkIfTrueFalse(plugins.shopify.settings.hide_accept_marketing_in_register)}}', settings({}), true],
  ['{{!checkIfTrueFalse(plugins.shopify.settings.hide_accept_terms_in_register)}}', settings({}), true],
  ['{{!checkIfTrueFalse(plugins.shopify.settings.hide_collection_suggest)}}', settings({}), true],
  ['{{!checkIfTrueFalse(plugins.shopify.settings.hide_myaccount_address)}}', settings({}), true],
  [
    '{{!checkIfTrueFalse(plugins.shopify.settings.hide_name_field_in_register_page)}}',
    settings({ hide_name_field_in_register_page: '1' }),
    false,
  ],
  [
    '{{ (blockData && blockData.lineItems && blockData.lineItems.edges.length && (plugins.shopify && checkIfTrueFalse(plugins.shopify.settings.enable_native_checkout))) ? true : false }}',
    { blockData: { lineItems: { edges: [{}] } }, ...settings({ enable_native_checkout: '1' }) },
    true,
  ],
  ['{{ blockData && blockData.collection === null }}', { blockData: { collection: null } }, true],
  [
    '{{blockData.lineItems.edges.length > 0 ? true : false}}',
    { blockData: { lineItems: { edges: [] } } },
    false,
  ],
  ['{{lodash.isEmpty(blockData)}}', { blockData: {} }, true],
  [
    '<%=isBlank(blockData.data.data.page.body)%>',
    { blockData: { data: { data: { page: { body: '' } } } } },
    'true',
  ],
  [
    '<%=!isBlank(blockData.data.data.page.body)%>',
    { blockData: { data: { data: { page: { body: 'a' } } } } },
    'true',
  ],
  ['{{false}}', {}, false],
  ['{{[]}}', {}, []],

  // Money and numbers
  [
    '{{ currencyHelper(blockItem.node.priceRange.minVariantPrice.amount,blockItem.node.priceRange.maxVariantPrice.currencyCode)}}',
    onSale,
    'INR 75',
  ],
  [
    '{{currencyHelper(pageState.variant.node.price.amount, blockItem.node.priceRange.maxVariantPrice.currencyCode)}}',
    onSale,
    'INR 75',
  ],
  [
    '<%=differenceAmountCalculator(pageState.variant.node.compareAtPrice.amount, pageState.variant.node.price.amount,blockItem.node.priceRange.maxVariantPrice.currencyCode)%>',
    onSale,
    'INR 25',
  ],
  [
    '{{currencyHelper(blockData.subtotalPrice.amount,blockData.subtotalPrice.currencyCode)}}',
    { blockData: { subtotalPrice: price('10') } },
    'INR 10',
  ],
  [
    '{{currencyHelper(blockData.totalPrice.amount,blockData.totalPrice.currencyCode)}}',
    { blockData: { totalPrice: price('9') } },
    'INR 9',
  ],
  [
    '{{currencyHelper(blockData[0].node.totalPrice.amount,blockData[0].node.totalPrice.currencyCode)}}',
    { blockData: [{ node: { totalPrice: price('8') } }] },
    'INR 8',
  ],
  [
    '{{currencyHelper(blockItem.lineItemsSubtotalPrice.amount,blockItem.lineItemsSubtotalPrice.currencyCode)}}',
    { blockItem: { lineItemsSubtotalPrice: price('7') } },
    'INR 7',
  ],
  [
    '{{currencyHelper(blockItem.node.variant.price.amount,blockItem.node.variant.price.currencyCode)}}',
    item({ variant: { price: price('6') } }),
    'INR 6',
  ],
  [
    '{{currencyHelper(blockItem.node.variant.price.amount,blockItem.node.variant.price.currencyCode)}} x {{blockItem.node.quantity}}',
    item({ variant: { price: price('6') }, quantity: 2 }),
    'INR 6 x 2',
  ],
  [
    '{{blockItem.node.totalPrice.amount}} {{blockItem.node.totalPrice.currencyCode}}',
    item({ totalPrice: price('5.50') }),
    '5.50 INR',
  ],
  [
    '{{getCurrency(blockItem.node.estimatedCost.totalAmount.currencyCode)}}',
    item({ estimatedCost: { totalAmount: price('1') } }),
    'INR ',
  ],
  [
    '{{blockData.subtotalPrice.amount > blockData.totalPrice.amount ? 1 : 0 }}',
    { blockData: { subtotalPrice: { amount: 10 }, totalPrice: { amount: 9 } } },
    1,
  ],
  ['{{parseFloat(blockItem.node.quantity)}}', item({ quantity: '2' }), 2],

  // Texts
  ['SKU - {{pageState.variant.node.sku}}', variant({ sku: 'A-1' }), 'SKU - A-1'],
  [
    '{{blockItem.node.title}} ({{blockItem.node.variant.title}})',
    item({ title: 'Shirt', variant: { title: 'M' } }),
    'Shirt (M)',
  ],
  [
    '{{ blockItem.node.shippingAddress.firstName }} {{ blockItem.node.shippingAddress.lastName }}',
    item({ shippingAddress: { firstName: 'Ada', lastName: 'Nair' } }),
    'Ada Nair',
  ],
  [
    'Add {{addValue}} more to reach your target!',
    { addValue: 'INR 100' },
    'Add INR 100 more to reach your target!',
  ],
  ["{{momentJS(blockItem.node.processedAt,'MMM Do YY')}}", processed, 'Mar 5th 24'],
  [
    "{{momentJS(blockItem.node.processedAt,'MMMM DD, YYYY [at] h:mm A')}}",
    processed,
    'March 05, 2024 at 2:30 PM',
  ],
  [
    '{{shopifyIdHelper(blockData.product_id, true)}}',
    { blockData: { product_id: 'gid://shopify/Product/7' } },
    '7',
  ],
  ['{{shopifyIdHelper(blockItem.node.id, true)}}', item({ id: 'gid://shopify/Order/8' }), '8'],
  ['{{shopifyIdHelper(blockItem.node.id,true)}}', item({ id: 'gid://shopify/Product/9' }), '9'],
  [
    "<%=plugins['duvuz-coupon-discount'].settings.shop_domain%>",
    settings({ shop_domain: 'halvorn.example.com' }, 'duvuz-coupon-discount'),
    'halvorn.example.com',
  ],
  [
    '<%= returnUndefinedElse(!blockItem.phone_disabled, blockItem.email) %>',
    { blockItem: { email: 'ada@example.com' } },
    'ada@example.com',
  ],
  [
    '<%= returnUndefinedElse(!blockItem.phone_disabled, blockItem.email) %>',
    { blockItem: { email: 'ada@example.com', phone_disabled: true } },
    '',
  ],
  [
    '{{plugins[`plovista-upsell`].settings.hide_title?"":"Frequently bought together"}}',
    settings({}, 'plovista-upsell'),
    'Frequently bought together',
  ],
  ["{{blockData.otpCount || '6'}}", { blockData: {} }, '6'],
  [
    '{{blockItem.node.variants.edges.length > 1 ? "variable" : "normal"}}',
    item({ variants: { edges: [1] } }),
    'normal',
  ],

  // Reviews
  [
    "{{blockItem.node.judgeme_reviews_count ? (blockItem.node.judgeme_reviews_count.value) : '0' }}",
    item({ judgeme_reviews_count: { value: '12' } }),
    '12',
  ],
  ["{{blockItem.node.loox_num_reviews ? (blockItem.node.loox_num_reviews.value) : '0' }}", item({}), '0'],
  ["{{blockItem.node.loox_avg_rating ? (blockItem.node.loox_avg_rating.value) : '-1' }}", item({}), '-1'],
  [
    "{{blockItem.node.stamped_reviews_count ? (blockItem.node.stamped_reviews_count.value) : 'Add' }}",
    item({}),
    'Add',
  ],
  [
    '{{blockItem.node.stamped_reviews_count ? (blockItem.node.stamped_reviews_count.value) : "-1" }}',
    item({}),
    '-1',
  ],
  [
    '{{ blockItem.node.stamped_reviews_average ? (parseFloat(blockItem.node.stamped_reviews_average.value).toFixed(1)) : "-1" }}',
    item({ stamped_reviews_average: { value: '4.56' } }),
    '4.6',
  ],

  // Records made on the spot
  [
    '{{ { ...currentAction.params, surface: "collection-page", } }}',
    { currentAction: { params: { collectionId: 1 } } },
    { collectionId: 1, surface: 'collection-page' },
  ],
  [
    '{{ {...appStorageState.user, hasPage: true } }}',
    { appStorageState: { user: { id: 1 } } },
    { id: 1, hasPage: true },
  ],
  [
    '{{ {url:blockItem.collection.image.url} }}',
    { blockItem: { collection: { image: { url: 'a.jpg' } } } },
    { url: 'a.jpg' },
  ],
  [
    '{{blockData.sub_collection || currentAction.params}}',
    { blockData: {}, currentAction: { params: { collectionId: 2 } } },
    { collectionId: 2 },
  ],
  [
    "{{[{iconName:'user',title:blockItem.node.author.name},{iconName:'clock',title:momentJS(blockItem.node.publishedAt,'MMM Do YY')}]}}",
    item({ author: { name: 'Ada' }, publishedAt: '2024-03-02' }),
    [
      { iconName: 'user', title: 'Ada' },
      { iconName: 'clock', title: 'Mar 2nd 24' },
    ],
  ],
])('%s with %j gives %j', (template, data, expected) => {
  expect(evaluate(template, data)).toEqual(expected);
});
