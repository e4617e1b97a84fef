import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { storage } from '@plovista/platform/storage';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GoogleAnalytics } from '../analytics/GoogleAnalytics';
import { activateQueries } from '../queries/activateQueries';
import { LookingForMore } from './LookingForMore';
import { RecentlyViewed } from './scrollers/RecentlyViewed';

jest.mock('../analytics/GoogleAnalytics');
const report = jest.mocked(GoogleAnalytics);
const shop = openShop();

beforeAll(() => {
  activateQueries();
  const Card = ({ blockData }: BlockViewProps) => <Text>{readProduct(blockData)?.node.title}</Text>;
  registerViews({ 'plovista/product-grid-item': Card });
});
beforeEach(() => report.mockClear());

describe('where else to look from a garment', () => {
  const pageOf = async (productHandle: string) =>
    (await shop.client().product({ productHandle })).data.data ?? {};

  it('is a collection that the catalogue names, and a press counts once', async () => {
    const blockData = await pageOf('white-oxford-button-down-shirt');
    const { dispatched } = renderBlock(LookingForMore, { blockData });
    const tile = await screen.findByText('Linen');
    fireEvent.press(tile);
    fireEvent.press(tile);
    await waitFor(() => expect(dispatched).toHaveLength(1));
    expect(dispatched).toMatchObject([{ action: 'OPEN_COLLECTION', params: { collectionHandle: 'linen' } }]);
    const items = {
      promotion_id: expect.stringMatching(/^\d+$/),
      promotion_name: 'Linen',
      creative_name: 'Looking For More',
      creative_slot: 'Linen | 1',
    };
    expect(report.mock.calls).toEqual([['select_promotion', { items }]]);
  });

  it('does not open any more for a shopper who has gone elsewhere meanwhile', async () => {
    const blockData = await pageOf('white-oxford-button-down-shirt');
    const isFocused = jest.fn(() => true);
    const { dispatched } = renderBlock(LookingForMore, { blockData, navigation: { isFocused } });
    fireEvent.press(await screen.findByText('Linen'));
    expect(screen.getByRole('button', { name: 'Linen', busy: true })).toBeVisible();
    isFocused.mockReturnValue(false);
    isFocused.mockClear();
    await waitFor(() => expect(isFocused).toHaveBeenCalled());
    await act(async () => {});
    expect(screen.queryByRole('button', { name: 'Linen', busy: true })).toBeNull();
    expect(dispatched).toEqual([]);
  });

  it('leaves out a tile that lacks a part, and the seventh', async () => {
    const blockData = await pageOf('white-oxford-button-down-shirt');
    const field = (key: string) => ({ key, value: key });
    const fields = [1, 2, 3, 4, 7].flatMap((place) => [
      field(`image_${place}`),
      field(`collection_${place}`),
      ...(place === 3 ? [] : [field(`title_${place}`)]),
    ]);
    const answer = { metaobject: { fields } };
    jest
      .spyOn(shop.client().constructor.prototype, 'gqlQuery')
      .mockResolvedValueOnce({ data: { data: answer } });
    const { dispatched } = renderBlock(LookingForMore, { blockData });
    fireEvent.press(await screen.findByText('title_4'));
    expect(screen.getAllByText(/title_/).map(({ props }) => props.children)).toEqual([
      'title_1',
      'title_2',
      'title_4',
    ]);
    expect(report.mock.calls[0]?.[1]?.items).toMatchObject({ creative_slot: 'title_4 | 2' });
    expect(dispatched).toEqual([]);
  });
});

describe('what was looked at before', () => {
  const blazerPage = () => ({ node: { id: shop.variantOf('navy-hopsack-blazer').product.id } });
  const show = async (stored: string, blockData: object = blazerPage(), attributes = {}) => {
    await storage.set('recently-viewed-v2', stored);
    renderBlock(RecentlyViewed, { attributes, blockData });
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  };
  const viewed = (...handles: string[]) =>
    JSON.stringify({ state: { items: handles.map((handle) => shop.variantOf(handle).product.id) } });

  it('is shown without the garment of the page', async () => {
    await show(viewed('white-pique-polo', 'navy-hopsack-blazer'));
    await screen.findByText('White Piqué Polo');
    expect(screen.queryByText('Navy Hopsack Blazer')).toBeNull();
  });

  it('is shown whole in the bag', async () => {
    await show(viewed('navy-hopsack-blazer'), {}, { isFromCart: true });
    await screen.findByText('Navy Hopsack Blazer');
  });

  it.each([
    ['only the garment of the page', () => viewed('navy-hopsack-blazer')],
    ['nothing that can be read', () => '{'],
  ])('is nothing when it was %s', async (_, stored) => {
    jest.spyOn(console, 'error').mockImplementation();
    await show(stored());
    expect(screen.queryByText('Recently Viewed')).toBeNull();
  });
});
