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
import { animations, app, type Realm } from './realm';

/** Values that both engines read and change. */
const held = new Map<Make, Make>();

function synchronized(initial: unknown): Make {
  const make: Make = (realm) => realm.__synchronizableUnpacker(wrap(realm, make));
  held.set(make, open(initial));
  return make;
}

type Call = (...args: unknown[]) => unknown;

const run = (reference: unknown): unknown => (open(reference)(animations) as Call)();

function runAll(references: unknown): void {
  for (const job of open(references)(animations) as Call[]) job();
  animations.__callMicrotasks();
}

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
    /** Brings the code with which the other engine takes apart what is sent: each text with its source and a map. */
    loadUnpackers(...texts: string[]): void {
      for (let index = 0; index < texts.length; index += 3) animations.eval(`(${texts[index]})()`);
    },

    createSerializableLEGACY: give((value: unknown) => anything(home, value)),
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
    createSerializableRegExp: give(
      (pattern: string, flags: string) => (realm) => new realm.RegExp(pattern, flags),
    ),
    createSerializableInitializer: give(initializer),
    createSerializableNonWorkletFunction: give((value: unknown, name?: string) => remote(home, value, name)),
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

    scheduleOnRN(call: Call, args?: unknown): void {
      later(() => {
        const inApp = '__remoteFunction' in call ? (open(call)(app) as Call) : call;
        inApp(...(args === undefined ? [] : (open(args)(app) as unknown[])));
      });
    },
    scheduleOnUI: (references: unknown) => void later(runAll, 0, references),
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
