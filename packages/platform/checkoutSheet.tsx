import { ColorScheme, type Configuration, ShopifyCheckoutSheetProvider } from '@shopify/checkout-sheet-kit';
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
