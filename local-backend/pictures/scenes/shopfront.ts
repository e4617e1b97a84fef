/*
 * Builds a shop front at dusk as one SVG string, 1200 by 1500 units. Four helpers return fragments
 * for a window, a street lamp, a shop display and a walker, and draw() joins them with the houses,
 * the front and the street. SVG paints in the order of the text, so the list runs from the sky to
 * the passer-by, and a later entry covers an earlier one. The helpers name gradients such as lit,
 * halo and display by id, so their output works only in a picture that defines those ids, as
 * draw() does.
 */
import { cutFrom } from '../cloth';
import { jacket } from '../garments/jacket';
import { wordmark } from '../lettering';
import { palette } from '../palette';
import type { Scene } from '../picture';
import { circle, fade, glow, group, path, rect, repeat, stroke } from '../shapes';

const stone = '#3A4055';
const stoneLight = '#4A516A';
const stoneDark = '#2A2F42';
/**
 * Both the lantern of a street lamp and its shine on the wet street take this colour, so they
 * change together.
 */
const lamp = '#F3D7A0';

/** A tall window of the upper floors. */
function sash(x: number, y: number, isLit: boolean): string {
  // The corner given by x and y is that of the 80 by 168 pane. Frame, lintel and sill reach
  // further, from x - 14 to x + 94 and from y - 14 to y + 184, which is the room that a neighbour
  // has to leave.
  const pane = isLit ? 'url(#lit)' : '#20263A';
  return (
    rect(x - 12, y - 14, 104, 12, stoneLight) +
    rect(x - 6, y - 4, 92, 178, stoneDark) +
    rect(x, y, 80, 168, pane) +
    stroke(`M${x + 40} ${y}V${y + 168}M${x} ${y + 84}H${x + 80}`, stoneDark, 5) +
    (isLit
      ? path(`M${x} ${y}H${x + 22}C${x + 20} ${y + 60} ${x + 12} ${y + 120} ${x} ${y + 168}Z`, '#FBF1DC', {
          opacity: 0.5,
        })
      : '') +
    rect(x - 14, y + 172, 108, 12, stoneLight)
  );
}

/**
 * The middle of the post is at x, and the heights are fixed: the foot ends at 1406, just over the
 * upper edge of the street at 1400. The halo comes first so that it does not wash over the post
 * and the lantern.
 */
const streetLamp = (x: number) =>
  circle(x, 1000, 150, 'url(#halo)') +
  rect(x - 4, 1040, 8, 360, '#12151F') +
  rect(x - 12, 1380, 24, 26, '#12151F', { rx: 4 }) +
  path(`M${x - 20} 966H${x + 20}L${x + 13} 1036H${x - 13}Z`, lamp) +
  path(`M${x - 26} 966L${x} 940L${x + 26} 966Z`, '#12151F') +
  stroke(`M${x - 20} 966L${x - 13} 1036H${x + 13}L${x + 20} 966M${x} 966V1036`, '#12151F', 4);

/** A lit shop window, 236 wide, with a dressed form in it. */
function display(x: number, form: string): string {
  // At a scale of .33 a form 800 wide takes 264 units, and starting it at x - 14 puts its middle
  // at x - 14 + 132 = x + 118, the middle of the window. The neck is drawn in the form's own
  // coordinates and before it, so the garment lies over the neck. The pale slanted path follows
  // both, as a reflection on the glass in front of them.
  return (
    rect(x - 10, 1010, 256, 350, '#141824') +
    rect(x, 1020, 236, 330, 'url(#display)') +
    circle(x + 118, 1060, 150, 'url(#halo)') +
    rect(x, 1322, 236, 28, '#7A5B37') +
    rect(x + 114, 1290, 8, 40, '#3A2C22') +
    rect(x + 78, 1328, 80, 6, '#3A2C22', { rx: 3 }) +
    group(
      `translate(${x - 14} 1012) scale(.33)`,
      path('M362 176C364 120 372 96 400 96C428 96 436 120 438 176Z', '#D9C7A4'),
      form,
    ) +
    path(`M${x} 1020H${x + 90}L${x + 20} 1350H${x}Z`, '#FFFFFF', { opacity: 0.08 }) +
    rect(x - 14, 1360, 264, 40, '#1B2030')
  );
}

/** A man in a long coat, seen from behind, under an umbrella. */
const passerBy = (x: number) =>
  group(
    `translate(${x} 1150)`,
    path(
      'M-100 20C-92 -58 -40 -92 4 -92C56 -92 100 -54 106 20C88 4 66 4 52 18C38 4 14 4 2 18C-12 4 -34 4 -48 18C-62 4 -84 4 -100 20Z',
      '#0D1018',
    ),
    stroke('M3 -104V96C3 108 20 108 20 96', '#0D1018', 5, { 'stroke-linecap': 'round' }),
    path('M-30 44C-34 26 -22 16 -8 16C6 16 18 26 14 44L30 48C10 56 -26 56 -46 48Z', '#10131D'),
    circle(-8, 52, 17, '#10131D'),
    path(
      'M-24 68C-44 74 -54 84 -56 104C-60 150 -62 200 -60 236C-30 246 16 246 42 236C42 190 38 150 36 108C34 84 26 74 8 68Z',
      '#141824',
    ),
    path('M36 96C44 92 40 76 26 82L22 110Z', '#141824'),
    stroke('M-8 130V240', '#0A0C13', 3),
    path('M-44 238H-14L-16 298L-10 306H-46Z M-4 238H24L28 296L38 306H2Z', '#10131D'),
  );

