import { openShop } from '@plovista/shopify/testing/openShop';
import { getCustomerCoupons } from '../membership/getCustomerCoupons';
import { getCartProductsTat } from '../stores/delivery/getCartProductsTat';
import { getCustomerAppointments } from '../visits/appointments/getCustomerAppointments';
import { getBookedSlots } from '../visits/booking/getBookedSlots';

const shop = openShop();

const days = { from: '2031-03-01', to: '2031-03-07' };
const throttled = { errors: [{ message: 'Throttled' }] };

test.each<[string, () => Promise<unknown>, unknown[]]>([
  ['delivery dates', () => getCartProductsTat([], '411004'), ['', throttled]],
  [
    'visit hours',
    () => getBookedSlots({ ...days, pincode: '411004', isSizingAvailable: true, customerId: '1' }),
    ['', throttled],
  ],
  ['appointments', getCustomerAppointments, ['', throttled]],
  // For whom it has none, the retailer says nothing.
  ['coupons', () => getCustomerCoupons({ customerId: '1', email: 'arjun@halvorn.example' }), [throttled]],
])('a good status alone does not say that there are no %s', async (_, ask, answers) => {
  for (const body of answers) {
    shop.backend.faults.push({ match: '/halvorn/', status: 200, body, times: 1 });
    await expect(ask()).rejects.toThrow('no word of success');
  }
  await ask();
});
