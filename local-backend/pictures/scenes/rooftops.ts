/*
 * Layers a town by distance: sky and sun, a pale row of houses, haze, the tower, a darker row, the
 * river, and last the bridge with what stands on it. The nearer layers hide the feet of those
 * behind, so the order cannot be changed freely. Of the cloth that is passed in, the colour alone
 * is used, as the top of the sky.
 */
import type { Cloth } from '../cloth';
import { palette } from '../palette';
import { circle, fade, glow, group, path, rect, repeat, stroke } from '../shapes';

/** A row of houses, `[width, height, roof]` each; the roof is how far its ridge rises. */
function row(
  bottom: number,
  colour: string,
  houses: [width: number, height: number, roof: number][],
): string {
  // The left edge of the next house. The callback below moves it on, so the houses must be taken
  // in order.
  let x = 0;
  const outline = houses
    .map(([width, height, roof]) => {
      const top = bottom - height;
      // Up to the eaves, the ridge and the eaves again. On a bottom of 600, a house of 150, 150
      // and 40 has eaves at 450 and its ridge at 75, 410. A roof of 0 is flat.
      const house = `L${x} ${top}L${x + width / 2} ${top - roof}L${x + width} ${top}`;
      x += width;
      return house;
    })
    .join('');
  // By now x is the sum of all widths. Both rows below come to 1640, past the picture's 1600, so
  // no gap opens at the right.
  return path(`M0 ${bottom}${outline}L${x} ${bottom}Z`, colour);
}

/**
 * Filled row by row. Index times 7 divides by 5 at each fifth window, so these are bright and the
 * rest dim: 0, 5, 10 and 15 in a block of four by four.
 */
const windows = (x: number, y: number, columns: number, rows: number, colour: string) =>
  repeat(columns * rows, (index) =>
    rect(x + (index % columns) * 34, y + Math.floor(index / columns) * 46, 14, 24, colour, {
      opacity: (index * 7) % 5 === 0 ? 0.95 : 0.35,
    }),
  );

/**
 * Made once when the module loads, as nothing in it depends on the cloth.
 */
const clockTower = group(
  'translate(1060 0)',
  path('M0 620V250L-8 240V224H108V240L100 250V620Z', '#56617B'),
  path('M6 224L50 90L94 224Z', '#465069'),
  rect(47, 52, 6, 44, '#465069'),
  circle(50, 296, 34, '#F6E8C9'),
  stroke('M50 296V272M50 296L32 306', palette.ink, 5, { 'stroke-linecap': 'round' }),
  stroke('M12 360H88M12 470H88', '#465069', 5),
  rect(34, 384, 32, 66, '#465069', { rx: 16 }),
);

/** A man on his way to work, in a short coat and with a case. */
const walker = (x: number) =>
  group(
    `translate(${x} 658)`,
    circle(4, -172, 15, '#10131D'),
    path('M-18 -180C-14 -196 22 -196 26 -178L40 -174C20 -168 -12 -168 -30 -174Z', '#10131D'),
    path(
      'M-6 -156C-28 -152 -34 -136 -36 -110C-38 -84 -40 -66 -38 -50H36C38 -70 34 -100 32 -124C30 -144 20 -154 10 -156Z',
      '#161A27',
    ),
    path('M-32 -54H0L-18 14L-20 38H-46L-40 26Z M-4 -54H32L44 8L64 30L42 40L24 16Z', '#10131D'),
    path('M28 -140C42 -120 50 -100 52 -76L42 -72C36 -92 28 -108 16 -120Z', '#10131D'),
    rect(22, -72, 60, 42, '#5A3F2C', { rx: 5 }),
    stroke('M42 -72V-80H62V-72M22 -52H82', '#33231A', 4),
  );

/** The town in the morning, from the bridge. Its light has the colour that is asked for. */
export const rooftops = {
  width: 1600,
  height: 900,
  // The blocks of windows are placed by hand on houses of the nearer row; changing a width there
  // moves the houses away from them. The walker comes before the railing, so its bars cross his
  // legs.
  draw: ({ tone }: Cloth) =>
    [
      '<defs>',
      fade('dawn', [0, tone.cloth], [0.55, '#EFE3CD'], [1, '#F0C9A0']),
      fade('river', [0, '#C9B9A5'], [1, '#5E6B84']),
      fade('haze', [0, '#F6E6CC', 0], [1, '#F6E6CC', 0.85]),
      glow('sun', [0, '#FFF6DF', 0.95], [0.28, '#FFF0CF', 0.55], [1, '#FFF0CF', 0]),
      '</defs>',
      rect(0, 0, 1600, 900, 'url(#dawn)'),
      circle(560, 330, 330, 'url(#sun)'),
      circle(560, 330, 62, '#FFF8E8'),
      row(600, '#A7B1BF', [
        [150, 150, 40],
        [110, 210, 0],
        [170, 130, 60],
        [120, 230, 30],
        [190, 160, 0],
        [130, 250, 70],
        [180, 140, 40],
        [150, 220, 0],
        [200, 170, 50],
        [240, 200, 0],
      ]),
      rect(0, 380, 1600, 220, 'url(#haze)'),
      clockTower,
      row(640, '#6B7690', [
        [210, 170, 60],
        [170, 240, 0],
        [240, 130, 70],
        [150, 190, 0],
        [200, 110, 50],
        [260, 150, 60],
        [190, 230, 0],
        [220, 160, 70],
      ]),
      windows(232, 432, 4, 4, '#F7DDA8'),
      windows(1252, 446, 4, 4, '#F7DDA8'),
      windows(642, 486, 3, 3, '#F7DDA8'),
      rect(0, 640, 1600, 260, 'url(#river)'),
      // The bridge.
      path(
        'M0 706H1600V900H1480C1480 800 1400 764 1320 764C1240 764 1160 800 1160 900H960C960 800 880 764 800 764C720 764 640 800 640 900H440C440 800 360 764 280 764C200 764 120 800 120 900H0Z',
        palette.night,
      ),
      rect(0, 696, 1600, 16, palette.ink),
      walker(700),
      rect(0, 640, 1600, 8, palette.ink),
      repeat(41, (index) => rect(index * 40 - 4, 644, 6, 56, palette.ink)),
      ...[200, 1000].map(
        (x) =>
          rect(x - 5, 470, 10, 230, palette.ink) +
          rect(x - 18, 430, 36, 44, '#F7DDA8', { rx: 6 }) +
          path(`M${x - 26} 432L${x} 408L${x + 26} 432Z`, palette.ink),
      ),
    ].join(''),
};
