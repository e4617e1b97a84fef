import { outside } from '../outside';
import { later } from '../time';
import {
  anything,
  initializer,
  list,
  type Make,
  once,
  open,
  record,
  remote,
  scalar,
  shared,
  worklet,
  wrap,
} from './carried';
import { animations, type Realm } from './realm';

/** Values that both engines read and change. */
const held = new Map<Make, Make>();

function synchronized(initial: unknown): Make {
  const make: Make = (realm) => realm.__synchronizableUnpacker(wrap(realm, make));
  held.set(make, open(initial));
  return make;
}

const run = (reference: unknown): unknown => (open(reference)(animations) as () => unknown)();

/** What the library's native side offers to one of the two engines. */
export function proxyFor(home: Realm) {
  const give =
    <Args extends unknown[]>(make: (...args: Args) => Make) =>
    (...args: Args) =>
      wrap(home, make(...args));
  const readHeld = (reference: unknown) => held.get(open(reference))?.(home);
  const runNow = (reference: unknown) => {
    const result = run(reference);
    return result === undefined ? undefined : open(result)(home);
  };

  return {
    createSerializable: give((value: unknown) => anything(home, value)),
    createSerializableString: give(scalar),
    createSerializableNumber: give(scalar),
    createSerializableBoolean: give(scalar),
    createSerializableBigInt: give(scalar),
    createSerializableUndefined: give(() => scalar(undefined)),
    createSerializableNull: give(() => scalar(null)),
    createSerializableTurboModuleLike: give((_props: unknown, proto: unknown) => scalar(proto)),
    createSerializableObject: give((value: object, isKept: boolean) =>
      isKept ? once(record(value)) : record(value),
    ),
    createSerializableHostObject: give(scalar),
    createSerializableArray: give(list),
    createSerializableMap: give((keys: unknown[], values: unknown[]) => {
      const [keysIn, valuesIn] = [list(keys), list(values)];
      return (realm) => {
        const made = valuesIn(realm);
        return new realm.Map(keysIn(realm).map((key, index) => [key, made[index]]));
      };
    }),
    createSerializableSet: give((values: unknown[]) => (realm) => new realm.Set(list(values)(realm))),
    createSerializableInitializer: give(initializer),
    createSerializableFunction: give((value: unknown) => remote(home, value)),
    createSerializableWorklet: give(worklet),
    createCustomSerializable: give(
      (data: unknown, type: number) => (realm) => realm.__customSerializableUnpacker(open(data)(realm), type),
    ),
    registerCustomSerializable(determine: unknown, pack: unknown, unpack: unknown, type: number): void {
      animations.__customSerializationRegistry[type] = record({ determine, pack, unpack })(animations);
    },
    createShareable: give(
      (_host: unknown, initial: unknown, _isNow: unknown, decorateHost: unknown, decorateGuest: unknown) =>
        shared(initial, decorateHost, decorateGuest),
    ),

    createSynchronizable: give(synchronized),
    synchronizableGetDirty: readHeld,
    synchronizableGetBlocking: readHeld,
    synchronizableSetBlocking: (reference: unknown, value: unknown) =>
      void held.set(open(reference), open(value)),
    synchronizableLock: () => {},
    synchronizableUnlock: () => {},

    scheduleOnUI: (reference: unknown) => void later(run, 0, reference),
    scheduleOnRuntimeWithId: (_id: number, reference: unknown) => void later(run, 0, reference),
    runOnUISync: runNow,
    runOnRuntimeSyncWithId: (_id: number, reference: unknown) => runNow(reference),

    reportFatalErrorOnJS: (message: string, stack: string) =>
      outside.fail(Object.assign(new Error(message), { stack })),
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag: () => {},
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
}
