import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { openShop } from '@plovista/shopify/testing/openShop';
import { waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { estimateDay, estimateDelivery, promisedDay, scheduleMidnightRefresh } from './estimateDelivery';
import { type DeliveredGarment, estimateKey, tatRequestItem } from './tatRequest';

const shop = openShop();
const logged = jest.spyOn(console, 'error').mockImplementation();

const readyTag = 'Product Type-ready-to-wear';
const design = (designType?: string) => ({ value: JSON.stringify({ designType }) });
const garment = (productType: string, more: Partial<DeliveredGarment> = {}): DeliveredGarment => ({
  id: 'gid://shopify/Product/77',
  productType,
  ...more,
});
const inDays = (days: number) => dayjs().add(days, 'day').format('DD MMM');

test.each<[DeliveredGarment, key: string, category: string, productType: string | undefined]>([
  [garment('Shirt'), 'Shirt_CUSTOM_DESIGN', 'Shirts', ''],
  [
    garment('Shirt', { tags: [readyTag], global_meta_custom_attributes: design('READY_TO_WEAR') }),
    'Shirt_READY_TO_WEAR',
    'Shirts',
    'READY_TO_WEAR',
  ],
  [
    garment('Chinos', { global_meta_custom_attributes: design('SEMI_STITCHED') }),
    'Chinos_CUSTOM_DESIGN',
    'Chinos',
    'CUSTOM_DESIGN',
  ],
  [
    garment('Casual Chinos', { global_meta_custom_attributes: design('HEMMING') }),
    'Casual Chinos_HEMMING',
    'CASUAL_CHINOS',
    'HEMMING',
  ],
  [
    garment('Bundi', { global_meta_custom_attributes: { value: 'no JSON' } }),
    'Bundi_SEMI_STITCHED',
    'BUNDI',
    undefined,
  ],
])('%j is kept as %s and asked for as %s, %s', (asked, key, category, productType) => {
  expect(estimateKey(asked)).toBe(key);
  expect(tatRequestItem(asked)).toEqual({ productId: '77', category, productType, fabricId: null });
});

const answer = (more: object) => ({ shopifyProductId: 77, ...more });

test.each<[object | undefined, string | undefined, ReturnType<typeof promisedDay>]>([
  [answer({ customerDeliveryDays: '5' }), '12', { date: inDays(5), kind: 'delivery' }],
  [
    answer({ customerDeliveryDays: 0, customerShipByDays: '2031-03-09' }),
    '12',
    { date: '09 Mar', kind: 'shipping' },
  ],
  [answer({ customerShipByDays: 'soon' }), '12', { date: inDays(12), kind: 'delivery' }],
  [undefined, '12', { date: inDays(12), kind: 'delivery' }],
  [undefined, undefined, undefined],
])('the answer %j, and %s days by the catalogue', (detail, days, promise) => {
  const product = garment('Shirt', { custom_product_tat: days ? { value: days } : null });
  expect(promisedDay(detail as Parameters<typeof promisedDay>[0], product)).toEqual(promise);
});

/** A garment that the demo shop sells. */
function sold(handle: string): DeliveredGarment {
  const product = shop.records.products.find((one) => one.handle === handle);
  if (!product) throw new Error(`There is no product "${handle}".`);
  return { id: product.id, productType: product.productType, tags: [...product.tags] };
}

test('an estimate is kept for its kind of garment, and one that fails changes nothing', async () => {
  const shirt = sold('sage-irish-linen-shirt');
  const date = await estimateDelivery(shirt, '400050');
  expect(date).toMatch(/^\d\d [A-Z][a-z]{2}$/);
  await estimateDelivery(sold('navy-stretch-twill-chinos'), '');
  const kept = {
    Shirt_CUSTOM_DESIGN: { pincode: '400050', message: `Free delivery by ${date}`, day: estimateDay() },
    Chinos_CUSTOM_DESIGN: {
      pincode: '',
      message: expect.stringMatching(/^Free shipping by /),
      day: estimateDay(),
    },
  };
  // Nobody waits for it.
  await waitFor(async () => expect(await simpleLocalStore.get('deliveryData')).toEqual(kept));

  shop.backend.faults.push({ match: 'getTat', status: 500, times: 1 });
  await expect(estimateDelivery(shirt, '110001')).rejects.toThrow('500');
  shop.backend.faults.push({ match: 'getTat', status: 200, body: { success: false }, times: 1 });
  expect(await estimateDelivery(shirt, '110001')).toBeNull();
  expect(await estimateDelivery({ id: shirt.id }, '110001')).toBeNull();
  expect(logged).toHaveBeenCalledTimes(2);
  expect(await simpleLocalStore.get('deliveryData')).toEqual(kept);
  expect(await simpleLocalStore.get('deliveryPincode')).toBe('');
});

test('the date is asked for anew at midnight and every day after, until that is cancelled', () => {
  jest.useFakeTimers({ now: new Date(2031, 2, 9, 23, 59) });
  const fetching = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  const refresh = scheduleMidnightRefresh(garment('Shirt'), '400050');
  const asked = (minutes: number) => {
    jest.advanceTimersByTime(minutes * 60_000);
    return fetching.mock.calls.length;
  };
  expect([asked(0.9), asked(0.2), asked(24 * 60)]).toEqual([0, 1, 2]);
  refresh.cancel();
  expect(asked(48 * 60)).toBe(2);
  fetching.mockRestore();
  jest.useRealTimers();
});
