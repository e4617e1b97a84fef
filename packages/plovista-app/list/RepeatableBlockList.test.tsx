/*
 * Draws a page with one repeatable block and checks what appears and which pages are asked for. A
 * request waits in `calls` until `answer` or `fail` settles the newest one, so a test decides when
 * a load ends and what it brings. The item view writes its index, data and column count into one
 * text, which `shown` reads back. The timers are faked, so time moves by hand.
 */
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { registerViews, renderPage } from '../testing/page';
import type { BlockViewProps } from '../types';

interface Call {
  page?: number;
  filterParams?: unknown;
  resolve: (items: unknown) => void;
  reject: (error: unknown) => void;
}

let calls: Call[] = [];
/** What the views of the items were drawn with, one after another. */
let drawn: unknown[] = [];

class Shop {
  getData(_: unknown, { page, filterParams }: Pick<Call, 'page' | 'filterParams'>) {
    // Looks `calls` up at the time of the request, so the new array from `beforeEach` is the one
    // that fills, though the class is registered once.
    return new Promise((resolve, reject) => calls.push({ page, filterParams, resolve, reject }));
  }
}

dataStore.registerDataSourceClass('Shop', Shop);
dataSourceConfig.registerDataSource('shop', { source: 'Shop' });

registerViews({
  'test/product': ({
    attributes,
    blockData,
    blocksViewItemIndex,
  }: BlockViewProps<{ numColumns?: number }>) => {
    // Noted before the throw and on each render, so a needless second drawing of an item shows up
    // as a repeated entry.
    drawn.push(blockData);
    if (blockData === 'broken') throw new Error('This can not be drawn');
    return <Text>{`${blocksViewItemIndex}: ${JSON.stringify(blockData)} of ${attributes.numColumns}`}</Text>;
  },
  'plovista/error-block': ({
    attributes,
  }: BlockViewProps<{ error?: { message: string }; emptyText: string; onErrorRetry?: () => void }>) => (
    <Text onPress={attributes.onErrorRetry}>{attributes.error?.message ?? attributes.emptyText}</Text>
  ),
});

/** Lets the list ask, and then answers what it asked last. */
async function answer(items: unknown) {
  // The empty act lets effects run, so that the request is in `calls` before the newest one is
  // looked up. Otherwise `at(-1)` could find an older request or none.
  await act(async () => {});
  await act(async () => calls.at(-1)?.resolve(items));
}
async function fail(error: Error) {
  await act(async () => {});
  await act(async () => calls.at(-1)?.reject(error));
}
const asked = () => calls.map(({ page }) => page);
const list = () => screen.UNSAFE_getByType(FlatList);
/**
 * Takes the texts that start with an index and cuts off the column count: `0: "a" of 1` becomes
 * `0: "a"`. A record drawn without an index is not found.
 */
const shown = () => screen.queryAllByText(/^\d+: /).map((item) => item.props.children.replace(/ of .*/, ''));

function renderList(
  attributes: UnknownRecord = {},
  source: UnknownRecord = {},
  currentAction?: ActionRecord,
) {
  const dataSource = { source: 'shop', repeatable: 'Yes', ...source };
  const block = { name: 'test/product', clientId: 'products', attributes: { dataSource, ...attributes } };
  return renderPage([block], { currentAction });
}

/** Scrolls to the end, which lists report several times, and waits until the next page has been asked for. */
async function reachEnd() {
  // Both reports come in one go, and still have to lead to a single further page.
  await act(async () => {
    list().props.onEndReached();
    list().props.onEndReached();
  });
  await act(async () => jest.advanceTimersByTime(700));
}

