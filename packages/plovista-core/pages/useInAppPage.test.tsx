import { act, renderHook } from '@testing-library/react-native';
import type { InAppPageRecord } from '../types';
import { inAppPageById, isHeldPage, lastPage } from './inAppPageById';
import { useInAppPage } from './useInAppPage';
import { useInAppPageTemplate } from './useInAppPageTemplate';

jest.mock('./inAppPageById');

interface Lookup {
  pageId: string;
  find: (page?: InAppPageRecord) => Promise<void>;
  fail: (error: unknown) => Promise<void>;
}

let lookups: Lookup[] = [];

beforeEach(() => {
  lookups = [];
  jest.mocked(inAppPageById).mockImplementation(
    (pageId) =>
      new Promise((resolve, reject) => {
        const find = (page?: InAppPageRecord) => act(async () => resolve(page));
        lookups.push({ pageId, find, fail: (error) => act(async () => reject(error)) });
      }),
  );
});

test('shows the page that was asked for last, and keeps it when a reload fails', async () => {
  const { result, rerender } = renderHook((props: { pageId: string }) => useInAppPage(props), {
    initialProps: { pageId: 'home' },
  });
  expect(result.current[0]).toEqual({ loading: true });
  rerender({ pageId: 'search' });
  await lookups[1]?.find({ title: 'Search' });
  await lookups[0]?.find({ title: 'Home' });
  const search = { inAppPage: { title: 'Search' }, response: { data: { title: 'Search' } } };
  expect(result.current[0]).toEqual({ loading: false, ...search });

  act(() => result.current[1]());
  expect(result.current[0]).toEqual({ loading: true, ...search });
  await lookups[2]?.fail('offline');
  expect(result.current[0]).toEqual({ loading: false, error: 'offline', ...search });
});

test('a page that the app holds is there at once, and is replaced only by another description', async () => {
  const before = { title: 'Shirt' };
  jest.mocked(lastPage).mockReturnValueOnce(before).mockReturnValueOnce(before);
  const [same, changed] = [0, 1].map(() => renderHook(() => useInAppPage({ pageId: 'product' })).result);
  // It is looked up anew, but nobody has asked for that.
  expect(same?.current).toEqual([{ loading: true, inAppPage: before }, expect.any(Function), false]);
  await lookups[0]?.find({ ...before });
  expect(same?.current[0].inAppPage).toBe(before);
  await lookups[1]?.find({ title: 'Tie' });
  expect(changed?.current[0]).toMatchObject({ loading: false, inAppPage: { title: 'Tie' } });
});

test('a reload draws only what has changed of a page that the app holds, and all of another', async () => {
  const describe = (title: string): InAppPageRecord => ({ title, blocks: [{ name: 'plovista/heading' }] });
  for (const isHeld of [true, false]) {
    jest.mocked(isHeldPage).mockReturnValue(isHeld);
    const { result } = renderHook(() => useInAppPage({ pageId: 'bag' }));
    await lookups.at(-1)?.find(describe('Bag'));
    const before = result.current[0].inAppPage;
    act(() => result.current[1]());
    expect(result.current[2]).toBe(true);
    await lookups.at(-1)?.find(describe('Your bag'));
    const after = result.current[0].inAppPage;
    expect(after).toEqual(describe('Your bag'));
    expect(after?.blocks === before?.blocks).toBe(isHeld);
  }
});

test('an action that brings its page needs no lookup', () => {
  const action = { inAppPage: { title: 'Web' } };
  const { result } = renderHook(() => useInAppPage({ pageId: 'OPEN_IN_WEBVIEW', action }));
  expect(result.current[0]).toMatchObject({ loading: false, inAppPage: { title: 'Web' } });
  expect(lookups).toHaveLength(0);
});

describe('page types', () => {
  const blocks = [{ name: 'plovista/heading' }];
  const page: InAppPageRecord = {
    id: 'cart',
    blocks,
    pageTypes: [
      { condition: '{{ !blockData }}', pageSource: 'pageVariants', type: 'bare' },
      { condition: '{{ blockData.length === 0 }} ', pageSource: 'pageVariants', type: 'never' },
      { condition: '<%= blockData.length === 0 %>', pageSource: 'pageVariants', type: 'empty' },
      { condition: '{{ blockData === "gone" }}', pageId: 'CartNotFound' },
    ],
    pageVariants: {
      bare: { blocks: [] },
      never: { title: 'never', blocks },
      empty: { title: 'empty', blocks },
    },
  };

  const renderPage = (blockData: unknown) =>
    renderHook((props: { inAppPage: InAppPageRecord; blockData: unknown }) => useInAppPageTemplate(props), {
      initialProps: { inAppPage: page, blockData },
    });

  test.each<[string, unknown, unknown]>([
    ['the first variant whose condition holds, as a text too', [], page.pageVariants?.empty],
    ['the page where no condition holds', ['shirt'], page],
    ['the page where the variant has no blocks', undefined, page],
  ])('show %s', (_name, blockData, shown) => {
    const { result } = renderPage(blockData);
    expect(result.current).toEqual([shown, false]);
  });

  test('another page is looked up; a failed lookup leaves the page', async () => {
    const error = jest.spyOn(console, 'error').mockImplementation(() => {});
    const found = renderPage('gone');
    expect(found.result.current).toEqual([page, true]);
    await lookups[0]?.find({ title: 'Not found', blocks });
    expect(found.result.current).toEqual([{ title: 'Not found', blocks }, false]);

    // The same page loaded anew keeps its replacement until the types are evaluated.
    found.rerender({ inAppPage: { ...page }, blockData: 'gone' });
    expect(found.result.current).toEqual([{ title: 'Not found', blocks }, false]);

    const failed = renderPage('gone');
    await lookups[2]?.fail('offline');
    expect(failed.result.current).toEqual([page, false]);
    error.mockRestore();
  });
});
