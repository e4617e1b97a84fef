import { type Call, jsonOf, type Reply, type RouteTable } from '../http';
import { countryName } from '../shopify/data/places';
import { type Order, orderName } from '../shopify/orders/order';
import type { Shop } from '../shopify/shop';
import { dateOf, daysFrom } from '../shopify/time';
import { isFromApp } from './isFromApp';
import { retailerId } from './retailerId';

/** A visit needs no parcel, so its order may go nowhere. */
function addressOf({ address, customer }: Order) {
  const to = address ?? customer?.addresses[0];
  return {
    shippingAddress: to?.address1,
    shippingCity: to?.city,
    shippingPincode: to?.zip,
    shippingCountry: to?.countryCode && countryName(to.countryCode),
  };
}

/** The visits in an order. A stylist is named once the order has been gone through. */
const ordered = (order: Order) =>
  order.lines.flatMap(({ attributes }) => {
    const { appointmentDate, appointmentSlot } = Object.fromEntries(
      attributes.map(({ key, value }) => [key, value]),
    );
    if (!appointmentDate) return [];
    const isConfirmed = order.state === 'delivered';
    return {
      remoteOrderId: orderName(order),
      appointmentDate,
      timeSlot: appointmentSlot,
      status: isConfirmed ? 'CONFIRMED' : order.state === 'cancelled' ? 'CANCELLED' : 'REQUESTED',
      stylistName: isConfirmed ? 'Ishaan Kulkarni' : null,
      address: addressOf(order),
    };
  });

/** Those of before the shop had an app, which one customer had. */
const earlier = (now: Date) => [
  {
    remoteOrderId: 'HV-2207',
    appointmentDate: dateOf(daysFrom(now, -120)),
    timeSlot: '5:00 PM - 7:00 PM',
    status: 'COMPLETED',
    stylistName: 'Ritika Bose',
    address: { shippingCity: 'Pune', shippingPincode: '411004' },
  },
  { remoteOrderId: 'HV-2164', appointmentDate: dateOf(daysFrom(now, -134)), status: 'CANCELLED' },
];

function appointments(shop: Shop, call: Call): Reply {
  if (!isFromApp(call)) return { status: 403 };
  const { customerIdentifier } = jsonOf(call) ?? {};
  const customer = shop.customers.find((one) => retailerId(one) === customerIdentifier);
  const visits = shop.orders.filter((order) => customer && order.customer === customer).flatMap(ordered);
  const past = customer?.email === 'vikram@halvorn.example' ? earlier(new Date()) : [];
  return { body: { content: [...visits.reverse(), ...past] } };
}

/** When a stylist comes to a customer, or came. */
export const appointmentRoutes = (shop: Shop): RouteTable => ({
  'POST /home-visit/appointment/customerAppointments': (_, call) => appointments(shop, call),
});
