import { shallow } from 'zustand/shallow';
import { logError } from '../log/developerLog';
import { filledIn } from '../services/filledIn';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '../types';

const isRecord = (value: unknown): value is UnknownRecord => typeof value === 'object' && value !== null;

/** The records in a list. Templates hand a list over as a record with the positions as keys. */
function recordsIn(value: unknown): UnknownRecord[] {
  if (!isRecord(value)) return [];
  return Array.isArray(value) && value.every(isRecord) ? value : Object.values(value).filter(isRecord);
}

/** The blocks in what stands for a list of them; a sound list itself, so that what draws it need not draw it anew. */
export const readBlocks = (value: unknown) => recordsIn(value) as BlockRecord[];

/** Gives nothing for what it can't read, and what is sound as it is: whoever holds or draws it knows it again. */
type Reader = (value: unknown) => unknown;

const record: Reader = (value) => (isRecord(value) ? value : undefined);

/** Reads the named fields of a record, where it has them. */
const recordWith =
  (fields: Record<string, Reader>): Reader =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const sound = { ...value };
    for (const [name, read] of Object.entries(fields)) {
      if (value[name] !== undefined) sound[name] = read(value[name]);
    }
    return shallow(sound, value) ? value : sound;
  };

/** Reads every field of a record. */
const recordOf =
  (read: Reader): Reader =>
  (value) =>
    recordWith(Object.fromEntries(Object.keys(Object(value)).map((name) => [name, read])))(value);

const listOf =
  (read: Reader): Reader =>
  (value) => {
    const records = recordsIn(value);
    if (records.length < Object.keys(Object(value)).length) {
      logError('A list in a page description holds what is no record', value);
    }
    const sound = records.map(read);
    return shallow(sound, records) ? records : sound;
  };

const attributes: Reader = (value) => filledIn(record(value));

const block = recordWith({ attributes, innerBlocks: (value) => blocks(value) });
const blocks = listOf(block);
const strip = recordWith({ blocks });

const page = recordWith({
  blocks,
  stickyHeader: strip,
  stickyFooter: strip,
  fixedFooter: block,
  toolBarItems: blocks,
  dataSource: record,
  metaDataSource: recordOf((value) => record(value) ?? {}),
  pageTypes: listOf(record),
  pageVariants: recordOf((value) => page(value)),
  attributes,
});

/**
 * Makes a sound page description of whatever has come for one: its lists are lists, what can't be read is left out
 * of them, and attributes that an editor left empty are not there. Descriptions are read where they enter the app and
 * once more when filters have completed them, so whoever draws them need not ask.
 */
export const readPage = (value: unknown) => page(value) as InAppPageRecord | undefined;
