/*
 * Joins SVG fragments into one string, from back to front: wall, window, shelf, floor, stand and
 * table, each painted over what came before. The order of the array is therefore the depth of the
 * room. Gradients and the clip path stand first under ids that later shapes refer to, while the
 * definitions of the two cloths are read last, after the jacket has been drawn from them. The
 * scene picks its own cloths and takes none from the caller.
 */
import { cutFrom } from '../cloth';
import { type DyeName, dyes, toneOf } from '../dyes';
import { jacket } from '../garments/jacket';
import { palette } from '../palette';
import { circle, fade, group, path, rect, stroke } from '../shapes';

/** A roll of cloth that stands on its end. */
function roll(x: number, bottom: number, height: number, dye: DyeName): string {
  // The seam colour serves as shadow down the right side and as the rings on the end.
  const { cloth, seam } = toneOf(dye);
  // In SVG y grows downwards, so the top is the smaller number: a roll of 150 standing at 286
  // starts at 136. The end is an ellipse around top + 7, which makes the roll look seen from
  // slightly above.
  const top = bottom - height;
  return (
    rect(x, top, 46, height, cloth, { rx: 10 }) +
    rect(x + 30, top + 4, 16, height - 6, seam, { opacity: 0.25, rx: 8 }) +
    `<ellipse cx="${x + 23}" cy="${top + 7}" rx="22" ry="8" fill="${cloth}" stroke="${seam}" stroke-width="2"/>` +
    `<ellipse cx="${x + 23}" cy="${top + 7}" rx="10" ry="3.5" fill="none" stroke="${seam}" stroke-width="2"/>`
  );
}

/**
 * Built upwards from its foot: a flange of 7, yarn of 32 and another flange of 7 make the 46 in
 * height. The thread offsets are negative because they count up from the foot; at a bottom of 902
 * the first thread runs from 868 to 865, inside the yarn.
 */
const spool = (x: number, bottom: number, colour: string) =>
  rect(x, bottom - 46, 34, 7, '#8B6A46', { rx: 2 }) +
  rect(x + 4, bottom - 39, 26, 32, colour) +
  stroke([-34, -28, -22, -16, -11].map((y) => `M${x + 4} ${bottom + y}l26 -3`).join(''), palette.ink, 1.2, {
    opacity: 0.35,
  }) +
  rect(x, bottom - 7, 34, 7, '#8B6A46', { rx: 2 });

