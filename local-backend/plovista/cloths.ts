import type { Desk } from './page';
import type { ToneName } from './pictures/palette';
import type { WeaveName } from './pictures/weaves';

const cloths: [name: string, weave: WeaveName, tone: ToneName, text: string][] = [
  [
    'Herringbone',
    'herringbone',
    'slate',
    'Wool, 320 g. Warm from the first frost, calm enough for every day.',
  ],
  [
    'Houndstooth',
    'houndstooth',
    'ink',
    'Wool, 300 g. Four yarns light, four dark. Wear it with something plain.',
  ],
  ['Linen', 'linen', 'sand', 'Linen, 240 g. It creases. That is how one knows it is linen.'],
  ['Oxford', 'oxford', 'sky', 'Cotton, 160 g. The shirt that forgives a missed ironing.'],
  ['Gingham', 'gingham', 'clay', 'Cotton, 130 g. For Saturdays, and for Fridays after four.'],
  ['Cavalry twill', 'twill', 'sage', 'Cotton, 290 g. Made for riders; it survives office chairs, too.'],
];

/** The cloths on the shelf, as the data source "demo-cloths" gives them. */
export const clothList = ({ picture }: Desk) =>
  cloths.map(([name, weave, tone, text]) => {
    const { url, meta } = picture('cloth', { weave, tone, width: 600, height: 240 });
    return { id: weave, name, text, image: { url }, meta };
  });
