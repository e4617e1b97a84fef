/*
 * Shows a product's description in two steps. The wrapper reads the product's id from the block
 * data and draws a `shopify/product-description-v2` block whose data source asks for that one
 * product. The second view finds the answer among its attributes as `productDescription` and hands
 * its HTML to `Description`, which gets a switch from the shop's settings as well. Either step
 * draws nothing when what it needs is missing: the id in the first, the HTML in the second.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import type { UnknownRecord } from '@plovista/core/types';
import { readProduct } from '../../data/catalogue/productRecord';
import { shopifySource } from '../../data/requests/shopifySource';
import { Description } from './Description';
import { innerAttributes } from './innerAttributes';

/*
 * The description of a product that a page asks the shop for itself, with the fields that plug-ins add to it.
 */

export function ProductDescriptionWrapper({
  attributes,
  blockData,
  innerBlocks,
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: BlockViewProps) {
  const productId = readProduct(blockData)?.node.id;
  if (!productId) return null;
  const defaults = {
    viewSingle: true,
    productDescription: '{{blockItem}}',
    loadingLayout: 'normal',
    __plovistaStylesClassName: 'productGridWidgetCustomStyles',
  };
  const dataSource = shopifySource('getProductDescription', 'data.data.product', {
    attributes: { params: { productId } },
  });
  // The order decides who wins. Attributes of the page may replace `product` and `productId`, but
  // `dataSource` stands last and stays as built above, with the id from the block data.
  const own = { product: blockData, productId, ...attributes, dataSource };
  return (
    <BlockItem
      block={{
        name: 'shopify/product-description-v2',
        clientId: 'product-description-v2',
        isValid: true,
        innerBlocks,
        attributes: innerAttributes(defaults, own),
      }}
      BlocksView={BlocksView}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}

interface LoadedDescriptionAttributes {
  productDescription?: { descriptionHtml?: string } | null;
  /** Has brought the description, and would ask for it once more. */
  dataSource?: unknown;
}

export function ProductDescriptionV2({
  attributes,
  BlockItem,
  onAction,
}: BlockViewProps<LoadedDescriptionAttributes>) {
  const settings = useExtensionSettings('shopify') ?? {};
  const { productDescription, dataSource, ...rest } = attributes;
  const html = productDescription?.descriptionHtml;
  // A null product, a missing field and an empty text all end here. The settings hook stands above
  // this return, so it runs on every render.
  if (!html) return null;
  // A `containerStyle` in `rest` replaces the one given here as a whole; the two are not merged.
  const rowAttributes: UnknownRecord = { containerStyle: { flex: 1 }, ...rest };
  return (
    <Description
      html={html}
      hasOwnPage={isOn(settings.open_description_in_seperate_page)}
      rowAttributes={rowAttributes}
      BlockItem={BlockItem}
      onAction={onAction}
    />
  );
}
