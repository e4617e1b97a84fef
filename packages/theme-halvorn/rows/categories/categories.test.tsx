import { renderBlock } from '@plovista/app/testing/page';
import { queryClient } from '@plovista/core/services/queryClient';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { activateQueries } from '../../queries/activateQueries';
import { setSettings } from '../../settings';
import { Categories } from './Categories';
import { CategoriesImageSlider } from './CategoriesImageSlider';
import { handleIn, urlOf } from './categoryChip';

const shop = openShop();
beforeAll(activateQueries);
afterEach(() => queryClient.clear());

describe('the chips of a collection', () => {
  const show = async (collectionHandle: string) => {
    const { data } = await shop.client().collection({ collectionHandle });
    shop.takeSent();
    return renderBlock(Categories, { blockData: data.data });
  };

  it('lead to its neighbours, and mark the one on screen', async () => {
    const { dispatched, page } = await show('linen');
    fireEvent.press(await screen.findByText('READY-MADE SHIRTS'));
    expect(dispatched).toMatchObject([
      { action: 'OPEN_COLLECTION', params: { collectionHandle: 'ready-made-shirts' } },
    ]);
    screen.getByRole('button', { name: 'LINEN', selected: true });
    expect(page()).toMatchObject({ categoriesLoading: false, categories: { length: 4 } });
    expect(shop.takeSent()).toHaveLength(1);
  });

  it('are at hand when the collection is opened again', async () => {
    await show('linen');
    await screen.findByText('LINEN');
    screen.unmount();
    const { data } = await shop.client().collection({ collectionHandle: 'linen' });
    shop.takeSent();
    renderBlock(Categories, { blockData: data.data });
    await act(async () => {});
    screen.getByText('LINEN');
    expect(shop.takeSent()).toEqual([]);
  });

  it('fade out where there are more of them', async () => {
    await show('linen');
    await screen.findByText('LINEN');
    const strip = screen.getByTestId('categories');
    const isFaded = () => screen.queryByTestId('more-categories') !== null;
    const scrollTo = (x: number) => fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x, y: 0 } } });
    fireEvent(strip, 'layout', { nativeEvent: { layout: { width: 300, height: 44 } } });
    fireEvent(strip, 'contentSizeChange', 300, 44);
    expect(isFaded()).toBe(false);
    fireEvent(strip, 'contentSizeChange', 500, 44);
    expect(isFaded()).toBe(true);
    scrollTo(200);
    expect(isFaded()).toBe(false);
    scrollTo(0);
    expect(isFaded()).toBe(true);
  });

  it('are not asked for where a collection names none, and missing where they can’t be loaded', async () => {
    await show('gifts');
    expect(shop.takeSent()).toEqual([]);
    screen.unmount();
    jest.spyOn(console, 'error').mockImplementation();
    const { data } = await shop.client().collection({ collectionHandle: 'linen' });
    shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
    const { page } = renderBlock(Categories, { blockData: data.data });
    await waitFor(() => expect(console.error).toHaveBeenCalled());
    expect(page().categoriesLoading).toBe(false);
    expect(screen.queryByText('LINEN')).toBeNull();
  });

  it.each([
    ['{"url":"https://halvorn.example/collections/linen"}', 'linen'],
    ['{"url":"https://halvorn.example/collections/"}', ''],
    ['linen', ''],
    [undefined, ''],
  ])('with the link %s open "%s"', (link, handle) => {
    expect(handleIn(urlOf({ link }))).toBe(handle);
  });
});

describe('round category tiles', () => {
  const plovistaAction = { action: 'OPEN_COLLECTION', collectionId: 'linen' };
  const tiles = (count: number) =>
    Array.from({ length: count }, (_, index) => ({
      name: 'halvorn/category',
      clientId: `tile-${index}`,
      attributes: { title: `Tile ${index}`, plovistaAction },
    }));

  it('lead on', () => {
    const { dispatched } = renderBlock(CategoriesImageSlider, { innerBlocks: tiles(6) });
    fireEvent.press(screen.getByText('Tile 5'));
    expect(dispatched).toEqual([plovistaAction]);
  });

  it.each([
    [{}, undefined, 24],
    [{ homeOffers: [{ title: 'Diwali' }] }, undefined, 48],
    [{}, { action: 'OPEN_INAPP_PAGE' }, 0],
  ])('reach under the bar of the home screen: %j, %j', (settings, currentAction, overlap) => {
    mockTop = 24;
    setSettings(settings);
    renderBlock(CategoriesImageSlider, { innerBlocks: tiles(1), currentAction });
    const { marginTop, paddingTop } = StyleSheet.flatten(screen.getByTestId('category-tiles').props.style);
    expect([marginTop + overlap, paddingTop]).toEqual([0, overlap]);
  });
});

let mockTop = 0;
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context/jest/mock').default,
  useSafeAreaInsets: () => ({ top: mockTop, bottom: 0, left: 0, right: 0 }),
}));
