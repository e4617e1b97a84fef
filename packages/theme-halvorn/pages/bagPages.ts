import type { InAppPageRecord } from '@plovista/core/types';
import { emptyCartVariant } from '@plovista/shopify/data/pageDefaults/defaultPageMetadata';
import { showsCoupons } from '@plovista/shopify/pages/cartPages';
import { hasCouponPage } from '@plovista/shopify/pages/couponPages';
import { below, block, bottomTab, stickyHeader, white } from './pageParts';

const nothingInBag = () => block('halvorn/no-cart-items');
const tabs = () => ({ blocks: [bottomTab()] });

/** A plug-in fills the page of coupons. Without it, a code is entered in the shop's own chooser. */
const showsCouponPage = showsCoupons.replace('}}', ` && ${hasCouponPage}}}`);
const showsCouponChooser = showsCoupons.replace('}}', ` && !${hasCouponPage}}}`);

/** The bag and the wish list. */
export const bagPages: Record<string, InAppPageRecord> = {
  // Its data source, and when it counts as empty, come with the defaults of the shop's pages.
  cartPageCheckout: {
    title: 'Shopping Bag',
    attributes: { loadingLayout: 'product', showLoadingTillData: true, reloadOnFocus: true, ...white() },
    blocks: below(
      block('shopify/cart-line-items'),
      block('halvorn/error-message'),
      block('halvorn/need-help'),
      block('halvorn/app-offers'),
      block('halvorn/membership-product'),
      // The button to the checkout lies over the page's end, where only the summary leaves room for it.
      block('plovista/actionbar', {
        title: 'Apply Coupon',
        leftIcon: 'scissors',
        __display: showsCouponPage,
        plovistaAction: { action: 'OPEN_CART_COUPON_LIST' },
      }),
      block('shopify/apply-coupon', { __display: showsCouponChooser }),
      block('halvorn/qty-and-total', { itemCount: '{{getCartTotalItemsCount(appStorageState.checkout)}}' }),
      block('halvorn/recently-viewed', { isFromCart: true }),
    ),
    stickyFooter: {
      blocks: [
        block('halvorn/membership-details-modal'),
        block('shopify/apply-coupon-modal', { __display: showsCouponChooser }),
        block(
          'plovista/checkout-button',
          { plovistaAction: { action: 'START_CHECKOUT' } },
          'checkout-sumbit',
        ),
        bottomTab(),
      ],
    },
    pageVariants: { empty: { ...emptyCartVariant(nothingInBag()), stickyFooter: tabs() } },
  },

  emptyCart: {
    title: 'Cart',
    attributes: { renderType: 'normal', renderInScroll: true, ...white() },
    blocks: below(nothingInBag()),
    stickyFooter: tabs(),
  },

  WishList: {
    title: 'WISHLIST',
    attributes: { headerShown: false, insideSafeAreaView: true },
    stickyHeader: { blocks: [stickyHeader({ isWishList: true })] },
    blocks: [block('plovista/wishlist-plus')],
    stickyFooter: { blocks: [block('halvorn/quick-view')] },
  },
};
