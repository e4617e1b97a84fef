/*
 * Draws whole page descriptions with `renderPage` and checks what comes out: the form of the page,
 * its stretches, fixed strips, data, scrolling, safe area and refreshes. Small views registered
 * under `test/` names print what the page hands to its blocks, so most checks read plain text.
 * Nothing is laid out in a test, so reaching the end, pulling down and coming into view are set
 * off by calling the list's props by hand. `show` draws the same page again with another
 * description, which is how the tests tell kept state from state that starts anew.
 */
import { useDataSource } from '@plovista/core/dataSources/useDataSource';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { focusManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Animated, FlatList, Platform, Pressable, ScrollView, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { TopBarHandler } from '../blocks/handlers';
import { registerViews, renderPage } from '../testing/page';
import type { BlockViewProps } from '../types';
import { useScrollToBlock, ViewableItemContext } from './listContexts';
import { useScrollValueY } from './scrollValue';

// Each view gives away one thing that a page passes on: an id, the block data, the visible items,
// the scroll offset or the jump to a block. The page break draws nothing, so it never turns up
// among the texts.
registerViews({
  'test/text': ({ clientId }: BlockViewProps) => <Text>{clientId}</Text>,
  'test/data': ({ blockData }: BlockViewProps) => <Text>{JSON.stringify(blockData)}</Text>,
  'plovista/page-break': () => null,
  'test/top-bar': TopBarHandler,
  'test/on-screen': function OnScreen() {
    // The context starts as an empty record outside a page, and `map` would fail on that, hence
    // the check for an array.
    const items = useContext(ViewableItemContext);
    return <Text>Seen: {Array.isArray(items) && items.map(({ item }) => item.clientId).join()}</Text>;
  },
  'test/follows-scroll': function FollowsScroll() {
    // The offset serves as an opacity because a test can read a style. It has to stay between 0
    // and 1 for that.
    return <Animated.View testID="follower" style={{ opacity: useScrollValueY() }} />;
  },
  'test/jump': function Jump({ attributes }: BlockViewProps<{ to: string }>) {
    // `animated` is left out here, so the calls expected below also show that a jump is animated
    // by default.
    const { scrollToClientId } = useScrollToBlock();
    return (
      <Pressable onPress={() => scrollToClientId(attributes.to, { viewPosition: 0.5 })}>
        <Text>Jump</Text>
      </Pressable>
    );
  },
});

const text = (clientId: string): BlockRecord => ({ name: 'test/text', clientId });
/**
 * The threshold of 2 is what the list must later carry as `onEndReachedThreshold`.
 */
const pageBreak: BlockRecord = { name: 'plovista/page-break', attributes: { scrollThreshold: 2 } };
/**
 * Looked up at each call, so that the props are those of the latest render. It throws unless there
 * is exactly one list.
 */
const list = () => screen.UNSAFE_getByType(FlatList);
/**
 * Matches single capital letters, which leaves out texts such as "Jump" or a price. The ids come
 * in the order in which they are drawn, and the query throws if there are none.
 */
const shown = () => screen.getAllByText(/^[A-Z]$/).map((element) => element.props.children);

// A count of exactly 1 is what keeps a page from being a list by default, so no blocks at all
// still give one. `ignoreScrollView` turns a single block back into a list.
it.each<[string, number, InAppPageRecord['attributes'], 'list' | 'scroll' | 'plain']>([
  ['several blocks', 3, undefined, 'list'],
  ['several blocks that are no list', 3, { renderType: 'normal' }, 'plain'],
  ['several blocks in a scroll view', 3, { renderType: 'normal', renderInScroll: true }, 'scroll'],
  ['one block', 1, {}, 'plain'],
  ['one block that ignores the scroll view', 1, { ignoreScrollView: true }, 'list'],
  ['no blocks', 0, {}, 'list'],
])('draws %s in the right form', (_, count, attributes, form) => {
  renderPage({ blocks: ['A', 'B', 'C'].slice(0, count).map(text), attributes });
  expect(screen.UNSAFE_queryAllByType(FlatList)).toHaveLength(form === 'list' ? 1 : 0);
  // A FlatList draws a ScrollView of its own, so the list form counts one here just like the
  // scroll form.
  expect(screen.UNSAFE_queryAllByType(ScrollView)).toHaveLength(form === 'plain' ? 0 : 1);
  expect(screen.queryAllByText(/^[A-C]$/)).toHaveLength(count);
});

it('shows a long page stretch by stretch, and anew when other blocks come', () => {
  // A function, so that each call gives a new array with the same content. The breaks part it into
  // A, then B and C, then D.
  const blocks = () => [text('A'), pageBreak, text('B'), text('C'), pageBreak, text('D')];
  const { show } = renderPage(blocks());
  expect(shown()).toEqual(['A']);
  expect(list().props.onEndReachedThreshold).toBe(2);

  act(() => list().props.onEndReached());
  expect(shown()).toEqual(['A', 'B', 'C']);
  // An equal page in a new array must not throw the shopper back to the first stretch.
  show({ blocks: blocks() });
  expect(shown()).toEqual(['A', 'B', 'C']);

  // The first call brings D, the last stretch. The second finds nothing more and must change
  // nothing.
  act(() => list().props.onEndReached());
  act(() => list().props.onEndReached());
  expect(shown()).toEqual(['A', 'B', 'C', 'D']);

  show({ blocks: [text('X'), pageBreak, text('Y')] });
  expect(shown()).toEqual(['X']);
});

it('shows all blocks at once where there is no list', () => {
  renderPage({ blocks: [text('A'), pageBreak, text('B')], attributes: { renderType: 'normal' } });
  expect(shown()).toEqual(['A', 'B']);
});

it('keeps header and footer in place, and prefers the older form of the footer', () => {
  const page = {
    blocks: [text('B')],
    stickyHeader: { blocks: [text('A')] },
    stickyFooter: { blocks: [text('C')] },
  };
  // The empty attributes matter: without any, the defaults would give the root `flex: 1` too, and
  // the check would not show that the footer brings it.
  const { show } = renderPage({ ...page, clientId: 'root', attributes: {} });
  expect(shown()).toEqual(['A', 'B', 'C']);
  expect(screen.getByTestId('root')).toHaveStyle({ flex: 1 });
  show({ ...page, fixedFooter: text('F') });
  expect(shown()).toEqual(['A', 'B', 'F']);
});

it("gives blocks the page's data, or the data it was handed", () => {
  const page = { blocks: [{ name: 'test/data' }] };
  const { page: state, show } = renderPage(page, { blockData: 1 });
  expect(screen.getByText('1')).toBeOnTheScreen();
  act(() => state().setBlockData(2));
  expect(screen.getByText('2')).toBeOnTheScreen();
  // The page state still holds 2, so seeing 3 proves that the data handed in goes first.
  show(page, { customBlockData: 3 });
  expect(screen.getByText('3')).toBeOnTheScreen();
});

it('tells blocks and page about scrolling and about what is on screen', () => {
  // On a phone the offset moves on the native side, which a test does not have.
  const platform = jest.replaceProperty(Platform, 'OS', 'web');
  const handleScroll = jest.fn();
  const onScroll = jest.fn();
  const blocks = [text('A'), { name: 'test/follows-scroll' }, { name: 'test/on-screen' }];
  // The list chooses the native or the JavaScript side once, when it is first drawn, so the
  // platform has to be replaced before this.
  renderPage({ blocks, events: { onScroll } }, { handleScroll, blockData: { a: 1 } });

  const nativeEvent = {
    contentOffset: { y: 0.5 },
    contentSize: { height: 900 },
    layoutMeasurement: { height: 300 },
  };
  fireEvent.scroll(list(), { nativeEvent });
  expect(handleScroll).toHaveBeenCalledWith(expect.objectContaining({ nativeEvent }));
  expect(onScroll).toHaveBeenCalledWith(expect.anything(), { pageState: { blocks }, blockData: { a: 1 } });
  expect(screen.getByTestId('follower')).toHaveStyle({ opacity: 0.5 });

  // Reports A as visible by hand. The text changes only if the report travels through the page's
  // provider to the block's context.
  act(() => list().props.onViewableItemsChanged({ viewableItems: [{ item: blocks[0] }], changed: [] }));
  expect(screen.getByText('Seen: A')).toBeOnTheScreen();
  platform.restore();
});

// With insets of 40 and 20, the top is padded only if the page asks for it and no top bar is
// visible, and the bottom only outside a tab screen.
it.each([
  ['stack', { insideSafeAreaView: true }, { paddingTop: 0, paddingBottom: 20 }],
  [
    'stack',
    { insideSafeAreaView: true, enableSafeAreaTopInset: true },
    { paddingTop: 40, paddingBottom: 20 },
  ],
  ['tab', { insideSafeAreaView: true }, { paddingTop: 0, paddingBottom: 0 }],
  [
    'stack',
    { insideSafeAreaView: true, enableSafeAreaTopInset: true, showsTopBar: true },
    { paddingTop: 0, paddingBottom: 20 },
  ],
])('keeps clear of the edges of the phone on a %s screen with %j', (type, attributes, padding) => {
  const insets = { top: 40, bottom: 20, left: 0, right: 0 };
  // `showsTopBar` is read by this test alone: its presence makes the top bar block visible.
  const topBar = { name: 'test/top-bar', attributes: { isVisible: 'showsTopBar' in attributes } };
  renderPage(
    { blocks: [text('A'), topBar], clientId: 'root', attributes },
    {
      navigation: { getState: () => ({ type }) },
      wrapper: ({ children }) => (
        <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
      ),
    },
  );
  // Two steps up from the root stands the view that the safe area wrapper pads.
  expect(screen.getByTestId('root').parent?.parent).toHaveStyle(padding);
});

it('builds the list anew for another number of columns', () => {
  const page = (numColumns: number) => ({ blocks: [text('A'), text('B')], attributes: { numColumns } });
  // The list key stays the same, so the number of columns alone must force a new list. A FlatList
  // throws if its columns change while it is mounted.
  const { show } = renderPage(page(1), { blockListKey: 'key' });
  show(page(2));
  expect(list().props.numColumns).toBe(2);
  expect(shown()).toEqual(['A', 'B']);
});

it('reads anew what its blocks show when it is pulled down, and when the shopper was away for long', async () => {
  // `getData` reads this variable at each call, so a new price shows up only once the data is read
  // again.
  let price = 100;
  class Shop {
    getData = async () => price;
  }
  dataStore.registerDataSourceClass('Shop', Shop);
  dataSourceConfig.registerDataSource('shop', { source: 'Shop' });
  registerViews({
    'test/price': function Price() {
      const [{ data }] = useDataSource({ dataSource: { source: 'shop' } });
      return <Text>{JSON.stringify(data)}</Text>;
    },
  });
  const onRefresh = jest.fn();
  // The second block makes the page a list. With the price alone it would be plain and have
  // nothing to pull.
  renderPage([{ name: 'test/price' }, text('A')], { onRefresh });
  await screen.findByText('100');
  price = 120;
  act(() => list().props.onRefresh());
  await screen.findByText('120');
  expect(onRefresh).toHaveBeenCalledTimes(1);

  const now = jest.spyOn(Date, 'now');
  // The clock moves while the app is out of focus. Each call starts from the time the last one
  // set, so after 1 and 10 minutes it stands 11 ahead.
  const leaveFor = (minutes: number) => {
    focusManager.setFocused(false);
    now.mockReturnValue(Date.now() + minutes * 60_000);
    return act(async () => focusManager.setFocused(true));
  };
  price = 140;
  await leaveFor(1);
  // One minute away is too short: the old price still shows, although the shop already says 140.
  screen.getByText('120');
  await leaveFor(10);
  now.mockRestore();
  await screen.findByText('140');
});

describe('scrolling to a block', () => {
  const scrollToIndex = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockImplementation(() => {});
  // Clears the recorded calls but keeps the replacement, so the real method doesn't run in these
  // tests.
  beforeEach(() => scrollToIndex.mockClear());
  const jump = (to: string): BlockRecord => ({ name: 'test/jump', attributes: { to } });
  // The list knows the row R, not the block inside it, so a jump to the inner block must aim at
  // the index of R.
  const row = (inner: BlockRecord) => ({ ...text('R'), innerBlocks: [inner] });

  // Page breaks count as places: in the last case A is 0, the breaks are 1 and 2, and B is 3.
  it.each([
    ['in the list', [text('A'), text('B')], 'B', 1],
    ['inside another block', [text('A'), row(text('B'))], 'B', 1],
    ['in a stretch that does not show yet', [text('A'), pageBreak, pageBreak, text('B'), text('C')], 'B', 3],
  ])('finds one %s', (_, blocks, to, index) => {
    // The button stands in the footer, where it is drawn at once and doesn't shift the indexes of
    // the list.
    renderPage({ blocks, stickyFooter: { blocks: [jump(to)] } });
    fireEvent.press(screen.getByText('Jump'));
    expect(scrollToIndex.mock.calls).toEqual([[{ index, viewPosition: 0.5, animated: true }]]);
  });

  it('does nothing for a block that the page does not have', () => {
    renderPage([text('A'), jump('Z')]);
    fireEvent.press(screen.getByText('Jump'));
    expect(scrollToIndex).not.toHaveBeenCalled();
  });

  it('tries again when the list has not measured the block, until that brings nothing more', () => {
    jest.useFakeTimers();
    renderPage([text('A'), text('B')]);
    const failure = { index: 1, highestMeasuredFrameIndex: 0, averageItemLength: 10 };
    // Every retry fails at once with the same measurements. Exactly one call may follow, as a
    // second could achieve no more, and the report for index 0 must add none.
    scrollToIndex.mockImplementation(() => list().props.onScrollToIndexFailed(failure));
    list().props.onScrollToIndexFailed(failure);
    list().props.onScrollToIndexFailed({ ...failure, index: 0 });
    jest.advanceTimersByTime(3000);
    expect(scrollToIndex.mock.calls).toEqual([[{ index: 1, viewPosition: 0, animated: true }]]);
    jest.useRealTimers();
  });
});
