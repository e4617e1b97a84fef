/*
 * Answers two filters: where the size chart of a product is, and which of its options lead to it.
 * A template in the settings comes first and is filled in with the product and its collections.
 * Without one, the configured kind of static chart picks a function that reads an address from the
 * settings or an image from a metafield. For the metafield, activation also adds a field to
 * product requests, and a product that arrives without it is asked for again.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import { writeText } from '@plovista/core/template/writeText';
import type { PluginRecord } from '@plovista/core/types';
import { type ProductRecord, readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { query } from '@plovista/shopify/data/client/operation';
import { leaves, metafield } from '@plovista/shopify/data/fields/common';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import { variable } from '@plovista/shopify/data/fields/fieldTree';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import { getProductCollections } from './getProductCollections';

interface ChartAttributes {
  size_chart_url_static?: string;
  upload_size_chart_image?: { url?: string };
  chart_metafield_namespace?: string;
  chart_metafield_key?: string;
}

interface SizeChartSettings {
  /** A template over the product and its collections, percent-encoded. */
  size_chart_url?: string;
  /** Counts where there is no template. */
  custom_static_size_chart?: { type?: string; attributes?: ChartAttributes };
  /** The options that have a chart. */
  size_chart_variation_names?: { name: string }[];
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'custom-size-chart': SizeChartSettings;
  }
}

/**
 * The field is undefined when it was never requested and null when the product has no such
 * metafield. Only the first leads to another request.
 */
interface ChartedProduct extends ProductRecord {
  custom_size_chart?: { reference?: { image?: { url?: string } } | null } | null;
}

async function fillIn(template: string, product: ProductRecord | undefined): Promise<string> {
  const collectionIds = await getProductCollections({ productHandle: product?.handle });
  const data = { product: { ...product, idAsNumber: shopifyIdHelper(product?.id, true) }, collectionIds };
  return writeText(decodeURIComponent(template), data);
}

/**
 * Needs both namespace and key; otherwise there is no field to request. The result is named
 * custom_size_chart whatever the metafield is called, and its image is read only where it refers
 * to a MediaImage.
 */
function chartField({ chart_metafield_namespace: namespace, chart_metafield_key: key }: ChartAttributes) {
  if (!namespace || !key) return undefined;
  const reference = { __on: { __typeName: 'MediaImage', image: leaves('url') } };
  return { custom_size_chart: { ...metafield(namespace, key), reference } };
}

/** Products that a search or filter service has found come without the field. */
async function chartOfProduct(
  attributes: ChartAttributes,
  product?: ChartedProduct,
): Promise<string | undefined> {
  const field = chartField(attributes);
  let charted = product;
  if (field && product?.handle && product.custom_size_chart === undefined) {
    const fields = { product: { __args: { handle: variable('String', product.handle) }, ...field } };
    const found = await runShopifyMethod<{ product?: ChartedProduct | null }>('gqlQuery', query({ fields }));
    charted = found?.product ?? undefined;
  }
  return charted?.custom_size_chart?.reference?.image?.url;
}

type ChartOf = (
  attributes: ChartAttributes,
  product?: ChartedProduct,
) => string | undefined | Promise<string | undefined>;

/**
 * A Map finds nothing for an unknown kind, even one named like an inherited object property such
 * as toString.
 */
const staticCharts = new Map<string | undefined, ChartOf>([
  ['static_size_chart_url', (attributes) => attributes.size_chart_url_static],
  ['static_size_chart_image', (attributes) => attributes.upload_size_chart_image?.url],
  ['size_chart_metafield', chartOfProduct],
]);

/** Says where the size chart of a product is, and which options lead to it. */
export const customSizeChart: PluginRecord<'custom-size-chart'> = {
  id: 'custom-size-chart',
  name: 'Custom-size-chart',
  activate(entry) {
    const settings = entry?.settings ?? {};
    const { size_chart_url: template, custom_static_size_chart: chart } = settings;
    const field = chart?.type === 'size_chart_metafield' && chartField(chart.attributes ?? {});
    // Done at activation, so that products requested later bring the chart with them and need no
    // second request.
    if (field) addFieldsToProduct({ fields: field });

    addFilter('custom-size-chart-url', 'custom-url-backend', async (given, about) => {
      const product = readProductRecord(about.product);
      try {
        // The await keeps a rejection inside the try, so that a failed request ends in the given
        // address. A template that comes out empty leaves the given address too.
        if (template) return (await fillIn(template, product)) || given;
        if (!chart) return given;
        // A configured chart that yields no address answers null, not the given address, so
        // another plug-in's chart does not show through.
        return (await staticCharts.get(chart.type)?.(chart.attributes ?? {}, product)) ?? null;
      } catch (error) {
        logError('A size chart could not be found', error);
        return given;
      }
    });

    // Read once at activation, unlike a value looked up at each call. An empty list leaves the
    // options of others in place.
    const names = toList(settings.size_chart_variation_names);
    addFilter('custom-size-chart-variation', 'custom-url-backend', (others) =>
      names.length > 0 ? names : others,
    );
  },
};
