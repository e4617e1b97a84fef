import { type AppStorage, appStorageApi, useAppStorage } from '../state/appStorage';

/**
 * Whether somebody is logged in: by now, or in the app storage that is given, as a screen has seen it. In a view,
 * `useAppStorage(isLoggedIn)` follows it.
 */
export const isLoggedIn = ({ user }: Pick<AppStorage, 'user'> = appStorageApi().getState()): boolean =>
  Object.keys(user ?? {}).length > 0;

/** The signed-in shopper, as the app storage holds it. */
export function useUser() {
  const user = useAppStorage((state) => state.user);
  return { user, isLoggedin: isLoggedIn({ user }) };
}

export const getUser = () => appStorageApi().getState().user;
