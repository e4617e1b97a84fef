import { shop } from '../../../shopify/service';
import { block, demoBlock, overline, panel, paragraph, screen, space, tile, title } from '../../build';
import type { Desk, Page } from '../../page';
import { bagDetails } from './payment';

/** The linen shirt is sold out, and stays out of the bag. */
const onShelf = [
  'navy-pique-polo',
  'white-oxford-button-down-shirt',
  'silk-knit-tie',
  'slate-camp-collar-linen-shirt',
];

/** A few things to add without leaving the bag. */
const shelf = ({ origin }: Desk) => [
  panel({ paddingTop: 28 }, overline('READY TO SHIP'), paragraph('Tap a piece, and it is in the bag.')),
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

/** What the shopper has chosen. */
export const bag: Page = (desk) => ({
  title: 'Your bag',
  attributes: { ...screen, showLoadingTillData: true },
  blocks: [
    panel({ paddingTop: 28 }, overline('YOUR BAG'), title('{{blockItem.totalQuantity}} in it')),
    demoBlock('bag-lines'),
    demoBlock('code-field'),
    ...bagDetails,
    demoBlock('order-note'),
    demoBlock('bag-sums'),
    ...shelf(desk),
  ],
  stickyFooter: { blocks: [demoBlock('checkout-bar')] },
  pageVariants: {
    // The app shows it when there is nothing in the bag, or it could not be read.
    empty: {
      attributes: screen,
      blocks: [
        panel(
          { paddingTop: 28 },
          overline('YOUR BAG'),
          title('Nothing in it yet', { __display: '{{ !pageState.blockDataError }}' }),
          title('It is safe, but out of reach', { __display: '{{ Boolean(pageState.blockDataError) }}' }),
        ),
        ...shelf(desk),
      ],
    },
  },
});
