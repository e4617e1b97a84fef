import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkImports } from './layers.mjs';

const faults = (file, name, write = (text) => `import { it } from ${text};`) =>
  checkImports(`packages/${file}`, write(`'${name}'`));

test('what a module may not import', () => {
  const cases = [
    ['plovista-ui/text/ThemeText.tsx', '@plovista/shopify/actions/links/getActionFromURL'],
    ['plovista-ui/inputs/Input.tsx', '../../shopify/data/cart/stored/storedCart'],
    ['shopify/hooks/cart/cartLine.ts', '@plovista/ui/base/theme/styles'],
    ['shopify/register.ts', '@plovista/demo/register'],
    ['plovista-core/register.ts', '../../local-backend/http'],
    ['theme-halvorn/bag/Bag.tsx', '@plovista/shopify'],
    ['theme-halvorn/bag/Bag.test.tsx', '../../shopify/index'],
  ];
  for (const [file, name] of cases) assert.equal(faults(file, name).length, 1, `${file} ${name}`);
});

test('what a module may import', () => {
  const cases = [
    ['shopify/views/cart/CartCard.tsx', '@plovista/shopify/data/cart/stored/storedCart'],
    ['plovista-ui/text/ThemeText.test.tsx', '@plovista/shopify/data/cart/stored/storedCart'],
    ['plovista-ui/index.ts', '@plovista/shopify/views/cart/CartCard'],
    ['shopify/register.ts', './blocks/commerceBlocks'],
    ['plovista-app/bundleModules.ts', '@plovista/core'],
    ['platform/http.ts', 'react-native'],
  ];
  for (const [file, name] of cases) assert.deepEqual(faults(file, name), [], `${file} ${name}`);
});

test('every way to import counts', () => {
  const ways = [
    (name) => `import type {\n  One,\n  Other,\n} from ${name};`,
    (name) => `import ${name};`,
    (name) => `export * from ${name};`,
    (name) => `const { it } = require(${name}) as typeof import(${name});`,
    (name) => `await import(\n  ${name}\n);`,
    (name) => `jest.mock(${name});`,
  ];
  for (const way of ways)
    assert.notEqual(faults('plovista-ui/text/ThemeText.tsx', '@plovista/shopify', way).length, 0, way);
});
