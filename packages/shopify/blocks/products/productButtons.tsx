/*
 * Draws the buttons that buy a product, in two variants that share one component. Each exported
 * view names a block type and its own texts, and `Buttons` joins these with colours and order from
 * the app's options before the page's attributes are worked in by `innerAttributes`. Whether the
 * product is in stock is a template over the page state's variant, which the block also names as
 * its dependency.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useOption, useOptionAsBoolean } from '@plovista/core/appSettings';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { innerAttributes } from './innerAttributes';

/**
 * `block` is everything the view was given, so that `Buttons` can pass on the data and the
 * callbacks itself.
 */
interface ButtonsProps {
  block: BlockViewProps;
  name: string;
  /**
   * Spread over the shared looks, so a key given here wins over the same key there.
   */
  defaults: UnknownRecord;
}

/** The buttons that buy, in the shop's colours. */
function Buttons({ block, name, defaults }: ButtonsProps) {
  const { attributes, blockData, BlockItem, onAction, currentAction } = block;
  // Every option is read by a hook. These calls have to run on each render and in the same order,
  // so none of them may move behind a condition.
  const looks = {
    showInReverseOrder: useOptionAsBoolean('display_product_detail_buttons_in_reverse_order'),
    addCartButtonStyle: { backgroundColor: useOption('primary_button_color'), borderWidth: 0 },
    addCartFontColor: useOption('primary_button_text_color'),
    buyNowButtonStyle: { backgroundColor: useOption('secondary_button_color'), borderWidth: 0 },
    buyNowFontColor: useOption('secondary_button_text_color'),
    in_stock: '{{pageState.variant.node.availableForSale}}',
    buyNowAction: { action: 'BUY_NOW', type: 'normal' },
    __plovistaStylesClassName: 'productDetailCustomStyles',
  };
  return (
    <BlockItem
      block={{
        name,
        clientId: 'product-detail-buttons',
        dependencies: { pageState: ['variant'] },
        attributes: innerAttributes({ ...looks, ...defaults }, attributes),
      }}
      blockData={blockData}
      onAction={onAction}
      currentAction={currentAction}
    />
  );
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** The action in place of the one that adds to the bag. */
    'add-to-cart-button-custom-action': (action: ActionRecord | false) => ActionRecord | false;
  }
}

export function ShopifyProductPDPButtons(block: BlockViewProps) {
  const settings = useExtensionSettings('shopify') ?? {};
  // The filter starts from false, which stands for having no action in place of the usual one.
  const addToCartAction = useFilter('add-to-cart-button-custom-action', false);
  // While the switch is off the text is empty, but the key is still handed on.
  const buyNowText = isOn(settings.enable_buynow_in_pdp) ? 'Buy Now' : '';
  return (
    <Buttons
      block={block}
      name="plovista/buttons"
      defaults={{ addToCartAction, addCartText: 'Add to Cart', buyNowText }}
    />
  );
}

/** For products that are made to measure. Themes bring the buttons themselves. */
export const ShopifyProductCustomizeButtons = (block: BlockViewProps) => (
  <Buttons
    block={block}
    name="plovista/customize-buttons"
    defaults={{ addCartText: 'Customize', buyNowText: 'Add to Cart' }}
  />
);
