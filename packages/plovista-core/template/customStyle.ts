import type { UnknownRecord } from '../types';

/** The table that the advanced-styles plug-in fills when it activates: style records by class name. */
const globals = globalThis as { __plovistaCustomStyles?: Record<string, UnknownRecord> };

export function getCustomStyle(className: unknown): UnknownRecord {
  const styles = globals.__plovistaCustomStyles;
  const isKnown = styles && typeof className === 'string' && Object.hasOwn(styles, className);
  return (isKnown && styles[className]) || {};
}
