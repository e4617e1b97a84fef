import { log, logError } from '../log/developerLog';
import type { ThemeRecord, UnknownRecord } from '../types';
import { registerParts } from './registerParts';

/** The known themes, by the tag that a configuration names them with. */
export const themes: Record<string, ThemeRecord> = {};

/** The settings of the theme that is being, or was last, activated. */
export let themeSettings: UnknownRecord = {};

export function registerTheme(theme: ThemeRecord): void {
  themes[theme.id] = theme;
}

/** For downloaded code. */
export const registerRemoteTheme = registerTheme;

/** A theme that fails leaves its pages and blocks unregistered; the caller goes on. */
export async function activateTheme(tag: string | undefined, settings: UnknownRecord = {}): Promise<void> {
  if (!tag) return;
  log(`activating theme ${tag}`);
  const theme = themes[tag];
  if (!theme) return;
  themeSettings = settings;
  try {
    await theme.activate({ settings });
    registerParts(theme);
  } catch (error) {
    logError('error activating theme', error);
  }
}
