/*
 * Lays out the shopping bag: its lines with steps to change them, the total, the way to the
 * checkout, and a shelf of pieces to add. The bag itself is not read here: templates over
 * `appStorageState.shopifyCart` go out with the page, and in them `blockItem` stands for the line
 * being drawn. The shelf and the tie, by contrast, are filled in here from the shop's catalogue.
 */
import type { ActionRecord } from '@plovista/core/types';
import { shop } from '../../shopify/service';
import {
  block,
  button,
  link,
  note,
  overline,
  panel,
  paragraph,
  row,
  screen,
  space,
  subtitle,
  tile,
  title,
} from '../build';
import type { Desk, Page } from '../page';
import { bagDetails } from './payment';

/**
 * `|| {}` lets the test work before there is a cart: `undefined > 0` is false, so a missing cart
 * counts as empty.
 */
const isFilled = '{{ (appStorageState.shopifyCart || {}).totalQuantity > 0 }}';
/**
 * Negates the whole test instead of asking for `<= 0`, since `undefined <= 0` is false too and
 * neither title would show without a cart.
 */
const isEmpty = '{{ !((appStorageState.shopifyCart || {}).totalQuantity > 0) }}';

/** The action names the item that it stands beside, so its templates are evaluated. */
const withTemplates = { ___excludeParsing: [] };

/**
 * `quantity` is the new total of the line, not a difference.
 */
const changeLine = (quantity: string): ActionRecord => ({
  action: 'UPDATE_CART_V2',
  params: {
    lineItemId: '{{blockItem.id}}',
    product: '{{blockItem.merchandise.product}}',
    variant: '{{blockItem.merchandise}}',
    quantity,
    showMessage: true,
  },
});

const step = (content: string, quantity: string) =>
  link(content, changeLine(quantity), { paddingRight: 0, ...withTemplates });

/**
 * The pattern for one line of the bag. At a quantity of 2 the steps send 1, 3 and 0; at 1, 'One
 * less' sends 0, just as 'Take it out' does.
 */
const line = [
  subtitle('{{blockItem.merchandise.product.title}}', { fontSize: 17, paddingBottom: 2 }),
  note(
    '{{blockItem.quantity}} × {{blockItem.merchandise.title}}, {{currencyHelper(blockItem.cost.totalAmount.amount, blockItem.cost.totalAmount.currencyCode)}}',
  ),
  row(
    { justify: 'flex-start' },
    step('One less', '{{blockItem.quantity - 1}}'),
    step('One more', '{{blockItem.quantity + 1}}'),
    step('Take it out', '0'),
  ),
];

/** The linen shirt is sold out, and stays out of the bag. */
const onShelf = [
  'navy-pique-polo',
  'white-oxford-button-down-shirt',
  'silk-knit-tie',
  'slate-camp-collar-linen-shirt',
];

/**
 * Tiles follow the order of the catalogue, not of `onShelf`, and a handle that the catalogue lacks
 * gives no tile. A tap adds the first variant, without asking for a size.
 */
const shelf = ({ origin }: Desk) =>
  block(
    'grid',
    { itemsPerLine: 2, enableGap: true },
    shop.products
      .filter(({ handle }) => onShelf.includes(handle))
      .map(({ id, title: name, variants: [variant], images: [image] }) =>
        tile(
          { url: `${origin}/shopify/files/${image?.file}?width=600`, meta: { width: 4, height: 5 } },
          name,
          {
            action: 'ADD_TO_CART_V2',
            params: {
              product: { id, title: name },
              variant: { node: { id: variant?.id, title: variant?.title } },
              showMessage: true,
            },
          },
          { text: name },
        ),
      ),
  );

/**
 * Looked up once, when the module loads, and not again for a request.
 */
const tie = shop.products.find(({ handle }) => handle === 'silk-knit-tie')?.variants[0];

/** What the shopper has chosen, with a few things beside it to choose. */
export const bag: Page = (desk) => ({
  title: 'Your bag',
  attributes: screen,
  blocks: [
    panel(
      { paddingTop: 28 },
      overline('YOUR BAG'),
      title('{{appStorageState.shopifyCart.totalQuantity}} in it', { __display: isFilled }),
      title('Nothing in it yet', { __display: isEmpty }),
    ),
    block('repeat-item', { data: '{{appStorageState.shopifyCart.lines.nodes}}', __display: isFilled }, line),
    panel(
      { __display: isFilled },
      subtitle(
        'Together {{currencyHelper(appStorageState.shopifyCart.estimatedCost.totalAmount.amount, appStorageState.shopifyCart.estimatedCost.totalAmount.currencyCode)}}',
      ),
      note('{{appStorageState.shopifyCart.note}}', {
        __display: '{{ Boolean(appStorageState.shopifyCart.note) }}',
      }),
      ...bagDetails,
      button('Check out', { action: 'START_CHECKOUT' }),
      link('Ask us to wrap it', { action: 'ADD_ORDER_NOTE', params: { orderNote: 'Wrapped, please.' } }),
      link('Share it', { action: 'SHARE_CART', params: { message: 'What do you think?' } }),
    ),
    panel({ paddingTop: 28 }, overline('READY TO SHIP'), paragraph('Tap a piece, and it is in the bag.')),
    shelf(desk),
    link('Buy a tie at once', { action: 'BUY_NOW_V2', params: { variantId: tie?.id } }),
    space(24),
  ],
});
