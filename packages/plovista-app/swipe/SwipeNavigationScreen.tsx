/*
 * Shows a list that loads in portions as pages to fling through. The screen finds the registered
 * page by the action's `pageId` and provides a store that starts at the opening index. Inside that
 * provider, the pager loads the list and copies its length to the store, which limits the flings.
 * The store's index in turn decides when more is fetched, what is reported and prepared, and which
 * pages stay mounted.
 */
import { listLife, useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { customPages } from '@plovista/core/registries/customPages';
import type { ActionRecord, DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { handleAction } from '../actions/handleAction';
import { ToolbarIconBar } from '../header/ToolbarIconBar';
import { useToolBarIcons } from '../screens/useToolBarIcons';
import { GestureWrapper } from './GestureWrapper';
import { SwipedPage } from './SwipedPage';
import {
  createSwipeNavigationStore,
  SwipeNavigationProvider,
  useSwipeNavigationActions,
  useSwipeState,
} from './swipeStore';
import { useNearPages } from './useNearPages';

export const SWIPE_NAVIGATION_PAGE_TYPE = 'swipe-navigation';

export interface SwipeRoute {
  name?: string;
  params?: { action?: ActionRecord };
}

/** What a swipe page brings: how to load the list, where to start, and how an item looks. */
export interface SwipePage {
  /**
   * `state` is the store's free-form part, so a swipe page that changes it can change what is
   * loaded. Undefined or an empty record means that nothing is fetched.
   */
  getDataSourceConfig?: (route: SwipeRoute, state: UnknownRecord) => DataSourceRecord | undefined;
  getFilterParams?: (route: SwipeRoute) => unknown;
  /**
   * Counts from zero; undefined opens the first item.
   */
  getInitialItemIndex?: (input: { route: SwipeRoute }) => number | undefined;
  /** The opening item gets the route alone, and so shows before the list is there. */
  renderInitialItem: ComponentType<{ route: SwipeRoute; currentItem?: unknown; index?: number }>;
  onItemChange?: (change: { index: number; currentItem: unknown; direction: 'left' | 'right' }) => void;
  /** Gets what the next fling may lead to, while there is time to fetch what that shows. */
  prepareItem?: (item: unknown) => void;
}

/** Shows one item of a list at a time; a fling leads to the next one. The page that it leaves keeps its state nearby. */
export function SwipeNavigationScreen({ route }: { route: SwipeRoute }) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const pageId = route.params?.action?.pageId ?? '';
  const [icons] = useToolBarIcons({ pageId });
  useEffect(() => {
    if (pageId) {
      const headerRight = () => <ToolbarIconBar blocks={icons} handleAction={handleAction} />;
      navigation.setOptions({ headerRight });
    }
  }, [navigation, pageId, icons]);

  // Looked up once and then kept, so the item component stays the same and its pages are not
  // remounted by a later render.
  const [page] = useState(
    () => customPages.getPage(SWIPE_NAVIGATION_PAGE_TYPE, pageId) as SwipePage | undefined,
  );
  const openingIndex = page?.getInitialItemIndex?.({ route }) ?? 0;
  const createStore = createSwipeNavigationStore({ initialItemLoading: false, currentIndex: openingIndex });
  return (
    <SwipeNavigationProvider createStore={createStore}>
      {page ? <SwipePager page={page} route={route} openingIndex={openingIndex} /> : null}
    </SwipeNavigationProvider>
  );
}

/** How many loaded items may be left before more are fetched. */
const reserve = 5;

interface SwipePagerProps {
  page: SwipePage;
  route: SwipeRoute;
  openingIndex: number;
}

/**
 * Has to be rendered inside the provider, because it reads and moves the store's index.
 */
function SwipePager({ page, route, openingIndex }: SwipePagerProps) {
  const pageState = useSwipeState();
  const { currentIndex, totalLength, isSwipeDisabled, setIndex, setLength, loadNext, loadPrevious } =
    useSwipeNavigationActions();
  const dataSource = page.getDataSourceConfig?.(route, pageState);
  const [{ data, hasNextPage, isFetchingNextPage, fetchNextPage }, { list }] = useInfiniteDataSource({
    dataSource,
    filterParams: page.getFilterParams?.(route),
    enabled: Object.keys(dataSource ?? {}).length > 0,
    staleTime: listLife,
  });
  const nearPages = useNearPages(currentIndex);
  // Starting at the opening index keeps the opening item from being reported as a change.
  const previousIndex = useRef(openingIndex);
  const loaded = list?.length ?? 0;

  // The store already starts there; this moves it when a later render gives another opening index.
  useEffect(() => setIndex(openingIndex), [openingIndex, setIndex]);
  useEffect(() => {
    // While no items are there, the store keeps its length. At first that is 0, which blocks
    // flings to the next item.
    if (loaded > 0) setLength(loaded);
  }, [loaded, setLength]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a fetch that failed waits for the shopper's next step
  useEffect(() => {
    // With 10 items loaded this holds from index 4 on, when five are left after the current one.
    const runsOut = loaded > 0 && currentIndex >= loaded - reserve - 1;
    // An opening index beyond the list, such as 12 with 10 loaded, keeps fetching: each new
    // portion changes the page count, which runs this effect again.
    if (hasNextPage && !isFetchingNextPage && (runsOut || openingIndex > loaded)) void fetchNextPage();
  }, [data?.pages.length, currentIndex, openingIndex]);

  const currentItem = list?.[currentIndex];
  const { onItemChange, prepareItem } = page;
  useEffect(() => {
    const before = previousIndex.current;
    // The effect also runs when the list arrives or the item changes; an unchanged index must not
    // be reported twice.
    if (!loaded || currentIndex === before) return;
    previousIndex.current = currentIndex;
    // The direction is that of the finger: going from index 3 to 4 is "left".
    onItemChange?.({ index: currentIndex, currentItem, direction: currentIndex > before ? 'left' : 'right' });
  }, [loaded, currentIndex, currentItem, onItemChange]);

  const next = list?.[currentIndex + 1];
  const previous = list?.[currentIndex - 1];
  // At either end of the loaded list one neighbour is undefined and is skipped.
  useEffect(() => {
    for (const item of [next, previous]) if (item) prepareItem?.(item);
  }, [next, previous, prepareItem]);

  const Item = page.renderInitialItem;
  const drawItem = (index: number) => {
    // Drawn from the route even once the list is there, so the opening page keeps the same props
    // when its item arrives.
    if (index === openingIndex) return <Item route={route} />;
    const item = list?.[index];
    return item ? <Item route={route} currentItem={item} index={index} /> : null;
  };
  // The index as key keeps a page's state while it stays among the near ones; the others are
  // mounted but hidden.
  return (
    <GestureWrapper
      currentIndex={currentIndex}
      totalLength={totalLength}
      isSwipeDisabled={isSwipeDisabled}
      onSwipeLeft={loadNext}
      onSwipeRight={loadPrevious}
    >
      {nearPages.map((index) => (
        <SwipedPage key={index} isShown={index === currentIndex}>
          {drawItem(index)}
        </SwipedPage>
      ))}
    </GestureWrapper>
  );
}
