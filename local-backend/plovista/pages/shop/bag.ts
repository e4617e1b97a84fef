import { shop } from '../../../shopify/service';
import {
  block,
  demoBlock,
  overline,
  panel,
  paragraph,
  screen,
  shopBlock,
  space,
  tile,
  title,
} from '../../build';
import type { Desk, Page } from '../../page';
import { bagDetails } from './payment';

/** The linen shirt is sold out, and stays out of the bag. */
const onShelf = [
  'navy-pique-polo',
  'white-oxford-button-down-shirt',
  'silk-knit-tie',
  'slate-camp-collar-linen-shirt',
];

/** Texts start where the blocks of the bag do. */
const edge = { paddingLeft: 12, paddingRight: 12 };

/** A few things to add without leaving the bag. */
const shelf = ({ origin }: Desk) => [
  panel(
    { paddingTop: 28 },
    overline('READY TO SHIP', edge),
    paragraph('Tap a piece, and it is in the bag.', edge),
  ),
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
              updateCartPageStateRequired: true,
            },
          },
          { text: name },
        ),
      ),
  ),
  space(24),
];

/** The blocks of the bag stand on white. */
const white = { ...screen, backgroundColor: '#FFFFFF' };

/** What the shopper has chosen. */
export const bag: Page = (desk) => ({
  title: 'Your bag',
  attributes: { ...white, insideSafeAreaView: true, showLoadingTillData: true },
  blocks: [
    panel({ paddingTop: 28 }, overline('YOUR BAG', edge), title('{{blockItem.totalQuantity}} in it', edge)),
    shopBlock('header-notice'),
    shopBlock('cart-line-items'),
    demoBlock('code-field'),
    shopBlock('address-chooser-modal-wrapper'),
    ...bagDetails,
    block('order-notes', { orderNote: '{{blockData.note}}' }),
    shopBlock('cart-summary-table'),
    ...shelf(desk),
  ],
  stickyFooter: {
    blocks: [
      block('checkout-button', {
        viewCartText: 'Checkout',
        plovistaAction: { action: 'START_CHECKOUT' },
      }),
    ],
  },
  pageVariants: {
    // The app shows it when there is nothing in the bag, or it could not be read.
    empty: {
      attributes: white,
      blocks: [
        panel(
          { paddingTop: 28 },
          overline('YOUR BAG', edge),
          title('Nothing in it yet', { ...edge, __display: '{{ !pageState.blockDataError }}' }),
          title('It is safe, but out of reach', {
            ...edge,
            __display: '{{ Boolean(pageState.blockDataError) }}',
          }),
        ),
        ...shelf(desk),
      ],
    },
  },
});
