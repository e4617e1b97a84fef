import { registerPlugin } from '@plovista/core/registries/plugins';
import { extensionPackages } from './extensionPackages';

/** Comes last, so that an extension replaces a plug-in of the same id. */
export function registerExtensions(): void {
  for (const extension of extensionPackages) registerPlugin(extension);
}
