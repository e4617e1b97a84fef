import { registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import { applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { ActionRecord, InAppPageRecord, PluginRecord, UnknownRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import { webPage } from '@plovista/platform/testing/webView';
import { readReviews } from '@plovista/shopify/hooks/products/readReviews';
import { PlovistaWebView } from '@plovista/ui/webview/PlovistaWebView';
import { act, screen } from '@testing-library/react-native';
import { CmRatingBadge } from './cm-commerce/CmRatingBadge';
import { cmCommerce, cmCommerceActions, cmCommercePages } from './cm-commerce/cmCommerce';
import { judgemeReviews } from './judgeme-reviews/judgemeReviews';
import { looxReviews } from './loox-reviews/looxReviews';
import { stampedReviews } from './stamped-reviews/stampedReviews';

registerViews({ 'plovista/webview': PlovistaWebView });

const plugins = new Map<string, PluginRecord>(
  [judgemeReviews, looxReviews, stampedReviews, cmCommerce].map((plugin) => [plugin.id, plugin]),
);

/** Only this plug-in is on. */
function activate(id: string, settings: UnknownRecord = {}): void {
  for (const hook of ['inapp-page-data-response', 'product-review-data', 'block-attributes'])
    defaultHooks.filters.delete(hook);
  const entry = { id, settings };
  plugins.get(id)?.activate(entry);
  appPluginStoreApi()
    .getState()
    .setPlugins({ [id]: entry });
}

const judgeme = (force: unknown, index: unknown, native?: string) => ({
  force_inject_judgeme_reviews_button_in_pdp: force,
  judgeme_reviews_button_in_pdp_block_index: index,
  show_judgeme_review_native: native,
});
const defaultPage = 'slot-before-description text slot-after-description widget-description';

test.each<[id: string, UnknownRecord, page: string, withReviews: string]>([
  ['judgeme-reviews', judgeme('1', '1', '1'), 'a b', 'a judgeme-reviews judgeme-newest-reviews b'],
  ['judgeme-reviews', judgeme('0', '0', '0'), 'a b', 'judgeme-reviews a b'],
  ['judgeme-reviews', judgeme('1', 0), 'a b', 'a b'],
  ['judgeme-reviews', judgeme(false, '1'), 'a b', 'a b'],
  ['loox-reviews', {}, defaultPage, defaultPage.replace('widget', 'loox-reviews widget')],
  ['loox-reviews', {}, 'a b', 'loox-reviews a b'],
  [
    'stamped-reviews',
    { enable_block_in_pdp: '1' },
    defaultPage,
    defaultPage.replace('text', 'stamped-reviews text'),
  ],
  ['stamped-reviews', { enable_block_in_pdp: '0' }, defaultPage, defaultPage],
  ['cm-commerce', {}, defaultPage, defaultPage.replace('widget', 'cm-commerce-reviews widget')],
  ['cm-commerce', {}, 'a b', 'a cm-commerce-reviews b'],
])('%s with %j shows its reviews once among "%s"', (id, settings, page, withReviews) => {
  activate(id, settings);
  let opened: InAppPageRecord = { blocks: page.split(' ').map((clientId) => ({ name: 'test', clientId })) };
  for (let times = 0; times < 2; times += 1)
    opened = applyFilters('inapp-page-data-response', opened, { pageId: 'productDetail' });
  expect(opened.blocks?.map(({ clientId }) => clientId).join(' ')).toBe(withReviews);
});

test.each<[id: string, UnknownRecord, average: unknown, count: unknown]>([
  [
    'judgeme-reviews',
    { judgeme_reviews_rating: '{"value":"4.5"}', judgeme_reviews_count: '12' },
    '4.5',
    '12',
  ],
  ['judgeme-reviews', { judgeme_reviews_rating: '{"value":0}' }, 'own', 'own'],
  ['judgeme-reviews', { judgeme_reviews_rating: 'five' }, '0', 'own'],
  ['judgeme-reviews', {}, '0', 'own'],
  ['loox-reviews', { loox_avg_rating: '4.2' }, '4.2', 'own'],
  ['loox-reviews', {}, '-1', 'own'],
  ['stamped-reviews', { stamped_reviews_average: '4.26', stamped_reviews_count: '3' }, '4.3', '3'],
])('%s reads %j as %j of %j', (id, fields, average_rating, reviews_count) => {
  activate(id);
  const metafields = Object.entries(fields).map(([name, value]) => [name, { value }]);
  const product = { node: { id: '1', ...Object.fromEntries(metafields) } };
  const own = { average_rating: 'own', reviews_count: 'own' };
  expect(readReviews(own, product)).toEqual({ average_rating, reviews_count });
});

test.each([
  ['3.4', '3'],
  ['3.5', '4'],
  ['0', undefined],
  ['offline', undefined],
])('an average of %s shows as %s stars', async (reviewAverage, stars) => {
  jest.spyOn(http, 'get').mockImplementation(async () => {
    if (reviewAverage === 'offline') throw new Error(reviewAverage);
    return { status: 200, headers: {}, data: { reviewAverage } as never };
  });
  renderBlock(CmRatingBadge, { blockData: { node: { id: 'gid://shopify/Product/7' } } });
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(screen.queryByText(/./)?.props.children).toBe(stars);
  expect(jest.mocked(http.get).mock.lastCall?.[0]).toMatch(/[?&]productId=7$/);
});

test('what others write of a product can load, and ask nothing of the app', async () => {
  const opened: ActionRecord[] = [];
  const handleAction = async (action: ActionRecord) => void opened.push(action);
  const productId = btoa('gid://shopify/Product/7');
  await cmCommerceActions.OPEN_CM_REVIEWS?.({ productId }, { handleAction });
  expect(opened).toMatchObject([{ pageId: 'CmCommerceReviewsList', pageData: { productId } }]);

  const { pageId = '', pageData } = opened[0] ?? {};
  const onAction = jest.fn(async () => undefined);
  renderPage(cmCommercePages[pageId] ?? {}, { blockData: pageData, onAction });
  expect(webPage.props.injectedJavaScript).toContain('productId=7"');
  webPage.say({ plovistaAction: { action: 'LOGOUT' } }, 'about:blank');
  expect(onAction).not.toHaveBeenCalled();
});
