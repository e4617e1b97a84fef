import { addFilter } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import { writeText } from '@plovista/core/template/writeText';
import type { PluginRecord } from '@plovista/core/types';
import { type ProductRecord, readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { leaves, metafield } from '@plovista/shopify/data/fields/common';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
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

interface ChartedProduct extends ProductRecord {
  custom_size_chart?: { reference?: { image?: { url?: string } } | null } | null;
}

async function fillIn(template: string, product: ProductRecord | undefined): Promise<string> {
  const collectionIds = await getProductCollections({ productHandle: product?.handle });
  const data = { product: { ...product, idAsNumber: shopifyIdHelper(product?.id, true) }, collectionIds };
  return writeText(decodeURIComponent(template), data);
}

type ChartOf = (attributes: ChartAttributes, product?: ChartedProduct) => string | undefined;

const staticCharts = new Map<string | undefined, ChartOf>([
  ['static_size_chart_url', (attributes) => attributes.size_chart_url_static],
  ['static_size_chart_image', (attributes) => attributes.upload_size_chart_image?.url],
  ['size_chart_metafield', (_, product) => product?.custom_size_chart?.reference?.image?.url],
]);

function readChartsOfProducts({
  chart_metafield_namespace: namespace,
  chart_metafield_key: key,
}: ChartAttributes) {
  if (!namespace || !key) return;
  const reference = { __on: { __typeName: 'MediaImage', image: leaves('url') } };
  addFieldsToProduct({ fields: { custom_size_chart: { ...metafield(namespace, key), reference } } });
}

/** Says where the size chart of a product is, and which options lead to it. */
export const customSizeChart: PluginRecord = {
  id: 'custom-size-chart',
  name: 'Custom-size-chart',
  activate(entry) {
    const settings: SizeChartSettings = entry?.settings ?? {};
    const { size_chart_url: template, custom_static_size_chart: chart } = settings;
    if (chart?.type === 'size_chart_metafield') readChartsOfProducts(chart.attributes ?? {});

    addFilter('custom-size-chart-url', 'custom-url-backend', async (given, about) => {
      const product = readProductRecord(about.product);
      if (!template)
        return chart ? (staticCharts.get(chart.type)?.(chart.attributes ?? {}, product) ?? null) : given;
      try {
        return (await fillIn(template, product)) || given;
      } catch (error) {
        logError('The address of a size chart could not be put together', error);
        return given;
      }
    });

    const names = toList(settings.size_chart_variation_names);
    addFilter('custom-size-chart-variation', 'custom-url-backend', (others) =>
      names.length > 0 ? names : others,
    );
  },
};
