import { offerModules } from '@plovista/core/remote/bundles';

/** What a downloaded bundle can ask for by name. The commerce package keeps its inside to itself. */
export function offerBundleModules(): void {
  // An import of everything in a module would load it at once.
  offerModules({
    react: () => require('react'),
    'react-native': () => require('react-native'),
    http: () => require('@plovista/platform/http').http,
    '@plovista/core': () => require('@plovista/core'),
    '@plovista/app': () => require('./index'),
    '@plovista/shopify': () => ({}),
  });
}
