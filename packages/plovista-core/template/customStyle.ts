import { isRecord } from '@plovista/platform/isRecord';
import type { UnknownRecord } from '../types';

/** The table of style classes: for each name a record of named parts with their styles. */
const globals = globalThis as { __plovistaCustomStyles?: UnknownRecord };

/** Replaces the whole table. */
export function setCustomStyles(styles: unknown): void {
  globals.__plovistaCustomStyles = isRecord(styles) ? styles : {};
}

export function getCustomStyle(className: unknown): UnknownRecord {
  const styles = globals.__plovistaCustomStyles ?? {};
  const style =
    typeof className === 'string' && Object.hasOwn(styles, className) ? styles[className] : undefined;
  return isRecord(style) ? style : {};
}
