import dayjs, { type ConfigType, type Dayjs } from 'dayjs';

/** Some of them exist only once a plug-in of the library has brought them. */
const methods = `
  add date day dayOfYear daysInMonth diff endOf format from fromNow get hour isAfter isBefore isBetween isSame
  isSameOrAfter isSameOrBefore isToday isValid isoWeek local millisecond minute month quarter second set startOf
  subtract to toDate toISOString toJSON toNow toString unix utc utcOffset valueOf week weekday year
`
  .trim()
  .split(/\s+/);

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
      const result: unknown = Reflect.apply(method, date, given.map(TemplateDate.unwrap));
      return dayjs.isDayjs(result) ? new TemplateDate(result) : result;
    },
  });
}

type Arguments = [date?: ConfigType, format?: string, strict?: boolean];

export const dates = Object.freeze(
  Object.assign(
    (...given: unknown[]) => new TemplateDate(dayjs(...(given.map(TemplateDate.unwrap) as Arguments))),
    {
      isDayjs: (value: unknown) => value instanceof TemplateDate || dayjs.isDayjs(value),
      unix: (seconds: number) => new TemplateDate(dayjs.unix(seconds)),
    },
  ),
);
