/*
 * Guards the shop's configuration as plain data: it must come through JSON unchanged, and values
 * that are set in more than one module must agree with each other and with `shop.json`.
 */
import shop from '../shop.json';
import { buildMetadata } from './buildMetadata';
import { options } from './options';
import { plugins } from './plugins';
import { theme } from './theme';

// A backend serves these records too.
test('the content survives being sent as JSON', () => {
  const content = { buildMetadata, options, plugins, theme };
  // A function, a `Date` or `NaN` anywhere in the content fails here, because JSON drops or
  // changes it. A property that is undefined passes, since `toEqual` takes it as missing.
  expect(JSON.parse(JSON.stringify(content))).toEqual(content);
});

test('the configured theme and the retailer’s plug-in are those of the shop’s project', () => {
  expect(theme.tag).toBe(`custom-${shop.projectId}-hvn`);
  expect(plugins).toMatchObject({ 'plovista-themes': { custom_theme_id: theme.tag } });
  expect(plugins[`halvorn-${shop.projectId}`]).toMatchObject({
    order_product_status_token: theme.settings.order_product_status_token,
    order_product_status_domain_url: theme.settings.order_product_status_domain_url,
  });
});
