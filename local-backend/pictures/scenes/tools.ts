/*
 * Lays a tailor's tools over herringbone wool and returns the whole as one SVG string. The helpers
 * draw a single spool, button, chalk or blade, and draw() sets their places, turns and colours.
 * Later entries cover earlier ones, so the paper lies on the wool and the tools lie over both.
 * Shadows are shapes in the ink colour at low opacity, drawn just before the thing that casts
 * them.
 */
import { cutFrom } from '../cloth';
import { dyes } from '../dyes';
import { palette } from '../palette';
import { circle, fade, group, path, rect, repeat, stroke } from '../shapes';

/**
 * Takes the same path as the thing that casts the shadow and shifts it by itself, so a caller only
 * picks a width: 46 for the tape, which is 44 wide.
 */
const soft = (d: string, width: number) =>
  stroke(d, palette.ink, width, { opacity: 0.16, transform: 'translate(8 14)', 'stroke-linecap': 'round' });

/** One blade with its handle; the other is its mirror image. */
const blade = (steel: string) =>
  path('M-9 0L-16 -330C-14 -350 -4 -356 2 -340L15 -6L9 30H-10Z', steel, {
    stroke: '#4A5160',
    'stroke-width': 2,
  }) +
  stroke('M-4 -320L6 -10', '#FFFFFF', 3, { opacity: 0.55 }) +
  path(
    'M-10 20C-2 60 -18 84 -34 112C-62 162 -50 232 -4 236C38 238 58 190 50 140C44 96 26 70 12 20ZM-10 132C-28 164 -22 206 2 208C26 208 32 172 24 140C18 116 0 112 -10 132Z',
    palette.ink,
    { 'fill-rule': 'evenodd' },
  );

/**
 * Everything is drawn about the middle of the thread, so x and y name the centre and the shadow
 * turns with the spool. The twelve thread lines step by 7 from -36 to 41 and rise by 4 to the
 * right, which keeps them inside the block from -42 to 42.
 */
const spool = (x: number, y: number, colour: string, turn: number) =>
  group(
    `translate(${x} ${y}) rotate(${turn})`,
    rect(-30, -44, 76, 118, palette.ink, { rx: 14, opacity: 0.16 }),
    rect(-38, -58, 76, 16, '#9C7A54', { rx: 5 }),
    rect(-28, -42, 56, 84, colour),
    stroke(
      Array.from({ length: 12 }, (_, index) => `M-28 ${-36 + index * 7}L28 ${-40 + index * 7}`).join(''),
      palette.ink,
      1.6,
      { opacity: 0.3 },
    ),
    rect(-28, -42, 14, 84, '#FFFFFF', { opacity: 0.14 }),
    rect(-38, 42, 76, 16, '#9C7A54', { rx: 5 }),
  );

/**
 * The nested maps pair each dx with each dy, which gives four holes, 6 units from the centre along
 * both axes.
 */
const button = (x: number, y: number, colour: string) =>
  circle(x + 5, y + 8, 27, palette.ink, { opacity: 0.16 }) +
  circle(x, y, 26, colour, { stroke: palette.ink, 'stroke-opacity': 0.35, 'stroke-width': 2 }) +
  circle(x, y, 18, 'none', { stroke: palette.ink, 'stroke-opacity': 0.25, 'stroke-width': 3 }) +
  [-6, 6]
    .map((dx) => [-6, 6].map((dy) => circle(x + dx, y + dy, 3, palette.ink, { opacity: 0.7 })).join(''))
    .join('');

/**
 * The outline is written twice, as shadow and in colour, and both copies must change together. The
 * shadow's shift lies inside the group, so its direction turns with the chalk.
 */
const chalk = (x: number, y: number, colour: string, turn: number) =>
  group(
    `translate(${x} ${y}) rotate(${turn})`,
    path('M-52 42C-50 10 -18 -46 0 -50C18 -46 50 10 52 42C30 52 -30 52 -52 42Z', palette.ink, {
      opacity: 0.16,
      transform: 'translate(6 10)',
    }),
    path('M-52 42C-50 10 -18 -46 0 -50C18 -46 50 10 52 42C30 52 -30 52 -52 42Z', colour),
    stroke('M-36 34C-30 10 -12 -24 0 -30', '#FFFFFF', 5, { opacity: 0.5, 'stroke-linecap': 'round' }),
  );

