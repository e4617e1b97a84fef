import {
  ColorScheme,
  type Configuration,
  ShopifyCheckoutSheet,
  ShopifyCheckoutSheetProvider,
} from '@shopify/checkout-sheet-kit';
import type { ReactNode } from 'react';

export type CheckoutSheetConfiguration = Configuration;

/** The colours of the checkout sheet, which does not follow the app's theme. */
export interface CheckoutSheetColors {
  background: string;
  tint: string;
  header: string;
}

export const checkoutSheetConfiguration = (colors: CheckoutSheetColors): CheckoutSheetConfiguration => ({
  colorScheme: ColorScheme.light,
  colors: {
    ios: { backgroundColor: colors.background, tintColor: colors.tint },
    android: {
      backgroundColor: '#ffffff',
      progressIndicator: colors.tint,
      headerBackgroundColor: colors.header,
      headerTextColor: colors.tint,
    },
  },
});

/** Whoever opens the commerce platform's checkout sheet stands below it. */
export const CheckoutSheetProvider = ({
  configuration,
  children,
}: {
  configuration: CheckoutSheetConfiguration;
  children: ReactNode;
}) => <ShopifyCheckoutSheetProvider configuration={configuration}>{children}</ShopifyCheckoutSheetProvider>;

/** The sheet also goes after an `error` that is not `recoverable`, and then tells of no `close`. */
export type CheckoutSheetEvent = 'close' | 'completed' | 'error' | 'pixel';

/** The commerce platform's checkout in a sheet over the app. */
export interface CheckoutSheet {
  /** Opens one more sheet over one that is still open, which an iPhone then can't close any more. */
  present(url: string): unknown;
  /** Closes the last one without a `close`. */
  dismiss(): unknown;
  /** Loads a checkout ahead, so that it shows at once. */
  preload(url: string): unknown;
  /** Forgets what was loaded ahead. */
  invalidate(): unknown;
  addEventListener(event: CheckoutSheetEvent, listener: (event: object) => void): void;
  removeEventListeners(event: CheckoutSheetEvent): void;
}

/** It looks as the provider's configuration says, and leaves it to the provider to ask for the phone's location. */
export const createCheckoutSheet = (): CheckoutSheet | undefined =>
  new ShopifyCheckoutSheet(undefined, { handleGeolocationRequests: false });
