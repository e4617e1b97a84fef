import { registerTable, renderPage } from '@plovista/app/testing/page';
import type { UnknownRecord } from '@plovista/core/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setSizoraResponse } from '../../cache';
import { loadProduct } from '../../product/testing/loadProduct';
import { activateQueries } from '../../queries/activateQueries';
import { fetchSizora } from '../profiles/fetchSizora';
import { sizeBlocks } from '../sizeBlocks';

const shop = openShop();
beforeAll(() => {
  activateQueries();
  registerTable(sizeBlocks);
});
beforeEach(() => setSizoraResponse(null));

async function open(handle: string, cartProduct?: object, more?: UnknownRecord) {
  const blockData = await loadProduct(shop, handle, more);
  const block = { name: 'halvorn/product-size-guide', clientId: 'size', attributes: { cartProduct } };
  const page = renderPage([block], { blockData });
  // It asks for a size chart of plug-ins, and is told that there is none.
  await act(async () => {});
  return page;
}

const size = (name: string) => screen.getByRole('radio', { name });
const ada = () => shop.login('ada@halvorn.example', 'kettle-at-six');

describe('a saved size', () => {
  it('is chosen on a garment that is sewn to measure, also when it is told later', async () => {
    await ada();
    const { page } = await open('white-oxford-button-down-shirt');
    expect(page().selectedSize).toBeNull();
    await act(() => fetchSizora());
    expect(size('40')).toBeChecked();
    screen.getByText('Your Last Selected Size : 40');
    expect(page()).toMatchObject({
      selectedSize: '40',
      isSizeSaved: true,
      fitsProfile: { type: 'STANDARD' },
    });
  });

  it('is taken as it is where the garment is sold in it', async () => {
    await ada();
    await fetchSizora();
    const { page } = await open('sky-blue-everyday-oxford-shirt');
    expect(page().selectedSize).toBe('M');
    expect(page().variant).toMatchObject({ node: { title: expect.stringMatching(/\/ M$/) } });
  });

  it('leaves with its customer', async () => {
    await ada();
    await fetchSizora();
    const { page } = await open('white-oxford-button-down-shirt');
    expect(page().selectedSize).toBe('40');
    act(() => setSizoraResponse(null));
    expect(screen.queryByText(/^Your Last Selected Size/)).toBeNull();
    expect(page()).toMatchObject({ selectedSize: null, isSizeSaved: false });
  });

  it('does not take the place of what the shopper picks, recorded or not', async () => {
    await ada();
    await fetchSizora();
    const { page } = await open('white-oxford-button-down-shirt');
    shop.backend.faults.push({ match: '/createMeasurmentShopify', status: 503 });
    fireEvent.press(size('44'));
    await waitFor(() => expect(page().selectedSize).toBe('44'));
    await act(() => fetchSizora());
    expect(size('44')).toBeChecked();
  });
});

test.each([
  ['late', { delay: 3000 }],
  ['not at all', { status: 503 }],
])('a picked size is that of the next garment, though the service answers %s', async (_, fault) => {
  await ada();
  await fetchSizora();
  await open('sky-blue-everyday-oxford-shirt');
  shop.backend.faults.push({ match: '/createMeasurmentShopify', ...fault });
  fireEvent.press(size('L'));
  await open('white-everyday-oxford-shirt');
  expect(size('L')).toBeChecked();
  // Shirts that are sewn to measure have a size of their own.
  await open('white-oxford-button-down-shirt');
  expect(size('40')).toBeChecked();
});

test('a size is chosen anew when another colour does not come in it', async () => {
  const { node } = await loadProduct(shop, 'long-staple-crew-t-shirt');
  const edges = node.variants?.edges.filter(({ node: { title } }) => title !== 'Navy / M');
  const { page } = await open('long-staple-crew-t-shirt', undefined, { variants: { edges } });
  fireEvent.press(size('M'));
  await waitFor(() => expect(size('M')).toBeChecked());
  const wear = (Color: string) => act(() => page().setPageState({ filter: { Color, Size: 'M' } }));
  wear('Black');
  expect(page().selectedSize).toBe('M');
  wear('Navy');
  expect(page().selectedSize).toBeNull();
});

describe('a customer who was measured', () => {
  it('sees who did it in place of the sizes', async () => {
    await shop.login();
    await fetchSizora();
    await open('white-oxford-button-down-shirt');
    screen.getByText('Shirt sizing');
    screen.getByText('EDIT CUSTOM SIZE');
    screen.getByText(/^Your size is saved with us\. Mr Varga updated your size on \d\d \w{3}, \d{4}$/);
    expect(screen.queryAllByRole('radio')).toEqual([]);
  });

  it('chooses a size of what is ready to wear', async () => {
    await shop.login();
    await fetchSizora();
    await open('sky-blue-everyday-oxford-shirt');
    screen.getByText('Select Size');
    expect(screen.getAllByRole('radio')).toHaveLength(6);
  });
});

describe('a line of the bag', () => {
  const line = (options: Record<string, string>, attributes: object[] = []) => ({
    id: 'line',
    attributes,
    merchandise: { selectedOptions: Object.entries(options).map(([name, value]) => ({ name, value })) },
  });

  it('keeps its colour and its size', async () => {
    await ada();
    await fetchSizora();
    const { page } = await open('long-staple-crew-t-shirt', line({ Color: 'Navy', Size: 'L' }));
    expect(page().selectedSize).toBe('L');
    expect(page().variant).toMatchObject({ node: { title: 'Navy / L' } });
    await act(() => fetchSizora());
    expect(page().selectedSize).toBe('L');
  });

  it('that came by a push message may hold anything', async () => {
    const odd = [null, 4, { name: 'Size', value: 4 }, { name: 'Color', value: 'Navy' }];
    const cartProduct = {
      merchandise: { selectedOptions: odd },
      attributes: [null, { key: '_Size?', value: 4 }],
    };
    const { page } = await open('long-staple-crew-t-shirt', cartProduct);
    expect(page().variant).toMatchObject({ node: { title: expect.stringMatching(/^Navy/) } });
  });

  it('of a garment that is sewn to measure tells its size among its attributes', async () => {
    const attributes = [{ key: '_Shirt Size?', value: 'l' }];
    const { page } = await open('white-oxford-button-down-shirt', line({ Color: 'White' }, attributes));
    expect(page().selectedSize).toBe('42');
  });
});

describe('the design of a garment', () => {
  it('is not chosen before its size', async () => {
    const { dispatched } = await open('charcoal-pleated-dress-trousers');
    screen.getByText('Customise your pair');
    fireEvent.press(screen.getByText('EDIT DESIGN'));
    fireEvent.press(screen.getByText('EDIT DESIGN'));
    const asked = dispatched.filter(({ action }) => action === 'SHOW_MESSAGE');
    expect(asked).toEqual([
      expect.objectContaining({ params: expect.objectContaining({ title: 'Please Select Size First' }) }),
    ]);
  });

  it.each([
    ['white-oxford-button-down-shirt', 'Design Details'],
    ['sky-blue-everyday-oxford-shirt', undefined],
    ['ecru-linen-bundi', undefined],
  ])('of %s is called %p', async (handle, title) => {
    await open(handle);
    if (title) screen.getByText(title);
    else expect(screen.queryByText('EDIT DESIGN')).toBeNull();
  });
});

it('a gift card has no size', async () => {
  await open('gift-card');
  expect(screen.queryByText('Select Size')).toBeNull();
});
