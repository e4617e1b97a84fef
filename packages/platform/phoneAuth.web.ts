/** Nobody signs in by phone number in a browser. */
export const phoneAuth = { signOut: async (): Promise<void> => {} };
