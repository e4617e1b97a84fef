import { type CheckoutSheetEvent, createCheckoutSheet } from '@plovista/platform/checkoutSheet';
import { Platform } from 'react-native';
import { getCurrentCart } from '../../data/cart/stored/storedCart';

/** Where the bag is paid. */
export const getCheckoutUrl = (): string | undefined => getCurrentCart()?.checkoutUrl;

/**
 * Milliseconds in which a sheet leaves an iPhone's screen, or a link brings the app to the front. A sheet that is presented
 * meanwhile never shows.
 */
const leaving = 800;

/** The checkout sheet, which shows the bag's checkout unless it is given another. A browser has none. */
export class ShopifyCheckout {
  private readonly sheet = createCheckoutSheet();

  readonly isAvailable = this.sheet !== undefined;

  /** Whether what it shows has been ordered. Its last page tells of that each time that it loads. */
  isOrdered = false;

  /** Whether that is the checkout of somebody else's cart, or of another phone's, which a link has chosen. */
  isForeign = false;

  presentCheckout(url?: string, isForeign = false): unknown {
    const address = url || getCheckoutUrl();
    if (!address) return undefined;
    this.isOrdered = false;
    this.isForeign = isForeign;
    return this.sheet?.present(address);
  }

  /** Makes room for another checkout, should one be open. */
  async dismiss(): Promise<void> {
    this.sheet?.dismiss();
    if (Platform.OS === 'ios') await new Promise((resolve) => setTimeout(resolve, leaving));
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
