import { blocks } from '../registries/blocks';
import { pages } from '../registries/pages';
import type { PluginRecord, ThemeRecord } from '../types';

type Parts = Pick<PluginRecord | ThemeRecord, 'pages' | 'blocks'>;

/** Makes known the pages and block types that a plug-in or a theme brings. */
export function registerParts({ pages: described, blocks: types }: Parts): void {
  if (described) pages.registerPages(described);
  if (Array.isArray(types)) blocks.registerBlockTypes(types);
  else if (types) blocks.registerBlocks(types);
}
