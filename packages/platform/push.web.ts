import type { push as phone } from './push';

/** The app's browser build is for trying it out: no push service reaches it. */
export const push: typeof phone = {
  getToken: async () => null,
  getApnsToken: async () => null,
  requestPermission: async () => null,
  getInitialNotification: async () => null,
  onOpened: () => undefined,
  onReceived: () => undefined,
  subscribe: async () => {},
  unsubscribe: async () => {},
};
