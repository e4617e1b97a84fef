/*
 * Turns a fixed shelf of cloths into the records that the configuration serialises for the app.
 * Each call goes through the whole list again and asks the given desk for the pictures, so the
 * addresses come from that desk.
 */
import type { DyeName } from '../pictures/dyes';
import type { WeaveName } from '../pictures/weaves';
import type { Desk } from './page';

/**
 * The weave also becomes the record's id, so each weave may stand here once: "Cavalry twill" gets
 * the id "twill".
 */
const cloths: [name: string, weave: WeaveName, tone: DyeName, text: string][] = [
  [
    'Herringbone',
    'herringbone',
    'slate',
    'Wool, 320 g. Warm from the first frost, calm enough for every day.',
  ],
  [
    'Houndstooth',
    'houndstooth',
    'navy',
    'Wool, 300 g. Four yarns light, four dark. Wear it with something plain.',
  ],
  ['Linen', 'linen', 'sand', 'Linen, 240 g. It creases. That is how one knows it is linen.'],
  ['Oxford', 'oxford', 'sky', 'Cotton, 160 g. The shirt that forgives a missed ironing.'],
  ['Gingham', 'gingham', 'terracotta', 'Cotton, 130 g. For Saturdays, and for Fridays after four.'],
  ['Cavalry twill', 'twill', 'sage', 'Cotton, 290 g. Made for riders; it survives office chairs, too.'],
];

/** The cloths on the shelf, as the data source "demo-cloths" gives them. */
export const clothList = ({ picture }: Desk) =>
  cloths.map(([name, weave, tone, text]) => {
    // Only `url` goes into `image`; `meta` stays beside it in the record.
    const { url, meta } = picture('cloth', { weave, tone, width: 600, height: 240 });
    return { id: weave, name, text, image: { url }, meta };
  });
