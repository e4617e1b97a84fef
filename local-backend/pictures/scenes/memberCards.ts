/*
 * Makes two cards from one recipe that differ in height and dye. All measures follow from the
 * shared edge and width, so a new height needs no other change. The cloth asked for is ignored.
 */
import { cutFrom } from '../cloth';
import type { DyeName } from '../dyes';
import { wordmark } from '../lettering';
import { palette } from '../palette';
import type { Scene } from '../picture';
import { circle, group, rect } from '../shapes';

const left = 44;
const width = 1080;

/** A card of fine cloth that fills its picture but for a narrow edge, quiet enough to be written on. */
const card = (height: number, dye: DyeName): Scene => ({
  width,
  height,
  draw: () => {
    const cloth = cutFrom('herringbone', dye, { scale: 1.6 });
    // What remains inside the edge: 1080 - 88 = 992 wide, and 772 high for a card of 860.
    const [w, h] = [width - 2 * left, height - 2 * left];
    const corner = 44;
    // Runs clockwise from the top left in relative steps; the straight parts leave out two corners
    // each, 992 - 88 = 904 across.
    const outline = `M${left + corner} ${left}h${w - 2 * corner}q${corner} 0 ${corner} ${corner}v${h - 2 * corner}q0 ${corner} -${corner} ${corner}h-${w - 2 * corner}q-${corner} 0 -${corner} -${corner}v-${h - 2 * corner}q0 -${corner} ${corner} -${corner}Z`;
    // The veil of ink is rounded like the cloth beneath it, so no square corners show.
    const inside = { rx: corner, opacity: 0.45 };
    return [
      cloth.piece(outline),
      `<defs>${cloth.defs}</defs>`,
      rect(left, left, w, h, palette.ink, inside),
      group(
        `translate(${width - left - 150} ${left + 150})`,
        circle(0, 0, 84, 'none', { stroke: palette.brass, 'stroke-width': 4, opacity: 0.7 }),
        circle(0, 0, 72, 'none', { stroke: palette.brass, 'stroke-width': 1.6, opacity: 0.7 }),
        `<text y="31" text-anchor="middle" ${wordmark} font-size="88" fill="${palette.brass}" opacity=".8">H</text>`,
      ),
    ].join('');
  },
});

export const memberCard = card(860, 'navy');
export const nonMemberCard = card(570, 'slate');
