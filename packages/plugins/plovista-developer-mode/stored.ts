import type { AppStorage } from '@plovista/core/state/appStorage';
import omit from 'lodash/omit';

/** Whoever reads it over a shoulder or in a copy must not be able to log in with it. */
export const withoutToken = (user: AppStorage['user']) => omit(user, 'accessToken');

/** What the phone keeps, fit to be shown. */
export const withoutLogin = (storage: AppStorage): AppStorage =>
  storage.user ? { ...storage, user: withoutToken(storage.user) } : storage;
