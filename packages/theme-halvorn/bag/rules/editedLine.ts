import { isRecord } from '@plovista/platform/isRecord';

/*
 * Of the line of the bag that a page was opened to change. The action that opens the page holds it, and that may have
 * come in by a push message. Some of it is looked at in timers, where an error would end the app.
 */

interface Option {
  name: string;
  value: string;
}

interface Attribute {
  key: string;
  value: string;
}

/** Templates hand a list over as a record, by place. */
const entriesOf = (list: unknown): unknown[] => (typeof list === 'object' ? Object.values(list ?? {}) : []);

/** The options that the line was bought with. */
export const readLineOptions = (list: unknown): Option[] =>
  entriesOf(list).filter(
    (entry): entry is Option =>
      isRecord(entry) && typeof entry.name === 'string' && typeof entry.value === 'string',
  );

/** What else the line says of the garment. */
export const readLineAttributes = (list: unknown): Attribute[] =>
  entriesOf(list).filter(
    (entry): entry is Attribute =>
      isRecord(entry) && typeof entry.key === 'string' && typeof entry.value === 'string',
  );
