import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import { readProduct } from '../../data/catalogue/productRecord';
import { innerAttributes } from './innerAttributes';

/** Lets a description fit the screen, where it is a page of its own. */
const preHtml = '<meta name="viewport" content="width=device-width, initial-scale=1.0"><style></style>';

/** What the shop says of the page's product: on the page, or on one of its own behind a row. */
export function ShopifyProductDescription({
  attributes,
  blockData,
  BlockItem,
  onAction,
}: BlockViewProps<object>) {
  const settings = useExtensionSettings('shopify') ?? {};
  const html = readProduct(blockData)?.node.descriptionHtml;
  if (!html || isOn(settings.hide_default_product_description)) return null;
  if (!isOn(settings.open_description_in_seperate_page)) {
    const text = {
      blockTitle: 'Description',
      content: html,
      accessButton: false,
      expanded: true,
      expandable: false,
      ___excludeParsing: ['content'],
    };
    return (
      <BlockItem block={{ name: 'plovista/expandable-text-block', attributes: text }} onAction={onAction} />
    );
  }
  const row = {
    title: 'Description',
    plovistaAction: { action: 'OPEN_IN_WEBVIEW', params: { html, attributes: { preHtml } } },
  };
  return (
    <BlockItem
      block={{
        name: 'plovista/actionbar',
        clientId: 'product-description-webview',
        attributes: innerAttributes({}, { ...row, ...attributes }),
      }}
      onAction={onAction}
    />
  );
}
