/*
 * Describes the product page as plain data: a record of blocks whose attributes hold templates in
 * double braces. The conditions and paths are put together as text when the module loads, so
 * nothing here looks at a product itself. Gift cards, ready-to-wear garments and other garments
 * share the one record and differ in which conditions hold for its blocks, while two kinds of
 * product are sent on to pages of their own through `pageTypes`. The small helpers at the top keep
 * the wording of those conditions the same from the header down to the sticky footer.
 */
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { defaultPageMetadata } from '@plovista/shopify/data/pageDefaults/defaultPageMetadata';
import { savedItem } from '@plovista/shopify/pages/product/savedItem';
import { ToolBarIcons } from '@plovista/shopify/pages/toolBarIcons';
import { mediaClientId } from '../product/media/mediaClientId';
import { below, block, cartProduct, missing, pincode, productHeader, purchase } from './pageParts';

/**
 * A path to be put into templates, not a product: `{{${product}.id}}` becomes
 * `{{blockItem.node.id}}`. The conditions under `pageTypes` read `blockData.node` instead, so a
 * change here does not reach them.
 */
const product = 'blockItem.node';
/**
 * Kept without braces so that it can be negated, joined or used in a choice. The spacer's height,
 * for instance, becomes `{{ blockItem.node.productType === "Gift Card" ? 10 : 30 }}`.
 */
const isGiftCard = `${product}.productType === "Gift Card"`;
/**
 * Decides which bar stands in the sticky footer: the size bar is shown under this condition and
 * the product footer under its negation, so the two must keep using the same text. A product
 * without tags counts as not ready to wear, since lodash finds nothing in a missing list.
 */
const isReadyToWear = `lodash.includes(${product}.tags, "Product Type-ready-to-wear")`;

/**
 * Takes a bare expression and adds the braces itself. The result is spread into a block's
 * attributes, where a second `__display` would replace the first, so two conditions have to be
 * joined into one string, as the customize block does with `&&`.
 */
const when = (condition: string) => ({ __display: `{{ ${condition} }}` });
/**
 * The parentheses matter: without them `!` would apply to the product type alone, before the
 * comparison. A product with no type passes as a garment.
 */
const forGarments = when(`!(${isGiftCard})`);
/**
 * The path comes first so that `&&` stops there while the node is missing, before its
 * `productType` is read.
 */
const forLoadedGarments = when(`${product} && !(${isGiftCard})`);

/**
 * Names the two parts of the page state that the templates in `section` read: `variant` for the
 * current picture and `metaData` for the saved items. A template there that reads another part
 * needs its key here too. The sections share this one object, so it must not be changed in place.
 */
const drawnAgain = { pageState: ['variant', 'metaData'] };

/** A part of the page that shows the product's pictures or its other colours. */
const section = (name: string, more: UnknownRecord = {}, clientId?: string): BlockRecord => ({
  ...block(
    name,
    {
      id: `{{${product}.id}}`,
      productId: `{{${product}.id}}`,
      title: `{{${product}.title}}`,
      uri: `{{${product}.onlineStoreUrl}}`,
      imageList: '{{blockItem}}',
      index: 0,
      indexImage: '{{pageState.variant.node.image.src}}',
      savedItemIds: '{{pageState.metaData.savedItem.data}}',
      productIds: `{{${product}.custom_product_variants.value}}`,
      cartProduct,
      displayWishlist: false,
      __plovistaStylesClassName: 'productDetailCustomStyles',
      plovistaAction: {
        action: 'OPEN_ZOOMABLE_IMAGE_SWIPER',
        params: {
          imageList: `{{${product}.images.edges}}`,
          indexImage: '{{pageState.variant.node.image.src}}',
        },
      },
      ...more,
    },
    clientId,
  ),
  dependencies: drawnAgain,
});

/** Some products have a page of their own, which gets the product from this one. */
const pageFor = (pageId: string, condition: string) => ({
  type: 'empty',
  pageSource: 'pageId',
  pageId,
  condition: `{{ ${condition} }}`,
});

/** The page of a product. The swipe screen hands the product over; links let the page load it. */
export const productDetail: InAppPageRecord = {
  title: '',
  attributes: {
    headerShown: false,
    loadingLayout: 'product',
    insideSafeAreaView: true,
  },
  toolBarItems: [ToolBarIcons.SEARCH, ToolBarIcons.CART],
  dataSource: defaultPageMetadata.productDetail?.dataSource,
  metaDataSource: { savedItem },
  pageTypes: [
    pageFor('membershipProductDetail', 'blockData.node.productType === "membership"'),
    pageFor(
      'travelingStylistProductDetail',
      'lodash.some(blockData.node.variants.edges, { node: { sku: "ZELMO" } })',
    ),
    ...(defaultPageMetadata.productDetail?.pageTypes ?? []),
  ],
  pageVariants: { empty: missing('ProductNotFound') },
  stickyHeader: { blocks: [productHeader()] },
  blocks: below(
    block('plovista/page-state-style-listener', { bgColor: `{{ ${isGiftCard} ? "#f4f2ea" : "white" }}` }),
    block('plovista/shopify-variation-listner'),
    section('plovista/hvn-product-images', {}, mediaClientId),
    block('halvorn/send-as-gift', { ...when(isGiftCard), cartProduct }, 'send-as-gift'),
    section('halvorn/product-description', forGarments),
    section('halvorn/product-color-variants', forGarments, 'product-color-variants'),
    block(
      'halvorn/product-size-guide',
      { ...forLoadedGarments, ...purchase(), cartProduct },
      'product-size-guide',
    ),
    block('halvorn/product-meta-data'),
    block('halvorn/stylist-banner', forGarments),
    block('halvorn/looking-for-more', { looking_for_more: `{{${product}.custom_looking_for_more}}` }),
    block(
      'halvorn/custom-pair-with',
      { productIds: `{{${product}.custom_pair_with}}` },
      'custom-related-products',
    ),
    block('halvorn/you-may-also-like', forGarments),
    block('halvorn/recently-viewed', forGarments),
    block(
      'shopify/review-summery-wrapper',
      { ...forLoadedGarments, blockData: '{{blockItem}}' },
      'review-summery-wrapper',
    ),
    block('halvorn/review-filter', { ...forLoadedGarments, blockData: '{{blockItem}}' }, 'review-filter'),
    block('halvorn/membership-product-card', forLoadedGarments),
    block('halvorn/find-nearest-store', forGarments, 'find-nearest-store'),
    block(
      'halvorn/find-nearest-store-input',
      { ...forGarments, isWhiteBackground: true },
      'find-nearest-store-input',
    ),
    block('plovista/spacer', { height: `{{ ${isGiftCard} ? 10 : 30 }}` }),
  ),
  stickyFooter: {
    blocks: [
      pincode(),
      block('halvorn/pdp-swiper-tool-tip-with-button', forGarments),
      block('halvorn/rtw-select-size', { ...when(isReadyToWear), ...purchase(), cartProduct }),
      block(
        'plovista/hvn-product-new-customize',
        { ...when(`${isGiftCard} && !${isReadyToWear}`), ...purchase(), cartProduct },
        'product-data',
      ),
      block('plovista/hvn-product-footer', { ...when(`!${isReadyToWear}`), ...purchase(), fixedFooter: '1' }),
    ],
  },
};
