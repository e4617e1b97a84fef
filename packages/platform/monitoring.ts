import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { getCrashlytics, log, recordError } from '@react-native-firebase/crashlytics';
import { getPerformance, trace } from './performance';

export interface RunningTrace {
  putAttribute(name: string, value: string): void;
  stop(): void;
}

/** Monitoring must never disturb what it watches, and a build may come without its services. */
function quietly<T>(work: () => T): T | undefined {
  try {
    const result = work();
    if (result instanceof Promise) result.catch(() => {});
    return result;
  } catch {
    return undefined;
  }
}

/** Crash reports, performance traces and events that the platform's own services collect. */
export const monitoring = {
  log: (message: string): void => void quietly(() => log(getCrashlytics(), message)),

  recordError: (error: Error, reason?: string): void =>
    void quietly(() => recordError(getCrashlytics(), error, reason)),

  logEvent: (name: string, params?: Record<string, string | number>): void =>
    void quietly(() => logEvent(getAnalytics(), name, params)),

  startTrace(name: string): RunningTrace {
    const running = quietly(() => {
      const started = trace(getPerformance(), name);
      started.start().catch(() => {});
      return started;
    });
    return {
      putAttribute: (attribute, value) => void quietly(() => running?.putAttribute(attribute, value)),
      stop: () => void quietly(() => running?.stop()),
    };
  },
};
