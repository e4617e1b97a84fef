/*
 * Draws a tie, a pocket square, a belt and a pair of socks as SVG markup. Later parts are painted
 * over earlier ones, so shadows come first and the order of each list matters. The tie, the square
 * and the socks are made of the cloth's pieces, which also note the thread directions that its
 * patterns are needed for; the belt takes only the tone and so needs no pattern.
 */
import { type Cloth, fold, shadowOf } from '../cloth';
import { palette } from '../palette';
import { circle, group, rect, repeat, stroke } from '../shapes';

/** Knitted, square at the end, and tied. */
export function tie({ piece, seam }: Cloth): string {
  // Blade and loop are each used twice, for the shadow and for the piece, so that the two outlines
  // agree.
  const blade = 'M376 262L424 262L452 812C418 818 382 818 348 812Z';
  const loop =
    'M368 214C318 190 292 150 302 118C318 84 482 84 498 118C508 150 482 190 432 214L424 200C462 180 480 152 472 134C452 112 348 112 328 134C320 152 338 180 376 200Z';
  // The narrow tail lies under the blade, and the knot comes near the end to cover the upper ends
  // of both. Its threads run at 90 degrees, across those of the blade.
  return [
    shadowOf(blade),
    shadowOf(loop),
    piece('M384 262L420 262L436 690L380 690Z', 3),
    piece(loop, 60),
    piece(blade),
    fold('M400 262L452 812L424 816C412 620 404 430 392 262Z', 0.08),
    seam('M350 790C382 796 418 796 450 790', 1.6),
    piece('M362 200C386 192 414 192 438 200L426 270C410 276 390 276 374 270Z', 90),
    fold('M400 194L438 200L426 270L404 274Z', 0.1),
  ].join('');
}

/** Folded to four points, as it goes into a breast pocket. */
export function pocketSquare({ piece, stitches }: Cloth): string {
  // This outline only casts the shadow; the visible cloth is drawn piece by piece.
  const whole = 'M210 330L400 210L590 330L560 760H240Z';
  // Shift to the right, shift down, and turn in degrees. The turn about 400 500 takes effect
  // before the shift: the first point's tip goes from 400 236 to about 359 239, and then to 289
  // 223.
  const points = [
    [-70, -16, -9],
    [60, -26, 8],
    [-16, -40, -2],
  ] as const;
  // The front piece comes after the three points and covers their lower parts, leaving the tips to
  // stand out.
  return [
    shadowOf(whole),
    ...points.map(([x, y, turn]) =>
      group(
        `translate(${x} ${y}) rotate(${turn} 400 500)`,
        piece('M400 236L540 420V760H260V420Z', 8),
        stitches('M400 254L526 426M400 254L274 426'),
        fold('M400 236L540 420V760H430Z', 0.05),
      ),
    ),
    piece('M226 500C300 478 500 478 574 500L556 780H244Z', -4),
    stitches('M238 512C310 492 490 492 562 512'),
    fold('M400 484C470 484 540 490 574 500L556 780H420Z', 0.05),
  ].join('');
}

/** Rolled up, the buckle on top. */
export function belt({ tone }: Cloth): string {
  // Radii of the rolled layers, 44 apart. The dark band is 42 wide, so 2 stay free between layers:
  // 249 to 291 for the outer one, 205 to 247 for the next. The cloth on it is 36 wide, which
  // leaves a rim of 3 on both sides.
  const turns = [270, 226, 182];
  // Called with a radius 10 larger than the layer's, which is still on the cloth, as that reaches
  // 18 outwards.
  const shine = (radius: number) =>
    circle(400, 500, radius, 'none', { stroke: '#FFFFFF', 'stroke-width': 5, 'stroke-opacity': 0.14 });
  // The strap and buckle are centred on 400 230, the top of the outer layer, since 500 less 270 is
  // 230. The four holes lie at 60, 86, 112 and 138 from there, short of the strap's end at 160.
  return [
    circle(412, 524, 286, palette.ink, { opacity: 0.14 }),
    ...turns.map(
      (radius) =>
        circle(400, 500, radius, 'none', { stroke: tone.seam, 'stroke-width': 42 }) +
        circle(400, 500, radius, 'none', { stroke: tone.cloth, 'stroke-width': 36 }) +
        circle(400, 500, radius, 'none', {
          stroke: tone.yarn,
          'stroke-width': 1.6,
          'stroke-dasharray': '8 5',
          'stroke-opacity': 0.8,
        }) +
        shine(radius + 10),
    ),
    group(
      'translate(400 230)',
      rect(-150, -44, 300, 88, palette.ink, { rx: 12, opacity: 0.18, transform: 'translate(6 12)' }),
      rect(-160, -40, 320, 80, tone.cloth, { rx: 10, stroke: tone.seam, 'stroke-width': 3 }),
      stroke('M-150 -28H150M-150 28H150', tone.yarn, 1.8, { 'stroke-dasharray': '8 5' }),
      repeat(4, (index) => `<ellipse cx="${60 + index * 26}" cy="0" rx="5" ry="6" fill="${tone.seam}"/>`),
      rect(-92, -62, 104, 124, 'none', { rx: 12, stroke: '#7D5F2E', 'stroke-width': 17 }),
      rect(-92, -62, 104, 124, 'none', { rx: 12, stroke: palette.brass, 'stroke-width': 13 }),
      stroke('M-86 0H10', '#7D5F2E', 12, { 'stroke-linecap': 'round' }),
      stroke('M-86 0H10', '#D2B06F', 8, { 'stroke-linecap': 'round' }),
    ),
  ].join('');
}

/**
 * Outline of one sock, shared by its shadow and its main piece.
 */
const sock =
  'M300 170H430L424 520C424 560 440 590 470 620L560 704C600 742 590 800 540 812C480 826 420 790 370 730C320 670 300 620 300 540Z';

export function socks({ piece, seam }: Cloth): string {
  // Cuff, heel and toe are laid over the whole sock; heel and toe have threads at their own
  // angles, which sets them off from the leg.
  const one = [
    shadowOf(sock),
    piece(sock),
    fold('M430 170L424 520C424 560 440 590 470 620L560 704C500 680 420 620 400 540L404 170Z', 0.08),
    piece('M298 160H432V232H298Z'),
    piece('M300 516C344 530 380 586 388 650C392 692 384 722 370 730C320 670 300 620 300 540Z', 30),
    piece('M520 666L560 704C600 742 590 800 540 812C508 780 500 710 520 666Z', -40),
    seam('M298 232H432', 2),
  ].join('');
  // Both socks are the same markup, moved and turned differently; the second lies over the first.
  return (
    group('translate(-20 -30) rotate(-7 400 500)', one) + group('translate(90 70) rotate(5 400 500)', one)
  );
}
