/*
 * Loads the shop's built-in content with react-native made to fail, then checks that it survives
 * JSON and that its theme and plug-in settings agree.
 */
import { shop } from '@plovista/platform/shop';

const { builtInExtensions, builtInMetadata, builtInOptions, builtInTheme } = loadWithoutPhone();

// The local backend serves this content from plain Node.
function loadWithoutPhone(): typeof import('./content') {
  // isolateModules hands back nothing, so the content leaves its callback through this variable.
  let content: unknown;
  jest.isolateModules(() => {
    // The factory throws on the first require, so an import of react-native anywhere beneath the
    // content fails the load.
    jest.doMock('react-native', () => {
      throw new Error('Content must not need a phone');
    });
    content = require('./content');
  });
  jest.dontMock('react-native');
  return content as typeof import('./content');
}

test('the content loads without a phone and survives being sent as JSON', () => {
  const content = { builtInExtensions, builtInMetadata, builtInOptions, builtInTheme };
  // A function or a date in the content would not come back equal.
  expect(JSON.parse(JSON.stringify(content))).toEqual(content);
});

// The project's id is part of both the theme's tag and the plug-in's key, so the three have to
// change together.
test('the configured theme and the retailer’s plug-in are those of the shop’s project', () => {
  expect(builtInTheme.tag).toBe(`custom-${shop.projectId}-hvn`);
  expect(builtInExtensions['plovista-themes']?.custom_theme_id).toBe(builtInTheme.tag);
  expect(builtInExtensions[`halvorn-${shop.projectId}`]).toMatchObject({
    order_product_status_token: builtInTheme.settings?.order_product_status_token,
    order_product_status_domain_url: builtInTheme.settings?.order_product_status_domain_url,
  });
});
