import { getPerformance, trace } from './performance.web';

/** No crash or event service runs in a browser; traces show in its developer tools. */
export const monitoring = {
  log: (message: string): void => console.debug(message),
  recordError: (error: Error, reason?: string): void => console.debug(reason, error),
  logEvent: (name: string, params?: Record<string, string | number>): void => console.debug(name, params),

  startTrace(name: string) {
    const running = trace(getPerformance(), name);
    return {
      putAttribute: (attribute: string, value: string) => running.putAttribute(attribute, value),
      stop: () => void running.stop(),
    };
  },
};
