import { outside } from '../outside';

/** The global object of an engine, with what the library for animations puts there to take apart what is sent. */
export interface Realm {
  Object: new () => Record<string, unknown>;
  Array: new () => unknown[];
  Map: new (entries: unknown[][]) => unknown;
  Set: new (items: unknown[]) => unknown;
  RegExp: new (pattern: string, flags: string) => unknown;
  eval(code: string): void;
  __valueUnpacker(parts: unknown, kind: 'Worklet' | 'Handle'): unknown;
  __shareableHostUnpacker(initial: unknown, decorate: unknown): unknown;
  __shareableGuestUnpacker(home: number, reference: unknown, decorate: unknown): unknown;
  __synchronizableUnpacker(reference: unknown): unknown;
  __customSerializableUnpacker(data: unknown, type: number): unknown;
  __remoteFunctionUnpacker(name?: string): object;
  __customSerializationRegistry: Record<number, unknown>;
  __callMicrotasks(): void;
}

/** The engine that runs the app, and the one that draws its animations. */
export const app = globalThis as unknown as Realm;
export const animations = outside.animations as Realm;
/** How the library numbers the second one. */
export const animationsId = 2;
