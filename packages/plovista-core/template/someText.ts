/** Whether one of the texts in a value fits, in records and lists of any depth. */
export function someText(
  value: unknown,
  fits: (text: string) => boolean,
  seen: Set<unknown> = new Set(),
): boolean {
  if (typeof value === 'string') return fits(value);
  if (typeof value !== 'object' || value === null || seen.has(value)) return false;
  seen.add(value);
  return Object.values(value).some((entry) => someText(entry, fits, seen));
}