/**
 * One middle line serves the shadow, the band, the marks and the thin line along the tape, which
 * keeps them aligned. The dashes of 2.5 and 17.5 set a mark every 20 units. The path starts at
 * -20, so that end lies outside the picture.
 */
const tape =
  'M-20 196C180 150 250 300 400 250C520 208 470 90 370 110C280 130 300 270 440 300C560 326 640 250 720 286';

/** A tailor's tools on a length of wool, with the draft of a jacket. */
export const tools = {
  width: 1200,
  height: 800,
  draw(): string {
    const wool = cutFrom('herringbone', 'slate', { name: 'wool' });
    // Both halves of the shears come from blade(): the second is mirrored first and then turned
    // the other way, so they cross at the origin, where the brass screw covers the joint. Their
    // shadow is the same pair in ink, with the opacity on the group around it, so it grows no
    // darker where the blades cross. The pins step by 46, 14 and 9 degrees, which puts the last at
    // (1008, 162), turned by 51.
    return [
      '<defs>',
      fade('light', [0, '#FFFFFF', 0.14], [1, palette.ink, 0.28]),
      '</defs>',
      wool.piece('M-10 -10H1210V810H-10Z'),
      rect(0, 0, 1200, 800, 'url(#light)'),
      // The paper pattern.
      group(
        'translate(610 -60) rotate(9)',
        path('M14 30H560V900H14Z', palette.ink, { opacity: 0.18 }),
        path('M0 10H540V880H0Z', palette.paper),
        stroke('M60 90H480M60 90V820M60 300H480M60 520H480', palette.slate, 1.6, {
          opacity: 0.45,
          'stroke-dasharray': '10 8',
        }),
        stroke(
          'M120 120C170 150 230 168 300 176C276 230 268 280 292 318C330 340 360 344 388 346C392 500 400 640 420 790C320 806 220 806 112 790C104 600 100 430 104 300C98 230 104 170 120 120Z',
          palette.ink,
          3.4,
        ),
        stroke('M120 120C150 220 134 300 104 380M200 470L300 482M250 346V640', palette.ink, 2.2, {
          'stroke-dasharray': '14 7',
        }),
        `<g font-family="Georgia, 'Liberation Serif', serif" font-size="20" font-style="italic" fill="${palette.slate}">` +
          '<text x="316" y="240">shoulder 15½</text><text x="150" y="478">pocket</text><text x="250" y="390">front, cut two</text></g>',
      ),
      soft(tape, 46),
      stroke(tape, '#E6CB8D', 44),
      stroke(tape, '#5F4A26', 18, { 'stroke-dasharray': '2.5 17.5', transform: 'translate(0 -10)' }),
      stroke(tape, '#C9A961', 2, { opacity: 0.8 }),
      // The shears, a little open.
      group(
        'translate(520 520) rotate(62)',
        `<g transform="translate(12 20)" opacity=".2">${group('rotate(-11)', blade(palette.ink))}${group('rotate(11) scale(-1 1)', blade(palette.ink))}</g>`,
        group('rotate(-11)', blade('#AEB6C3')),
        group('rotate(11) scale(-1 1)', blade('#D3D9E1')),
        circle(0, 0, 9, palette.brass, { stroke: '#5F4A26', 'stroke-width': 2 }),
      ),
      spool(118, 420, dyes.terracotta, -18),
      spool(222, 462, dyes.ecru, 12),
      spool(112, 590, dyes.navy, 74),
      button(1020, 610, '#7A5B41'),
      button(1086, 668, '#E9DFCB'),
      button(1000, 700, '#2E3548'),
      button(1120, 576, '#B58F57'),
      chalk(842, 690, '#F3EEE3', -24),
      chalk(742, 706, '#C98F79', 18),
      repeat(4, (index) =>
        group(
          `translate(${870 + index * 46} ${120 + index * 14}) rotate(${24 + index * 9})`,
          stroke('M0 0V64', '#8F97A6', 2.6),
          circle(0, 0, 6, [dyes.terracotta, dyes.sage, dyes.navy, palette.brass][index] ?? palette.ink),
        ),
      ),
      `<defs>${wool.defs}</defs>`,
    ].join('');
  },
};
