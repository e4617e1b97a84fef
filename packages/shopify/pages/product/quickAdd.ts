import { appSettings } from '@plovista/core/appSettings';
import type { InAppPageRecord } from '@plovista/core/types';
import { fillScreen } from '../fillScreen';
import { savedItem } from './savedItem';
import { fullPrice, price, salePercentage, variant, whenReduced } from './variantTemplates';

const currency = 'blockItem.node.priceRange.maxVariantPrice.currencyCode';

const { getOption, getOptionAsBoolean } = appSettings;

/** A product in a sheet over a list, which hands it over. */
export const quickAdd: InAppPageRecord = {
  attributes: {
    loadingLayout: 'product',
    ...fillScreen(),
  },
  dataSource: {
    source: 'shopify',
    runByDefault: false,
    attributes: {
      methodName: 'product',
      params: { productId: '{{currentAction.params.productId}}' },
      mapping: { items: 'data.data' },
    },
  },
  metaDataSource: { savedItem },
  blocks: [
    {
      name: 'plovista/ShopifyVariationListner',
      clientId: 'de9b066c-ae0d-4f7c-a3dd-123',
      dependencies: { pageState: ['filter'] },
      attributes: { filter: '{{pageState.filter}}', product: '{{blockItem}}' },
    },
    {
      name: 'plovista/product-data',
      clientId: 'product-data',
      dependencies: { pageState: ['variant', 'metaData'] },
      attributes: {
        savedItemIds: '{{(pageState.metaData.savedItem.data)}}',
        in_stock: `{{${variant}.availableForSale}}`,
        id: '{{blockItem.node.id}}',
        title: '{{blockItem.node.title}}',
        currency_symbol: `{{${currency}}}`,
        salePrice: `{{currencyHelper(${price}, ${currency})}}`,
        price_value: `{{ ${price} }}`,
        priceDetailModal: false,
        onSale: whenReduced('true', 'false'),
        salePercentage,
        regular_price_value: whenReduced(fullPrice),
        regularPrice: whenReduced(`currencyHelper(${fullPrice}, ${variant}.compareAtPrice.currencyCode)`),
        saved_amount: `<%=differenceAmountCalculator(${fullPrice}, ${price}, ${currency})%>`,
      },
    },
    { name: 'plovista/product-counter', clientId: 'product-counter', attributes: { counter: true } },
    { name: 'plovista/shopify-product-variation', clientId: 'product-variation', attributes: {} },
    {
      name: 'plovista/buttons',
      clientId: 'product-detail-buttons',
      dependencies: { pageState: ['variant'] },
      attributes: {
        showInReverseOrder: getOptionAsBoolean('display_product_detail_buttons_in_reverse_order'),
        addCartButtonStyle: { backgroundColor: getOption('primary_button_color'), borderWidth: 0 },
        addCartFontColor: getOption('primary_button_text_color'),
        buyNowButtonStyle: { backgroundColor: getOption('secondary_button_color'), borderWidth: 0 },
        buyNowFontColor: getOption('secondary_button_text_color'),
        in_stock: `{{${variant}.availableForSale}}`,
        addCartText: 'Add to Cart',
      },
    },
  ],
};
