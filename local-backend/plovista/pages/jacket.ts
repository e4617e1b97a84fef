/*
 * Describes the page that tells how a jacket is made. The steps and the marked garments are built
 * once, when the module loads, and the same arrays go into the page each time it is asked for;
 * only the pictures are fetched anew through the desk. Between the opening text and the closing
 * way to the cloth room, one template is repeated over the steps, and the garments lie as inner
 * blocks on the workroom picture.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { palette } from '../../pictures/palette';
import { shop } from '../../shopify/service';
import {
  banner,
  block,
  button,
  note,
  openPage,
  overline,
  panel,
  paragraph,
  screen,
  space,
  subtitle,
  title,
} from '../build';
import type { Page } from '../page';

/**
 * The keys are a contract with the template in the `repeat-item` block: `{{blockItem.step}}`,
 * `{{blockItem.name}}` and `{{blockItem.text}}` are plain strings, so the type checker does not
 * notice when a key is renamed on one side only. The first entry gives "STEP 1", then "Chalk",
 * then its sentence.
 */
const steps = [
  { step: '1', name: 'Chalk', text: 'Each front is drawn twice, once for the cloth and once for you.' },
  { step: '2', name: 'Canvas', text: 'Horsehair and linen go under the chest, so that it keeps its shape.' },
  { step: '3', name: 'Baste', text: 'White cotton holds everything together for the first fitting.' },
  { step: '4', name: 'Press', text: 'The last hour is steam, a wooden block and patience.' },
];

/** Marked on the picture of the workroom, in points from its upper left corner. */
const garment = (handle: string, anchor_x: number, anchor_y: number, texts: UnknownRecord) =>
  block('text-block', {
    product_gid: shop.products.find((product) => product.handle === handle)?.id,
    anchor_x,
    anchor_y,
    ...texts,
  });

/**
 * Handles are looked up in `shop.products` while this module loads. One that matches no product
 * raises no error: `product_gid` is then undefined. The tie's mark stands 242 points from the left
 * and 214 from the top, and the pocket square's 54 further right and 22 lower. The texts are
 * optional one by one, as the square has only a heading.
 */
const garments = [
  garment('navy-hopsack-blazer', 276, 300, {
    caption: 'ON THE STAND',
    heading: 'A navy blazer',
    content:
      'Hopsack breathes, and forgives a day on the train. The white threads come out after the last fitting.',
  }),
  garment('silk-knit-tie', 242, 214, {
    caption: 'WITH IT',
    heading: 'A knitted tie',
    content: 'Its square end was a mistake once. Now it is how one tells it from all others.',
  }),
  garment('linen-pocket-square', 296, 236, { heading: 'Linen, hemmed by hand' }),
];

/**
 * The anchors of `garments` fit the picture called `atelier`, so another picture there needs new
 * numbers.
 */
export const jacket: Page = ({ picture }) => ({
  title: 'Sixty-two pieces',
  attributes: screen,
  blocks: [
    banner(picture('tools'), 'Shears, chalk and the draft of a jacket'),
    panel(
      { paddingTop: 28, paddingBottom: 6 },
      overline('FROM THE WORKROOM'),
      title('Sixty-two pieces make one jacket'),
      paragraph(
        'Mr Varga has cut for us since the shop had one window. He works standing, talks little, and can tell from the way you take off your coat which shoulder you carry your bag on.',
      ),
      paragraph(
        '“A jacket should sit where you put it,” he says. “If you keep pulling at it, I have made a mistake.” So there are two fittings, and sometimes a third.',
      ),
    ),
    block('repeat-item', { data: steps, itemStyle: { paddingTop: 4, paddingBottom: 12 } }, [
      overline('STEP {{blockItem.step}}', { paddingTop: 12 }),
      subtitle('{{blockItem.name}}', { paddingTop: 0 }),
      paragraph('{{blockItem.text}}', { paddingBottom: 0 }),
    ]),
    space(16),
    {
      name: 'curated-combinations/curated-combinations',
      attributes: {
        image: { url: picture('atelier').url },
        __plovista_analytics: { blockLabel: 'The jacket before its last fitting' },
      },
      innerBlocks: garments,
    },
    panel(
      { bgColor: palette.ink, paddingTop: 28, paddingBottom: 32 },
      title('Choose your cloth first', { color: palette.paper }),
      note('Everything else follows from it.', { color: palette.mist }),
      button('To the cloth room', openPage('cloth', 'Our cloth'), {
        bgColor: palette.paper,
        color: palette.ink,
      }),
    ),
  ],
});
