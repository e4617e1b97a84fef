/*
 * Drives the whole swipe screen with a fake paged source, and presses texts where a shopper would
 * fling. The cloth page records its focus events and keeps a size in state, which shows whether it
 * stayed mounted. The query client is shared, so the lists that the first test loads are still
 * cached in the later ones.
 */
import { customPages } from '@plovista/core/registries/customPages';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
  useNavigation,
} from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { SWIPE_NAVIGATION_PAGE_TYPE, SwipeNavigationScreen, type SwipePage } from './SwipeNavigationScreen';
import { useSwipeNavigationActions } from './swipeStore';

const pagesAsked: unknown[] = [];
let isDown = false;
class Cloths {
  async list(_: unknown, { page }: { page?: number }) {
    // Noted before the request can fail, so failed attempts count too.
    pagesAsked.push(page ?? 1);
    await new Promise((resolve) => setTimeout(resolve, 3));
    if (isDown) throw new Error('no');
    // Page 1 gives cloths 0 to 9, page 2 gives 10 to 19.
    return Array.from({ length: 10 }, (_item, place) => `cloth ${place + ((page ?? 1) - 1) * 10}`);
  }
}
dataStore.registerDataSourceClass('Cloths', Cloths);
dataSourceConfig.registerDataSource('cloths', { source: 'Cloths' });

/** What happened to which cloth, as its page was told. */
const told: string[] = [];

/**
 * The default text marks the opening item, which the screen draws without a `currentItem`.
 */
function Cloth({ currentItem = 'the opening item' }: { currentItem?: unknown }) {
  const { loadNext, loadPrevious } = useSwipeNavigationActions();
  const [size, setSize] = useState('no size');
  const navigation = useNavigation();
  useEffect(() => {
    const note = (event: string) => () => void told.push(`${currentItem}: ${event}`);
    const ends = [
      navigation.addListener('focus', note('focus')),
      navigation.addListener('blur', note('blur')),
    ];
    navigation.setOptions({ title: currentItem });
    return () => {
      for (const end of ends) end();
    };
  }, [navigation, currentItem]);
  return (
    <>
      <Text onPress={loadNext}>{String(currentItem)}</Text>
      <Text onPress={loadPrevious}>Back</Text>
      <Text onPress={() => setSize('size L')}>{size}</Text>
    </>
  );
}

const onItemChange = jest.fn();
const page: SwipePage = {
  getDataSourceConfig: () => ({ source: 'cloths', methodName: 'list' }),
  getInitialItemIndex: ({ route }) => Number(route.params?.action?.params?.index),
  renderInitialItem: Cloth,
  onItemChange,
};
// The name has to equal the `pageId` of the action in `open`, by which the screen finds this page.
customPages.registerPage({ type: SWIPE_NAVIGATION_PAGE_TYPE, name: 'cloths', page });

/**
 * Without retries, a second request for the same page can come only from the screen's own logic.
 */
const client = new QueryClient({
  defaultOptions: { queries: { retry: false, gcTime: Number.POSITIVE_INFINITY } },
});
const setOptions = jest.fn();
/**
 * This screen always has focus and sends no events, so whatever lands in `told` comes from the
 * switch between swiped pages.
 */
const navigation = {
  setOptions,
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as NavigationProp<ParamListBase>;
/**
 * Real time: 40 ms leaves room for the 3 ms that a list request takes.
 */
const settled = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 40)));

async function open(index: number): Promise<void> {
  pagesAsked.length = 0;
  const action = { action: 'OPEN_SWIPE_NAVIGATOR', pageId: 'cloths', params: { index } };
  render(
    <QueryClientProvider client={client}>
      <NavigationContext value={navigation}>
        <SwipeNavigationScreen route={{ params: { action } }} />
      </NavigationContext>
    </QueryClientProvider>,
  );
  await settled();
}

/**
 * Texts such as "Back" stand on every kept page; the query finds one because the pages beside the
 * shown one are hidden.
 */
const next = async (shown: string) => {
  fireEvent.press(screen.getByText(shown));
  await settled();
};

test('more is fetched while few items are left; a fetch that fails waits for the next step', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await open(3);
  // With 10 items loaded, fetching begins at index 4, so index 3 asks for nothing more.
  expect(pagesAsked).toEqual([1]);
  isDown = true;
  await next('the opening item');
  expect(onItemChange.mock.calls).toEqual([[{ index: 4, currentItem: 'cloth 4', direction: 'left' }]]);
  // The failure changes neither the page count nor the index, so nothing asks again until the next
  // step.
  expect(pagesAsked).toEqual([1, 2]);
  isDown = false;
  await next('cloth 4');
  expect(pagesAsked).toEqual([1, 2, 2]);
});

test('the opening item is no change, also when the list is there already', async () => {
  onItemChange.mockClear();
  await open(12);
  expect(screen.getByText('the opening item')).toBeTruthy();
  expect(onItemChange).not.toHaveBeenCalled();
});

test('a page that the shopper comes back to is as it was left, until it is far away', async () => {
  await open(3);
  told.length = 0;
  await next('no size');
  await next('the opening item');
  expect(screen.getByText('no size')).toBeTruthy();
  expect(setOptions).toHaveBeenLastCalledWith({ title: 'cloth 4' });
  await next('Back');
  expect(screen.getByText('size L')).toBeTruthy();
  expect(setOptions).toHaveBeenLastCalledWith({ title: 'the opening item' });
  // The cloth 4 page starts out shown and so gets no focus event of its own. On the way back,
  // index 3 stands first among the near pages and gains focus before index 4 loses it.
  expect(told).toEqual(['the opening item: blur', 'the opening item: focus', 'cloth 4: blur']);

  // The steps lead from index 3 to 6 and back. At 6 the opening page is three away and is dropped,
  // so its size starts afresh.
  for (const shown of ['the opening item', 'cloth 4', 'cloth 5', 'Back', 'Back', 'Back']) await next(shown);
  expect(screen.getByText('no size')).toBeTruthy();
});
