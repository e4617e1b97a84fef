import { AppEventsLogger } from 'react-native-fbsdk-next';

jest.mock('react-native-fbsdk-next', () => ({ AppEventsLogger: { logPurchase: jest.fn() }, Settings: {} }));

const { facebook } = jest.requireActual<typeof import('./facebook')>('./facebook');

test('a purchase reaches the phone only with an amount and a currency, or it would end the app', () => {
  facebook.logPurchase(1999.5, 'INR', {});
  expect(() => facebook.logPurchase(Number.NaN, 'INR', {})).toThrow('reported');
  expect(() => facebook.logPurchase(1999.5, 'undefined', {})).toThrow('reported');
  expect(AppEventsLogger.logPurchase).toHaveBeenCalledTimes(1);
});
