import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import omit from 'lodash/omit';

interface StoredUser extends UnknownRecord {
  accessToken?: string;
}

export const storedUser = () => appStorageApi().getState().user as StoredUser | null | undefined;

/** Whoever reads it over a shoulder or in a copy must not be able to log in with it. */
export const withoutToken = (user: unknown): UnknownRecord => omit(user as StoredUser, 'accessToken');

/** What the phone keeps, fit to be shown. */
export const withoutLogin = (storage: UnknownRecord): UnknownRecord =>
  storage.user ? { ...storage, user: withoutToken(storage.user) } : storage;
