import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { addFilter } from '@plovista/core/hooks/bus';
import { inAppPageById } from '@plovista/core/pages/inAppPageById';
import { pages } from '@plovista/core/registries/pages';
import { InAppPage } from '@plovista/ui/structure/InAppPage';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { productBlocks } from '../../blocks/products/productBlocks';
import { utilityBlocks } from '../../blocks/utility/utilityBlocks';
import { registerPageDefaults } from '../../data/pageDefaults/completePage';
import { notFoundPages } from '../notFoundPages';
import { productPages } from './productPages';

beforeAll(() => {
  registerPageDefaults();
  pages.registerDefaultPages({ ...productPages, ...notFoundPages });
});

const open = async (pageId: string, options: Parameters<typeof renderPage>[1]) => {
  const page = await inAppPageById(pageId);
  // Without a screen, a list would draw only its beginning.
  return renderPage({ ...page, attributes: { renderType: 'normal' } }, options);
};

test('a plug-in that puts a block into the product page in place finds it there once, however often it opens', async () => {
  const careLabel = { name: 'test/care-label', attributes: { text: 'Care for {{blockItem.node.title}}' } };
  registerTable(productBlocks);
  registerViews({
    'plovista/shopify-related-product-scroller': () => <Text>You May Also Like</Text>,
    'test/care-label': ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>,
  });
  addFilter('inapp-page-data-response', 'care-labels', (page, { pageId }) => {
    if (pageId === 'productDetail') page.blocks?.push(careLabel);
    return page;
  });

  for (const title of ['Silk tie', 'Linen shirt', 'Wool coat']) {
    const { unmount } = await open('productDetail', { blockData: { node: { id: title, title } } });
    const texts = screen.getAllByText(/^(You|Care)/).map(({ props }) => props.children);
    expect(texts).toEqual(['You May Also Like', `Care for ${title}`]);
    unmount();
  }
});

test.each([
  ['the shop does not have it', null, 'Product Not Found'],
  ['the shop could not be asked', new Error('offline'), 'Something went wrong'],
])('without a product, the page says that %s', async (_, blockDataError, text) => {
  registerTable(utilityBlocks);
  registerViews({ 'plovista/in-app-page': InAppPage, 'plovista/error-block': ErrorBlock });
  const currentAction = { action: 'OPEN_INAPP_PAGE', pageId: 'productDetail', params: { productId: '7' } };
  const { dispatched } = await open('productDetail', { pageState: { blockDataError }, currentAction });
  await screen.findByText(text);
  if (!blockDataError) return;
  fireEvent.press(screen.getByRole('button', { name: 'RETRY' }));
  expect(dispatched).toEqual([{ ...currentAction, params: { productId: '7', replacePage: true } }]);
});

test.each([
  ['75.00', '100.00', '25 % Off', true],
  // As texts, the smaller amount would come last.
  ['900.00', '1000.00', '10 % Off', true],
  ['75.00', undefined, '', false],
])(
  'a variant for %s after %s is "%s" in the sheet over a list',
  async (amount, before, percentage, onSale) => {
    const seen = jest.fn();
    registerViews({
      'plovista/product-data': ({ attributes }: BlockViewProps) => {
        seen(attributes);
        return null;
      },
    });
    const node = {
      price: { amount, currencyCode: 'INR' },
      compareAtPrice: before ? { amount: before, currencyCode: 'INR' } : null,
    };
    await open('QuickAddProductDetail', { blockData: { node: {} }, pageState: { variant: { node } } });
    expect(seen).toHaveBeenLastCalledWith(expect.objectContaining({ salePercentage: percentage, onSale }));
  },
);
