import {
  getCrashlytics,
  log,
  recordError,
  setAttribute,
  setUserId,
} from '@react-native-firebase/crashlytics';
import { getPerformance, trace } from './performance';
import { quietly } from './quietly';

export interface RunningTrace {
  putAttribute(name: string, value: string): void;
  stop(): void;
}

/** Crash reports and performance traces, which the platform's own services collect. */
export const monitoring = {
  log: (message: string): void => void quietly(() => log(getCrashlytics(), message)),

  recordError: (error: Error, reason?: string): void =>
    void quietly(() => recordError(getCrashlytics(), error, reason)),

  setUserId: (id: string): void => void quietly(() => setUserId(getCrashlytics(), id)),

  setAttribute: (name: string, value: string): void =>
    void quietly(() => setAttribute(getCrashlytics(), name, value)),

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
