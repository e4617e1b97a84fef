import { readDate } from '@plovista/core/services/readDate';
import { isRecord } from '@plovista/platform/isRecord';
import dayjs from 'dayjs';

/** The hours at which stylists come to a pincode. */
export interface BookedSlots {
  /** The same on every day. */
  slots: string[];
  /** Those that are taken, by the day. */
  bookedSlots: Record<string, string[]>;
}

const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((entry) => typeof entry === 'string') : [];

/** What the retailer answers; nothing where it offers no visits. */
export function readBookedSlots(answer: unknown): BookedSlots | undefined {
  if (!isRecord(answer) || answer.success !== true) return undefined;
  const { slots, bookedSlots } = isRecord(answer.content) ? answer.content : {};
  const days = Array.isArray(bookedSlots) ? bookedSlots.filter(isRecord) : [];
  return {
    slots: texts(slots),
    bookedSlots: Object.fromEntries(days.map((day) => [String(day.date), texts(day.bookedTimeSlotList)])),
  };
}

export const dayText = (day: dayjs.Dayjs = dayjs()): string => day.format('YYYY-MM-DD');

/** Today and the six days after, as "YYYY-MM-DD". */
export const visitDates = (): string[] =>
  Array.from({ length: 7 }, (_, days) => dayText(dayjs().add(days, 'day')));

/** When an hour such as "11:00 AM - 1:00 PM" begins. It is one of the retailer's clocks, wherever the shopper is. */
export const startOf = (date: string, time: string): Date | undefined =>
  readDate(`${date} ${time.replace(/ *[-–].*/, '')} +05:30`);

export const isPast = (moment: Date | undefined): boolean =>
  moment !== undefined && moment.getTime() <= Date.now();

/** The hours of a day that nobody can choose any more. */
export const takenSlots = ({ slots, bookedSlots }: BookedSlots, date: string): string[] =>
  slots.filter((time) => bookedSlots[date]?.includes(time) || isPast(startOf(date, time)));

/** Today, where no day has a free hour. */
export const firstFreeDay = (hours: BookedSlots, dates: string[]): string =>
  dates.find((date) => takenSlots(hours, date).length < hours.slots.length) ?? dayText();

/** Whether a stylist can come then. An appointment that is to be moved may lie in the past by now. */
export const isFree = (hours: BookedSlots, date: string, time: string): boolean =>
  date >= dayText() && hours.slots.includes(time) && !takenSlots(hours, date).includes(time);
