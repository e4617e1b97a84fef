/*
 * Draws a polo shirt as a stack of SVG fragments, joined in painting order. Sleeves lie under the
 * body, the dark opening of the neck and the placket lie on it, and the collar comes last, so that
 * it covers the edges of both.
 */
import { bothSides, type Cloth, fold, shadowOf } from '../cloth';

const body =
  'M334 178C296 202 244 226 194 252C220 312 232 372 234 436L226 846C280 862 340 866 400 866C460 866 520 862 574 846L566 436C568 372 580 312 606 252C556 226 504 202 466 178Z';
/**
 * Shares the armhole curve with the body, from 194 252 to 234 436, but runs it the other way. The
 * two must change together.
 */
const sleeve = 'M194 252C150 278 118 360 92 470C126 498 180 516 224 516L234 436C232 372 220 312 194 252Z';

/** A short-sleeved polo shirt with a knitted collar. */
export function polo(cloth: Cloth): string {
  const { piece, seam, stitches, tone } = cloth;
  // Knitted parts get a flat fill in the colour of the cloth instead of going through `piece`,
  // which sets the cuffs and the collar apart from the rest.
  const ribs = (path: string) =>
    `<path d="${path}" fill="${tone.cloth}" stroke="${tone.seam}" stroke-width="2.5"/>`;
  // The buttons stand 50 apart at x = 400, the middle of a placket that runs from 382 to 418.
  return [
    shadowOf(body),
    bothSides(shadowOf(sleeve)),
    bothSides(
      piece(sleeve, 24) +
        fold('M234 440C200 460 150 470 100 456L92 470C126 498 180 516 224 516Z', 0.06) +
        ribs('M96 452L88 484C124 510 180 528 224 528L227 498C182 500 132 482 96 452Z') +
        seam('M100 466C136 494 182 512 226 512', 1.4),
    ),
    piece(body),
    bothSides(
      fold(
        'M194 252C218 312 232 372 234 436L226 846L244 850C262 700 262 520 256 430C250 360 232 300 194 252Z',
      ) +
        fold('M310 470C296 600 300 740 316 862L284 858C276 720 284 580 310 470Z', 0.045) +
        stitches('M200 258C226 314 242 376 244 440'),
    ),
    stitches('M228 832C300 848 500 848 572 832'),
    `<path d="M344 178C362 214 382 236 400 248C418 236 438 214 456 178C430 164 370 164 344 178Z" fill="${tone.seam}"/>`,
    `<path d="M352 174C372 188 428 188 448 174L444 190C418 204 382 204 356 190Z" fill="${tone.cloth}"/>`,
    piece('M382 244H418V420H382Z'),
    stitches('M388 250V412H412V250'),
    ...[276, 326, 376].map(
      (y) => `<circle cx="400" cy="${y}" r="7" fill="#FBF8F2" stroke="${tone.seam}" stroke-width="1.8"/>`,
    ),
    bothSides(
      ribs('M342 174C326 188 316 202 310 216L326 300C354 290 382 272 400 248C376 234 356 208 342 174Z') +
        seam('M322 222L335 286C356 278 376 264 390 248', 1.4),
    ),
  ].join('');
}
