/*
 * Draws a pair of pleated trousers as SVG fragments in painting order: shadows, the back of the
 * waist, legs with their creases and turn-ups, then waistband, fly, loops and button.
 */
import { bothSides, type Cloth, fold, shadowOf } from '../cloth';

const leg = 'M288 132L274 214C256 320 250 420 250 520L262 896C292 904 336 906 368 902L398 430L402 132Z';

/** Pleated trousers with turn-ups. */
export function trousers(cloth: Cloth): string {
  const { piece, seam, stitches, tone } = cloth;
  // The turn-up is the last part of a leg, as it has to cover the hem and the lower ends of the
  // folds; it reaches y = 914, the leg only about 904. The loops are spread into the list, because
  // a nested array would be turned into text with commas between its items.
  return [
    bothSides(shadowOf(leg)),
    `<path d="M292 96C330 84 470 84 508 96L506 136H294Z" fill="${tone.seam}"/>`,
    bothSides(
      piece(leg) +
        fold('M398 430L368 902L346 904C352 760 360 560 398 430Z', 0.14) +
        fold('M274 214C256 320 250 420 250 520L262 896L278 898C268 700 262 440 290 240Z', 0.08) +
        // The crease, from the pleat to the hem.
        seam('M344 132C330 200 322 300 318 420L314 850', 2.2) +
        fold('M344 132C334 190 326 250 322 310L352 150Z', 0.12) +
        seam('M288 150C290 200 276 250 262 276', 2) +
        stitches('M296 150C298 204 284 254 268 284') +
        piece('M258 846L262 904C296 914 336 914 370 908L374 850C340 858 292 858 258 846Z'),
    ),
    piece('M290 98C330 112 470 112 510 98L512 140C470 154 330 154 288 140Z'),
    stitches('M294 134C334 146 466 146 506 134'),
    seam('M400 150V408', 2),
    stitches('M410 152V330C410 352 406 366 400 376'),
    ...[318, 366, 434, 482].map((x) => piece(`M${x - 6} 98H${x + 6}V158H${x - 6}Z`)),
    `<circle cx="400" cy="126" r="8" fill="#3A2C22" stroke="#7A6048" stroke-width="2"/>`,
  ].join('');
}
