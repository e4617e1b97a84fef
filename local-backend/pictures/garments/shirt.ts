/*
 * Draws a long-sleeved shirt, front up, as SVG fragments joined in painting order. Sleeves and
 * cuffs come first and the body covers their upper edge; neck, placket, pocket and collar are then
 * laid on top, with the buttons near the end. Most parts are given for one side only and doubled
 * by `bothSides`.
 */
import { bothSides, type Cloth, fold, shadowOf } from '../cloth';

/**
 * Left open on purpose: it runs from the left of the neck down to the middle of the hem at 400
 * 881, where the outline picks it up.
 */
const body =
  'M330 176C296 202 252 226 208 246C222 300 234 356 236 420C240 560 232 690 222 806C224 846 262 864 304 872C340 879 372 881 400 881';
/**
 * Carries on from 400 881 up the right side and closes straight across the neck. No neckline is
 * cut out, so the dark inside of the neck has to be painted over the body.
 */
const outline = `${body}L428 881C500 880 574 860 578 806C568 690 560 560 564 420C566 356 578 300 592 246C548 226 504 202 470 176Z`;
/**
 * Ends with the armhole curve of the body, drawn backwards from 236 420 to 208 246; keep the two
 * alike.
 */
const sleeve =
  'M208 246C176 262 160 300 152 344C134 446 112 560 92 700L86 770C104 780 130 784 154 782L160 712C182 610 212 500 236 420C234 356 222 300 208 246Z';
const cuff = 'M87 716L80 788C100 800 132 804 157 800L164 728C138 730 110 726 87 716Z';

/**
 * The thread is a cross of two relative strokes. For a button at 400, 264 they run from 398, 262
 * to 402, 266 and from 402, 262 to 398, 266.
 */
const button = (x: number, y: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="6.5" fill="#FBF8F2" stroke="${colour}" stroke-width="1.6"/>` +
  `<path d="M${x - 2} ${y - 2}l4 4m0 -4l-4 4" stroke="${colour}" stroke-width="1.2"/>`;

/** A button-down shirt, laid out flat. */
export function shirt(cloth: Cloth): string {
  const { piece, seam, stitches, tone } = cloth;
  // The front buttons are 86 apart, from 264 to 780, on a placket centred on x = 400. Each collar
  // half is painted before its own button, which would otherwise vanish beneath it.
  return [
    shadowOf(outline),
    bothSides(shadowOf(sleeve)),
    bothSides(
      piece(sleeve, 13) +
        fold('M226 436C196 500 172 590 160 700C164 600 184 500 226 436Z') +
        fold('M168 330C140 420 120 540 112 690C104 560 128 420 168 330Z', 0.05) +
        piece(cuff, 13) +
        stitches('M88 726C110 735 138 739 162 737') +
        stitches('M82 780C104 791 132 794 156 791'),
    ),
    piece(outline),
    // The shade of the armhole, the drape of the body.
    bothSides(
      fold(
        'M208 246C222 300 234 356 236 420C240 560 232 690 222 806C250 700 262 560 254 420C250 350 234 292 208 246Z',
      ) +
        fold('M300 420C286 540 292 700 312 872C288 870 268 862 258 850C268 700 276 540 300 420Z', 0.045) +
        stitches('M214 250C230 302 242 356 244 420'),
    ),
    stitches('M226 800C236 838 268 852 306 860C360 869 440 869 494 860C532 852 564 838 574 800'),
    // Inside of the neck, then the placket.
    `<path d="M342 176C360 214 380 236 400 250C420 236 440 214 458 176C430 160 370 160 342 176Z" fill="${tone.seam}"/>`,
    `<path d="M350 170C370 184 430 184 450 170L446 186C420 200 380 200 354 186Z" fill="${tone.cloth}"/>`,
    '<rect x="385" y="172" width="30" height="10" rx="2" fill="#1C2130"/>',
    piece('M384 246H416V881H384Z'),
    stitches('M390 252V880'),
    stitches('M410 252V880'),
    // The pocket.
    piece('M452 368H540V462L496 486L452 462Z'),
    stitches('M458 384H534M458 374V458L496 479L534 458V374'),
    // The collar, its points buttoned down.
    bothSides(
      piece('M340 172C326 184 318 196 314 208L322 300C350 290 380 270 400 246C376 232 356 206 340 172Z', 24) +
        stitches('M322 212L329 290C352 281 374 266 390 248') +
        button(331, 284, tone.seam),
    ),
    ...[264, 350, 436, 522, 608, 694, 780].map((y) => button(400, y, tone.seam)),
    seam('M384 246L400 262L416 246', 1.5),
  ].join('');
}
