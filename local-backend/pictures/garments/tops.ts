/*
 * Draws five tops from two sets of parts: a short-sleeved body and a long-sleeved one, plus a
 * sleeveless outline of its own for the last. The shared helpers add sleeves, drape, the back of
 * the neck and a hem band, and each exported function puts its own collar, pockets and buttons
 * over them. Fragments are joined in painting order, so moving an item in a list changes what
 * covers what.
 */
import { bothSides, type Cloth, fold, shadowOf } from '../cloth';
import { circle, path } from '../shapes';

/**
 * The neckline is cut into the shape, from 466 184 down to 400 226 and up to 334 184. `inside`
 * closes with the same curve, so that it fills the gap exactly.
 */
const shortBody =
  'M334 184C296 204 244 228 194 252C220 312 232 372 234 436L226 846C280 862 340 866 400 866C460 866 520 862 574 846L566 436C568 372 580 312 606 252C556 228 504 204 466 184C452 212 428 226 400 226C372 226 348 212 334 184Z';
/**
 * The armhole, 234 436 up to 194 252, is the curve of the short body reversed.
 */
const shortSleeve =
  'M194 252C150 278 118 360 92 470C126 498 180 516 224 516L234 436C232 372 220 312 194 252Z';

/**
 * Its side edges stop at y = 812, well above the end of the hem band, which is laid over them and
 * makes the garment longer.
 */
const longBody =
  'M330 182C296 204 252 226 208 246C222 300 234 356 236 420L230 812C280 830 340 834 400 834C460 834 520 830 570 812L564 420C566 356 578 300 592 246C548 226 504 204 470 182C454 212 430 226 400 226C370 226 346 212 330 182Z';
/**
 * Meets the long body along the curve from 236 420 to 208 246. It doesn't fit the short body,
 * whose armhole starts further out, at 194 252.
 */
const longSleeve =
  'M208 246C176 262 160 300 152 344C134 446 112 560 92 700L86 776C104 788 132 792 156 790L162 716C182 610 212 500 236 420C234 356 222 300 208 246Z';

/** The back of the neck, as it shows inside the front. */
const inside = (colour: string) =>
  path('M334 184C360 168 440 168 466 184C452 212 428 226 400 226C372 226 348 212 334 184Z', colour);

/**
 * The rim takes the seam colour of the cloth, so it has to be passed in; the dark buttons below
 * have fixed colours and need none.
 */
const pearl = (x: number, y: number, seam: string, size = 7) =>
  circle(x, y, size, '#FBF8F2', { stroke: seam, 'stroke-width': 1.8 });
const horn = (x: number, y: number, size = 10) =>
  circle(x, y, size, '#3A2C22', { stroke: '#7A6048', 'stroke-width': 2 });

const shortSleeves = ({ piece, stitches }: Cloth) =>
  bothSides(
    piece(shortSleeve, 24) +
      fold('M234 440C200 460 150 470 100 456L92 470C126 498 180 516 224 516Z', 0.06) +
      stitches('M97 456C131 484 184 502 226 502'),
  );

/**
 * Built once when the module loads, because it depends on no cloth. It serves both bodies and
 * reaches y = 836, which is lower than the sides of the long one; there the hem band must come
 * after it to cover the ends.
 */
const drape = bothSides(
  fold('M200 252C222 312 236 372 238 436L230 830L250 836C266 700 266 520 258 430C252 360 234 300 200 252Z') +
    fold('M310 440C296 590 300 720 316 836L284 832C276 700 284 570 310 440Z', 0.045),
);

export function tee(cloth: Cloth): string {
  const { piece, stitches, tone } = cloth;
  // The inside of the neck goes under the body and shows only through the neckline. The band at
  // the end begins on that same neckline and widens downwards over the cloth.
  return [
    shadowOf(shortBody),
    bothSides(shadowOf(shortSleeve)),
    shortSleeves(cloth),
    inside(tone.seam),
    piece(shortBody),
    drape,
    bothSides(stitches('M200 258C226 314 242 376 244 440')),
    stitches('M228 832C300 848 500 848 572 832'),
    piece(
      'M334 184C348 212 372 226 400 226C428 226 452 212 466 184L482 192C464 230 434 250 400 250C366 250 336 230 318 192Z',
      90,
    ),
  ].join('');
}

/** Short sleeves, a straight hem and an open collar. */
export function campShirt(cloth: Cloth): string {
  const { piece, seam, stitches, tone } = cloth;
  // Here the opening is painted on top of the body, since it reaches down to y = 350, far below
  // the cut neckline. The collar then covers its edges. Buttons sit at x = 399, halfway between
  // the stitches at 386 and the seam at 412.
  return [
    shadowOf(shortBody),
    bothSides(shadowOf(shortSleeve)),
    shortSleeves(cloth),
    piece(shortBody),
    drape,
    bothSides(stitches('M200 258C226 314 242 376 244 440')),
    stitches('M228 832C300 848 500 848 572 832'),
    // What the open collar shows.
    path('M338 178C362 166 438 166 462 178L402 350Z', tone.seam),
    path('M346 176C372 192 428 192 454 176L448 196C420 210 380 210 352 196Z', tone.cloth),
    seam('M412 352V858', 2),
    stitches('M386 356V860'),
    piece('M452 372H540V470H452Z'),
    stitches('M458 386H534'),
    bothSides(
      piece('M352 190C340 222 372 300 402 352L346 330L322 274L304 262C306 236 320 204 338 178Z', 14) +
        piece('M338 178C320 196 306 216 300 238L310 290L344 268C336 238 340 212 352 190Z', 40) +
        stitches('M308 244L316 280L338 264'),
    ),
    ...[380, 480, 580, 680, 780].map((y) => pearl(399, y, tone.seam)),
  ].join('');
}

