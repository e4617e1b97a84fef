type Module = Record<string, unknown>;

/** An answer for calls that nobody has written down. Some of what modules have are classes. */
function answerer(name: string) {
  return function answer(this: object): unknown {
    if (new.target) return answering(name, this);
    const isPermission = name.endsWith('PermissionsAsync');
    return Promise.resolve(isPermission ? { status: 'granted', granted: true } : null);
  };
}

/** The module with what is known of it. Everything else that is asked of it gives nothing, some time later. */
const answering = (module: string, known: object): Module =>
  new Proxy(known as Module, {
    get(target, name) {
      if (typeof name === 'string' && !(name in target) && name !== 'then' && Object.isExtensible(target)) {
        target[name] = answerer(`${module}.${name}`);
      }
      return Reflect.get(target, name);
    },
  });

/** They are in no build of this app, or React Native does without them. */
const missing = new Set([
  'EXDevLauncher',
  'ExpoAppMetrics',
  'ExpoGo',
  'ExpoObserve',
  'ExpoUpdates',
  'NativeUnimoduleProxy',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
  'NativePerformanceCxx',
  'NativeIntersectionObserverCxx',
  'NativeMutationObserverCxx',
]);

type CheckCall = (call: string, given: unknown[]) => void;

/** The same module, each call of which is checked first. */
const checked = (module: string, inner: Module, check: CheckCall): Module =>
  new Proxy(inner, {
    get(_, name) {
      const member = inner[String(name)];
      if (typeof member !== 'function') return member;
      return (...given: unknown[]) => {
        check(`${module}.${String(name)}`, given);
        return member.apply(inner, given);
      };
    },
  });

/** Modules by their names, each made when it is first asked for. */
export function createRegistry(make: (name: string) => object, check?: CheckCall): Module {
  const made: Record<string, Module> = {};
  return new Proxy(made, {
    get(_, name) {
      if (typeof name !== 'string' || missing.has(name)) return undefined;
      if (!made[name]) {
        const module = answering(name, make(name));
        made[name] = check ? checked(name, module, check) : module;
      }
      return made[name];
    },
  });
}

/** Those that the calls name give nothing, some time later. */
export const answersTo = (calls: string[]): Module =>
  Object.fromEntries(calls.map((call) => [call, answerer(call)]));
