/*
 * Draws the things that aren't garments: cards, a tape measure, an envelope and a length of cloth.
 * Each function takes a cloth, mostly for its colours, and returns SVG on a sheet of about 800 by
 * 1000. The cards share one base with a soft shadow, and small helpers set the text. The length of
 * cloth enlarges a piece 3.4 times, which carries it past the edges of the sheet on every side.
 */
import type { Cloth } from './cloth';
import { palette } from './palette';
import { circle, group, path, rect, repeat, stroke } from './shapes';

/**
 * A soft edge made of stacked rectangles. Each step grows by 6 and moves back by 3, so they stay
 * centred on one point, 8 to the right of the object's centre and 18 below it. Where all four
 * overlap, their 6% adds up to about 22%.
 */
const under = (x: number, y: number, width: number, height: number) =>
  repeat(4, (index) =>
    rect(x + 8 - index * 3, y + 18 - index * 3, width + index * 6, height + index * 6, palette.ink, {
      rx: 24,
      opacity: 0.06,
    }),
  );

/**
 * Spacing also follows the last letter, which pushes centred text to the left by half of it.
 * Callers make up for that in `x`: an H of size 64 has a spacing of 19.2 and stands at 409 to look
 * centred on 400.
 */
const lettering = (text: string, x: number, y: number, size: number, colour: string) =>
  `<text x="${x}" y="${y}" font-family="Georgia, 'Liberation Serif', serif" font-size="${size}" letter-spacing="${size * 0.3}" text-anchor="middle" fill="${colour}">${text}</text>`;

/**
 * The content has to fit the face, 130 to 670 across and 340 to 680 down. The shadow is part of
 * the result, so a caller that turns the card turns both.
 */
const card = (colour: string, ...content: string[]) =>
  [under(130, 340, 540, 340), rect(130, 340, 540, 340, colour, { rx: 22 }), ...content].join('');

/**
 * The ribbons cross at 270, 490, the middle of the bands 250 to 290 and 470 to 510. Loops, tails
 * and knot are all drawn around that point, so they move together or not at all.
 */
export const giftCard = ({ tone }: Cloth) =>
  group(
    'rotate(-6 400 500)',
    card(
      tone.cloth,
      rect(130, 340, 540, 340, 'none', { rx: 22, stroke: tone.seam, 'stroke-width': 2 }),
      path('M250 340H290V680H250Z', palette.paper, { opacity: 0.92 }),
      path('M130 470H670V510H130Z', palette.paper, { opacity: 0.92 }),
      // The bow.
      path(
        'M270 490C220 420 150 420 160 468C166 506 230 508 270 490ZM270 490C320 420 390 420 380 468C374 506 310 508 270 490Z',
        palette.paper,
        { stroke: tone.seam, 'stroke-width': 2 },
      ),
      path(
        'M262 490L214 580L246 572L262 600L276 494ZM278 490L326 580L294 572L278 600L264 494Z',
        palette.paper,
        { stroke: tone.seam, 'stroke-width': 2 },
      ),
      circle(270, 490, 16, palette.paper, { stroke: tone.seam, 'stroke-width': 2 }),
      lettering('HALVORN', 508, 420, 30, palette.paper),
    ),
  );

/**
 * The woven piece repeats the rectangle beneath it, with the rounded corners of 22 written out as
 * curves. A new size for the card has to be entered here too.
 */
export const membershipCard = ({ tone, piece }: Cloth) =>
  group(
    'rotate(-6 400 500)',
    card(
      tone.cloth,
      piece(
        'M152 340H648C660 340 670 350 670 362V658C670 670 660 680 648 680H152C140 680 130 670 130 658V362C130 350 140 340 152 340Z',
      ),
      circle(400, 470, 62, 'none', { stroke: palette.brass, 'stroke-width': 4 }),
      circle(400, 470, 52, 'none', { stroke: palette.brass, 'stroke-width': 1.6 }),
      lettering('H', 409, 492, 64, palette.brass),
      lettering('THE OUTFIT', 404, 614, 26, '#E6D2A4'),
    ),
  );

/** A rolled tape with its end pulled out. */
export const tapeMeasure = ({ tone }: Cloth) => {
  // Starts at the top of the outer ring, goes clockwise round three quarters of it to 230 500, and
  // leaves from there to the free end at 700 720.
  const band = 'M400 330A170 170 0 1 1 230 500C230 640 330 720 470 726C570 730 640 700 700 720';
  // Every strip is stroked twice, wide in the seam colour and narrower in the cloth's, which
  // leaves an edge of 2 to 2.5 units. The marks are a stroke 22 wide, dashed 2.6 on and 19 off, so
  // there is one every 21.6 units. The brass tip turns around the end of the band.
  return [
    stroke(band, palette.ink, 64, { opacity: 0.13, transform: 'translate(8 18)' }),
    ...[170, 124, 80].map(
      (radius) =>
        circle(400, 500, radius, 'none', { stroke: tone.seam, 'stroke-width': 44 }) +
        circle(400, 500, radius, 'none', { stroke: tone.cloth, 'stroke-width': 40 }),
    ),
    stroke(band, tone.seam, 62),
    stroke(band, tone.cloth, 57),
    stroke(band, tone.seam, 22, { 'stroke-dasharray': '2.6 19', transform: 'translate(0 -2)' }),
    rect(690, 688, 26, 62, palette.brass, { rx: 5, transform: 'rotate(10 700 720)' }),
    circle(400, 500, 34, palette.brass, { stroke: '#7D5F2E', 'stroke-width': 3 }),
  ].join('');
};

/**
 * The shadow takes the same four numbers as the paper. The seal, 44 around 400, 548, hides the
 * point of the flap at y = 560, so it must come after it.
 */
export const envelope = ({ tone }: Cloth) =>
  [
    under(130, 340, 540, 360),
    rect(130, 340, 540, 360, palette.paper, { rx: 14, stroke: '#C9B89A', 'stroke-width': 2 }),
    path('M130 354L400 560L670 354V340H130Z', '#EDE5D6', {
      stroke: '#C9B89A',
      'stroke-width': 2.4,
      'stroke-linejoin': 'round',
    }),
    circle(400, 548, 44, tone.cloth, { stroke: tone.seam, 'stroke-width': 3 }),
    lettering('H', 406, 564, 44, palette.paper),
  ].join('');

/** A length of cloth with a fold across it, and the mill's label. */
export const swatch = ({ piece, tone }: Cloth) =>
  [
    // Near enough to see the yarns.
    group('scale(3.4)', piece('M-20 -20H280V320H-20Z')),
    path('M-20 620C180 560 420 690 820 560V640C440 770 200 640 -20 700Z', palette.ink, { opacity: 0.16 }),
    path('M-20 600C180 540 420 670 820 540V566C440 696 200 566 -20 626Z', '#FFFFFF', { opacity: 0.16 }),
    path('M-20 300C260 260 500 350 820 270V330C520 420 240 320 -20 372Z', palette.ink, { opacity: 0.07 }),
    group(
      'rotate(-4 620 860)',
      rect(500, 800, 230, 110, palette.paper, { stroke: tone.seam, 'stroke-width': 2 }),
      lettering('HALVORN', 619, 850, 24, palette.ink),
      stroke('M530 876H700', palette.slate, 1.6),
      stroke('M506 806V904M724 806V904', tone.seam, 2, { 'stroke-dasharray': '6 5' }),
    ),
  ].join('');
