const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The backend's address is compiled into the code, so what was compiled for another one can't be used again.
config.cacheVersion = process.env.EXPO_PUBLIC_BACKEND_URL ?? '';

module.exports = config;
