import * as core from '@plovista/core';
import { offerModules } from '@plovista/core/remote/bundles';
import { http } from '@plovista/platform/http';
import * as react from 'react';
import * as reactNative from 'react-native';
import * as app from './index';

/** What a downloaded bundle can ask for by name. The commerce package keeps its inside to itself. */
export function offerBundleModules(): void {
  offerModules({
    react,
    'react-native': reactNative,
    http,
    '@plovista/core': core,
    '@plovista/app': app,
    '@plovista/shopify': {},
  });
}
