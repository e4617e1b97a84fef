import type { UnknownRecord } from '../types';
import { parse } from './parse';

/** A text of the settings, which may name some of the data; where they have none, the one that the app has for it. */
export const writeText = (template: string | undefined, data: UnknownRecord, otherwise = ''): string =>
  template ? String(parse({ template: { template }, data }).template ?? '') : otherwise;
