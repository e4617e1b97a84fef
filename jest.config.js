const preset = require('jest-expo/jest-preset');

// These libraries ship as ES modules only, which Jest cannot load as they are.
const modulesOnly = ['@noble', '@wordpress', 'entities', 'sval', 'mutative'];

module.exports = {
  preset: 'jest-expo',
  testEnvironment: '<rootDir>/jest.environment.js',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', `(?!(${modulesOnly.join('|')})/|`),
  ),
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist'],
  cacheDirectory: '<rootDir>/.cache/jest',
};
