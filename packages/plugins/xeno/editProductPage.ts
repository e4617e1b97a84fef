import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import { isTrueOrOne } from '@plovista/core/switches';
import { toList } from '@plovista/core/template/toList';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import {
  fullPrice,
  price,
  salePercentage,
  variant,
  whenReduced,
} from '@plovista/shopify/pages/product/variantTemplates';
import { addAttributes } from './editBlocks';
import { memberPrice, percentage } from './memberPrice';
import type { XenoSettings } from './settings';

const hasTag = (tag: string) => `hasTag("${tag}", blockItem.node.tags)`;
const isInStoresOnly = hasTag('offline-exclusive');

const variantPrices = {
  regularPrice: whenReduced(fullPrice),
  salePrice: `{{currencyHelper(${price}, ${variant}.price.currencyCode)}} `,
  onSale: whenReduced('"true"', '"false"'),
  salePercentage: `${salePercentage} `,
};

const wayToStores = ({ webStoreUrl }: XenoSettings): BlockRecord => ({
  name: 'plovista/button',
  clientId: 'marivo-store-locator-btn',
  attributes: {
    content: 'SHOP FROM STORE',
    wholeContainerStyle: { borderRadius: 0, backgroundColor: '#1A2034' },
    plovistaAction: {
      action: 'OPEN_IN_WEBVIEW',
      params: { url: `${webStoreUrl}/pages/store-locator?from_mobile_app=1&inapp=true` },
    },
    __display: `{{${isInStoresOnly}}}`,
  },
});

const benefitStrip: BlockRecord = {
  name: 'plovista/marivo-insider-button',
  clientId: 'marivo-insider-button',
  attributes: {
    plovistaAction: { action: 'OPEN_MARIVO_INSIDER_PAGE' },
    __display: `{{!${hasTag('no-insider-benefit')}}}`,
  },
};

const priceBadge: BlockRecord = {
  name: 'plovista/marivo-insider-badge',
  clientId: 'marivo-insider-badge',
  attributes: { type: 'price-badge', specialPrice: memberPrice(percentage) },
};

const hideInStoresOnly = (block: BlockRecord | undefined) =>
  addAttributes(block, { __display: `{{!${isInStoresOnly}}}` });

/** What only stores sell can't be ordered: its page leads there. */
function leadToStores({ blocks = [], stickyFooter }: InAppPageRecord, settings: XenoSettings): void {
  const texts = toList(settings.offlineExclusiveBlockIds);
  const isText = ({ name, clientId = '' }: BlockRecord) =>
    name === 'plovista/expandable-text-block' && texts.includes(clientId);
  blocks.filter(isText).forEach(hideInStoresOnly);
  for (const type of ['plovista/pin-check', 'plovista/product-counter'])
    hideInStoresOnly(blocks.find(({ name }) => name === type));

  const footer = stickyFooter?.blocks ?? [];
  const buttons = footer.findIndex(({ name }) => name === 'plovista/buttons');
  if (buttons < 0) return;
  hideInStoresOnly(footer[buttons]);
  insertBlocks({ blocks: footer }, [wayToStores(settings)], { at: buttons + 1 });
}

/** Puts a block fourth, unless the page has its reviews there, or too little before them. */
function putFourth(page: InAppPageRecord, block: BlockRecord, isWanted: unknown): void {
  const fourth = page.blocks?.[3];
  if (isTrueOrOne(isWanted) && fourth && fourth.attributes?.title !== 'Reviews')
    insertBlocks(page, [block], { at: 3 });
}

/** Tells members on a product's page what they have of it. */
export function editProductPage(page: InAppPageRecord, settings: XenoSettings): void {
  addAttributes(
    page.blocks?.find(({ name }) => name === 'plovista/product-data'),
    variantPrices,
  );
  leadToStores(page, settings);
  putFourth(page, benefitStrip, settings.showMembershipPageButtonOnPDP);
  putFourth(page, priceBadge, settings.displayDiscountedPriceInPDP);
}
