import type { UnknownRecord } from '../types';
import { type AppStorage, appStorageApi } from './appStorage';

let last: { state?: AppStorage; data: UnknownRecord } = { data: {} };

/** What the app storage holds, without the functions that change it: for templates, which only read. */
export function storedData(): UnknownRecord {
  const state = appStorageApi().getState();
  if (last.state !== state) {
    const held = Object.entries(state).filter(([, value]) => typeof value !== 'function');
    last = { state, data: Object.fromEntries(held) };
  }
  return last.data;
}
