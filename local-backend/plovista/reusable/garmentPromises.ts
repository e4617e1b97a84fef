import { shop } from '@plovista/platform/shop';
import { block, halvornBlock, openCollection, openPage, space } from '../build';
import type { Page } from '../page';

/** Its room and the one after it go into 350 points twice, so that nobody sees the strip start again. */
const logo = { width: 429, height: 140 };

/** Who weaves for the shop, and where else there is something to see. */
export const workroomStrip: Page = ({ origin }) => {
  const item = (name: string, plovistaAction: object) =>
    block('grid-item', {
      image: { url: `${origin}/shopify/files/${name}-logo-${logo.width}x${logo.height}.webp`, meta: logo },
      plovistaAction,
    });
  return {
    title: 'Workroom strip',
    blocks: [
      halvornBlock('auto-image-scroller', {}, [
        item('castellaro-mill', openPage('OurMillsDetails', 'Our mills')),
        item('cut-in-mumbai', { action: 'NO_ACTION' }),
        item('linen', openCollection(shop.catalogue.linen, 'Linen')),
        item('pressed-by-hand', { action: 'NO_ACTION' }),
      ]),
    ],
  };
};

const isShirt = "(blockItem.node.productType === 'Shirt')";

const fact = (title: string, description: string) => block('grid-item', { title, description });

/** Why one can buy a garment without having tried it on. */
export const garmentPromises: Page = () => ({
  title: 'Promises on the page of a garment',
  blocks: [
    halvornBlock('details-grid', {}, [
      fact('9 days', 'from your order to your door'),
      fact('1 pattern', 'cut for you, and kept for the next one'),
      fact('21 stitches', 'in every inch of a seam'),
      fact('0 rupees', 'for the first alteration'),
    ]),
    // Both promise the same: a page has one of them.
    halvornBlock('fit-guarantee', { __display: `{{${isShirt}}}` }),
    halvornBlock('shop-with-confidence-banner', { __display: `{{!${isShirt}}}` }),
    space(24),
  ],
});
