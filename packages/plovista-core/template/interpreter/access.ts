/** A failure of a template. It is no Error, since taking a stack costs more than the rest of the template. */
export class TemplateError {
  readonly name = 'TemplateError';

  constructor(readonly message: string) {}

  toString(): string {
    return `${this.name}: ${this.message}`;
  }
}

/** The ways from a value to the code that made it, and from there to code of one's own. */
const refusedNames = new Set([
  'constructor',
  'prototype',
  '__proto__',
  '__defineGetter__',
  '__defineSetter__',
  '__lookupGetter__',
  '__lookupSetter__',
]);

const isRefusedName = (name: unknown): boolean => refusedNames.has(name as string);

export function allowedName(name: string): string {
  if (isRefusedName(name)) throw new TemplateError(`"${name}" is not available in templates`);
  return name;
}

/** The property that a computed name stands for. It is made a text once, so that it can't change after the check. */
export function allowedKey(key: unknown): string | number {
  return typeof key === 'number' ? key : allowedName(typeof key === 'string' ? key : String(key));
}

export const isMissing = (value: unknown): value is null | undefined => value === null || value === undefined;

export function failMissing(key: unknown): never {
  throw new TemplateError(`Cannot read "${String(key)}" of a missing value`);
}

/** They would let a function of the app work on another object than it is meant for, or later. */
const borrowing = new Set<unknown>(['apply', 'bind', 'call']);

export const isBorrowing = (name: string): boolean => borrowing.has(name);

export function getProperty(object: unknown, key: string | number): unknown {
  if (isMissing(object)) failMissing(key);
  if (typeof object === 'function' && borrowing.has(key))
    throw new TemplateError(`A template cannot use "${key}" of a function`);
  return (object as Record<string | number, unknown>)[key];
}

/** Functions and helpers are shared with the rest of the app, so a template changes nothing about them. */
export function changeable(object: unknown, key: string | number): Record<string | number, unknown> {
  if (isMissing(object)) failMissing(key);
  if (typeof object === 'function' || Object.isFrozen(object))
    throw new TemplateError(`A template cannot change "${key}" here`);
  return object as Record<string | number, unknown>;
}

const codeMakers = new Set<unknown>([
  Function,
  (async () => {}).constructor,
  function* () {}.constructor,
  // biome-ignore lint/security/noGlobalEval: it is named here to be refused
  globalThis.eval,
]);

/** The last barrier, for a helper function that hands out what a template may not read by itself. */
export function allowedValue(value: unknown): unknown {
  if (typeof value === 'function' && codeMakers.has(value))
    throw new TemplateError('A template cannot make code');
  return value;
}

export function allowedFunction(value: unknown, name: unknown): (...args: unknown[]) => unknown {
  if (typeof value !== 'function') throw new TemplateError(`${String(name)} is not a function`);
  return allowedValue(value) as (...args: unknown[]) => unknown;
}
