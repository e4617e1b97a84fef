import { type DyeName, type Tone, toneOf } from './dyes';
import { palette } from './palette';
import { clothPattern, type WeaveName } from './weaves';

/** The material that a garment is drawn in. */
export interface Cloth {
  tone: Tone;
  /** The patterns that the pieces refer to; to be read after they are drawn. */
  readonly defs: string;
  /** One piece of the garment. `grain` is the way its threads run, in degrees. */
  piece: (path: string, grain?: number) => string;
  /** A line of sewing. */
  seam: (path: string, width?: number) => string;
  /** The dashes of a line of stitches. */
  stitches: (path: string) => string;
}

/** `name` tells the cloths of one picture apart. */
export function cutFrom(weave: WeaveName, dye: DyeName, { name = 'cloth', scale = 1 } = {}): Cloth {
  const tone = toneOf(dye);
  const grains = new Set<number>();
  const id = (grain: number) => `${name}${grain}`.replace('-', 'm');
  return {
    tone,
    get defs() {
      return [...grains].map((angle) => clothPattern(id(angle), weave, tone, { angle, scale })).join('');
    },
    piece(path, grain = 0) {
      grains.add(grain);
      // The colour goes under the yarns, so that no gaps show where the pattern repeats.
      return (
        `<path d="${path}" fill="${tone.cloth}"/><path d="${path}" fill="url(#${id(grain)})"` +
        ` stroke="${tone.seam}" stroke-width="2.5" stroke-linejoin="round"/>`
      );
    },
    seam: (path, width = 2) =>
      `<path d="${path}" fill="none" stroke="${tone.seam}" stroke-width="${width}" stroke-linecap="round"/>`,
    stitches: (path) =>
      `<path d="${path}" fill="none" stroke="${tone.seam}" stroke-width="1.6" stroke-opacity=".75" stroke-dasharray="6 4"/>`,
  };
}

/** A soft shade, darkest in the middle of the fold. */
export const fold = (path: string, depth = 0.08) =>
  `<path d="${path}" fill="${palette.ink}" fill-opacity="${depth}"/>`;

/** The left half of something, and its mirror image about the middle of a picture 800 wide. */
export const bothSides = (half: string) => `${half}<g transform="matrix(-1 0 0 1 800 0)">${half}</g>`;

/** The shadow of something that lies flat: its outline, wider and fainter step by step. */
export const shadowOf = (outline: string) =>
  `<g transform="translate(10 20)" fill="${palette.ink}" stroke="${palette.ink}" stroke-linejoin="round">${[
    34, 24, 15, 7, 1,
  ]
    .map(
      (width) => `<path d="${outline}" fill-opacity=".035" stroke-opacity=".035" stroke-width="${width}"/>`,
    )
    .join('')}</g>`;
