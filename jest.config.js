const preset = require('jest-expo/jest-preset');

// The days of the demo shop are those of UTC.
process.env.TZ = 'UTC';

// These libraries ship as ES modules only, which Jest cannot load as they are.
const modulesOnly = [
  'htmlparser2',
  'dom-serializer',
  'domelementtype',
  'domhandler',
  'domutils',
  '@miblanchard',
  '@noble',
  'entities',
  'sval',
  'mutative',
];

const source = '\\.[jt]sx?$';
const [compile, options] = preset.transform[source];

/** For the phones' engine, as in their builds. */
const compileAs = (caller) => [
  compile,
  { ...options, caller: { ...options.caller, engine: 'hermes', ...caller } },
];

module.exports = {
  preset: 'jest-expo',
  // Tests run what the app runs: the React Compiler decides what a component reads only once.
  transform: {
    [`/node_modules/.*${source}`]: compileAs({ isNodeModule: true }),
    [source]: compileAs({ supportsReactCompiler: true }),
  },
  // Others may be using the machine too.
  testTimeout: 600_000,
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