beforeEach(() => {
  calls = [];
  drawn = [];
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

it('leaves out an item that can not be drawn', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  renderList();
  await answer(['a', 'broken', 'c']);
  // `c` keeps its index 2: the broken item leaves a gap and does not move the ones after it.
  expect(shown()).toEqual(['0: "a"', '2: "c"']);
  logged.mockRestore();
});

it('appends page after page until one is empty', async () => {
  renderList({ hasPages: true });
  await answer(['a', 'b']);
  await reachEnd();
  await answer(['c']);
  expect(shown()).toEqual(['0: "a"', '1: "b"', '2: "c"']);
  await reachEnd();
  await answer([]);
  // The empty page 3 has set `hasMorePage` to false, so this scroll must not ask for page 4.
  await reachEnd();
  expect(asked()).toEqual([1, 2, 3]);
  expect(shown()).toHaveLength(3);
});

it('draws an item once, however many pages follow', async () => {
  renderList({ hasPages: true });
  await answer(['a', 'b']);
  await reachEnd();
  await answer(['c']);
  expect(drawn).toEqual(['a', 'b', 'c']);
});

it('goes past pages from which everything was taken out', async () => {
  renderList({ hasPages: true }, { attributes: { mapping: { items: 'products.edges' } } });
  // The mapping ends in `edges`, so `announcesMore` looks beside it, at `products.pageInfo`, to
  // learn whether more follows.
  const page = (edges: unknown[], hasNextPage = true) => ({ products: { edges, pageInfo: { hasNextPage } } });
  await answer(page([]));
  expect(screen.queryByText('No items')).toBeNull();
  await answer(page(['a']));
  expect(shown()).toEqual(['0: "a"']);
  await reachEnd();
  await answer(page([]));
  await answer(page(['b']));
  expect(shown()).toEqual(['0: "a"', '1: "b"']);
  await reachEnd();
  await answer(page([], false));
  // Pages 2 and 4 follow an empty page without a scroll, 3 and 5 follow a scroll. The empty page 5
  // announces nothing more, which ends the row.
  expect(asked()).toEqual([1, 2, 3, 4, 5]);
});

it('gives up on a shop that promises ever more pages with nothing in them, until it is asked something else', async () => {
  const mapping = { items: 'products.edges' };
  const attributes = { mapping, allowFilters: true, filterVars: { pageState: ['sort'] } };
  const { page } = renderList({ hasPages: true }, { attributes });
  const bare = { products: { edges: [], pageInfo: { hasNextPage: true } } };
  // Ten answers reach a request of their own. The other five settle the tenth again, without
  // effect, because no eleventh is asked for.
  for (let times = 0; times < 15; times++) await answer(bare);
  expect(asked()).toHaveLength(10);
  // A new filter goes back to page 1, whose answer resets the count of bare pages, so page 2
  // follows again.
  await act(async () => page().setPageStateVar('sort', 'price'));
  await answer(bare);
  expect(asked().slice(10)).toEqual([1, 2]);
});

it.each([
  ['the block has no pages', {}, undefined],
  ['the opening action forbids it', { hasPages: true }, { params: { pageData: { hasPages: false } } }],
])('asks for no second page when %s', async (_, attributes, currentAction) => {
  renderList(attributes, {}, currentAction);
  await answer(['a']);
  await reachEnd();
  expect(asked()).toEqual([1]);
});

it('shows nothing twice when it loads again as the screen gains focus', async () => {
  const listeners: Record<string, () => void> = {};
  const navigation = {
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => {};
    },
  };
  const block = {
    name: 'test/product',
    attributes: {
      hasPages: true,
      dataSource: { source: 'shop', repeatable: 'Yes', attributes: { reloadOnFocus: true } },
    },
  };
  renderPage([block], { navigation });
  await answer(['a']);
  await reachEnd();
  await answer(['b']);
  const before = calls.length;
  act(() => listeners.blur?.());
  await act(async () => listeners.focus?.());
  // The list stands at page 2, so that page is asked for again. Its items start at place 1: the
  // new answer keeps `a` and puts `b` and `c` where the former `b` was.
  expect(asked().slice(before)).toEqual([2]);
  await answer(['b', 'c']);
  expect(shown()).toEqual(['0: "a"', '1: "b"', '2: "c"']);
});

it('keeps what it shows when a further page fails, until a load succeeds', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { page } = renderList({ hasPages: true }, { dependencies: { pageState: ['retry'] } });
  await answer(['a']);
  await reachEnd();
  await fail(new Error('The shop is closed'));
  expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
  expect(shown()).toEqual(['0: "a"']);
  await reachEnd();
  expect(asked()).toEqual([1, 2]);
  // `retry` is watched but is part of no parameter, so this is no new question: the source is
  // asked again and `a` stays.
  act(() => page().setPageStateVar('retry', 1));
  await answer(['b']);
  expect(shown()).toEqual(['0: "a"', '1: "b"']);
});

it('offers to try again when a page could not be loaded', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  renderList({ hasPages: true });
  await fail(new Error('offline {{1}}'));
  await act(async () => fireEvent.press(screen.getByText('offline {{1}}')));
  // The old error is still in the list's state here. It is hidden because `isRetrying` is true
  // while the new request has no error.
  expect(screen.queryByText(/offline/)).toBeNull();
  await answer(['a']);
  await reachEnd();
  // With `a` on the screen, the failure shows in the footer and not in place of the list, so
  // another button offers the retry.
  await fail(new Error('offline'));
  await act(async () => fireEvent.press(screen.getByText('RETRY')));
  await answer(['b']);
  expect(asked()).toEqual([1, 1, 2, 2]);
  expect(shown()).toEqual(['0: "a"', '1: "b"']);
});

// Each inner array holds the arguments of one run, so the first run answers `[]`. The empty string
// and null become `[]` too, through `data || []`.
it.each([[[]], [''], [null]])('shows the empty view for the answer %p', async (nothing) => {
  renderList({ __plovistaAttributes: { emptyViewAttribute: { message: 'No shirts' } } });
  expect(screen.queryByText('No shirts')).toBeNull();
  await answer(nothing);
  expect(screen.getByText('No shirts')).toBeOnTheScreen();
});

