const callables = new Map<string, () => unknown>();

/** What the app offers to the native side, by name. */
export const callableGlobals = {
  RN$registerCallableModule: (name: string, find: () => unknown): void => void callables.set(name, find),
};

interface Emitter {
  emit(name: string, event: object): void;
}

/** Tells the app of something that happens to the phone. */
export function tellApp(name: string, event: object): void {
  const emitter = callables.get('RCTDeviceEventEmitter')?.() as Emitter | undefined;
  emitter?.emit(name, event);
}
