import {
  getTrackingPermissionsAsync,
  isAvailable,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

/** "unavailable" where the phone does not ask this question. */
export type TrackingStatus = 'not-determined' | 'authorized' | 'denied' | 'unavailable';

const named: Record<PermissionStatus, TrackingStatus> = {
  [PermissionStatus.UNDETERMINED]: 'not-determined',
  [PermissionStatus.GRANTED]: 'authorized',
  [PermissionStatus.DENIED]: 'denied',
};

/** Whether the app may follow the shopper through the apps and sites of others. */
export const trackingConsent = {
  async read(): Promise<TrackingStatus> {
    return isAvailable() ? named[(await getTrackingPermissionsAsync()).status] : 'unavailable';
  },
  /** Asks the shopper, whom the phone asks only once. */
  async request(): Promise<TrackingStatus> {
    return named[(await requestTrackingPermissionsAsync()).status];
  },
};
