import { isRecord } from '@plovista/platform/isRecord';
import { settings } from '../settings';

/** A picture or a film, as the settings and the editors of pages have it. */
export interface Media {
  url?: string;
  /** What shows until a film has its first picture. */
  previewUrl?: string;
  /** The picture's own size in pixels. */
  meta?: { width?: number; height?: number };
}

/** The picture or film that a setting names. Without one it leads nowhere, and its place stays empty. */
export function mediaOf(setting: string): Media {
  const value = settings[setting];
  return isRecord(value) ? (value as Media) : {};
}

/** The entries of a setting that is a list; nothing if there is no list. */
export function entriesOf<Entry extends object>(setting: string): Entry[] | undefined {
  const value = settings[setting];
  return Array.isArray(value) ? value.filter(isRecord).map((entry) => entry as Entry) : undefined;
}
