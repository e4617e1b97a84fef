/*
 * Paints three views of one town from shared colours and a few shared props. Each draw function
 * returns its fragments from back to front and takes no notice of the cloth. Gradients are found
 * by id within the finished picture, so a prop works only where its gradient is declared: a
 * lantern needs the glow, which the door and the stairs include, and an arch needs the shade,
 * which the court declares.
 */
import { type DyeName, dyes } from '../dyes';
import { palette } from '../palette';
import type { Scene } from '../picture';
import { circle, fade, glow, group, path, rect, repeat, stroke } from '../shapes';

/**
 * Light is for faces and frames, dark for the undersides that give steps and ledges their depth.
 */
const stone = { light: '#EFE6D4', plain: '#D9CBB1', dark: '#B5A486' };
/**
 * Used mainly as the two ends of a wall's gradient; the darker one also colours bare patches and
 * the rims of pots.
 */
const plaster = { sun: '#E3B77E', shade: '#B98250' };
const blue = { light: '#5E8494', plain: '#41687A', dark: '#2C4858' };

/** The light that falls between two roofs. */
const sunbeam = (points: string) => path(points, '#FFF3D6', { opacity: 0.28 });

/**
 * Drawn around the middle of its foot, then scaled and moved there, so x and bottom say where it
 * stands at any size. Nine leaves turn about one point in steps of 17 degrees: index 0 gives -68,
 * index 4 stands upright and index 8 gives 68. They come before the pot, which hides their roots.
 * At size 1.5 the tips reach 220 × 1.5 = 330 above the foot.
 */
const pot = (x: number, bottom: number, size: number, leaves: DyeName) =>
  group(
    `translate(${x} ${bottom}) scale(${size})`,
    repeat(9, (index) =>
      path('M0 -70C-22 -120 -20 -180 0 -220C20 -180 22 -120 0 -70Z', dyes[leaves], {
        transform: `rotate(${index * 17 - 68} 0 -70)`,
        opacity: index % 2 ? 1 : 0.8,
      }),
    ),
    path('M-46 -80H46L34 0H-34Z', dyes.terracotta),
    rect(-54, -96, 108, 22, plaster.shade, { rx: 4 }),
  );

/**
 * The point given is the middle of the glass's upper edge. The halo is painted first and centred
 * at y + 44, about half way down the glass of 84.
 */
const lantern = (x: number, y: number) =>
  circle(x, y + 44, 130, 'url(#glow)') +
  stroke(`M${x - 70} ${y - 30}C${x - 40} ${y - 60} ${x} ${y - 50} ${x} ${y - 8}`, palette.ink, 8) +
  path(`M${x - 26} ${y}H${x + 26}L${x + 18} ${y + 84}H${x - 18}Z`, '#F7DDA8') +
  stroke(`M${x - 26} ${y}H${x + 26}L${x + 18} ${y + 84}H${x - 18}ZM${x} ${y}V${y + 84}`, palette.ink, 6) +
  path(`M${x - 34} ${y}L${x} ${y - 30}L${x + 34} ${y}Z`, palette.ink);

/**
 * Declares the id that lantern fills its halo with; without it in the definitions the halo would
 * not be painted.
 */
const lampLight = glow('glow', [0, '#FFE9BE', 0.7], [1, '#FFE9BE', 0]);

