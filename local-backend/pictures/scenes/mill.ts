/*
 * Paints a weaving hall from back to front, with the given cloth in three places: as every second
 * warp thread, as the woven length and as the roll it is wound on. Everything else keeps fixed
 * colours. The helpers share the scene's coordinates: windows hang at a set height, rolls stand at
 * 860 on the floor, and cones rest on whatever bottom they are given, here 170, the top of the
 * loom. The gradient ids must be declared in this drawing, since the helpers refer to them by
 * name.
 */
import type { Cloth } from '../cloth';
import { type DyeName, dyes } from '../dyes';
import { palette } from '../palette';
import { circle, fade, path, rect, repeat, stroke } from '../shapes';

/**
 * Plain is the face of a beam, light its lit edge and dark its shaded side.
 */
const wood = { light: '#A98258', plain: '#8B6A46', dark: '#5F4633' };

/** A tall window of the hall, with the hills outside. */
const window = (x: number) =>
  rect(x, 70, 210, 400, 'url(#sky)') +
  path(`M${x} 400L${x + 70} 330L${x + 130} 370L${x + 210} 300V470H${x}Z`, '#9DAC9C', { opacity: 0.8 }) +
  stroke(
    `M${x + 70} 70V470M${x + 140} 70V470M${x} 170H${x + 210}M${x} 270H${x + 210}M${x} 370H${x + 210}`,
    '#FBF8F1',
    7,
  ) +
  stroke(`M${x} 70H${x + 210}V470H${x}Z`, '#FBF8F1', 16);

/** Yarn on its cone. */
const cone = (x: number, bottom: number, dye: DyeName) =>
  path(`M${x - 30} ${bottom}L${x - 15} ${bottom - 78}H${x + 15}L${x + 30} ${bottom}Z`, dyes[dye]) +
  stroke(
    [14, 28, 42, 56]
      .map((y) => `M${x - 27 + y / 6} ${bottom - y}L${x + 25 - y / 6} ${bottom - y - 8}`)
      .join(''),
    palette.ink,
    2,
    { opacity: 0.22 },
  ) +
  rect(x - 7, bottom - 92, 14, 14, wood.dark);

/** A length of cloth, rolled up and stood against the wall. */
const roll = (x: number, height: number, dye: DyeName) =>
  rect(x, 860 - height, 74, height, dyes[dye], { rx: 14 }) +
  rect(x + 48, 866 - height, 26, height - 8, palette.ink, { opacity: 0.16, rx: 12 }) +
  circle(x + 37, 876 - height, 9, palette.ink, { opacity: 0.3 });

/** A loom at work, in the cloth that is asked for. */
export const mill = {
  width: 1600,
  height: 1000,
  draw: ({ piece, tone }: Cloth) =>
    [
      '<defs>',
      fade('wall', [0, '#F3EDE0'], [1, '#D9CBB1']),
      fade('sky', [0, '#BFD0DB'], [1, '#F6E9CF']),
      fade('floor', [0, '#7A6350'], [1, '#3F3027']),
      fade('shade', [0, palette.ink, 0.28], [0.3, palette.ink, 0], [1, palette.ink, 0.12]),
      '</defs>',
      rect(0, 0, 1600, 1000, 'url(#wall)'),
      [40, 350, 1040, 1350].map(window).join(''),
      window(695),
      rect(0, 820, 1600, 180, 'url(#floor)'),
      roll(70, 400, 'terracotta') +
        roll(156, 340, 'ecru') +
        roll(1370, 370, 'sage') +
        roll(1456, 430, 'slate'),
      // The frame, with the yarn on top.
      rect(318, 190, 70, 740, wood.plain) + rect(370, 190, 18, 740, wood.dark),
      rect(1212, 190, 70, 740, wood.plain) + rect(1212, 190, 18, 740, wood.dark),
      rect(280, 170, 1040, 52, wood.light, { rx: 8 }) + rect(280, 208, 1040, 14, wood.dark, { rx: 6 }),
      cone(420, 170, 'sand') +
        cone(520, 170, 'white') +
        cone(1080, 170, 'navy') +
        cone(1180, 170, 'terracotta'),
      // The warp, which the shafts lift in turn.
      repeat(76, (index) => stroke(`M${425 + index * 10} 222V580`, index % 2 ? tone.cloth : '#FBF8F1', 5)),
      repeat(76, (index) => stroke(`M${428 + index * 10} 222V580`, palette.ink, 1, { opacity: 0.35 })),
      rect(400, 330, 800, 22, wood.light) + rect(400, 392, 800, 22, wood.plain),
      // What is woven comes forward and is wound up.
      piece('M420 570H1180L1240 850H360Z'),
      path('M420 570H1180L1240 850H360Z', 'url(#shade)'),
      rect(388, 536, 824, 50, wood.plain, { rx: 8 }) + rect(388, 540, 824, 10, wood.light, { rx: 5 }),
      path('M520 640C560 616 700 616 740 640C700 664 560 664 520 640Z', wood.dark),
      path('M560 638C590 628 670 628 700 638C670 648 590 648 560 638Z', dyes.terracotta),
      piece('M350 836H1250C1266 836 1266 930 1250 930H350C334 930 334 836 350 836Z'),
      rect(338, 880, 924, 50, palette.ink, { opacity: 0.22, rx: 20 }),
      rect(296, 856, 48, 56, wood.dark, { rx: 8 }) + rect(1256, 856, 48, 56, wood.dark, { rx: 8 }),
    ].join(''),
};
