/*
 * Checks how a price and a merchant's settings become a plan, and which dates the payments fall
 * on.
 */
import dayjs from 'dayjs';
import { paymentDays, planFor, type SezzleConfig } from './sezzlePlan';

const dynamic = { isDynamicModal: true, priceLimit: 5000 };

// toEqual overlooks undefined fields, so the expected plans can leave out promotion.
test.each<[price: number, config: SezzleConfig, plan: ReturnType<typeof planFor>]>([
  [999, {}, { days: 14, amount: 249.75 }],
  [4000, dynamic, { days: 14, amount: 1000 }],
  [6000, dynamic, { days: 30, amount: 1500 }],
  [6000, { modalConfig: { installmentIntervalInDays: 7 } }, { days: 7, amount: 1500 }],
  [9000, { maxPrice: 8000 }, undefined],
  [Number.NaN, {}, undefined],
])('a price of %s with %j is split into %j', (price, config, plan) => {
  expect(planFor(price, config)).toEqual(plan);
});

test('the payments are due on days that can be read', () => {
  // A fixed start makes the result repeatable and takes the dates across the turn of the year.
  expect(paymentDays(14, dayjs('2026-12-25'))).toEqual(['today', '8th Jan', '22nd Jan', '5th Feb']);
});
