import { block, productData, screen, space } from '../../build';
import type { Page } from '../../page';

/** The parts of a product's page with all that they can show, for a product that is on sale. */
export const productParts: Page = () => ({
  title: 'Parts of a product’s page',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: productData('oatmeal-knitted-cotton-polo'),
  blocks: [
    block('shopify-variation-listner', {}),
    block('product-image', { noTopBar: true, centerPagination: 1, customDotColor: '#B4552D' }),
    block('product-data', {
      brandName: 'Halvorn Knitwear',
      stockPhrase: 'Only a few left',
      vendorName: 'Halvorn Mills, Bengaluru',
      average_rating: '4.6',
    }),
    block('shopify-product-variation', {}),
    block('buttons', { showInReverseOrder: true }),
    space(12),
  ],
});
