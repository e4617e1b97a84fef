import { isRecord } from '@plovista/platform/isRecord';
import type { theme } from '../../shop/theme';

/** Those that `shop/theme` names, and those that come with the configuration alone. */
export type ThemeSetting =
  keyof typeof theme.settings | 'appointment_whatsapp_url' | 'appointment_contact_number';

/** The configuration may change what a setting holds, so whoever reads one looks at it first. */
export type ThemeSettings = Partial<Record<ThemeSetting, unknown>>;

/**
 * What the configuration sets for the theme. It comes as the theme is activated, before any of its views is drawn, and
 * stays as it is from then on.
 */
export let settings: ThemeSettings = {};

/** Takes the place of all settings; nothing at all changes nothing. */
export function setSettings(next?: ThemeSettings | null): void {
  if (next) settings = next;
}

/** The text of a setting. A number counts, and what is missing is empty. */
export function textOf(setting: ThemeSetting): string {
  const value = settings[setting];
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
}

/** A picture or a film, as the settings and the editors of pages have it. */
export interface Media {
  url?: string;
  /** What shows until a film has its first picture. */
  previewUrl?: string;
  /** The picture's own size in pixels. */
  meta?: { width?: number; height?: number };
}

/** The picture or film that a setting names. Without one it leads nowhere, and its place stays empty. */
export function mediaOf(setting: ThemeSetting): Media {
  const value = settings[setting];
  return isRecord(value) ? value : {};
}

/** The entries of a setting that is a list; nothing if there is no list. */
export function listOf<Entry extends object>(setting: ThemeSetting): Entry[] | undefined {
  const value = settings[setting];
  return Array.isArray(value) ? value.filter(isRecord).map((entry) => entry as Entry) : undefined;
}