export const shopfront: Scene = {
  width: 1200,
  height: 1500,
  keep: 'bottom',
  draw(): string {
    // All three cloths end up in one SVG document, where ids must not clash, so each is cut under
    // its own name.
    const left = cutFrom('herringbone', 'navy', { name: 'left' });
    const right = cutFrom('windowpane', 'slate', { name: 'right' });
    // Both jackets wear this one tie, so its defs are written once, at the end of the list. SVG
    // allows a reference to come before its definition.
    const tie = cutFrom('twill', 'terracotta', { name: 'tie' });
    // Windows of the side houses go in pairs: on the left, index 3 gives 142 across and 480 + 1 *
    // 240 = 720 down, and is the lit one. The walls reach down to 1410, ten units under the
    // street, so no gap shows between them. The three shine strips lie below the two displays and
    // the door, and have to move with them.
    return [
      '<defs>',
      fade('dusk', [0, '#151A29'], [0.6, '#3A4260'], [1, '#8D7B78']),
      fade('lit', [0, '#F6DDA9'], [1, '#D6A663']),
      fade('display', [0, '#FBEBC8'], [0.7, '#EBC88D'], [1, '#CF9F62']),
      fade('street', [0, '#2A2E3E'], [1, '#12151F']),
      fade('shine', [0, lamp, 0.55], [1, lamp, 0]),
      glow('halo', [0, '#FFE9BE', 0.75], [0.35, '#FFE0A6', 0.28], [1, '#FFE0A6', 0]),
      '</defs>',
      rect(0, 0, 1200, 1500, 'url(#dusk)'),
      path('M884 104A47 47 0 1 1 842 174A45 45 0 0 0 884 104Z', '#E4DCCB'),
      // The houses beside it.
      rect(0, 420, 252, 990, '#2C3146'),
      rect(0, 404, 262, 18, '#3A4055'),
      rect(948, 350, 252, 1060, '#2F354B'),
      rect(938, 334, 262, 18, '#3A4055'),
      repeat(6, (index) => sash(index % 2 ? 142 : 20, 480 + Math.floor(index / 2) * 240, index === 3)),
      repeat(6, (index) =>
        sash(index % 2 ? 1100 : 990, 420 + Math.floor(index / 2) * 240, index === 2 || index === 5),
      ),
      // The shop's own house.
      rect(252, 300, 696, 1110, stone),
      path('M232 300H968L948 262H252Z', stoneLight),
      rect(232, 296, 736, 14, stoneDark),
      repeat(22, (index) => rect(258 + index * 32, 312, 14, 16, stoneLight)),
      repeat(4, (index) => sash(312 + index * 165, 392, index === 1)),
      repeat(4, (index) => sash(312 + index * 165, 650, index > 1)),
      stroke('M252 600H948M252 858H948', stoneLight, 6),
      // Its front: name, windows and door.
      rect(268, 900, 664, 510, '#161A27'),
      rect(256, 884, 688, 18, '#0F121C'),
      rect(268, 902, 664, 88, '#1B2030'),
      stroke('M284 914H916V978H284Z', palette.brass, 2, { opacity: 0.7 }),
      `<text x="600" y="963" text-anchor="middle" ${wordmark} font-size="46" letter-spacing="18" textLength="330" fill="#E9D3A6">HALVORN</text>`,
      display(300, jacket(left, tie, { isFlat: false })),
      display(664, jacket(right, tie, { isFlat: false })),
      rect(548, 1010, 104, 390, '#141824'),
      rect(556, 1020, 88, 46, 'url(#lit)'),
      rect(556, 1076, 88, 324, '#222940'),
      rect(568, 1090, 64, 200, 'url(#display)'),
      stroke('M600 1090V1290M568 1190H632', '#222940', 4),
      rect(568, 1306, 64, 78, '#1B2133'),
      circle(564, 1240, 5, palette.brass),
      // The wet street gives the light back.
      rect(0, 1400, 1200, 100, 'url(#street)'),
      rect(0, 1400, 1200, 8, '#4A516A'),
      rect(306, 1408, 224, 92, 'url(#shine)'),
      rect(670, 1408, 224, 92, 'url(#shine)'),
      rect(572, 1408, 56, 92, 'url(#shine)'),
      stroke('M60 1440H260M420 1466H760M900 1446H1130M180 1484H380', '#8D93A8', 2, { opacity: 0.3 }),
      streetLamp(214),
      streetLamp(986),
      passerBy(1080),
      `<defs>${left.defs}${right.defs}${tie.defs}</defs>`,
    ].join('');
  },
};
