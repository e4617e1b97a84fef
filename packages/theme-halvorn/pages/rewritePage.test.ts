/*
 * Checks `rewritePage` by the page it returns and, for the bag's date, by the actions it
 * dispatches. The tests reach it through the `rewrite` helper, which also makes sure that the page
 * handed in stays as it was. The project id, the clock and the stored cart are set inside the
 * tests that need them, and the first two are put back at the end.
 */
import { dispatched } from '@plovista/app/testing/actions';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { InAppPageRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { rewritePage } from './rewritePage';

const block = { name: 'plovista/heading' };
const names = (page?: { blocks?: { name: string }[] }) => page?.blocks?.map(({ name }) => name);
const rewrite = (pageId: string, more: InAppPageRecord = {}) => {
  const page = { blocks: [block], attributes: { backgroundColor: 'white' }, ...more };
  const before = structuredClone(page);
  const result = rewritePage(page, { pageId });
  // The rewrites must build new objects, as the same `block` is used from test to test and a
  // change to it would carry over.
  expect(page).toEqual(before);
  return result;
};

test('the home page gets the theme’s own blocks around what the backend and plug-ins put there', () => {
  const page = rewrite('aRryZlhDJX', { stickyFooter: { blocks: [block] } });
  expect(names(page)).toEqual(['halvorn/pincode', block.name, 'halvorn/sizora-api']);
  expect(names(page.stickyFooter)).toEqual([block.name, 'halvorn/sizora-api']);
  expect(page.attributes).toEqual({
    backgroundColor: 'white',
    insideSafeAreaView: true,
    enableSafeAreaTopInset: true,
  });
  expect(names(rewrite('aRryZlhDJX').stickyFooter)).toEqual(['halvorn/sizora-api']);
  expect(rewrite('aRryZlhDJX', { blocks: undefined }).blocks).toBeUndefined();
});

test.each([
  ['tab-menu', { blocks: [block], isOld: true }, [block.name, 'halvorn/header']],
  ['tab-menu', undefined, ['halvorn/header']],
  ['alterationsexchangesrefunds', undefined, ['halvorn/sticky-header']],
])('the page %s with the header %o gets one of the theme', (pageId, stickyHeader, expected) => {
  const page = rewrite(pageId, { stickyHeader });
  expect(names(page.stickyHeader)).toEqual(expected);
  // The `isOld` of the first case is gone because the header is built anew and takes over only the
  // former blocks.
  expect(Object.keys(page.stickyHeader ?? {})).toEqual(['blocks']);
  expect(page.attributes?.headerShown).toBe(false);
});

test('only the staging project has its home page, and its menu, under other names', () => {
  expect([names(rewrite('home')), rewrite('shoppage').stickyHeader]).toEqual([[block.name], undefined]);
  const project = jest.requireActual('@plovista/core/config/project');
  jest.spyOn(project, 'getProjectId').mockReturnValue(shop.staging.projectId);
  expect(names(rewrite('home'))).toHaveLength(3);
  expect(names(rewrite('shoppage').stickyHeader)).toEqual(['halvorn/header']);
  // The staging table has no entry for the live id, so the page comes back without the theme's
  // blocks.
  expect(names(rewrite('aRryZlhDJX'))).toEqual([block.name]);
  jest.restoreAllMocks();
});

test('a bag is dated once a day, and none is opened for that', () => {
  // Months count from zero, so this is half past eleven at night on 9 March, local time. The
  // expected date is that local day.
  jest.useFakeTimers({ now: new Date(2026, 2, 9, 23, 30) });
  rewrite('cloth');
  expect(dispatched).toEqual([]);
  storeAnyway({ shopifyCart: { id: 'cart' } });
  // The second page comes before the shop's answer.
  rewrite('cloth');
  rewrite('cloth');
  const cartCustomAttributes = [{ key: '_date', value: '2026-03-09' }];
  expect(dispatched).toEqual([{ action: 'UPDATE_CART_CUSTOM_ATTRIBUTES', params: { cartCustomAttributes } }]);
  // Once the cart itself carries today's `_date`, another page sends nothing more.
  storeAnyway({ shopifyCart: { id: 'cart', attributes: cartCustomAttributes } });
  rewrite('cloth');
  expect(dispatched).toHaveLength(1);
  jest.useRealTimers();
});
