/*
 * Reads the backend's answer into records and words their values for the cards. The fields stay
 * unknown until they are worded, and what can't be worded becomes NA.
 */
import { readDate } from '@plovista/core/services/readDate';
import { isRecord } from '@plovista/platform/isRecord';
import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

// The "Do" in the format of appointmentTime, as in "1st", needs this plugin.
dayjs.extend(advancedFormat);

/** A stylist's visit, as the retailer's backend tells it. Each of these is a text or missing. */
export interface AppointmentRecord {
  remoteOrderId?: unknown;
  appointmentDate?: unknown;
  timeSlot?: unknown;
  /** Such as "CONFIRMED". */
  status?: unknown;
  stylistName?: unknown;
  address?: unknown;
}

/**
 * Entries of content that aren't records are dropped, and an answer without such an array gives an
 * empty list.
 */
export function readAppointments(answer: unknown): AppointmentRecord[] {
  const content = isRecord(answer) ? answer.content : undefined;
  return Array.isArray(content) ? content.filter(isRecord) : [];
}

export const orNA = (value: unknown): string => (value ? String(value) : 'NA');

export function appointmentTime({ appointmentDate, timeSlot }: AppointmentRecord): string {
  const date = readDate(appointmentDate);
  if (!date) return 'NA';
  const day = dayjs(date).format('Do MMM YYYY');
  return timeSlot ? `${day}, ${timeSlot}` : day;
}

const addressParts = ['shippingAddress', 'shippingCity', 'shippingPincode', 'shippingCountry'];

export function appointmentAddress({ address }: AppointmentRecord): string {
  const parts = isRecord(address) ? addressParts.map((part) => address[part]) : [];
  // Empty parts go before the joining, so no stray commas appear: a null street, "Pune" and
  // "411004" give "Pune, 411004".
  return orNA(parts.filter(Boolean).join(', '));
}