/** A tailor's workroom in the morning: window, cloth, and a jacket on its stand. */
export const atelier = {
  width: 1000,
  height: 1250,
  // Several parts are fitted to each other by number and must move together. The rolls stand at
  // 286, the top of the shelf, 52 apart and 46 wide, so the eighth ends at 988, just inside the
  // picture. Floorboards narrow towards x 500 as they recede: one that starts at 120 ends at 500 -
  // 380 × 0.55 = 291. The jacket's group is shrunk first and then moved, which brings its middle,
  // x 400, to 348 + 320 = 668, the centre of the stand.
  draw(): string {
    // Both cloths end up in one SVG document, where ids have to be unique, so each gets a name of
    // its own.
    const wool = cutFrom('herringbone', 'navy', { name: 'wool' });
    const tie = cutFrom('twill', 'terracotta', { name: 'tie' });
    // One outline serves as the clip for the town, as the thick frame and as the thin line on it.
    // The frame is painted after the clipped view, and half of its 22 lies inside the outline,
    // covering the cut edge. Glazing bars, sill and light beam have their own numbers and do not
    // follow a change made here.
    const window = 'M110 720V300C110 180 190 110 290 110C390 110 470 180 470 300V720Z';
    return [
      '<defs>',
      fade('wall', [0, '#F3EDE0'], [1, '#DDCFB7']),
      fade('sky', [0, '#BFD0DB'], [0.7, '#F4EBD9'], [1, '#F6E3C2']),
      fade('floor', [0, '#5B4636'], [1, '#2A211C']),
      fade('beam', [0, '#FFFFFF', 0.5], [1, '#FFFFFF', 0]),
      `<clipPath id="pane"><path d="${window}"/></clipPath></defs>`,
      rect(0, 0, 1000, 1250, 'url(#wall)'),
      // The town outside.
      '<g clip-path="url(#pane)">',
      rect(100, 100, 380, 640, 'url(#sky)'),
      circle(382, 300, 44, '#FFF6E2'),
      path(
        'M100 560L150 520L196 560V520H250V470L276 440L302 470V560L350 524L398 560V500H440V560H480V740H100Z',
        '#A9B6C1',
        { opacity: 0.75 },
      ),
      path('M100 640H160V600L200 570L240 600V650H300V610H380V660L430 620L480 650V740H100Z', '#7F8DA0', {
        opacity: 0.85,
      }),
      '</g>',
      stroke(window, '#FBF8F1', 22),
      stroke('M290 110V720M110 300H470M110 440H470M110 580H470', '#FBF8F1', 9),
      stroke(window, '#B9A98C', 2),
      rect(84, 716, 412, 24, '#FBF8F1'),
      rect(84, 740, 412, 8, '#C9B89A'),
      path('M480 250L1000 640V1010L480 740Z', 'url(#beam)'),
      // Cloth on a shelf.
      rect(560, 286, 440, 16, '#7A5B41'),
      rect(560, 302, 440, 6, '#4A3728'),
      ...(['slate', 'ecru', 'terracotta', 'sage', 'navy', 'sand', 'sky', 'white'] as const).map(
        (tone, index) =>
          roll(578 + index * 52, 286, [150, 178, 132, 164, 186, 140, 170, 150][index] ?? 150, tone),
      ),
      // The floor, with its boards.
      rect(0, 960, 1000, 290, 'url(#floor)'),
      rect(0, 936, 1000, 26, '#F3EDE0'),
      rect(0, 934, 1000, 3, '#C9B89A'),
      stroke(
        [-500, -260, -60, 120, 300, 470, 640, 820, 1020, 1260, 1500]
          .map((x) => `M${x} 1250L${500 + (x - 500) * 0.55} 962`)
          .join(''),
        '#1E1713',
        3,
        { opacity: 0.45 },
      ),
      // The stand.
      `<ellipse cx="668" cy="1136" rx="170" ry="24" fill="${palette.ink}" opacity=".35"/>`,
      rect(660, 980, 16, 130, '#3A2C22'),
      stroke('M668 1096L560 1134M668 1096L776 1134M668 1096V1146', '#3A2C22', 14, {
        'stroke-linecap': 'round',
      }),
      circle(668, 1096, 14, palette.brass),
      group(
        'translate(348 352) scale(.8)',
        path('M352 180C356 130 360 96 400 96C440 96 444 130 448 180Z', '#D9C7A4'),
        rect(366, 84, 68, 16, '#7A5B41', { rx: 8 }),
        rect(390, 62, 20, 26, '#7A5B41', { rx: 8 }),
        jacket(wool, tie, { isFlat: false }),
        // Chalk marks and basting, for the last fitting.
        stroke('M236 460L226 700M246 300L262 420M560 470L572 700', '#F6F1E7', 4, {
          'stroke-dasharray': '16 12',
          opacity: 0.9,
        }),
        // The tape around the neck.
        stroke('M318 196C300 300 292 420 300 600', '#E8CF94', 22),
        stroke('M318 196C300 300 292 420 300 600', '#5F4A26', 8, {
          'stroke-dasharray': '2 12',
          transform: 'translate(6 0)',
        }),
        stroke('M482 196C498 250 508 300 508 352', '#E8CF94', 22),
        stroke('M482 196C498 250 508 300 508 352', '#5F4A26', 8, {
          'stroke-dasharray': '2 12',
          transform: 'translate(-6 0)',
        }),
      ),
      // The table.
      path('M-10 900H392L420 932H-10Z', '#8B6A4C'),
      rect(-10, 932, 430, 22, '#5F4633'),
      rect(352, 954, 26, 230, '#4A3728'),
      rect(24, 954, 26, 230, '#4A3728'),
      spool(150, 902, dyes.terracotta),
      spool(194, 902, dyes.navy),
      spool(238, 902, dyes.sand),
      rect(20, 872, 112, 30, dyes.sky, { rx: 8 }),
      rect(26, 846, 100, 28, dyes.ecru, { rx: 8 }),
      stroke('M24 888H128M30 860H122', palette.ink, 1.5, { opacity: 0.25 }),
      // Shears.
      stroke('M300 896L388 882', '#8F97A6', 7, { 'stroke-linecap': 'round' }),
      stroke('M300 884L388 898', '#B9C0CC', 7, { 'stroke-linecap': 'round' }),
      stroke(
        'M300 896m-22 4a13 9 0 1 0 26 0a13 9 0 1 0 -26 0M300 884m-24 -6a13 9 0 1 0 26 0a13 9 0 1 0 -26 0',
        palette.ink,
        6,
      ),
      `<defs>${wool.defs}${tie.defs}</defs>`,
    ].join('');
  },
};
