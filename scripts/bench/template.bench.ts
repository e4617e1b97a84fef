/**
 * Evaluates the attributes of a product card, as pages hold them, with `parse` and with lodash's compiled templates of
 * the same texts. The compiled templates get their names ready-made and run one by one, without the record around them.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { createBuiltIns } from '@plovista/core/template/builtIns';
import { createParse } from '@plovista/core/template/createParse';
import type { UnknownRecord } from '@plovista/core/types';
import lodash from 'lodash';

const card = {
  id: '{{blockItem.node.id}}',
  title: '{{blockItem.node.title }}',
  uri: '{{blockItem.node.images.edges[0].node.url}}',
  thumbnail_meta: {
    height: '{{blockItem.node.images.edges[0].node.height}}',
    width: '{{blockItem.node.images.edges[0].node.width}}',
  },
  productType: '{{blockItem.node.variants.edges.length > 1 ? "variable" : "normal"}}',
  salePrice:
    '{{ currencyHelper(blockItem.node.priceRange.minVariantPrice.amount,blockItem.node.priceRange.maxVariantPrice.currencyCode)}}',
  __display: '{{checkIfTrueFalse(plugins.shopify.settings.show_products)}}',
  badge: '{{blockItem.node.vendor}} - {{blockItem.node.productType}}',
  blockItem: '{{ blockItem }}',
  plovistaAction: { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: '{{ blockItem }}' } },
  containerStyle: { flex: 1, backgroundColor: '#ffffff', marginBottom: 12 },
  horizontal: false,
  loadingLayout: 'product',
  __plovistaStylesClassName: 'productGridWidgetCustomStyles',
};

const price = { amount: '1499.50', currencyCode: 'INR' };
const node = {
  id: 'gid://shopify/Product/1',
  title: 'Linen shirt',
  vendor: 'Halvorn',
  productType: 'Shirt',
  images: { edges: [{ node: { url: 'https://cdn.example.com/shirt.jpg', height: 900, width: 600 } }] },
  variants: { edges: [{}, {}] },
  priceRange: { minVariantPrice: price, maxVariantPrice: price },
};
const data: UnknownRecord = {
  blockData: { node },
  blockItem: { node },
  currentAction: { action: 'OPEN_COLLECTION', params: {} },
  appState: {},
  pageState: {},
  appStorageState: {},
  appStorageStateApi: { user: {} },
  plugins: { shopify: { settings: { show_products: '1' } } },
  themeSettings: {},
  appSettings: {},
};

const functions = {
  currencyHelper: (amount: string, currency: string) => `${currency} ${amount}`,
  checkIfTrueFalse: (value: unknown) => value === 1 || value === '1' || value === true || value === 'true',
};
addFilter('parse-helper-functions', 'bench', (names: UnknownRecord) => ({ ...names, ...functions }));

function textsOf(value: unknown): string[] {
  if (typeof value === 'string') return value.includes('{{') ? [value] : [];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(textsOf) : [];
}

const builtIns = createBuiltIns('ios');
const parse = createParse(builtIns);
const compiled = textsOf(card).map((text) => lodash.template(text, { interpolate: /\{\{([\s\S]+?)\}\}/g }));
const names = { ...builtIns, ...data, ...functions };

const runs = {
  parse: () => parse({ template: card, data }),
  compiled: () => compiled.map((template) => template(names)),
};

/** Microseconds for one run, the best of several rounds, so that other work on the machine counts little. */
function measure(run: () => unknown): number {
  const turns = 20_000;
  const rounds = Array.from({ length: 12 }, () => {
    const start = performance.now();
    for (let i = 0; i < turns; i += 1) run();
    return ((performance.now() - start) * 1000) / turns;
  });
  return Math.min(...rounds);
}

const parsed = measure(runs.parse);
const precompiled = measure(runs.compiled);
console.log(
  `Templates of a product card: parse ${parsed.toFixed(2)} µs, compiled functions ${precompiled.toFixed(2)} µs, ` +
    `ratio ${(parsed / precompiled).toFixed(2)} (target: at most 1)`,
);
