/*
 * Stacks the entries of a list into a pile, each drawn from a cloth of its own, and lays a collar
 * on the last. The shirts are built first as strings and then placed after wall, shelf and shadow,
 * so that they cover these.
 */
import { cutFrom } from '../cloth';
import type { DyeName } from '../dyes';
import { palette } from '../palette';
import { fade, path, rect, repeat, stroke } from '../shapes';
import type { WeaveName } from '../weaves';

/**
 * From the bottom up, which is also the order of painting. The last entry matches the collar,
 * whose place is fixed for six shirts: the top one starts at 620 - 5 × 78 = 230 and the collar
 * rests at 232. Another shirt would rise above it.
 */
const pile: [WeaveName, DyeName][] = [
  ['twill', 'navy'],
  ['linen', 'sand'],
  ['bengal', 'sky'],
  ['gingham', 'terracotta'],
  ['oxford', 'sage'],
  ['poplin', 'white'],
];

/** Folded shirts on a shelf, seen from the front. */
export const folded = {
  width: 800,
  height: 800,
  draw(): string {
    const shirts = pile.map(([weave, tone], index) => {
      // The index keeps the definitions of the six cloths apart within one document.
      const cloth = cutFrom(weave, tone, { name: `shirt${index}-`, scale: 0.8 });
      // Each shirt is 78 high, so the lowest reaches from 620 to 698, where the shelf begins.
      const y = 620 - index * 78;
      // The remainders shift the edges a little, yet equally in every drawing. For index 2 they
      // give 148 + 2 = 150 on the left and 652 - 14 = 638 on the right.
      const left = 148 + ((index * 37) % 18);
      const right = 652 - ((index * 23) % 16);
      // The control points lie 12 outside the edges, but the curve itself passes them by about
      // 2.5.
      const front = `M${left + 26} ${y}H${right - 26}C${right + 12} ${y} ${right + 12} ${y + 78} ${right - 26} ${y + 78}H${left + 26}C${left - 12} ${y + 78} ${left - 12} ${y} ${left + 26} ${y}Z`;
      return (
        cloth.piece(front) +
        stroke(
          `M${left + 8} ${y + 40}C${left + 160} ${y + 34} ${right - 160} ${y + 46} ${right - 8} ${y + 39}`,
          cloth.tone.seam,
          2.4,
        ) +
        path(
          `M${left + 6} ${y + 42}C${left + 160} ${y + 36} ${right - 160} ${y + 48} ${right - 6} ${y + 41}L${right - 20} ${y + 76}H${left + 20}Z`,
          palette.ink,
          { opacity: 0.09 },
        ) +
        `<defs>${cloth.defs}</defs>`
      );
    });
    const collar = cutFrom('poplin', 'white', { name: 'collar' });
    return [
      `<defs>${fade('wall', [0, '#EFE7D9'], [1, '#DCCFB8'])}</defs>`,
      rect(0, 0, 800, 800, 'url(#wall)'),
      rect(0, 698, 800, 102, '#8B6A4C'),
      rect(0, 698, 800, 6, '#A5835F'),
      repeat(5, (index) =>
        stroke(
          `M0 ${718 + index * 17}C260 ${712 + index * 17} 520 ${726 + index * 17} 800 ${716 + index * 17}`,
          '#5F4633',
          1.6,
          { opacity: 0.4 },
        ),
      ),
      rect(130, 690, 560, 20, palette.ink, { opacity: 0.28, rx: 10 }),
      ...shirts,
      // The collar of the uppermost.
      path('M300 232C320 196 480 196 500 232Z', '#A29A89'),
      collar.piece(
        'M300 232C312 196 340 176 400 174C460 176 488 196 500 232L470 232C456 212 430 204 400 204C370 204 344 212 330 232Z',
      ),
      collar.piece('M300 232L322 262L398 236C372 234 350 230 330 222Z', 14),
      collar.piece('M500 232L478 262L402 236C428 234 450 230 470 222Z', -14),
      `<defs>${collar.defs}</defs>`,
    ].join('');
  },
};
