import { type CheckoutSheetEvent, createCheckoutSheet } from '@plovista/platform/checkoutSheet';
import { getCurrentCart } from '../../data/cart/stored/storedCart';

/** Where the bag is paid. */
export const getCheckoutUrl = (): string | undefined => getCurrentCart()?.checkoutUrl;

/** The checkout sheet, which shows the bag's checkout unless it is given another. A browser has none. */
export class ShopifyCheckout {
  private readonly sheet = createCheckoutSheet();

  readonly isAvailable = this.sheet !== undefined;

  presentCheckout(url?: string): unknown {
    const address = url || getCheckoutUrl();
    return address ? this.sheet?.present(address) : undefined;
  }

  preload(url?: string): unknown {
    const address = url || getCheckoutUrl();
    return address ? this.sheet?.preload(address) : false;
  }

  invalidate(): unknown {
    return this.sheet?.invalidate();
  }

  addEventListener(event: CheckoutSheetEvent, listener: (event: object) => void): void {
    this.sheet?.addEventListener(event, listener);
  }

  removeEventListener(event: CheckoutSheetEvent): void {
    this.sheet?.removeEventListeners(event);
  }
}

export const shopifyCheckout = new ShopifyCheckout();
