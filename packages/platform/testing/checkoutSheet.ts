import { DeviceEventEmitter, NativeModules } from 'react-native';
import type * as Sheet from '../checkoutSheet';

/** What the sheet's own JavaScript asks of the phone. */
export const phoneSheet = {
  present: jest.fn(),
  dismiss: jest.fn(),
  preload: jest.fn(),
  invalidateCache: jest.fn(),
  addListener: jest.fn(),
  removeListeners: jest.fn(),
  getConstants: () => ({ version: '3' }),
};
NativeModules.ShopifyCheckoutSheetKit = phoneSheet;

/** The phone tells of the sheet: an iPhone by the event itself, Android by its JSON. */
export const tellOfSheet = (name: Sheet.CheckoutSheetEvent, event: object | string | null = null): void =>
  DeviceEventEmitter.emit(name, event);

// The library looks for its native part while it is being loaded.
const actual: typeof Sheet = jest.requireActual('../checkoutSheet');
export const { createCheckoutSheet } = actual;
