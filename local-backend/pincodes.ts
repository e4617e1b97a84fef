import { routes } from './http';
import { daysFrom } from './shopify/time';

interface Area {
  city: string;
  /** How long a parcel is on its way. */
  days: number;
  /** Whether the carrier takes money at the door. */
  isPaidAtDoor: boolean;
}

/** The areas of the carrier, by the first digits of their pin codes. */
const areas: Record<string, Area> = {
  '11': { city: 'New Delhi', days: 3, isPaidAtDoor: true },
  '40': { city: 'Mumbai', days: 2, isPaidAtDoor: true },
  '56': { city: 'Bengaluru', days: 1, isPaidAtDoor: true },
  '60': { city: 'Chennai', days: 2, isPaidAtDoor: true },
  '70': { city: 'Kolkata', days: 4, isPaidAtDoor: false },
};

const dateText = new Intl.DateTimeFormat('en-IN', { weekday: 'short', day: 'numeric', month: 'short' });

/** Tells whether the carrier comes to a pin code, and when. */
export const pincodes = routes({
  'GET /production/pincode-checker'(_, { query }) {
    const pincode = query.get('pincode') ?? '';
    if (!/^\d{6}$/.test(pincode)) return { status: 400, body: { error: 'A pin code has six digits.' } };
    const area = areas[pincode.slice(0, 2)];
    if (!area) return { body: { delivery_available: false } };
    return {
      body: {
        delivery_available: true,
        estimated_delivery: dateText.format(daysFrom(new Date(), area.days)),
        cod_available: area.isPaidAtDoor,
        city: area.city,
      },
    };
  },
});
