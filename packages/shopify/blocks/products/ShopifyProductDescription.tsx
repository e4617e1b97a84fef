import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import { readProduct } from '../../data/catalogue/productRecord';
import { Description } from './Description';

/** The description that the page's product came with. */
export function ShopifyProductDescription({
  attributes,
  blockData,
  BlockItem,
  onAction,
}: BlockViewProps<object>) {
  const settings = useExtensionSettings('shopify') ?? {};
  const html = readProduct(blockData)?.node.descriptionHtml;
  if (!html || isOn(settings.hide_default_product_description)) return null;
  return (
    <Description
      html={html}
      hasOwnPage={isOn(settings.open_description_in_seperate_page)}
      rowAttributes={{ ...attributes }}
      BlockItem={BlockItem}
      onAction={onAction}
    />
  );
}
