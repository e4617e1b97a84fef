/** What the build's settings hold, without anything that needs a phone: a backend serves the same records. */
export { builtInMetadata } from './buildMetadata';
export { builtInExtensions } from './extensions';
export { builtInOptions } from './options';
export { builtInTheme } from './theme';
