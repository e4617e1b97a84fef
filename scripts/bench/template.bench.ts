/** Evaluates the attributes of a product card, as pages hold them, and the same expressions written as plain functions. */
import { deepStrictEqual } from 'node:assert';
import { addFilter } from '@plovista/core/hooks/bus';
import { createBuiltIns } from '@plovista/core/template/builtIns';
import { createParse } from '@plovista/core/template/createParse';
import type { UnknownRecord } from '@plovista/core/types';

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

type Item = { node: typeof node };

/** The card without templates, as one would write it in the app's own code. */
const byHand = ({ blockItem, settings }: { blockItem: Item; settings: { show_products: string } }) => {
  const { id, title, images, variants, priceRange, vendor, productType } = blockItem.node;
  const image = images.edges[0]?.node;
  return {
    ...card,
    id,
    title,
    uri: image?.url,
    thumbnail_meta: { height: image?.height, width: image?.width },
    productType: variants.edges.length > 1 ? 'variable' : 'normal',
    salePrice: functions.currencyHelper(
      priceRange.minVariantPrice.amount,
      priceRange.maxVariantPrice.currencyCode,
    ),
    __display: functions.checkIfTrueFalse(settings.show_products),
    badge: `${vendor} - ${productType}`,
    blockItem,
    plovistaAction: { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: blockItem } },
    containerStyle: { ...card.containerStyle },
  };
};

const parse = createParse(createBuiltIns('ios'));
const input = { blockItem: { node }, settings: { show_products: '1' } };
const runs = {
  parse: () => parse({ template: card, data }),
  byHand: () => byHand(input),
};
deepStrictEqual(runs.parse(), runs.byHand());

/** Kept, so that no run can be left out as useless. */
const latest: unknown[] = [];

/** Microseconds for one run, the best of several rounds, so that other work on the machine counts little. */
function measure(run: () => unknown): number {
  const turns = 20_000;
  const rounds = Array.from({ length: 12 }, () => {
    const start = performance.now();
    for (let i = 0; i < turns; i += 1) latest[0] = run();
    return ((performance.now() - start) * 1000) / turns;
  });
  return Math.min(...rounds);
}

const parsed = measure(runs.parse);
const written = measure(runs.byHand);
console.log(
  `templates of a product card: ${parsed.toFixed(2)} µs, by hand ${written.toFixed(2)} µs: ${(parsed / written).toFixed(1)}`,
);
