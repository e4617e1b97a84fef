/*
 * Tests which address the size chart filter gives for a product, with the product and its
 * collections coming from the test shop's backend. Each case activates the plug-in anew with its
 * settings, loads the product and then asks the filter, starting from an address that stands for
 * another plug-in's chart.
 */
import { applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { fileId } from '../../../local-backend/shopify/catalogue/pictures';
import { customSizeChart } from './customSizeChart';

const shop = openShop();
const handle = 'white-irish-linen-shirt';

async function chartWith(settings: UnknownRecord): Promise<string | null> {
  // Takes away the callback of the case before, which would otherwise still hold that case's
  // settings.
  defaultHooks.removeFilter('custom-size-chart-url', 'custom-url-backend');
  customSizeChart.activate({ id: customSizeChart.id, settings });
  // Loaded after activation, because activation may add the chart's metafield to the fields that
  // are asked of a product.
  const { data } = await shop.client().product({ productHandle: handle });
  return applyFilters('custom-size-chart-url', 'https://other.example', { product: readProduct(data.data) });
}

const chart = (type: string, attributes: UnknownRecord) => ({
  custom_static_size_chart: { type, attributes },
});

test('a template tells the charts of products and collections apart', async () => {
  const template = 'https://charts.example/{{product.idAsNumber}}?in={{collectionIds.join("-")}}';
  const settings = { size_chart_url: encodeURIComponent(template), ...chart('static_size_chart_url', {}) };
  const numberOf = ({ id }: { id: string }) => id.split('/').at(-1);
  const own = shop.variantOf(handle).product;
  const collections = shop.records.collections.filter(({ products }) => products.includes(own));
  expect(await chartWith(settings)).toBe(
    `https://charts.example/${numberOf(own)}?in=${collections.map(numberOf).join('-')}`,
  );
});

// The other plug-in's address stays when nothing is set or the template fails; %E0%A4%A breaks off
// within an escape, so decoding throws. Once a static chart is configured, finding none gives null
// instead, which also drops the other address.
test.each<[string, UnknownRecord, string | null]>([
  ['nothing is set', {}, 'https://other.example'],
  [
    'the template can’t be read',
    { size_chart_url: 'https://charts.example/%E0%A4%A' },
    'https://other.example',
  ],
  [
    'all products have one address',
    chart('static_size_chart_url', { size_chart_url_static: 'https://charts.example' }),
    'https://charts.example',
  ],
  [
    'all products have one picture',
    chart('static_size_chart_image', { upload_size_chart_image: { url: 'https://charts.example/a.png' } }),
    'https://charts.example/a.png',
  ],
  [
    'the product has none of its own',
    chart('size_chart_metafield', { chart_metafield_namespace: 'custom', chart_metafield_key: 'chart' }),
    null,
  ],
  ['the kind is unknown', chart('film', {}), null],
])('when %s', async (_, settings, url) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(await chartWith(settings)).toBe(url);
});

test('a picture of the product’s own is found, also where another service has found the product', async () => {
  const metafields = { 'custom.chart': fileId('tape-measure-sand') };
  // Changes the shop's record itself, under namespace and key joined by a dot, before the product
  // is loaded.
  Object.assign(shop.variantOf(handle).product.metafields, metafields);
  const settings = chart('size_chart_metafield', {
    chart_metafield_namespace: 'custom',
    chart_metafield_key: 'chart',
  });
  expect(await chartWith(settings)).toContain('tape-measure-sand');
  // Has no chart field at all, so the plug-in must ask for it, and does so by the handle; the id
  // plays no part.
  const found = { node: { id: 'gid://shopify/Product/1', handle } };
  expect(await applyFilters('custom-size-chart-url', null, { product: found })).toContain(
    'tape-measure-sand',
  );
});

test('without an answer about the collections, another plug-in’s chart stays', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Matches the text of the collections request, so the product itself still loads. It has to
  // follow the page size used in getProductCollections.
  shop.backend.faults.push({ match: 'graphql', sent: 'collections (first: 250)', status: 503 });
  expect(await chartWith({ size_chart_url: 'https://charts.example' })).toBe('https://other.example');
});
