/*
 * Shows one garment with a widget for designing it, and a line that tells whether a design has
 * been chosen. That line names `productAttributes` as a dependency, and its `?.` covers the time
 * before any are set.
 */
import { block, link, openPage, paragraph, screen, space, title } from '../../build';
import type { Page } from '../../page';
import { garment } from './sizes';

/**
 * Passed as `productHandle`. `params` comes after the spread, so it replaces any that `openPage`
 * set.
 */
const other = 'indigo-slim-stretch-jeans';

/** A garment that is designed on the way to an order. What was chosen stands below. */
export const orderDesign: Page = () => ({
  title: 'Your design',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: garment,
  blocks: [
    block('product-image', { noTopBar: true, centerPagination: 1 }),
    title('{{blockItem.node.title}}', { paddingTop: 20, paddingLeft: 16, fontSize: 20 }),
    block('order-customization-widget', {}),
    {
      ...paragraph(
        "{{pageState.productAttributes?._customized_attributes ? 'Sewn as you have designed it' : 'Sewn as it is shown'}}",
      ),
      dependencies: { pageState: ['productAttributes'] },
    },
    link('Jeans of another maker', { ...openPage('order-design'), params: { productHandle: other } }),
    space(24),
  ],
});
