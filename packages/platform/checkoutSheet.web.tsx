import type { ReactNode } from 'react';
import type { CheckoutSheetColors, CheckoutSheetConfiguration } from './checkoutSheet';

export type { CheckoutSheetColors, CheckoutSheetConfiguration } from './checkoutSheet';

export const checkoutSheetConfiguration = (_colors: CheckoutSheetColors): CheckoutSheetConfiguration => ({});

/** A browser checks out on the shop's checkout page, not in a sheet. */
export const CheckoutSheetProvider = ({ children }: { children: ReactNode }) => children;
