/*
 * Gathers blocks that belong to plug-ins on one page, with a gift card as the page's product. Most
 * of them are wrapped in or given a condition from `whileOn`; the recommendations and the upsell
 * grid stand without one. The two links open the product page with a changed copy of the gift
 * card, so that it passes for a product of another kind.
 */
import { block, link, note, panel, productData, screen, tile, title } from '../build';
import type { Page } from '../page';

/**
 * Returns an object to be spread into a block's attributes. `whileOn('insta-feed')` gives
 * `{{Boolean(plugins['insta-feed'])}}`, so the name must be the exact key under `plugins`; a
 * misspelt one merely keeps the block hidden.
 */
const whileOn = (plugin: string) => ({ __display: `{{Boolean(plugins['${plugin}'])}}` });

/** Opens the page's product as if the catalogue said something else of it, for what the shop itself does not sell. */
const openAs = (changes: string) => ({
  action: 'OPEN_INAPP_PAGE',
  pageId: 'productDetail',
  params: { pageData: `{{ ({ node: { ...blockData.node, ${changes} } }) }}` },
});

/**
 * The tile is repeated over the list found at `data.data`, and reads `image` and `link` from each
 * post.
 */
const posts = {
  source: 'insta-feed',
  repeatable: 'Yes',
  attributes: { methodName: 'getInstaFeedPosts', mapping: { items: 'data.data' } },
};

/**
 * Goes to the four blocks whose actions carry placeholders: both links, the post tile and the
 * alert button. They share this one array, so it must not be changed in place.
 */
const evaluated = { ___excludeParsing: [] };

/** Blocks of plug-ins that no page has a place for. Each shows when `PLUGINS` names its plug-in. */
export const pluginBlocks: Page = () => ({
  title: 'Blocks of plug-ins',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: productData('gift-card'),
  blocks: [
    panel({ paddingTop: 28 }, title('Picked for you'), note('What a plug-in brings is seen while it is on.')),
    { name: 'nosto/nosto-product-recommendation', attributes: { title: 'You might like' } },
    panel(
      { ...whileOn('sezzle-in'), paddingLeft: 16, paddingRight: 16 },
      block('sezzle-in-widget', {
        totalPrice: '{{blockItem.node.priceRange.minVariantPrice.amount}}',
        merchant_uuid: 'halvorn',
      }),
    ),
    link('A gift card by e-mail', openAs('productType: "qwikcilver_gift_card"'), {
      ...whileOn('qwickcilver'),
      ...evaluated,
    }),
    link('An hour with a tailor', openAs('tags: ["sesami-service"]'), {
      ...whileOn('sesami-booking'),
      ...evaluated,
    }),
    panel(
      whileOn('insta-feed'),
      tile(
        { url: '{{blockItem.image}}', meta: { width: 180, height: 180 } },
        'One of our posts',
        { action: 'OPEN_INSTA_FEED_POST', url: '{{blockItem.link}}' },
        { ...evaluated, numColumns: 2, dataSource: posts },
      ),
    ),
    panel(
      { ...whileOn('ordersify-product-alerts'), paddingLeft: 16, paddingRight: 16 },
      block('floating-label-input', { name: 'email', label: 'E-mail' }),
      block('button', {
        content: 'Tell me when it is back',
        showMessage: true,
        successMessage: 'You will hear from us.',
        plovistaAction: { action: 'SEND_PRODUCT_ALERTS', params: { email: '{{pageState._formData.email}}' } },
        ...evaluated,
      }),
    ),
    block('upsell-product-grid', {}),
  ],
});