it('is empty, and has not failed, while there is nothing to ask for', async () => {
  // `typed` starts unset, so the required parameter has no value. The ParamsError that results is
  // taken as an answer without items.
  const source = {
    paramsValidations: { required: true },
    dependencies: { pageState: ['typed'] },
    attributes: { params: '{{pageState.typed}}' },
  };
  const { page } = renderList({}, source);
  const type = (typed: string) => act(async () => page().setPageStateVar('typed', typed));
  await act(async () => {});
  expect(screen.getByText('No items')).toBeOnTheScreen();
  await type('linen');
  await answer(['a']);
  expect(shown()).toEqual(['0: "a"']);
  await type('');
  expect(screen.getByText('No items')).toBeOnTheScreen();
  expect(calls).toHaveLength(1);
});

it('starts anew from page 1 when a filter of the page changes', async () => {
  const attributes = { allowFilters: true, filterVars: { pageState: ['sort'] } };
  const { page } = renderList({ hasPages: true }, { attributes });
  await answer(['a']);
  await reachEnd();
  await answer(['b']);
  // `other` is not among the `filterVars`, so it must not start a load.
  act(() => page().setPageStateVar('other', 1));
  expect(calls).toHaveLength(2);
  await act(async () => page().setPageStateVar('sort', 'price'));
  expect(shown()).toEqual([]);
  expect(calls.at(-1)).toMatchObject({ page: 1, filterParams: { sort: 'price' } });
  await answer(['c']);
  expect(shown()).toEqual(['0: "c"']);
});

it('starts anew from page 1 when the page asks for something else', async () => {
  const { page } = renderList(
    { hasPages: true },
    {
      attributes: { params: { search: '{{pageState.search}}' } },
      dependencies: { pageState: ['search'] },
    },
  );
  await answer(['shirt']);
  await reachEnd();
  await answer(['shirt 2']);
  // The resolved parameter changes while the list stands at page 2, so the list is emptied and
  // goes back to page 1. Otherwise page 2 of the socks would land below the shirts.
  await act(async () => page().setPageStateVar('search', 'socks'));
  expect(calls.at(-1)?.page).toBe(1);
  await answer(['socks']);
  expect(shown()).toEqual(['0: "socks"']);
});

it('keeps its items when the same filters are chosen again', async () => {
  const attributes = { allowFilters: true, filterVars: { pageState: ['filter'] } };
  const { page } = renderList({}, { attributes });
  // Builds a new object with equal content each time, so the filters have to be compared by value.
  // Compared by identity, the second choice would empty the list.
  const choose = () => act(async () => page().setPageStateVar('filter', { size: ['M'] }));
  await choose();
  await answer(['a']);
  await choose();
  expect(shown()).toEqual(['0: "a"']);
});

it('draws a single record once', async () => {
  renderList({ viewSingle: true });
  await answer({ id: 1 });
  // `viewSingle` hands the whole record to one item, without an index and with the block's column
  // count left unset, hence the two undefined.
  expect(screen.getByText('undefined: {"id":1} of undefined')).toBeOnTheScreen();
});

// The last two values are the columns of the FlatList and the number told to the item views. They
// differ in a horizontal list, which gets 1 while its views hear the block's 4; the page's 3 is
// ignored.
it.each([
  ['the page', { numColumnsPageStateKey: 'columns', numColumnsDefault: 2 }, 3, 3],
  ['the default', { numColumnsPageStateKey: 'unset', numColumnsDefault: 2, numColumns: 4 }, 2, 2],
  ['the block, in one line', { horizontal: true, numColumnsPageStateKey: 'columns', numColumns: 4 }, 1, 4],
])('takes the number of columns from %s', async (_, attributes, columns, told) => {
  const { page } = renderList(attributes);
  await answer(['a', 'b']);
  act(() => page().setPageStateVar('columns', 3));
  expect(list().props.numColumns).toBe(columns);
  expect(screen.getByText(`1: "b" of ${told}`)).toBeOnTheScreen();
});

it('lays items out in two columns, every fifth across both', async () => {
  renderList({ dynamicColumn: 'true', hasPages: true });
  await answer(['a', 'b', 'c', 'd', 'e', 'f', 'g']);
  const { overrideItemLayout, onEndReached } = screen.UNSAFE_getByType(FlashList).props;
  // FlashList reads the span from the object that it passes in. Places 0 and 5 span both columns,
  // while 1, 4 and 6 take one.
  const spans = [0, 1, 4, 5, 6].map((index) => {
    const layout: { span?: number } = {};
    overrideItemLayout?.(layout, undefined, index, 2);
    return layout.span;
  });
  expect(spans).toEqual([2, 1, 1, 2, 1]);
  await act(async () => onEndReached?.());
  expect(asked()).toEqual([1, 2]);
});

it('publishes what the source answered to the rest of the page', async () => {
  const { page } = renderList({}, { attributes: { pageStateName: 'products' } });
  await answer(['a']);
  expect(page().dataSourceResponse).toEqual({ products: ['a'] });
});
