import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { showsCoupons } from './cartPages';

const plugin = (id: string) => `(getObjectOfAnArray(plugins,"${id}") || {})`;

/** The coupons that only this app takes, where the shop has any. */
export const appOnlyCoupons = plugin('app-only-coupons');
/** Whether a plug-in fills a page of coupons. */
export const hasCouponPage = `Boolean(${appOnlyCoupons}.id || ${plugin('duvuz-coupon-discount')}.id)`;
const setting = (name: string) => `(${appOnlyCoupons}.settings || {}).${name}`;

/** The code of a bag, or a field for one. Plug-ins bring its view, and find the block by its type. */
export const cartCoupon = (attributes: UnknownRecord): BlockRecord => ({
  name: 'plovista/CartCoupon',
  attributes,
});

/** Lets such a coupon apply by itself. */
export const autoApply = {
  autoApplyCoupon: `{{${setting('auto_apply_coupon')}}}`,
  enableAutoApplyCoupon: `{{checkIfTrueFalse(${setting('enable_auto_apply_coupon')})}}`,
  __plovistaStylesClassName: 'cartCouponCustomStyle',
};

/** What the stored bag has, for pages that load nothing. */
export const codesOfBag = {
  couponDiscounted: '{{appStorageState.checkout.discountApplications.edges}}',
  couponDiscountedLength: '{{appStorageState.checkout.discountApplications.edges.length}}',
};

/** Plug-ins bring the view of a coupon. */
export const availableCoupons = (coupon: UnknownRecord = {}): BlockRecord => ({
  name: 'plovista/blocksView',
  attributes: { headerShown: false, rootContainerStyle: { marginTop: 12 } },
  innerBlocks: [
    {
      name: 'plovista/text',
      attributes: { content: 'Available Coupons', category: 'bodyParagraph', status: 'demiDark' },
    },
    { name: 'plovista/coupon-block', attributes: coupon },
  ],
});

const title = 'Apply Coupon';
const rootContainerStyle = { backgroundColor: styles.color.white, flex: 1 };

export const couponPageLook = {
  rootContainerStyle,
  contentContainerStyle: { flex: 1, paddingHorizontal: 12, paddingTop: 12 },
};

const CouponListing: InAppPageRecord = {
  title,
  attributes: { rootContainerStyle },
  blocks: [
    {
      name: 'plovista/input',
      attributes: { label: 'Enter Coupon Code', leftIcon: 'gift', status: 'grey' },
    },
    { name: 'plovista/button', attributes: { content: 'Apply', small: true, status: 'demiDark' } },
    availableCoupons(),
  ],
};

const CartCouponList: InAppPageRecord = {
  title,
  attributes: couponPageLook,
  blocks: [
    cartCoupon({
      defaultEditMode: true,
      ...codesOfBag,
      gobackAfterApply: true,
      ...autoApply,
    }),
    availableCoupons({
      dataSource: {
        source: 'appCouponsList',
        repeatable: 'Yes',
        repeatItem: 'DataSource',
        responseType: 'replace',
        attributes: { methodName: 'getCouponList' },
      },
      couponCode: '{{blockItem.coupon}}',
      description: '{{blockItem.description}}',
      plovistaAction: {
        action: 'APPLY_COUPON',
        params: { coupon: '{{blockItem.coupon}}', goBackAfterApply: true },
      },
    }),
  ],
};

/** A sample that no shop takes. */
const sampleCode = 'samplegiftcard01';

const ApplyGiftCard: InAppPageRecord = {
  title,
  attributes: { rootContainerStyle },
  blocks: [
    cartCoupon({
      __display: showsCoupons,
      defaultEditMode: true,
      couponDiscounted: '{{blockData.discountCodes}}',
      __plovistaStylesClassName: 'cartCouponCustomStyle',
    }),
    availableCoupons({
      couponCode: sampleCode,
      description: '10000 INR gift card',
      plovistaAction: { action: 'CHECKOUT_APPLY_GIFT_CARD', params: { couponCode: sampleCode } },
    }),
  ],
};

/** Pages for the codes of a bag, which coupon plug-ins fill. The bag has a chooser of its own. */
export const couponPages: Record<string, InAppPageRecord> = { CouponListing, CartCouponList, ApplyGiftCard };
