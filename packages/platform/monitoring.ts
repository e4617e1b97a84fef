import {
  getCrashlytics,
  log,
  recordError,
  setAttribute,
  setUserId,
} from '@react-native-firebase/crashlytics';
import { tellFirebase } from './firebase';
import { getPerformance, trace } from './performance';

export interface RunningTrace {
  putAttribute(name: string, value: string): void;
  stop(): void;
}

/** Crash reports and performance traces, which the platform's own services collect. */
export const monitoring = {
  log: (message: string): void => void tellFirebase(() => log(getCrashlytics(), message)),

  recordError: (error: Error, reason?: string): void =>
    void tellFirebase(() => recordError(getCrashlytics(), error, reason)),

  setUserId: (id: string): void => void tellFirebase(() => setUserId(getCrashlytics(), id)),

  setAttribute: (name: string, value: string): void =>
    void tellFirebase(() => setAttribute(getCrashlytics(), name, value)),

  startTrace(name: string): RunningTrace {
    const running = tellFirebase(() => {
      const started = trace(getPerformance(), name);
      started.start().catch(() => {});
      return started;
    });
    return {
      putAttribute: (attribute, value) => void tellFirebase(() => running?.putAttribute(attribute, value)),
      stop: () => void tellFirebase(() => running?.stop()),
    };
  },
};
