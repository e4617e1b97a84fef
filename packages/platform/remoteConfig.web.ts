import type * as phone from './remoteConfig';

/** In a browser the defaults hold. */
export const fetchRemoteConfig: typeof phone.fetchRemoteConfig = async (defaults) => {
  console.log('Firebase fetchRemoteConfig', defaults);
  return defaults;
};