/**
 * The cuff is a second piece over the end of the sleeve, slightly longer than it. The seam repeats
 * the upper edge of the cuff, so the two paths have to be changed together.
 */
const longSleeves = ({ piece, seam }: Cloth) =>
  bothSides(
    piece(longSleeve, 12) +
      fold('M226 436C196 500 172 590 160 700C164 600 184 500 226 436Z') +
      fold('M168 330C140 420 120 540 112 690C104 560 128 420 168 330Z', 0.05) +
      piece('M92 714L85 780C105 792 133 796 157 794L163 728C138 732 112 726 92 714Z', 12) +
      seam('M92 714C112 726 138 732 163 728', 2),
  );

/**
 * The seam follows the upper edge of the band. The band itself spans y = 780 at the sides to 864
 * in the middle, enough to hide the lower edge of the long body.
 */
const hem = ({ piece, seam }: Cloth) =>
  piece(
    'M230 780C280 798 340 802 400 802C460 802 520 798 570 780L568 842C520 860 460 864 400 864C340 864 280 860 232 842Z',
  ) + seam('M230 780C280 798 340 802 400 802C460 802 520 798 570 780');

export function jumper(cloth: Cloth): string {
  const { piece, seam, tone } = cloth;
  // The neckband starts at 330 182, the corner of the long body, and covers the small difference
  // from the inside of the neck, which is drawn for the short one.
  return [
    shadowOf(longBody),
    bothSides(shadowOf(longSleeve)),
    longSleeves(cloth),
    inside(tone.seam),
    piece(longBody),
    drape,
    hem(cloth),
    bothSides(seam('M214 250C230 302 242 356 244 420', 1.6)),
    piece(
      'M330 182C346 212 370 226 400 226C430 226 454 212 470 182L492 194C470 238 438 262 400 262C362 262 330 238 308 194Z',
      90,
    ),
  ].join('');
}

/** Buttoned, with a collar that runs down both edges. */
export function cardigan(cloth: Cloth): string {
  const { piece, seam, tone } = cloth;
  // The pale wedge shows what is worn underneath and ends at y = 450, where the button strip,
  // starting at 440, covers its tip. The collar comes after the strip because its ends run down
  // over it to 452. The first button, at 478, clears both.
  return [
    shadowOf(longBody),
    bothSides(shadowOf(longSleeve)),
    longSleeves(cloth),
    piece(longBody),
    drape,
    hem(cloth),
    path('M336 172C366 160 434 160 464 172L408 450H392Z', '#E9E2D3'),
    path('M336 172C366 160 434 160 464 172L454 204C420 190 380 190 346 204Z', tone.seam),
    bothSides(
      piece('M262 610H348V716H262Z') +
        seam('M262 628H348', 2) +
        seam('M214 250C230 302 242 356 244 420', 1.6),
    ),
    piece('M382 440H418V862H382Z'),
    bothSides(
      piece(
        'M340 166C300 196 286 250 300 310C318 370 354 414 382 452L400 440C378 390 352 330 350 270C350 230 352 200 362 176Z',
        20,
      ),
    ),
    ...[478, 566, 654, 742, 830].map((y) => horn(400, y)),
  ].join('');
}

/**
 * Closes straight across the neck at y = 172, so the dark piece behind it shows only where it
 * rises above that line.
 */
const vest =
  'M344 172C316 190 284 204 254 214C268 280 262 350 232 410L214 852C280 878 346 884 404 884C460 884 520 878 586 852L568 410C538 350 532 280 546 214C516 204 484 190 456 172Z';

/** A sleeveless jacket with a stand collar. */
export function bundi(cloth: Cloth): string {
  const { piece, seam, stitches, tone } = cloth;
  // There are no sleeves, so one shadow is enough. The collar covers the top of the front seam and
  // gets a short seam of its own, at 400 instead of 412. The handkerchief stands on the upper edge
  // of its pocket and doesn't reach behind it. Buttons are 102 apart.
  return [
    shadowOf(vest),
    path('M344 172C370 158 430 158 456 172L440 214H360Z', tone.seam),
    piece(vest),
    bothSides(
      fold(
        'M254 214C268 280 262 350 232 410L214 852L246 862C262 700 262 540 268 420C290 350 284 270 254 214Z',
        0.1,
      ) +
        stitches('M264 218C278 284 272 352 242 414') +
        seam('M318 330C304 470 300 640 306 872', 1.8) +
        piece('M262 640L352 648L351 672L261 664Z', 4),
    ),
    seam('M412 214V884', 2),
    stitches('M420 220V880'),
    piece('M452 392L536 384L537 408L453 416Z', -5),
    path('M464 390L476 352L494 378L508 350L524 384Z', '#C9947C', { stroke: '#5F3222', 'stroke-width': 2 }),
    piece(
      'M342 174C340 160 344 146 352 136C380 146 420 146 448 136C456 146 460 160 458 174C440 194 420 208 400 216C380 208 360 194 342 174Z',
      90,
    ),
    seam('M400 144V216', 2),
    ...[254, 356, 458, 560, 662, 764].map((y) => horn(398, y, 11)),
  ].join('');
}
