/*
 * Draws extension blocks with settings that are spoilt in one place at a time, and prints what
 * goes wrong. Each block is first drawn with its base settings, then once for every pairing of a
 * path in them with a wild value. Console errors, exceptions and odd words in the drawn tree are
 * joined into one key, and a key that is new for the block goes to standard output. Nothing is
 * asserted, so that output is the result.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { storage } from '@plovista/platform/storage';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, screen } from '@testing-library/react-native';
import cloneDeep from 'lodash/cloneDeep';
import set from 'lodash/set';
import { extensionSettings } from '../../local-backend/plovista/extensionSettings';
import { CartProgressBar } from './cart-progress-bar/CartProgressBar';
import { DealCountdown } from './countdown-timer/DealCountdown';
import { HomeFloatButton } from './home-float-button/HomeFloatButton';
import { NoticeModal } from './in-app-notification-modal/NoticeModal';
import { PdpBundle } from './pdp-bundle/PdpBundle';
import { StickySlider } from './sticky-slider/StickySlider';

const shop = openShop({ ...cartActions });
/**
 * What follows the # only tells two cases of one component apart; run cuts it off before it fills
 * the plugin store.
 */
const views: Record<string, any> = {
  'home-float-button': HomeFloatButton, 'sticky-slider': StickySlider, 'countdown-timer': DealCountdown,
  'cart-progress-bar': CartProgressBar, 'cart-progress-bar#steps': CartProgressBar, 'in-app-notification-modal': NoticeModal, 'pdp-bundle': PdpBundle,
};
/**
 * Laid over the backend's settings by a shallow spread, so a nested object here replaces its
 * counterpart whole.
 */
const more: Record<string, any> = {
  'cart-progress-bar#steps': { enableMultipleCondition: true, coupons: [{ mcartConditionAmount: '1000', mtitleMessege: '{{addValue}} more', msuccessTitleMessege: 'one {{addValue}}' }, { mcartConditionCount: '5', mtitleMessege: 'x', msuccessTitleMessege: 'two' }], finalSuccessTitleMessege: 'done', mProgressBarCondition: { type: 'cartValue', attributes: { maxValue: '500' } }, progressBarFillStyle: {backgroundColor: 'red'} },
  'pdp-bundle': { bundleType: 'x', modalTitle: 'x', buttonTitle: 'y', noOfProduct: 2 },
};
/**
 * Every path meets all eleven, so settings with 40 paths are drawn 440 times after the base.
 */
const wild = [null, '', 'x', -1, 1e30, {}, [null], [], true, undefined, '{{user.accessToken}}'];
/**
 * Lists containers as well as leaves, but not the root: { a: { b: 1 } } gives ['a'] and ['a',
 * 'b'], so the object is replaced once as a whole and once in its field.
 */
const paths = (value: unknown, at: string[] = []): string[][] =>
  typeof value === 'object' && value !== null ? [...(at.length ? [at] : []), ...Object.entries(value).flatMap(([k, v]) => paths(v, [...at, k]))] : [at];

test.each(Object.keys(views))('%s', async (id) => {
  const errors: string[] = [];
  const seen = new Set<string>();
  // Keeps the first three stack lines of an Error and at most 300 characters of a message, which
  // keeps the keys short.
  const spy = jest.spyOn(console, 'error').mockImplementation((...args) => { errors.push(args.map((a) => a instanceof Error ? a.stack?.split('\n').slice(0, 3).join(' ') : String(a)).join(' ').slice(0, 300)); });
  jest.spyOn(console, 'log').mockImplementation();
  await shop.fillBag('white-irish-linen-shirt');
  const { id: productId } = shop.variantOf('white-irish-linen-shirt').product;
  const { data } = await shop.client().products({ ids: [productId] });
  const base = { ...(extensionSettings[id] ?? {}), ...more[id] };
  const run = async (settings: any, name: string) => {
    errors.length = 0;
    // A flag left behind by an earlier run would otherwise carry over into this one.
    await storage.remove('modalClosedautumn-suits');
    const real = id.split('#')[0]!;
    appPluginStoreApi().setState({ plugins: { [real]: { id: real, settings } } });
    let view: any;
    // The short wait inside act gives effects and promises time to run, so that their errors still
    // count for these settings.
    try { view = renderBlock(views[id], { blockData: data.data?.products.edges[0] }); await act(async () => { await new Promise((r) => setTimeout(r, 5)); }); } catch (e) { errors.push(`THROWN ${e}`); }
    const text = JSON.stringify(screen.toJSON()) ?? '';
    const bad = [...(text.match(/NaN|undefined|\[object Object\]|Infinity/g) ?? [])];
    if (text.includes('accessToken') === false && name.includes('{{') ) {/* evaluated? */}
    const key = errors.concat(bad).join('|').slice(0, 200);
    if (key && !seen.has(key)) { seen.add(key); process.stdout.write(`${id} ${name}: ${key}\n`); }
    // There is no view when the drawing itself threw.
    view?.unmount();
  };
  await run(base, 'base');
  for (const path of paths(base)) for (const value of wild) {
    // lodash's set writes in place; without the deep copy a wild value would stay in base for all
    // later runs.
    const settings = cloneDeep(base);
    set(settings, path, value);
    await run(settings, `${path.join('.')}=${JSON.stringify(value)}`);
  }
  spy.mockRestore();
}, 120000);
