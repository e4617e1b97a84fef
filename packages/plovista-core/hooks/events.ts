import type { UnknownRecord } from '../types';
import { addAction, doAction } from './bus';
import type { EventName, Events, Listener } from './points';

// biome-ignore lint/suspicious/noExplicitAny: each event has its own arguments, known to those who listen
type AnyListener = (...args: any[]) => unknown;

/**
 * For names that come from a setting, a web page or downloaded code. A listener that raises is reported, and the others
 * still run. What it returns is neither awaited nor watched.
 */
export function onEventByName(name: string, listener: AnyListener, namespace = 'custom-vendor'): void {
  addAction(name, namespace, (...args: unknown[]) => {
    if (typeof listener !== 'function') return;
    try {
      listener(...args);
    } catch (error) {
      console.error(error, error instanceof Error ? error.stack : undefined);
    }
  });
}

export function emitEvent<Name extends EventName>(name: Name, ...args: Parameters<Events[Name]>): void {
  doAction(name, ...args);
}

export function onEvent<Name extends EventName>(
  name: Name,
  listener: Listener<Name>,
  namespace?: string,
): void {
  onEventByName(name, listener, namespace);
}

declare module './points' {
  interface Events {
    'custom-analytics-event': (...report: unknown[]) => void;
    setPlovistaUser: (user: UnknownRecord) => void;
  }
}

export function onAnalyticsEvent(listener: Listener<'custom-analytics-event'>): void {
  onEvent('custom-analytics-event', listener);
}

export function setPlovistaUser(user: UnknownRecord): void {
  const { id, email } = user;
  emitEvent('setPlovistaUser', { id, email, ...user });
}
