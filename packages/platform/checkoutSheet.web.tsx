import type { ReactNode } from 'react';
import type { CheckoutSheet, CheckoutSheetColors, CheckoutSheetConfiguration } from './checkoutSheet';

export type {
  CheckoutSheet,
  CheckoutSheetColors,
  CheckoutSheetConfiguration,
  CheckoutSheetEvent,
} from './checkoutSheet';

export const checkoutSheetConfiguration = (_colors: CheckoutSheetColors): CheckoutSheetConfiguration => ({});

/** A browser checks out on the shop's checkout page, not in a sheet. */
export const CheckoutSheetProvider = ({ children }: { children: ReactNode }) => children;

export const createCheckoutSheet = (): CheckoutSheet | undefined => undefined;
