import { appStorageApi, useAppStorage } from '../state/appStorage';

/** The signed-in shopper, as the app storage holds it. */
export function useUser() {
  const user = useAppStorage((state) => state.user);
  return { user, isLoggedin: Object.keys(user ?? {}).length > 0 };
}

export const getUser = () => appStorageApi().getState().user;
