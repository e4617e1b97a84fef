type Listener = (...args: unknown[]) => void;

/** What Expo's modules are made of. */
export class EventEmitter {
  readonly #listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener): { remove(): void } {
    const listeners = this.#listeners.get(name) ?? new Set();
    this.#listeners.set(name, listeners.add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }

  removeListener(name: string, listener: Listener): void {
    this.#listeners.get(name)?.delete(listener);
  }

  removeAllListeners(name: string): void {
    this.#listeners.delete(name);
  }

  emit(name: string, ...args: unknown[]): void {
    for (const listener of this.#listeners.get(name) ?? []) listener.apply(this, args);
  }

  listenerCount(name: string): number {
    return this.#listeners.get(name)?.size ?? 0;
  }
}

export class SharedObject extends EventEmitter {
  release(): void {}
}
export class SharedRef extends SharedObject {}
export class NativeModule extends EventEmitter {}
