import values from '../../../shop.json';
import type { Call, Reply } from '../../http';
import type { Product } from '../catalogue/records';
import { html } from '../checkout/html';
import { notePage } from '../checkout/pages';
import { designs } from '../data/designs';
import { choices, measureFields, monogram } from './fields';
import type { Choice } from './lineDesign';
import { script } from './script';
import { style } from './style';

/** How the catalogue says that a garment is made. */
function makeOf({ metafields }: Product): string {
  const { designType = 'CUSTOM_DESIGN' }: { designType?: string } = JSON.parse(
    metafields['global.meta_custom_attributes'] ?? '{}',
  );
  return designType;
}

const hem = { Hem: ['Plain Hem', 'Turn-Up'] };

/** The parts of a garment with what is chosen for them, and the choices that the page has no part for. */
function designForm({ productType }: Product, picture: string, own: Choice[]) {
  const parts = Object.entries(designs[productType] ?? hem);
  const ownOf = (name: string) => own.find(({ attributeName }) => attributeName === name);
  const isShirt = productType === 'Shirt';
  const shown = [...parts.map(([name]) => name), ...(isShirt ? ['Monogram'] : [])];
  return {
    fields: [
      ...parts.map(([name, offered]) => choices(name, offered, picture, ownOf(name))),
      ...(isShirt ? [monogram(ownOf('Monogram'))] : []),
    ],
    kept: own.filter(({ attributeName }) => !shown.includes(attributeName)),
  };
}

/**
 * The retailer's page on which a shopper designs a garment, or has it sized, inside the app. `own` is the design of the
 * garment that is changed.
 */
export function customiser(
  product: Product | undefined,
  url: string,
  { query, origin }: Call,
  own: Choice[],
): Reply {
  if (!product) return { status: 404, body: notePage('Not found', 'We do not sell this any more.') };
  const isDesign = /^(picarioview|semi-customise)/.test(query.get('view') ?? '');
  // Apps that show the page in a theme of its own close it themselves, and take the fields without an action.
  const isBare = Object.values(values.orderCustomiser).includes(query.get('preview_theme_id') ?? '');
  const isChange = query.has('web_itemid') || query.get('editCustomisations') === 'true';
  const picture = `${url}/files/${product.images[0]?.file}`;
  const { fields, kept } = designForm(product, picture, own);
  const heading = isDesign ? 'Make it yours' : 'Find your size';
  const page = html`<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${heading} · ${product.title}</title>
<style>${style}</style>
</head>
<body>
<header><b>${heading}</b>${!isBare && html`<button id="close" aria-label="Close">×</button>`}</header>
<figure><img src="${picture}" alt="${product.title}"></figure>
<form novalidate data-kind="${isDesign ? 'design' : 'size'}" data-kept="${JSON.stringify(kept)}" data-sizing="${origin}/halvorn/sizing/page" data-category="${product.productType.toLowerCase()}" data-make="${makeOf(product)}"${isBare && html` data-bare`}>
<main>
<p>${isDesign ? 'Every choice is cut for you. Nothing here changes the price.' : 'Three numbers are enough for our cutters. We keep them for your next garment.'}</p>
${isDesign ? fields : measureFields}
</main>
<footer><p id="fault" role="alert"></p><button>${isChange || isBare ? 'SAVE CHANGES' : 'ADD TO BAG'}</button>${!isDesign && html`<button type="button" class="plain" id="standard">Use a standard size instead</button>`}</footer>
</form>
<script>${script}</script>
</body>
</html>`;
  return { body: page.text };
}
