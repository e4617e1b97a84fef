/*
 * Draws seven strips of cloth as a fan, each with two soft shadows beneath it and a faint fold on
 * top. Later cloths of the list overlap earlier ones.
 */
import { cutFrom } from '../cloth';
import type { DyeName } from '../dyes';
import { palette } from '../palette';
import { group, path, rect, stroke } from '../shapes';
import type { WeaveName } from '../weaves';

/** A strip of cloth, 264 wide, whose upper edge was cut with pinking shears. */
const strip = `M0 900V0${'l11 -12l11 12'.repeat(12)}V900Z`;

/**
 * The order is that of the fan from left to right. The 3 in the rotation below is the middle index
 * of seven, so another length needs another number.
 */
const cloths: [WeaveName, DyeName][] = [
  ['houndstooth', 'navy'],
  ['linen', 'sand'],
  ['gingham', 'terracotta'],
  ['herringbone', 'slate'],
  ['tattersall', 'white'],
  ['twill', 'sage'],
  ['bengal', 'sky'],
];

/** A fan of cloths to choose from. */
export const swatches = {
  width: 1200,
  height: 800,
  draw: () =>
    rect(0, 0, 1200, 800, palette.ivory) +
    cloths
      .map(([weave, tone], index) => {
        const cloth = cutFrom(weave, tone, { name: `fan${index}-` });
        // Transforms apply from right to left: the strip is centred by half its width, turned,
        // then moved to a pivot below the picture. Index 0 turns by -40.5 degrees, index 3 stands
        // upright.
        return group(
          `translate(600 1090) rotate(${(index - 3) * 13.5}) translate(-132 -980)`,
          path(strip, palette.ink, { opacity: 0.1, transform: 'translate(-16 4)' }),
          path(strip, palette.ink, { opacity: 0.12, transform: 'translate(-7 2)' }),
          cloth.piece(strip),
          stroke('M70 20C96 220 60 420 84 880', palette.ink, 18, { opacity: 0.05 }),
          `<defs>${cloth.defs}</defs>`,
        );
      })
      .join(''),
};