/** An old door at the top of three steps. */
export const doorway: Scene = {
  width: 1080,
  height: 1740,
  // The two leaves of the door leave a gap of 12 around x 540, where the dark opening behind shows
  // as a line. The steps get wider downwards, 660, 780 and then the full 1080, each beginning
  // where the last one ends.
  draw: () =>
    [
      '<defs>',
      fade('wall', [0, plaster.sun], [1, plaster.shade]),
      fade('door', [0, blue.light], [1, blue.plain]),
      lampLight,
      '</defs>',
      rect(0, 0, 1080, 1740, 'url(#wall)'),
      sunbeam('M0 120L1080 760V1400L0 760Z'),
      // Where the plaster has come off, the bricks show.
      path('M0 980C70 960 110 1010 96 1070C150 1100 120 1190 60 1200L0 1230Z', plaster.shade),
      stroke(
        'M0 1010H84M0 1050H92M0 1090H112M0 1130H116M0 1170H92M40 1010V1050M70 1050V1090M34 1090V1130',
        '#95633B',
        4,
      ),
      // The frame, its arch and the door.
      path('M250 1480V640C250 440 380 330 540 330C700 330 830 440 830 640V1480Z', stone.light),
      path('M300 1480V650C300 480 410 384 540 384C670 384 780 480 780 650V1480Z', blue.dark),
      path('M510 334H570L560 400H520Z', stone.dark),
      path('M324 640C330 500 420 410 540 410C660 410 750 500 756 640Z', '#F3D9A4'),
      stroke('M540 640V410M540 640L410 452M540 640L670 452M540 640L340 560M540 640L740 560', blue.dark, 10),
      rect(318, 664, 216, 816, 'url(#door)') + rect(546, 664, 216, 816, 'url(#door)'),
      repeat(6, (index) => {
        // The remainder picks the leaf of the door and the quotient the row: index 3 lies at 350 +
        // 228 = 578 and 700 + 256 = 956. The 228 is the distance between the leaves, so panels sit
        // alike in both.
        const [x, y] = [350 + (index % 2) * 228, 700 + Math.floor(index / 2) * 256];
        return (
          rect(x, y, 152, 216, blue.dark, { opacity: 0.35 }) + rect(x + 14, y + 14, 124, 188, blue.light)
        );
      }),
      circle(516, 1090, 13, palette.brass) + circle(564, 1090, 13, palette.brass),
      path('M300 664H430L300 1000Z', '#FFFFFF', { opacity: 0.12 }),
      lantern(920, 640),
      rect(210, 1480, 660, 66, stone.light) + rect(210, 1530, 660, 16, stone.dark),
      rect(150, 1546, 780, 70, stone.plain) + rect(150, 1600, 780, 16, stone.dark),
      rect(0, 1616, 1080, 124, '#8E7A63'),
      stroke(
        'M0 1670H1080M130 1616L90 1740M380 1616L350 1740M640 1616L660 1740M900 1616L950 1740',
        '#6E5C49',
        4,
      ),
      pot(158, 1616, 1.5, 'forest'),
      pot(950, 1650, 1.15, 'olive'),
    ].join(''),
};

/**
 * Hung from left to right in this order.
 */
const washing: DyeName[] = ['white', 'sky', 'terracotta', 'ecru'];

/** Steps that climb between the houses, under the washing. */
export const stairs: Scene = {
  width: 1000,
  height: 1500,
  // The two house fronts are painted over the sky and leave the lane open between them. Windows
  // deeper in the lane are scaled to 0.74, which makes them look further away. The defaults in the
  // destructuring satisfy the type checker; every row holds three numbers.
  draw: () =>
    [
      '<defs>',
      fade('sky', [0, '#A9C3D1'], [1, '#F6E6C8']),
      fade('left', [0, plaster.sun], [1, plaster.shade]),
      fade('right', [0, '#C98F76'], [1, '#8F5B48']),
      lampLight,
      '</defs>',
      rect(0, 0, 1000, 1500, 'url(#sky)'),
      // The house at the top.
      path('M400 640V420L500 350L600 420V640Z', stone.light),
      path('M384 426L500 340L616 426L500 372Z', dyes.terracotta),
      path('M470 640V540C470 500 530 500 530 540V640Z', blue.plain),
      path('M0 0H360L410 200V760L120 1500H0Z', 'url(#left)'),
      path('M1000 0H660L590 240V760L880 1500H1000Z', 'url(#right)'),
      sunbeam('M660 0H760L1000 420V980L590 420V240Z'),
      ...[
        [70, 250, 1],
        [230, 330, 0.74],
        [50, 720, 1],
        [226, 700, 0.74],
      ].map(([x = 0, y = 0, size = 1]) =>
        group(
          `translate(${x} ${y}) scale(${size})`,
          rect(0, 0, 110, 190, stone.light),
          rect(12, 12, 86, 166, blue.dark),
          rect(-44, 6, 50, 178, blue.light) + rect(104, 6, 50, 178, blue.light),
          stroke(
            'M-44 40H6M-44 74H6M-44 108H6M-44 142H6M104 40H154M104 74H154M104 108H154M104 142H154',
            blue.dark,
            4,
          ),
        ),
      ),
      group(
        'translate(800 480)',
        rect(0, 0, 120, 220, stone.plain) +
          rect(14, 14, 92, 192, '#F3D9A4') +
          stroke('M60 14V206M14 110H106', '#8F5B48', 7),
      ),
      // Each step is wider than the one above it.
      repeat(13, (step) => {
        // The exponent above 1 makes the steps grow towards the viewer while the ends stay fixed:
        // step 0 begins at 640 and the last one ends at 1500, the foot of the picture. The first
        // is about 27 high, the last about 88.
        const [top, next] = [step, step + 1].map((at) => 640 + 860 * (at / 13) ** 1.35);
        // Half the width of the stairs at a given height: 92 at 640, and about 402 at 1500.
        const half = (y = 0) => 92 + (y - 640) * 0.36;
        const [y = 0, bottom = 0] = [top, next];
        // The dark part is drawn one unit higher than this, so that no gap shows between steps.
        // The upper half is then covered by a lighter tread, alternating in tone.
        const height = bottom - y;
        return (
          rect(500 - half(bottom), y, half(bottom) * 2, height + 1, stone.dark) +
          rect(500 - half(bottom), y, half(bottom) * 2, height * 0.5, step % 2 ? stone.light : stone.plain)
        );
      }),
      stroke('M384 110C460 170 550 170 634 100', palette.ink, 3),
      washing
        .map((dye, index) => {
          // Pieces are 40 wide with 10 between them; the fourth ends at 598, before the line does
          // at 634.
          const x = 408 + index * 50;
          // The two in the middle hang 16 lower, following the sag of the line.
          const y = 130 + (index % 3 ? 16 : 0);
          return path(
            `M${x} ${y}H${x + 40}L${x + 37} ${y + 84}C${x + 26} ${y + 76} ${x + 13} ${y + 90} ${x + 2} ${y + 82}Z`,
            dyes[dye],
          );
        })
        .join(''),
      lantern(700, 560),
      pot(190, 1400, 1.2, 'forest'),
      pot(806, 1230, 0.9, 'olive'),
    ].join(''),
};

