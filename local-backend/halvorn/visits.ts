import type { Call, Reply, RouteTable } from '../http';
import { stores } from '../shopify/data/stores';
import { dateOf, daysFrom } from '../shopify/time';
import { isFromApp } from './isFromApp';

const slots = [
  '9:00 AM - 11:00 AM',
  '11:00 AM - 1:00 PM',
  '1:00 PM - 3:00 PM',
  '3:00 PM - 5:00 PM',
  '5:00 PM - 7:00 PM',
  '7:00 PM - 9:00 PM',
];

/** Two a day, not the same ones every day. Those at eleven, three and seven stay free. */
const takenOn = (date: string): string[] =>
  slots.filter((_, index) => index % 2 === 0 && (index / 2 + Number(date.slice(-2))) % 3 > 0);

/** Pincodes of a city begin alike. */
const areaOf = (pincode: string): string => pincode.slice(0, 3);
const areas = Object.values(stores).map(({ address }) => areaOf(address.slice(-6)));

function hoursAt({ query }: Call): Reply {
  const pincode = query.get('pincode') ?? '';
  const from = new Date(query.get('from') ?? '');
  const isReached = /^\d{6}$/.test(pincode) && areas.includes(areaOf(pincode));
  if (!isReached || Number.isNaN(from.getTime())) return { body: { success: false } };
  const bookedSlots = Array.from({ length: 7 }, (_, days) => dateOf(daysFrom(from, days)))
    .filter((date) => date <= (query.get('to') ?? ''))
    .map((date) => ({ date, bookedTimeSlotList: takenOn(date) }));
  return { body: { success: true, content: { slots, bookedSlots } } };
}

/** When a stylist can come to the cities that have a store. */
export const visitRoutes: RouteTable = {
  'GET /home-visit/booked-slots': (_, call) => (isFromApp(call) ? hoursAt(call) : { status: 401 }),
};
