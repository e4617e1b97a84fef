import { configureShop } from '../../testing/configureShop';
import { isOrderCompleted } from './cartSettings';

const thanks = 'https://shop.example/checkouts/cn/abc/thank-you';
const form = 'https://shop.example/checkouts/cn/abc/information';
const own = 'https://shop.example/done';
const link = 'https://shop.example/pages/about?next=/checkouts/cn/abc/thank-you';

test.each([
  ['the built-in test', {}, thanks],
  ['the shop’s own', { override_thankyou_page: true, thankyou_page_regex: '/done$' }, own],
  ['a missing one', { override_thankyou_page: true }, thanks],
  ['an empty one', { override_thankyou_page: true, thankyou_page_regex: '' }, thanks],
  ['a broken one', { override_thankyou_page: true, thankyou_page_regex: '(' }, thanks],
  ['one that is switched off', { override_thankyou_page: false, thankyou_page_regex: '/done$' }, thanks],
])('the order is complete by %s', (_name, settings, expected) => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  configureShop(settings);
  expect([thanks, form, own, link].filter(isOrderCompleted)).toEqual([expected]);
  log.mockRestore();
});