/**
 * The fill is closed but the stroke is left open, so no bright line crosses the foot. That foot,
 * at 1010, is covered by the floor, which begins at 1000 and must be painted later.
 */
const arch = (x: number) =>
  path(`M${x} 1010V560C${x} 430 ${x + 260} 430 ${x + 260} 560V1010Z`, 'url(#shade)') +
  stroke(`M${x} 1010V560C${x} 430 ${x + 260} 430 ${x + 260} 560V1010`, stone.light, 26);

/** A court with arches around it, and a tree in the middle. */
export const courtyard: Scene = {
  width: 1020,
  height: 1440,
  // The joints of the floor meet towards x 510: one that ends 900 from the middle starts only 378
  // from it. The outermost arches run past both edges, so the arcade seems to go on.
  draw: () =>
    [
      '<defs>',
      fade('wall', [0, '#F1DDB8'], [1, plaster.sun]),
      fade('shade', [0, '#4B3A3A'], [1, '#8A6047']),
      fade('floor', [0, '#D8C29C'], [1, '#A98A62']),
      '</defs>',
      rect(0, 0, 1020, 1440, 'url(#wall)'),
      rect(0, 0, 1020, 90, '#A9C3D1'),
      path('M0 70H1020V112H0Z', dyes.terracotta),
      repeat(4, (index) => {
        // Shutters and sill reach from 36 before to 166 after this x, so a spacing of 238 leaves
        // 36 between neighbours.
        const x = 84 + index * 238;
        return (
          rect(x, 180, 130, 190, blue.dark) +
          rect(x - 30, 176, 52, 198, blue.light) +
          rect(x + 108, 176, 52, 198, blue.light) +
          rect(x - 36, 374, 202, 14, stone.light)
        );
      }),
      rect(0, 420, 1020, 20, stone.light),
      [-190, 110, 410, 710, 1010].map(arch).join(''),
      path('M0 1000H1020V1440H0Z', 'url(#floor)'),
      stroke(
        `M0 1060H1020M0 1150H1020M0 1280H1020${[-900, -540, -180, 180, 540, 900].map((x) => `M${510 + x * 0.42} 1000L${510 + x} 1440`).join('')}`,
        '#8E7048',
        4,
        { opacity: 0.5 },
      ),
      sunbeam('M0 90L1020 560V1440H620L0 800Z'),
      // The tree in its tub, with its shadow.
      `<ellipse cx="640" cy="1268" rx="250" ry="34" fill="${palette.ink}" opacity=".22"/>`,
      path('M488 1250C500 1100 480 980 506 800H534C526 980 544 1100 552 1250Z', '#6B4C36'),
      [
        [520, 640, 190],
        [370, 740, 130],
        [670, 730, 140],
        [450, 560, 120],
        [610, 560, 130],
      ]
        .map(([x = 0, y = 0, r = 0], index) => circle(x, y, r, index % 2 ? '#5F7553' : '#4B6247'))
        .join(''),
      repeat(22, (index) => {
        // Turned on by the same angle each time, they never stand in rows.
        const [turn, far] = [index * 2.4, Math.sqrt(index / 22)];
        // The square root spreads the fruit evenly over the crown instead of crowding it in the
        // middle. Index 0 sits at the centre, 520 and 670; index 11 is about 0.71 of the way out
        // and lands near 573 and 771.
        const [x, y] = [520 + Math.cos(turn) * far * 250, 670 + Math.sin(turn) * far * 150];
        return circle(Math.round(x), Math.round(y), 15, index % 3 ? '#E59A3C' : '#F0B45A');
      }),
      path('M400 1140H640L610 1280H430Z', dyes.terracotta) +
        rect(386, 1120, 268, 34, plaster.shade, { rx: 6 }),
    ].join(''),
};
