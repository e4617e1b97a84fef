/*
 * Builds a gallery page that puts the older kit's product cards side by side under four captions.
 * The first three samples spread one shared set of attributes and take their products from the
 * linen collection through a data source; the last two cards carry hand-written values and a drawn
 * picture instead. Small helpers wrap badges into named slots, which are passed as inner blocks to
 * the first of those two cards.
 */
import type { BlockRecord, DataSourceRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { block, openPage, row, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * The status picks the look of the badge, so `label('New', 'danger')` differs from `label('Slim',
 * 'dark')` in nothing but its two strings.
 */
const label = (text: string, status: string) => kitBlock('BadgeBlock', { text, status });
/**
 * Takes any number of blocks after the id, and they stand in the slot in the order given:
 * 'top-left' below holds two badges, the other slots one each.
 */
const slot = (slotId: string, ...innerBlocks: BlockRecord[]) => block('slot', { slotId }, innerBlocks);

/** One block for each of them. Some come in one size, some in several, and one is sold out. */
export const linen = (productsLimit: number): DataSourceRecord => ({
  source: 'shopify',
  repeatable: 'Yes',
  attributes: {
    methodName: 'products',
    params: { collectionId: shop.catalogue.linen, productsLimit },
    mapping: { items: 'data.data.products.edges' },
  },
});

/** The three designs of the older kit's cards. */
export const kitProducts: Page = ({ picture }) => {
  // Spread first into three blocks, so a key written after it wins. All three share the one record
  // that `linen(8)` returns, which asks for at most eight products.
  const strip = { wishList: true, dataSource: linen(8), horizontal: true };
  // No figure here is worked out from another: 3,490 less 2,490 is 1,000, or 28.65 % of the
  // regular price, and the text says 28 %. Change the three strings together.
  const told = {
    title: 'Linen shirt',
    salePrice: '₹ 2,490',
    regularPrice: '₹ 3,490',
    onSale: true,
    salePercentage: '28 %',
    wishList: 1,
    gridViewListing: true,
    numColumns: 2,
    plovistaAction: openPage('jacket'),
    ___excludeParsing: ['plovistaAction'],
  };
  // One drawing serves both cards, with its `meta` handed over beside the address. The cards then
  // differ in `in_stock` and in the slots.
  const { url, meta } = picture('shirt', { weave: 'linen', tone: 'sage' });
  return {
    title: 'Products',
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [
      example(
        'In a frame',
        kitBlock('ProductGridBlock', {
          ...strip,
          easyAddCart: true,
          addtocartButton: true,
          brandName: 'Halvorn',
          attribute: [{ label: 'Made to measure' }],
        }),
      ),
      example(
        'In a grocery',
        kitBlock('ProductGridBlock', { ...strip, groceryMode: true, size: 'sm', titleNumberOfLines: 2 }),
      ),
      example(
        'With buttons that float',
        kitBlock('FloatingCard', {
          ...strip,
          groceryMode: true,
          numberOfItemsToShowInScroller: 2.5,
          new_product: { value: 'New this week' },
          bestSeller: { value: 'Bestseller' },
          specialPrice: '₹ 1,790',
        }),
      ),
      example(
        'With places for blocks',
        row(
          {},
          kitBlock('AttributeCard', { ...told, uri: url, thumbnail_meta: meta, in_stock: true }, [
            slot('top-left', label('Linen', 'success'), label('Slim', 'dark')),
            slot('top-right', label('New', 'danger')),
            slot('above-title', label('By hand', 'demiDark')),
            slot('below-title', label('Ready on Friday', 'primary')),
          ]),
          kitBlock('AttributeCard', { ...told, uri: url, thumbnail_meta: meta, in_stock: false }),
        ),
      ),
      space(24),
    ],
  };
};
