import { registerTable, renderPage } from '@plovista/app/testing/page';
import { onEvent } from '@plovista/core/hooks/events';
import { registerTemplateFunctions } from '@plovista/shopify/data/format/templateFunctions';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { searchBlocks } from './searchBlocks';
import { searchPages } from './searchPages';

const image = { url: 'shirt.jpg' };
const answer = {
  queries: [{ text: 'linen shirt', styledText: '<mark>linen</mark><span> shirt</span>' }, { text: 'lining' }],
  products: [
    { id: '1', title: 'Sand Shirt', handle: 'sand', images: { edges: [{ node: image }] } },
    { id: '2', title: 'Gift Card', handle: 'gift', images: { edges: [] } },
  ],
  collections: [{ title: 'Linen', handle: 'linen-all', image: null }],
};
let isClosed = false;
const asked = answerMethods({
  predictiveSearch() {
    if (isClosed) throw new Error('The shop is closed');
    return { data: { data: { predictiveSearch: answer } } };
  },
});

const searched: unknown[] = [];
onEvent('product.search', (text: unknown) => searched.push(text));

registerTemplateFunctions();
registerTable(searchBlocks);
const open = () => renderPage(searchPages.searchPage ?? {}, { pageId: 'searchPage' });
const field = () => screen.getByLabelText('Search for products, brands etc.');
const type = async (text: string) => {
  fireEvent.changeText(field(), text);
  await act(() => jest.advanceTimersByTimeAsync(300));
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const results = (query: string) => ({
  action: 'OPEN_INAPP_PAGE',
  pageId: 'productList',
  params: expect.objectContaining({
    title: query,
    replacePage: true,
    pageData: expect.objectContaining({ search: query }),
  }),
});

beforeEach(() => {
  jest.useFakeTimers();
  configureShop();
  isClosed = false;
  asked.length = 0;
  searched.length = 0;
});
afterEach(() => jest.useRealTimers());

test('a search is sent as it was typed, and a blank one is not', async () => {
  const { dispatched } = open();
  await type('  ');
  fireEvent(field(), 'submitEditing');
  expect(dispatched).toEqual([
    { action: 'SHOW_MESSAGE', params: { title: 'Please enter a search query to proceed' } },
  ]);
  await type(' linen ');
  fireEvent(field(), 'submitEditing');
  expect(dispatched.slice(1)).toEqual([results(' linen ')]);
  expect(searched).toEqual([' linen ']);
});

test('a suggestion is searched for, or goes on being typed', async () => {
  const { dispatched } = open();
  await type('lin');
  expect(screen.getByText('linen')).toHaveStyle({ color: '#212121' });
  press('Edit: linen shirt');
  expect(field().props.value).toBe('linen shirt');
  expect(dispatched).toEqual([]);
  press('lining');
  expect(dispatched).toEqual([results('lining')]);
  expect(searched).toEqual(['lining']);
});

test('suggested products and collections open, and go with the text', async () => {
  const { dispatched } = open();
  await type('lin');
  press('Gift Card');
  press('Linen');
  expect(dispatched).toMatchObject([
    { pageId: 'productDetail', params: { productHandle: 'gift' } },
    { pageId: 'productList', params: { collectionHandle: 'linen-all', title: 'Linen' } },
  ]);
  press('Clear');
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(screen.queryByText('Sand Shirt')).toBeNull();
  expect(screen.queryByText('Collections')).toBeNull();
});

test('what the shop does not answer leaves nothing of the last text', async () => {
  open();
  await type('lin');
  isClosed = true;
  await type('tie');
  expect(asked.map(({ params }) => params)).toEqual([{ query: 'lin' }, { query: 'tie' }]);
  expect(screen.queryByText('Sand Shirt')).toBeNull();
});

test('the shop may leave the collections out', async () => {
  configureShop({ hide_collection_suggest: true });
  open();
  await type('lin');
  expect(screen.getByText('Sand Shirt')).toBeVisible();
  expect(screen.queryByText('Collections')).toBeNull();
});
