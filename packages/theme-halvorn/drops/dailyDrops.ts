import { isRecord } from '@plovista/platform/isRecord';
import dayjs from 'dayjs';
import { textOf } from '../settings';

/** Garments that come into the shop together on one day, as the retailer keeps them there. */
export interface DailyDropEntry {
  handle: string;
  fields: { key: string; type?: string; value?: string | null; reference?: unknown }[];
}

export const isEntry = (node: unknown): node is DailyDropEntry =>
  isRecord(node) && Array.isArray(node.fields) && node.fields.every(isRecord);

export const fieldOf = ({ fields }: DailyDropEntry, key: string): string =>
  fields.find((field) => field.key === key)?.value ?? '';

/** The time of day at which drops go live, as "HH:mm" on the phone's own clock. */
export const dropTime = (): string => textOf('daily_drop_everyday_timer');

const clockTime = /^(\d{1,2}):(\d{2})$/;

/** When the next drops go live, in milliseconds; nothing when the time of day can't be read. */
export function nextDropTime(time: string, now: number): number | undefined {
  const [, hour, minute] = clockTime.exec(time) ?? [];
  if (!hour || !minute) return undefined;
  const today = dayjs(now).startOf('day').hour(Number(hour)).minute(Number(minute));
  return (today.valueOf() >= now ? today : today.add(1, 'day')).valueOf();
}

/** Whether a drop of that day is still to come. Without a time of day it goes live as its day begins. */
export function isUpcoming(date: string, time: string, now: number): boolean {
  const startOfDay = clockTime.test(time) ? time : '00:00';
  return dayjs(`${date} ${startOfDay}`).valueOf() > now;
}

/** What the drops' own cards say of a price. */
export const dropPrice = (amount: unknown): string =>
  `₹ ${Math.round(
    Number(
      String(amount ?? '')
        .replace('₹', '')
        .trim(),
    ),
  )}`;
