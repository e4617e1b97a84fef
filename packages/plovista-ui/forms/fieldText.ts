/** A field's text, of whatever the page or the form holds for it. */
export const fieldText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** How many characters a field takes, which pages also write as a text. */
export function readMaxLength(maxLength: unknown): number {
  const length = Number.parseInt(fieldText(maxLength), 10);
  return Number.isNaN(length) ? 1000 : length;
}

/** The flags that lock a field. */
export const isLocked = (flag: unknown): boolean => flag === true || flag === 'true' || flag === 'disabled';
