import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import { readDate } from '../services/readDate';

/** Some of them exist only once a plug-in of the library has brought them. */
const methods = `
  add date day dayOfYear daysInMonth diff endOf format from fromNow get hour isAfter isBefore isBetween isSame
  isSameOrAfter isSameOrBefore isToday isValid isoWeek local millisecond minute month quarter second set startOf
  subtract to toDate toISOString toJSON toNow toString unix utc utcOffset valueOf week weekday year
`
  .trim()
  .split(/\s+/);

/** They take other dates, which may be texts. */
const comparing = /^(?:diff|from|to|is(?:After|Before|Between|Same.*))$/;

/** The texts among the arguments that stand for a day. */
const withDates = (given: unknown[]): unknown[] =>
  given.map((value) => (typeof value === 'string' ? (readDate(value) ?? value) : value));

/**
 * What templates get in place of the library's own dates, whose methods also reach the names and formats that the
 * whole app shares.
 */
class TemplateDate {
  readonly #date: Dayjs;

  constructor(date: Dayjs) {
    this.#date = date;
  }

  static unwrap(value: unknown): unknown {
    return value instanceof TemplateDate ? value.#date : value;
  }

  clone(): TemplateDate {
    return new TemplateDate(this.#date.clone());
  }

  /** In the language of that name; the library would also take a new language in. */
  locale(name?: unknown): TemplateDate | string {
    return typeof name === 'string' ? new TemplateDate(this.#date.locale(name)) : this.#date.locale();
  }
}

for (const name of methods) {
  Object.defineProperty(TemplateDate.prototype, name, {
    value(this: TemplateDate, ...given: unknown[]) {
      const date = TemplateDate.unwrap(this) as Dayjs;
      const method: unknown = Reflect.get(date, name);
      if (typeof method !== 'function') throw new TypeError(`Dates have no "${name}"`);
      const taken = given.map(TemplateDate.unwrap);
      const result: unknown = Reflect.apply(method, date, comparing.test(name) ? withDates(taken) : taken);
      return dayjs.isDayjs(result) ? new TemplateDate(result) : result;
    },
  });
}

type Arguments = [date?: ConfigType, format?: string, strict?: boolean];

/** A text is read by its format where it comes with one. */
function createDate(...given: unknown[]): TemplateDate {
  const taken = given.map(TemplateDate.unwrap);
  const [text, format] = taken;
  if (typeof text === 'string' && format === undefined)
    return new TemplateDate(dayjs(readDate(text) ?? null));
  return new TemplateDate(dayjs(...(taken as Arguments)));
}

export const dates = Object.freeze(
  Object.assign(createDate, {
    isDayjs: (value: unknown) => value instanceof TemplateDate || dayjs.isDayjs(value),
    unix: (seconds: number) => new TemplateDate(dayjs.unix(seconds)),
  }),
);
