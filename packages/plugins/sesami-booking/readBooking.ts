import { isRecord } from '@plovista/platform/isRecord';

export interface Booking {
  /** The chosen time in words. */
  time?: string;
  /** What the line of the bag says of it. */
  properties: Record<string, string>;
}

/** Reads what the booking page posts, such as `{ "properties[Date]": "8 Jan" }`; nothing where it tells of no booking. */
export function readBooking(message: string | undefined): Booking | undefined {
  let data: unknown;
  try {
    data = JSON.parse(message ?? '');
  } catch {
    return undefined;
  }
  const entries = Object.entries(isRecord(data) ? data : {})
    .filter(([key, value]) => key.includes('properties') && value)
    .map(([key, value]) => [key.replace('properties[', '').replace(']', ''), String(value)]);
  if (entries.length === 0) return undefined;
  const properties: Booking['properties'] = Object.fromEntries(entries);
  const { Date: day, Time: time = '' } = properties;
  return { properties, time: day && `${day} Time ${time}` };
}
