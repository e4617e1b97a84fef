/*
 * Draws legwear as strings of SVG: two long pairs with different finishes, and a short one. An
 * exported function joins a list of fragments, and SVG paints them in that order, so shadows and
 * legs come first, then the waistband, then whatever sits on it. The long and short cuts share the
 * helpers for legs and waist, and colour and weave come from the cloth passed in.
 */
import { bothSides, type Cloth, fold, shadowOf } from '../cloth';
import { circle, path, stroke } from '../shapes';

/**
 * One leg, on a sheet whose middle is x = 400. Its inner edge starts at 402, just past the middle,
 * so that no gap shows between the two legs.
 */
const leg = 'M288 132L274 226C260 330 260 430 268 540L284 900C312 908 344 908 368 902L399 430L402 132Z';
/**
 * Keeps the waist points of the long leg, 288 and 402 at y = 132, so that the same waistband fits
 * both.
 */
const shortLeg = 'M288 132L272 250C256 380 246 490 238 620C280 640 340 646 382 636L399 420L402 132Z';

const waist = ({ piece, stitches, tone }: Cloth) =>
  `<path d="M292 96C330 84 470 84 508 96L506 136H294Z" fill="${tone.seam}"/>${piece('M290 98C330 112 470 112 510 98L512 140C470 154 330 154 288 140Z')}${stitches('M294 134C334 146 466 146 506 134')}`;

/**
 * The places pair up around x = 400 (318 + 482 and 366 + 434 both make 800). A loop is 12 wide and
 * runs to y = 158, below the band, so it has to be painted after it.
 */
const loops = ({ piece }: Cloth) =>
  [318, 366, 434, 482].map((x) => piece(`M${x - 6} 98H${x + 6}V158H${x - 6}Z`)).join('');

/**
 * Both shadows are painted before either leg, or the shadow of one would fall on the other. The
 * inner fold runs down to y = 904, far beyond the short leg, which ends near 640; hence its
 * strength is 0 for any outline but the long one.
 */
const legs = (outline: string, { piece }: Cloth) =>
  bothSides(shadowOf(outline)) +
  bothSides(
    piece(outline) + fold('M399 430L368 902L344 904C350 760 360 560 399 430Z', outline === leg ? 0.13 : 0),
  );

/** A flat front, slanted pockets and a plain hem. */
export function chinos(cloth: Cloth): string {
  const { seam, stitches } = cloth;
  return [
    legs(leg, cloth),
    bothSides(
      fold('M274 226C260 330 260 430 268 540L284 900L302 904C286 700 276 430 300 230Z', 0.07) +
        seam('M318 152L282 268', 2.2) +
        stitches('M328 152L290 272') +
        stitches('M283 880C312 888 344 888 369 882') +
        seam('M334 170C318 320 322 640 328 880', 1.2),
    ),
    waist(cloth),
    seam('M400 150V420', 2),
    stitches('M414 152V320C414 344 408 360 400 372'),
    loops(cloth),
    circle(400, 126, 8, '#3A2C22', { stroke: '#7A6048', 'stroke-width': 2 }),
  ].join('');
}

export function jeans(cloth: Cloth): string {
  const { seam, tone } = cloth;
  // The colour is fixed, not taken from the cloth, so the thread stays the same whatever the dye.
  const thread = (d: string) => stroke(d, '#C08A4E', 2.2, { 'stroke-dasharray': '7 4' });
  const rivet = (x: number, y: number) =>
    circle(x, y, 4.5, '#B87A4B', { stroke: '#5F3222', 'stroke-width': 1.4 });
  // The three ellipses share a centre, so the fading adds up inwards: 3.5% white at the rim, about
  // 10% where all three overlap. The rivets sit at the two ends of the pocket seam.
  return [
    legs(leg, cloth),
    // Where the colour goes first.
    bothSides(
      [34, 26, 17]
        .map(
          (width) =>
            `<ellipse cx="326" cy="420" rx="${width}" ry="${width * 7}" fill="#FFFFFF" opacity=".035"/>`,
        )
        .join(''),
    ),
    bothSides(
      seam('M310 154C312 196 296 224 276 232', 2.4) +
        thread('M319 154C322 204 302 232 275 241') +
        thread('M282 236C268 340 268 430 276 540L292 898') +
        thread('M284 878C312 886 344 886 369 880') +
        rivet(314, 160) +
        rivet(281, 226),
    ),
    waist(cloth),
    thread('M294 108C334 120 466 120 506 108M294 133C334 145 466 145 506 133'),
    seam('M400 150V420', 2),
    thread('M416 152V322C416 346 408 362 401 374M394 160V410'),
    loops(cloth),
    circle(400, 126, 10, '#B87A4B', { stroke: '#5F3222', 'stroke-width': 2 }),
    path('M396 122h8v8h-8z', tone.seam, { opacity: 0.4 }),
  ].join('');
}

/** With a drawstring, and cut off above the knee. */
export function shorts(cloth: Cloth): string {
  const { seam, stitches } = cloth;
  // The group moves everything down by 110, so the waist coordinates of the long pairs can be used
  // as they are. Its opening and closing tags are separate items and must stay first and last. The
  // drawstring is one path stroked twice, a wide light cord and a thin dark line along its middle;
  // change both together.
  return [
    '<g transform="translate(0 110)">',
    legs(shortLeg, cloth),
    bothSides(
      fold('M272 250C256 380 246 490 238 620L260 628C270 490 280 380 300 250Z', 0.07) +
        seam('M318 152L280 276', 2.2) +
        stitches('M328 152L288 280') +
        stitches('M240 598C282 618 340 624 383 614'),
    ),
    waist(cloth),
    [312, 330, 348, 366, 434, 452, 470, 488].map((x) => seam(`M${x} 108V144`, 1.3)).join(''),
    seam('M400 150V420', 2),
    stroke('M392 128C372 160 366 210 372 262M408 128C426 164 430 200 424 240', '#FBF8F2', 7, {
      'stroke-linecap': 'round',
    }),
    stroke('M392 128C372 160 366 210 372 262M408 128C426 164 430 200 424 240', '#A29A89', 1.4, {
      'stroke-linecap': 'round',
    }),
    '</g>',
  ].join('');
}
