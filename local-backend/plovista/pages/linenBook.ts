import { shopBlock } from '../build';
import type { Page } from '../page';

/** A collection in the theme's own grid, in which every fifth piece has a row to itself. */
export const linenBook: Page = () => ({
  title: 'The linen book',
  attributes: {
    insideSafeAreaView: true,
    rootContainerStyle: { flex: 1 },
    contentContainerStyle: { flex: 1, backgroundColor: '#FFFFFF' },
  },
  blocks: [
    shopBlock('products-collection', { defaultLayoutConfig: { id: 'book', numColumns: 2, spanEvery: 5 } }),
  ],
});
