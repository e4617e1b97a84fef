import type { UnknownRecord } from '../types';
import { addAction, doAction } from './bus';

// biome-ignore lint/suspicious/noExplicitAny: each event has its own arguments, known to those who listen
export type Listener = (...args: any[]) => unknown;

export function emitEvent(name: string, ...args: unknown[]): void {
  doAction(name, ...args);
}

/** A listener that raises is reported, and the others still run. What it returns is neither awaited nor watched. */
export function onEvent(name: string, listener: Listener, namespace = 'custom-vendor'): void {
  addAction(name, namespace, (...args: unknown[]) => {
    if (typeof listener !== 'function') return;
    try {
      listener(...args);
    } catch (error) {
      console.error(error, error instanceof Error ? error.stack : undefined);
    }
  });
}

export function onAnalyticsEvent(listener: Listener): void {
  onEvent('custom-analytics-event', listener);
}

export function setPlovistaUser(user: UnknownRecord): void {
  const { id, email } = user;
  emitEvent('setPlovistaUser', { id, email, ...user });
}
