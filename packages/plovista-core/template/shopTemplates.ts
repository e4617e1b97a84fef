import { appSettings } from '../appSettings';
import { appPluginStoreApi } from '../plugins/store';
import { themeSettings } from '../plugins/themes';
import { hasTag } from './compileTemplate';
import { someText } from './someText';

const kept = new Set<string>();

/** Remembers the templates of the shop's own pages and menus, for actions that are run as they stand there. */
export function keepShopTemplates(description: unknown): void {
  someText(description, (text) => {
    if (hasTag(text)) kept.add(text);
    return false;
  });
}

/** Settings may change at any time, and the question is rare, so they are searched when it is asked. */
const standsInSettings = (template: string): boolean =>
  [appPluginStoreApi().getState().plugins, themeSettings, appSettings._appSettingsConfig].some((settings) =>
    someText(settings, (text) => text === template),
  );

/**
 * Whether the value holds a template that the shop itself did not write, word for word. A handler that builds a block
 * of what an action brings can't tell otherwise: the text of a menu is still to be evaluated, while one that came by a
 * link, from the catalogue or out of a template is not.
 */
export const holdsForeignTemplate = (value: unknown): boolean =>
  someText(value, (text) => hasTag(text) && !kept.has(text) && !standsInSettings(text));
