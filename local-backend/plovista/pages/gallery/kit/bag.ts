/*
 * Builds a page that mixes live and fixed samples of a bag's parts. Attributes written as `{{…}}`
 * are only text here and name a place in the app's or the page's state, while the other blocks
 * carry their sample values with them.
 */
import { link, openCollection, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * Kept without braces, so that it can be put into longer templates: the second one below becomes
 * `{{appStorageState.checkout.discountApplications.edges.length}}`.
 */
const codes = 'appStorageState.checkout.discountApplications.edges';
const coupons = { couponDiscounted: `{{${codes}}}`, couponDiscountedLength: `{{${codes}.length}}` };

/**
 * Each plan is wrapped in a `node`, since the block receives them as `edges`. Ids count from 1:
 * 'Every month' becomes `plan-1`, 'Every second month' `plan-2`.
 */
const plans = ['Every month', 'Every second month'].map((name, index) => ({
  node: { sellingPlan: { id: `plan-${index + 1}`, name } },
}));

/** What the older kit has for the page of the bag, with the shopper's own. */
export const kitBag: Page = () => ({
  title: 'Parts of a bag',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    link('Something to put into it', openCollection('all-shirts', 'Shirts')),
    example(
      'Codes',
      kitBlock('CartCoupon', coupons),
      kitBlock('CartRedeem', {
        redeem_block: { message: 'You have 500 points: POINTS500 takes them off' },
        redeem_applied: '{{pageState.cartResponse.redeem_applied}}',
      }),
      kitBlock('CouponBlock', {
        couponCode: 'welcome10',
        amount: '10 %',
        min_amount: '₹ 1,000',
        expiry_date: { date: '31 December' },
        free_shipping: true,
        plovistaAction: { action: 'APPLY_COUPON', params: { coupon: 'WELCOME10' } },
      }),
    ),
    example(
      'Once or every month',
      kitBlock('RadioSelect', { data: { edges: plans } }),
      kitBlock('FormState', { name: 'subscrtiption', label: 'The plan' }),
    ),
    example('A note', kitBlock('OrderNotes', { orderNote: '{{appStorageState.shopifyCart.note}}' })),
    example('A gift', kitBlock('CartFreeGift', { message: 'Add ₹ 1,200 more, and it is yours' })),
    link('Choose what it is', { action: 'DEMO_OFFER_GIFT' }),
    space(24),
  ],
});
