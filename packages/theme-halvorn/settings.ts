import type { UnknownRecord } from '@plovista/core/types';

/**
 * What the configuration sets for the theme. Read it at the moment of use, never keep a copy: the record that counts
 * comes when the theme is activated.
 */
export let settings: UnknownRecord = {};

/** Takes the place of all settings; nothing at all changes nothing. */
export function setSettings(next?: UnknownRecord | null): void {
  if (next) settings = next;
}
