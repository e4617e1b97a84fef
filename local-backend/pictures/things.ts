/*
 * Ties the name of each thing to the function that draws it and to the frames that show it whole
 * or close up. Nothing is drawn until a caller takes an entry and calls its draw. Jacket and suit
 * are composed here, because a jacket needs a second cloth for its tie.
 */
import { type Cloth, cutFrom } from './cloth';
import { belt, pocketSquare, socks, tie } from './garments/accessories';
import { chinos, jeans, shorts } from './garments/bottoms';
import { jacket } from './garments/jacket';
import { polo } from './garments/polo';
import { shirt } from './garments/shirt';
import { bundi, campShirt, cardigan, jumper, tee } from './garments/tops';
import { trousers } from './garments/trousers';
import { envelope, giftCard, membershipCard, tapeMeasure } from './objects';
import type { Frame, Thing } from './picture';
import { group } from './shapes';

/**
 * A frame holds x, y, width and height in the units of the drawing.
 */
const whole: Frame = [0, 0, 800, 1000];
const top: Frame = [10, 45, 780, 960];
const neck: Frame = [220, 130, 360, 450];
const waistband: Frame = [240, 70, 320, 400];

/**
 * These frames follow the outlines that shirt() draws and must move with them. An overshirt has
 * the same drawing but no parts.
 */
const shirtParts: Record<string, Frame> = {
  cuff: [30, 640, 260, 170],
  placket: [270, 330, 260, 340],
  shoulders: [60, 190, 260, 260],
  back: [200, 440, 400, 400],
  sleeves: [50, 560, 260, 260],
  monogram: [386, 314, 220, 220],
};

/** A jacket over its shirt and a tie. */
function dressed(fabric: Cloth): string {
  // Only the defs of the tie are written here; those of the fabric are left to whoever cut it.
  const silk = cutFrom('twill', 'terracotta', { name: 'tie' });
  return `${jacket(fabric, silk)}<defs>${silk.defs}</defs>`;
}

/**
 * The trousers come first so that the jacket covers them. Its shift of -60 also shows in the
 * detail frames: 200 across for a jacket, 140 for a suit.
 */
const suit = (fabric: Cloth) =>
  group('translate(330 150) scale(.86)', trousers(fabric)) + group('translate(-60 0)', dressed(fabric));

/**
 * With satisfies, each entry is checked as a Thing while the exact names stay in the type.
 */
export const things = {
  'camp-shirt': { draw: campShirt, frame: top, detail: neck },
  overshirt: { draw: shirt, frame: top, detail: neck },
  shirt: { draw: shirt, frame: top, detail: neck, parts: shirtParts },
  polo: { draw: polo, frame: top, detail: neck },
  tee: { draw: tee, frame: top, detail: neck },
  jumper: { draw: jumper, frame: top, detail: neck },
  cardigan: { draw: cardigan, frame: top, detail: neck },
  bundi: { draw: bundi, frame: top, detail: neck },
  jacket: { draw: dressed, frame: top, detail: [200, 130, 400, 500] },
  suit: { draw: suit, frame: [-10, -20, 880, 1100], detail: [140, 130, 400, 500] },
  trousers: { draw: trousers, frame: whole, detail: waistband },
  chinos: { draw: chinos, frame: whole, detail: waistband },
  jeans: { draw: jeans, frame: whole, detail: waistband },
  shorts: { draw: shorts, frame: whole, detail: [240, 180, 320, 400] },
  tie: { draw: tie, frame: whole, detail: [240, 70, 320, 400] },
  'pocket-square': { draw: pocketSquare, frame: whole },
  belt: { draw: belt, frame: whole },
  socks: { draw: socks, frame: whole },
  'gift-card': { draw: giftCard, frame: [60, 200, 680, 600] },
  'membership-card': { draw: membershipCard, frame: [60, 200, 680, 600] },
  'tape-measure': { draw: tapeMeasure, frame: [120, 240, 680, 600] },
  envelope: { draw: envelope, frame: [60, 200, 680, 600] },
} satisfies Record<string, Thing>;
