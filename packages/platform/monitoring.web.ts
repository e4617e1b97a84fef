import { getPerformance, trace } from './performance.web';

/** No crash service runs in a browser; traces show in its developer tools. */
export const monitoring = {
  log: (message: string): void => console.debug(message),
  recordError: (error: Error, reason?: string): void => console.debug(reason, error),
  setUserId: (id: string): void => console.debug('user', id),
  setAttribute: (name: string, value: string): void => console.debug(name, value),

  startTrace(name: string) {
    const running = trace(getPerformance(), name);
    return {
      putAttribute: (attribute: string, value: string) => running.putAttribute(attribute, value),
      stop: () => void running.stop(),
    };
  },
};
