import { installation } from './installation';
import { monitoring } from './monitoring';

/** The phone's own analytics service. The app reports through the core's analytics, which any service can listen to. */
export const analytics = {
  logEvent: monitoring.logEvent,
  getAppInstanceId: installation.getAppInstanceId,
};
