/*
 * Pins down which raw setting values turn each checkout switch on, since the switches differ, and
 * which host is read from a shop's address.
 */
import { configureShop } from '../../testing/configureShop';
import {
  isGuestCheckoutAllowed,
  isNativeCheckout,
  isNativeShippingMethodChooser,
  isShippingMethodAutomatic,
} from './checkoutOptions';
import { extractDomainFromUrl } from './storeDomain';

test.each([
  ['enable_guest_checkout', isGuestCheckoutAllowed, [true]],
  ['enable_native_checkout', isNativeCheckout, [true, 1, '1']],
  ['enable_shipping_method_native', isNativeShippingMethodChooser, [true, 1, '1', 'true', '0']],
  ['auto_select_shipping_method', isShippingMethodAutomatic, [true]],
])('%s has its own idea of what is on', (key, isOn, expected) => {
  const values = [true, 1, '1', 'true', '0', 0, '', false, undefined];
  // The switch reads its setting at each call, so one function can be tried with every value. '0'
  // is on where plain truthiness decides, as a non-empty string is truthy.
  const on = values.filter((value) => {
    configureShop({ [key]: value });
    return isOn();
  });
  expect(on).toEqual(expected);
});

test.each([
  [' https://halvorn.example/shop/ ', 'halvorn.example'],
  ['halvorn.example//', 'halvorn.example'],
  ['', ''],
  [7, 7],
])('the host of %j is %j', (url, host) => {
  expect(extractDomainFromUrl(url)).toBe(host);
});
