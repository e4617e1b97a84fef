const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/** The ways in which people and services write a day. Where both could come first, "/" has the month there, "-" the day. */
const days = [
  /^(?<year>\d{4})(?<month>\d\d)(?<day>\d\d)/,
  /^(?<year>\d{4})(?:[-/.](?<month>\d{1,2})(?:[-/.](?<day>\d{1,2}))?)?/,
  /^(?<month>\d{1,2})\/(?<day>\d{1,2})\/(?<year>\d{4})/,
  /^(?<day>\d{1,2})[-/.](?<month>\d{1,2})[-/.](?<year>\d{4})/,
  /^(?<month>\d{1,2})[-.](?<day>\d{1,2})[-.](?<year>\d{4})/,
  /^(?:[a-z]+,? +)?(?<day>\d{1,2})(?:st|nd|rd|th)?[ -]*(?<monthName>[a-z]{3,9})\.?,?[ -]*(?<year>\d{4})/i,
  /^(?:[a-z]+,? +)?(?<monthName>[a-z]{3,9})\.? *(?<day>\d{1,2})(?:st|nd|rd|th)?,? +(?<year>\d{4})/i,
];

/** The time of day, and how far its clock is ahead of Greenwich; without that it is the phone's own. */
const time =
  /^(?:(?:T|,? +)(?<hour>\d{1,2}):(?<minute>\d\d)(?::(?<second>\d\d)(?:\.(?<fraction>\d+))?)?(?: *(?<half>[ap]m))?)?(?: *(?<zone>Z|(?:UTC|GMT)?(?:[+-]\d\d:?\d\d)?))(?: *\(.*\))?$/i;

type Groups = Record<string, string | undefined>;

const monthOf = ({ month = '1', monthName }: Groups): number =>
  monthName ? months.indexOf(monthName.slice(0, 3).toLowerCase()) + 1 : Number(month);

function hourOf({ hour = '0', half }: Groups): number {
  if (!half) return Number(hour);
  return (Number(hour) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0);
}

function minutesAhead(zone: string): number {
  const [, sign = '+', hours = '0', minutes = '0'] = /([+-])(\d\d):?(\d\d)/.exec(zone) ?? [];
  return Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes));
}

/** A month that is none, or a day that its month lacks, would count on into the next one. */
const isDay = (year: number, month: number, day: number): boolean => {
  const date = new Date(Date.UTC(year, month, day));
  return date.getUTCMonth() === month && date.getUTCDate() === day;
};

function toDate(found: Groups): Date | undefined {
  const { year, day = '1', minute = '0', second = '0', fraction = '', zone } = found;
  const date = [Number(year), monthOf(found) - 1, Number(day)] as const;
  const clock = [
    hourOf(found),
    Number(minute),
    Number(second),
    Number(fraction.slice(0, 3).padEnd(3, '0')),
  ] as const;
  if (!isDay(...date) || clock[0] > 24 || clock[1] > 59 || clock[2] > 59) return undefined;
  if (!zone) return new Date(...date, ...clock);
  return new Date(Date.UTC(...date, ...clock) - minutesAhead(zone) * 60_000);
}

function readText(text: string): Date | undefined {
  for (const form of days) {
    const day = form.exec(text);
    const rest = day && time.exec(text.slice(day[0].length));
    const date = rest && toDate({ ...day.groups, ...rest.groups });
    if (date) return date;
  }
  return undefined;
}

/**
 * The moment that a date, a number of milliseconds or a text stands for, alike on every phone and in every browser: their
 * own readers differ in all that is not ISO. A day without a time begins at the shopper's midnight. Gives nothing for what
 * can't be read.
 */
export function readDate(value: unknown): Date | undefined {
  // Dates of any kind have their milliseconds as their value.
  const plain = value instanceof Object ? value.valueOf() : value;
  if (typeof plain === 'string') return readText(plain.trim());
  return typeof plain === 'number' && Number.isFinite(plain) ? new Date(plain) : undefined;
}
