/*
 * Turns what happens in the app into named Firebase events and hands them to a send function that
 * the caller supplies. createEventLog binds that function once through reporter; most operations
 * then consist of an event name and a function that picks the parameters from a record, often with
 * tap adding category and action. Nothing is stored here. The promises do not wait for delivery,
 * as send returns nothing to wait for.
 */
import type { UnknownRecord } from '@plovista/core/types';

export type Send = (event: string, params?: UnknownRecord) => void;

/** A product as these reports take it. */
export interface LoggedProduct {
  id?: string;
  title?: string;
  priceRange?: { minVariantPrice?: { amount?: string; currencyCode?: string } };
  pageId?: unknown;
}

export interface LoggedUser {
  id?: string;
  email?: string | null;
  displayName?: string;
}

/** An operation that sends one event, with what it makes of the record that it gets; nothing without a record. */
export const reporter =
  (send: Send) =>
  <Given extends object = UnknownRecord>(
    event: string,
    describe: (given: Given) => UnknownRecord | undefined,
  ) =>
  async (given?: Given): Promise<void> => {
    // Without a record describe is not called, so the functions below can take fields from their
    // argument unguarded. They can also return undefined to call the event off. As this is async,
    // an error thrown in describe or send rejects the promise instead of reaching the caller
    // directly.
    const params = given && describe(given);
    if (params) send(event, params);
  };

/**
 * For events whose record already has the right fields: the same object goes on to send, not a
 * copy.
 */
const whole = (given: UnknownRecord) => given;

/** A tap that reports name by a screen and an action. */
export const tap = (eventCategory: string, eventAction: unknown, more?: UnknownRecord): UnknownRecord => ({
  ...more,
  eventCategory,
  eventAction,
});

/**
 * JSON.stringify throws on a circular value or a BigInt. The undefined returned then makes
 * reporter skip the event, so a filter that cannot be written as text does not fail the tap. A
 * missing filterItem does not throw: the event is sent with that field undefined.
 */
function filterTap({ filterItem }: UnknownRecord): UnknownRecord | undefined {
  try {
    return tap('Category Screen', 'Filter Clicks', { filter_click_item: JSON.stringify(filterItem) });
  } catch {
    return undefined;
  }
}

/** Ready-made reports, for whoever has something to tell to Firebase without a word on the app's own analytics. */
export function createEventLog(send: Send, getScreenName: (pageId: unknown) => string | undefined) {
  const report = reporter(send);
  // A page without a known name gives an empty text, so eventCategory is a string in each report
  // that uses this.
  const screenOf = (pageId: unknown) => getScreenName(pageId) ?? '';
  // Event names are not unique: logDrawerCategoryClick and logSubCategoryClick both send
  // SubCategoryClick and differ in their eventAction. Where a category comes from the record, it
  // falls back to an empty text before String, which would otherwise turn undefined into the word
  // "undefined".
  return {
    getScreenName,
    /** Firebase learns of screens from the app's own analytics. */
    async logScreenName(_screen?: unknown): Promise<void> {},

    logPurchase: report('purchase', whole),
    logBeginCheckout: report('begin_checkout', whole),
    logViewCart: report('view_cart', whole),
    // There is no record to describe here, so this calls send directly; going through report, a
    // call without an argument would send nothing.
    logUserLogout: async () => send('user_logged_out'),
    // Takes the bare text instead of a record, and an empty search is sent as well.
    logSearchQuery: async (search_term: string) => send('search', { search_term }),

    logBannerClick: report('BannerClick', ({ bannerName }) =>
      tap('Home Screen', 'Banner Click', { banner_name: bannerName || '' }),
    ),
    logNavbarClicks: report('NavbarClicks', ({ bannerName }) =>
      tap('Home Screen', 'Navbar Clicks', { category_name: bannerName || '' }),
    ),
    logHamburgerCategory: report('HamburgerCategory', ({ bannerName }) =>
      tap('Home Screen', 'Hamburger Category Clicks', { category_name: bannerName }),
    ),
    // Sent without a record too, with a fixed screen and action.
    logUserIconClick: async () => send('UserIconClick', tap('Home Screen', 'User Icon Click')),
    logDrawerCategoryClick: report('SubCategoryClick', ({ title }) =>
      tap('Home Screen', 'Drawer Category Clicks', { sub_category_name: title }),
    ),

    logSortClick: report('SortClick', ({ label, value }) =>
      tap('Category Screen', 'Sort Clicks', { label, value }),
    ),
    logFilterClick: report('FilterClick', filterTap),

    logShareProduct: report('ShareProduct', ({ productName }) =>
      tap('Product Screen', 'Share Product clicks', { product_name: productName }),
    ),
    logCheckPIN: report('CheckPIN', ({ pincode, product_name }) =>
      tap('Product Screen', 'Check PIN Clicks', { pincode, product_name }),
    ),

    logTrackOrder: report('TrackOrder', ({ orderId }) =>
      tap('Order Screen', 'Track Order Clicks', { orderId }),
    ),
    logReturnExchange: report('ReturnOrder', ({ orderId }) =>
      tap('Order Screen', 'ReturnExchange Clicks', { orderId }),
    ),
    logCancelOrder: report('CancelOrder', ({ orderId }) =>
      tap('Order Screen', 'Cancel Order Clicks', { orderId }),
    ),

    logCartIconClick: report('CartIconClick', ({ pageId }) => tap(screenOf(pageId), 'Cart Icon Click')),
    logRemoveFromWishlist: report('RemoveFromWishlist', ({ pageId, productName }) =>
      tap(screenOf(pageId), 'Remove From Wishlist clicks', { product_name: productName }),
    ),
    logBestSellersCategory: report('BestSellersCategory', ({ category, action, bannerName }) =>
      tap(String(category || ''), action, { best_sellers_category: bannerName }),
    ),
    logSubCategoryClick: report('SubCategoryClick', ({ category, subCategoryName }) =>
      tap(String(category || ''), 'SubCategory Clicks', { sub_category_name: subCategoryName }),
    ),
    logApplyCouponCode: report('ApplyCouponCode', ({ category, couponCode }) =>
      tap(String(category || ''), 'Apply Coupon Code', { couponCode }),
    ),
  };
}
