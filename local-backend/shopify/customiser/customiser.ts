import values from '../../../shop.json';
import type { Call, Reply } from '../../http';
import type { Product } from '../catalogue/records';
import { html, Markup } from '../checkout/html';
import { notePage } from '../checkout/pages';
import { designs } from '../data/designs';

const style = new Markup(`
  :root { color-scheme: light; --ink: #151515; --quiet: #5b5b5b; --line: #dadada; --paper: #faf7f1 }
  * { box-sizing: border-box }
  body { margin: 0; color: var(--ink); background: #fff; font: 15px/1.5 Arimo, Arial, sans-serif }
  header { position: sticky; top: 0; display: flex; align-items: center; gap: 12px; padding: 10px 16px; background: #fff; border-bottom: 1px solid var(--line) }
  header b { flex: 1; font-size: 16px } header button { width: 44px; height: 44px; border: 0; background: none; font-size: 24px }
  figure { margin: 0; background: var(--paper); text-align: center } figure img { display: block; width: 100%; height: 38vh; object-fit: contain }
  main { padding: 4px 16px 120px } fieldset { margin: 20px 0 0; padding: 0; border: 0 } legend { margin-bottom: 8px; font-weight: 600 }
  .choices { display: flex; flex-wrap: wrap; gap: 8px } .choices label { position: relative }
  .choices input { position: absolute; opacity: 0 } .choices span { display: block; padding: 11px 16px; border: 1px solid var(--line); border-radius: 22px }
  .choices :checked + span { border-color: var(--ink); background: var(--ink); color: #fff } .choices :focus-visible + span { outline: 3px solid #b58f57 }
  p { color: var(--quiet) } input[type=number], input[type=text] { width: 100%; min-height: 46px; padding: 0 12px; border: 1px solid var(--line); border-radius: 10px; font: inherit }
  footer { position: fixed; inset: auto 0 0; padding: 12px 16px 20px; background: #fff; border-top: 1px solid var(--line) }
  footer button { width: 100%; min-height: 45px; border: 0; border-radius: 16px; background: var(--ink); color: #fff; font: inherit }
  footer .plain { background: none; color: #0066cc }
`);

/** The page talks to the app that shows it, and to nobody else. */
const script = new Markup(`
  const app = window.ReactNativeWebView || { postMessage: (message) => parent.postMessage(message, '*') };
  const say = (action, params) => app.postMessage(JSON.stringify({ plovistaAction: { action, params } }));
  const form = document.querySelector('form');
  document.querySelector('#close')?.addEventListener('click', () => say('CLOSE_MODAL'));
  document.querySelector('#standard')?.addEventListener('click', () => say('SWITCH_TO_STANDARD'));
  form.onsubmit = async (event) => {
    event.preventDefault();
    const fields = [...form.querySelectorAll('[data-part]')].map((part) => {
      const chosen = part.querySelector(':checked') || part.querySelector('input');
      return { attributeName: part.dataset.part, values: [chosen.value] };
    });
    const isDesign = form.dataset.kind === 'design';
    if (!isDesign) {
      const { sizing, category: categoryName, make: designType } = form.dataset;
      const kilos = Number(fields[1].values[0]);
      const email = new URLSearchParams(location.search).get('email');
      const body = JSON.stringify({ email, categoryName, designType, kilos });
      await fetch(sizing, { method: 'POST', body }).catch(() => {});
    }
    const measured = fields.filter(({ values }) => values[0]).map(({ attributeName, values }) => attributeName + ' ' + values[0]);
    const data = isDesign
      ? [{ name: 'properties[_customized_attributes]', value: JSON.stringify({ attributes: fields }) }]
      : [{ name: 'properties[customSize]', value: measured.join(', ') }];
    if (form.hasAttribute('data-bare')) app.postMessage(JSON.stringify(data));
    else say('ADD_TO_CART', { data });
  };
`);

const measures = ['Height, cm', 'Weight, kg', 'Age'];

function choice(part: string, options: readonly string[], picture: string) {
  return html`<fieldset data-part="${part}"><legend>${part}</legend><div class="choices">${options.map(
    (option, place) =>
      html`<label><input type="radio" name="${part}" value="${picture}?imageTitle=${encodeURIComponent(option)}"${place === 0 && html` checked`}><span>${option}</span></label>`,
  )}</div></fieldset>`;
}

const measure = (name: string) =>
  html`<fieldset data-part="${name}"><legend>${name}</legend><input type="number" aria-label="${name}" inputmode="numeric"></fieldset>`;

/** How the catalogue says that a garment is made. */
function makeOf({ metafields }: Product): string {
  const { designType = 'CUSTOM_DESIGN' }: { designType?: string } = JSON.parse(
    metafields['global.meta_custom_attributes'] ?? '{}',
  );
  return designType;
}

/** The retailer's page on which a shopper designs a garment, or has it sized, inside the app. */
export function customiser(product: Product | undefined, url: string, { query, origin }: Call): Reply {
  if (!product) return { status: 404, body: notePage('Not found', 'We do not sell this any more.') };
  const isDesign = /^(picarioview|semi-customise)/.test(query.get('view') ?? '');
  // Apps that show the page in a theme of its own close it themselves, and take the fields without an action.
  const isBare = Object.values(values.orderCustomiser).includes(query.get('preview_theme_id') ?? '');
  const isChange = query.has('web_itemid') || query.get('editCustomisations') === 'true';
  const picture = `${url}/files/${product.images[0]?.file}`;
  const parts = Object.entries(designs[product.productType] ?? { Hem: ['Plain Hem', 'Turn-Up'] });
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
<form data-kind="${isDesign ? 'design' : 'size'}" data-sizing="${origin}/halvorn/sizing/page" data-category="${product.productType.toLowerCase()}" data-make="${makeOf(product)}"${isBare && html` data-bare`}>
<main>
<p>${isDesign ? 'Every choice is cut for you. Nothing here changes the price.' : 'Three numbers are enough for our cutters. We keep them for your next garment.'}</p>
${isDesign ? parts.map(([part, options]) => choice(part, options, picture)) : measures.map(measure)}
</main>
<footer><button>${isChange || isBare ? 'SAVE CHANGES' : 'ADD TO BAG'}</button>${!isDesign && html`<button type="button" class="plain" id="standard">Use a standard size instead</button>`}</footer>
</form>
<script>${script}</script>
</body>
</html>`;
  return { body: page.text };
}
