import { animations, animationsId, type Realm } from './realm';

/** Gives a value as one of the two engines has it. */
export type Make = (realm: Realm) => unknown;

const contents = new WeakMap<object, Make>();

/** What the library holds in the place of a value on its way. */
export function wrap(realm: Realm, make: Make): object {
  const reference = new realm.Object();
  reference.__serializableRef = true;
  contents.set(reference, make);
  return reference;
}

export function open(reference: unknown): Make {
  if (reference === undefined) return () => () => {};
  const make = contents.get(reference as object);
  if (!make) throw new Error('This was not made ready for the other engine');
  return make;
}

/** The same one each time that an engine asks. */
export function once(make: Make): Make {
  const made = new Map<Realm, unknown>();
  return (realm) => {
    if (!made.has(realm)) made.set(realm, make(realm));
    return made.get(realm);
  };
}

export const scalar =
  (value: unknown): Make =>
  () =>
    value;

export function list(references: Iterable<unknown>): (realm: Realm) => unknown[] {
  const items = Array.from(references, open);
  return (realm) => {
    const made = new realm.Array();
    for (const item of items) made.push(item(realm));
    return made;
  };
}

export function record(references: object): (realm: Realm) => Record<string, unknown> {
  const entries = Object.entries(references).map(([key, value]) => [key, open(value)] as const);
  return (realm) => {
    const made = new realm.Object();
    for (const [key, item] of entries) made[key] = item(realm);
    return made;
  };
}

function unpacked(references: object, kind: 'Worklet' | 'Handle'): Make {
  const parts = record(references);
  return once((realm) => realm.__valueUnpacker(parts(realm), kind));
}
export const worklet = (references: object): Make => unpacked(references, 'Worklet');
export const initializer = (references: object): Make => unpacked(references, 'Handle');

/** A function that stays where it is; the other engine holds what it can send back. */
export function remote(home: Realm, run: unknown, name?: string): Make {
  const make: Make = (realm) => {
    if (realm === home) return run;
    const holder = realm.__remoteFunctionUnpacker(name);
    contents.set(holder, make);
    return holder;
  };
  return make;
}

export function anything(home: Realm, value: unknown): Make {
  if (value === null || (typeof value !== 'object' && typeof value !== 'function')) return scalar(value);
  if ('__workletHash' in value && value.__workletHash !== undefined) return worklet(value);
  if (typeof value === 'function') return remote(home, value);
  if ('__init' in value && value.__init !== undefined) return initializer(value);
  return Array.isArray(value) ? list(value) : record(value);
}

/** A value that lives with the animations; the app has a handle to it. */
export function shared(initial: unknown, decorateHost: unknown, decorateGuest: unknown): Make {
  const atHost = once((realm) =>
    realm.__shareableHostUnpacker(open(initial)(realm), open(decorateHost)(realm)),
  );
  const make: Make = (realm) =>
    realm === animations
      ? atHost(realm)
      : realm.__shareableGuestUnpacker(animationsId, wrap(realm, make), open(decorateGuest)(realm));
  return make;
}
