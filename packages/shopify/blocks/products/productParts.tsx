/*
 * Describes four parts of a product page as blocks and leaves the drawing to `BlockItem`; nothing
 * here keeps state or loads data. The values are mostly templates, filled in from the item, the
 * block data or the page state. Name, pictures and choosers pass the page's attributes through
 * `innerAttributes`. The choosers repeat over a list made from the block data, one for each entry.
 * The list slot instead hands its attributes on in one piece, without `blockItem`, and names them
 * in `___excludeParsing` so that their templates wait for the block inside.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { innerAttributes } from './innerAttributes';

/*
 * Parts of a product's page that themes draw: each names the block type and completes what it is told.
 */

const styleClass = { __plovistaStylesClassName: 'productDetailCustomStyles' };
/**
 * Both keys are read by the templates of the pictures: `variant` for the image to show, `metaData`
 * for the saved items.
 */
const followsVariant = { pageState: ['variant', 'metaData'] };

/** Its name and its prices. */
export const ShopifyProductData = ({ attributes, BlockItem, onAction, currentAction }: BlockViewProps) => (
  <BlockItem
    block={{
      name: 'plovista/product-data',
      clientId: 'product-data',
      dependencies: followsVariant,
      attributes: innerAttributes({}, { ...attributes, ...styleClass }),
    }}
    onAction={onAction}
    currentAction={currentAction}
  />
);

/**
 * The image of the chosen variant. It is used twice, so that the strip of pictures and the zoomed
 * view opened from it start from the same one.
 */
const shownImage = '{{pageState.variant.node.image.src}}';

/**
 * Holds templates and no values, so one constant can serve every product. The style class is a
 * default here, whereas `ShopifyProductData` spreads it over the page's attributes, where it
 * replaces a class that the page has set.
 */
const imageDefaults = {
  plovistaAction: {
    action: 'OPEN_ZOOMABLE_IMAGE_SWIPER',
    params: { imageList: '{{blockItem.node.images.edges}}', indexImage: shownImage },
  },
  imageList: '{{blockItem}}',
  index: 0,
  savedItemIds: '{{pageState.metaData.savedItem.data}}',
  id: '{{blockItem.node.id}}',
  title: '{{blockItem.node.title}}',
  uri: '{{blockItem.node.onlineStoreUrl}}',
  indexImage: shownImage,
  displayWishlist: true,
  displayShareButton: true,
  customDotColor: '',
  ...styleClass,
};

/** Its pictures. */
export const ProductImage = ({
  attributes,
  blockData,
  BlockItem,
  onAction,
  currentAction,
}: BlockViewProps) => (
  <BlockItem
    block={{
      name: 'plovista/product-image',
      dependencies: followsVariant,
      attributes: innerAttributes(imageDefaults, attributes),
    }}
    blockData={blockData}
    onAction={onAction}
    currentAction={currentAction}
  />
);

/** One chooser for each of its options. */
export const ShopifyProductVariation = ({
  attributes,
  blockData,
  BlockItem,
  onAction,
  currentAction,
}: BlockViewProps) => (
  <BlockItem
    block={{
      name: 'plovista/product-variation',
      clientId: 'variation',
      attributes: innerAttributes(
        {
          in_stock: '{{pageState.variant.node.availableForSale}}',
          __plovistaAttributes: { emptyViewAttribute: { showEmptyView: false, message: 'No var' } },
          dataSource: {
            source: 'variables',
            attributes: { params: '{{blockData}}', transformKey: 'shopify-detail-variations-v2' },
            repeatable: 'Yes',
            repeatItem: 'DataSource',
          },
          blockTitle: '{{blockItem.name}}',
          title: '{{blockItem.name}}',
          variations: '{{blockItem.options}}',
          variationKey: '{{blockItem.key}}',
          defaultOptionValue: '{{blockItem.defaultValue}}',
          availableOptions: '{{pageState.availableOptions}}',
        },
        attributes,
      ),
    }}
    blockData={blockData}
    onAction={onAction}
    currentAction={currentAction}
  />
);

/** A product list that the shop can replace as a whole. */
export const ShopifyProductListSlot = ({
  attributes: { blockItem, ...blockAttributes },
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: BlockViewProps) => (
  <BlockItem
    block={{
      name: 'plovista/reusable-block',
      isValid: true,
      innerBlocks: [],
      attributes: {
        blockId: 'shopify-product-list-item',
        blockAttributes,
        ___excludeParsing: ['blockAttributes'],
      },
    }}
    BlocksView={BlocksView}
    currentAction={currentAction}
    onAction={onAction}
  />
);
