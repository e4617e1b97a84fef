import { Klaviyo } from 'klaviyo-react-native-sdk';
import { randomUuid } from './uuid';

export interface KlaviyoProfile {
  email?: string;
  firstName?: string;
  lastName?: string;
  phoneNumber?: string;
}

export interface KlaviyoEvent {
  name: string;
  properties: Record<string, unknown>;
}

/** The retailer's marketing service. */
export const klaviyo = {
  initialize: (publicKey: string): void => Klaviyo.initialize(publicKey),
  setProfile: (profile: KlaviyoProfile): void => Klaviyo.setProfile(profile),

  /** Without an id of its own, an event counts as the same as another one of that second. */
  createEvent: ({ name, properties }: KlaviyoEvent): void =>
    Klaviyo.createEvent({ name, properties: properties as Record<string, object>, uniqueId: randomUuid() }),
};
