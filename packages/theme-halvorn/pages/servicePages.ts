/*
 * Keeps a table of page records by page id, put together from the shared helpers of `pageParts`.
 * The products for which `productDetail` has pages of their own are found here under
 * `travelingStylistProductDetail` and `membershipProductDetail`, so those two keys have to match
 * the ids named there. What a page shows comes in through templates, which read either the
 * parameters of the action that opened it or the current `blockItem`.
 */
import type { InAppPageRecord } from '@plovista/core/types';
import { below, block, cartProduct, pincode, productHeader, purchase, white } from './pageParts';

/**
 * Both appointment pages differ only in title and block, so a change here reaches the list and the
 * details alike. The footer is given as an empty list of blocks rather than left out.
 */
const appointments = (title: string, name: string): InAppPageRecord => ({
  title,
  attributes: { renderType: 'normal', ...white() },
  blocks: below(block(name)),
  stickyFooter: { blocks: [] },
});

/**
 * The two product headers take this by shorthand, so the name of the constant is also the name of
 * the attribute: renaming it would hand `productHeader` a different key.
 */
const blockItem = '{{blockItem}}';

/** Stores, home visits and the membership. */
export const servicePages: Record<string, InAppPageRecord> = {
  OurStore: {
    type: 'normal',
    title: 'Our Stores',
    attributes: { headerShown: true, renderType: 'normal', insideSafeAreaView: true, ...white() },
    blocks: below(
      block('halvorn/our-store-page', {
        searchedTxt: '{{currentAction.params.searchedTxt}}',
        isCurrentLocation: '{{currentAction.params.isCurrentLocation}}',
      }),
    ),
  },

  // Its title is the city, which whoever opens it hands over.
  StoreDetails: {
    type: 'normal',
    attributes: {
      headerShown: true,
      renderType: 'normal',
      insideSafeAreaView: true,
      renderInScroll: true,
      ...white(),
    },
    blocks: below(
      block('halvorn/store-detail-banner', { store: '{{currentAction.params.storeList[0]}}' }),
      block('halvorn/visit-store'),
      block('halvorn/detail-store-list', { storeList: '{{currentAction.params.storeList}}' }),
    ),
  },

  travelingStylistProductDetail: {
    attributes: { headerShown: false, loadingLayout: 'product', renderType: 'normal', ...white() },
    stickyHeader: { blocks: [productHeader({ blockItem })] },
    blocks: below(block('halvorn/traveling-stylist', { cartProduct })),
    stickyFooter: {
      blocks: [block('halvorn/traveling-book-stylist-modal', { ...purchase(), cartProduct })],
    },
  },

  AppointmentList: appointments('My Appointments', 'halvorn/appointment-list'),
  AppointmentDetails: appointments('Appointment Details', 'halvorn/appointment-details'),

  membershipProductDetail: {
    attributes: { headerShown: false, loadingLayout: 'product', ...white() },
    stickyHeader: { blocks: [productHeader({ blockItem, isMembership: true })] },
    blocks: below(
      block('halvorn/membership-the-outfit', purchase()),
      block('halvorn/membership-details', purchase()),
      block('halvorn/membership-benefits'),
      block('halvorn/membership-previlages'),
      block('halvorn/membership-terms-and-conditions', purchase()),
    ),
    stickyFooter: { blocks: [pincode()] },
  },

  memberCoupon: {
    title: 'Member',
    attributes: white(),
    blocks: below(block('plovista/membership-popup', {}, 'hvn-membership-coupon')),
  },
};
