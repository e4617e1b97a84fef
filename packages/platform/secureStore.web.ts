/** A browser has no keychain: secrets live as long as the tab's session, reloads included. */
export const secureStore = {
  get: async (key: string): Promise<string | null> => sessionStorage.getItem(key),
  set: async (key: string, secret: string): Promise<void> => sessionStorage.setItem(key, secret),
  remove: async (key: string): Promise<void> => sessionStorage.removeItem(key),
};
