/*
 * Builds a tailored jacket as layers of SVG, from the back to the front: shadow, sleeves, lining,
 * shirt, tie, front panels, lapels and pockets, buttons. The order of the list is what hides the
 * inner layers, since the panels cover all but the opening at the chest. Two cloths are used, one
 * for the jacket and one for the tie.
 */
import { bothSides, type Cloth, fold, shadowOf } from '../cloth';

/**
 * The front edge runs at x = 409, past the middle at 400. Mirrored, it comes to 391, so the two
 * fronts overlap by 18 units.
 */
const panel =
  'M342 168C300 194 246 214 194 236C218 296 230 360 230 432C244 560 228 720 206 868C256 886 320 894 366 888C396 882 408 852 409 806L409 556Z';
/**
 * The whole body in one shape, used only for the shadow; two panel shadows would darken each other
 * where they overlap.
 */
const outline =
  'M342 168C300 194 246 214 194 236C218 296 230 360 230 432C244 560 228 720 206 868C300 900 500 900 594 868C572 720 556 560 570 432C570 360 582 296 606 236C554 214 500 194 458 168Z';
/**
 * Its last curve is the armhole of the panel drawn backwards, from 230 432 up to 194 236. Change
 * both or a gap opens at the shoulder.
 */
const sleeve =
  'M194 236C158 254 142 300 136 352C118 470 104 600 92 752L90 800C110 812 140 816 166 812L172 760C186 640 210 520 230 432C230 360 218 296 194 236Z';
const lapel =
  'M338 170C322 196 306 232 298 268L330 292L262 318C284 400 336 490 406 558C392 430 372 290 352 184Z';
const collar = 'M340 168C320 196 304 232 298 268L330 292L352 262C350 232 352 202 352 182Z';

/**
 * The inner ring scales with the button: a size of 11 gives a radius of 6.82, the 6.5 on the cuff
 * about 4.
 */
const horn = (x: number, y: number, size = 11) =>
  `<circle cx="${x}" cy="${y}" r="${size}" fill="#3A2C22" stroke="#17110C" stroke-width="1.5"/>` +
  `<circle cx="${x}" cy="${y}" r="${size * 0.62}" fill="none" stroke="#7A6048" stroke-width="1.6"/>`;

/** A two-button jacket over a white shirt, with a tie. It lies flat, or hangs on a form and throws no shadow. */
export function jacket(cloth: Cloth, tie: Cloth, { isFlat = true } = {}): string {
  const { piece, seam, stitches, tone } = cloth;
  const flap = 'M262 640L360 650L360 684C330 686 292 682 260 674Z';
  // Without a shadow the first item is an empty string, which adds nothing when joined. The cuff
  // buttons drift left as they go down, to follow the slant of the sleeve: x is 154 at y = 716 and
  // about 150.6 at y = 764. The handkerchief goes before its pocket, whose upper edge then covers
  // the lower end of it.
  return [
    isFlat ? shadowOf(outline) + bothSides(shadowOf(sleeve)) : '',
    bothSides(
      `<path d="M94 792L92 822C112 832 140 836 162 832L166 800Z" fill="#FBF8F2" stroke="#A29A89" stroke-width="2"/>` +
        piece(sleeve, 10) +
        fold('M230 440C200 540 180 660 168 800C164 660 186 520 230 440Z', 0.14) +
        fold('M166 320C140 440 124 580 112 760C100 600 122 430 166 320Z', 0.07) +
        [716, 740, 764].map((y) => horn(154 - (y - 716) / 14, y, 6.5)).join(''),
    ),
    // What the jacket leaves open: lining, shirt and tie.
    `<path d="M342 168C370 150 430 150 458 168L470 300L410 560L390 560L330 300Z" fill="${tone.seam}"/>`,
    '<path d="M346 184L454 184L462 330L404 556L396 556L338 330Z" fill="#FBF8F2"/>',
    fold('M346 240L400 300L454 240L462 330L400 400L338 330Z', 0.05),
    tie.piece('M380 268L420 268L428 330L432 480L404 556L396 556L368 480L372 330Z', -40),
    tie.piece('M374 226H426L418 272H382Z', 40),
    `<g fill="#FBF8F2" stroke="#A29A89" stroke-width="2" stroke-linejoin="round">${bothSides(
      '<path d="M350 168C352 196 372 220 398 236L372 290C350 268 338 232 336 200Z"/>',
    )}</g>`,
    // The fronts: the one on the right lies over the other.
    piece(panel),
    `<g transform="matrix(-1 0 0 1 800 0)">${piece(panel)}</g>`,
    bothSides(
      fold(
        'M194 236C216 296 230 360 230 432C244 560 228 720 206 868C246 730 262 560 250 430C248 360 230 292 194 236Z',
        0.16,
      ) +
        seam('M306 440C300 500 298 570 304 640', 1.8) +
        piece(flap) +
        stitches('M264 668C294 676 330 680 354 678') +
        piece(lapel, 16) +
        piece(collar, 40) +
        stitches('M270 324C292 400 340 484 396 544'),
    ),
    // Breast pocket with a folded handkerchief.
    '<path d="M476 404L486 372L504 394L516 366L532 392L548 374L550 398Z" fill="#FBF8F2" stroke="#A29A89" stroke-width="2" stroke-linejoin="round"/>',
    piece('M470 402L554 394L554 418L472 426Z', -6),
    horn(392, 574),
    horn(392, 676),
    seam('M406 808C402 850 392 876 366 886', 1.5),
  ].join('');
}
