import type { klaviyo as phone } from './klaviyo';

/** In a browser each call shows on the console. The shop's key does not. */
export const klaviyo: typeof phone = {
  initialize: () => console.log('Klaviyo initialize'),
  setProfile: (profile) => console.log('Klaviyo setProfile', profile),
  createEvent: ({ name, properties }) => console.log('Klaviyo createEvent', name, properties),
};
