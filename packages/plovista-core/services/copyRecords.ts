/** Components and elements look like records too. */
export function isPlainRecord(value: object): boolean {
  const prototype: unknown = Object.getPrototypeOf(value);
  return (prototype === Object.prototype || prototype === null) && !('$$typeof' in value);
}

/**
 * A copy of records and lists at any depth, with the marks that they carry. Functions, components and instances of
 * classes stay what they are.
 */
export function copyRecords<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  const isList = Array.isArray(value);
  if (!isList && !isPlainRecord(value)) return value;
  const copy: T & object = isList ? Object.assign([], value) : { ...value };
  for (const key in copy) {
    const member = copy[key];
    if (typeof member === 'object') copy[key] = copyRecords(member);
  }
  return copy;
}
