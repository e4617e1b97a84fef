const { getDefaultConfig } = require('expo/metro-config');
const patchLibraries = require('./packages/platform/native/patchLibraries');

// Some patches change JavaScript, which each build bundles.
patchLibraries(__dirname);

const config = getDefaultConfig(__dirname);

// The backend's address is compiled into the code, so what was compiled for another one can't be used again.
config.cacheVersion = process.env.EXPO_PUBLIC_BACKEND_URL ?? '';

// A module is loaded when something of it is first used, so the first screen waits only for what it shows. What every
// view uses is loaded at once, as looking it up each time would cost more.
config.transformer.getTransformOptions = async () => ({
  transform: {
    inlineRequires: true,
    nonInlinedRequires: [
      'react',
      'react/jsx-runtime',
      'react/jsx-dev-runtime',
      'react/compiler-runtime',
      'react-native',
    ],
  },
});

// React Native Web has the browser refuse a style rule at its start. While the script itself is running, the browser would
// read all of it a second time for the trace of that error, so there the app begins right after the script.
config.serializer.getRunModuleStatement = (id, prefix) =>
  `globalThis.document?queueMicrotask(()=>${prefix}__r(${id})):${prefix}__r(${id});`;

// Reading HTML takes nothing of this library, which brings long tables for writing it.
const unused = 'domutils';
config.resolver.resolveRequest = (context, name, platform) =>
  name === unused ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = config;
