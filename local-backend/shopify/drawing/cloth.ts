/*
 * Makes the cloth that garments are drawn in, as SVG text. A weave is a small square tile with a
 * drawing in it, and a dye is worked into three tones: cloth, yarn and seam. Drawing a piece notes
 * its grain, and the definitions are built from the grains noted so far, so a caller must draw
 * first and read `defs` afterwards.
 */
import type { Cloth } from '../../plovista/pictures/cloth';
import { palette, type Tone } from '../../plovista/pictures/palette';
import { rect, stroke } from '../../plovista/pictures/shapes';
import { weaves } from '../../plovista/pictures/weaves';

interface Weave {
  /** The side of the square that repeats. */
  size: number;
  draw: (tone: Tone) => string;
}

const line = (d: string, colour: string, width: number, opacity: number) =>
  stroke(d, colour, width, { 'stroke-opacity': opacity });

/** Cloths that only a shop's shelves have, beside those of every picture. */
const knitsAndCords = {
  plain: { size: 8, draw: () => '' },
  jersey: { size: 6, draw: ({ seam }) => line('M0 0L3 3L6 0', seam, 0.8, 0.12) },
  rib: {
    size: 10,
    draw: ({ seam, yarn }) =>
      line('M1 0V10', seam, 2, 0.3) +
      line('M6 0V10', yarn, 2.4, 0.2) +
      line('M3 2L6 5L9 2M3 7L6 10L9 7', seam, 0.8, 0.16),
  },
  corduroy: {
    size: 14,
    draw: ({ seam, yarn }) =>
      rect(0, 0, 4, 14, seam, { 'fill-opacity': 0.42 }) + line('M9 0V14', yarn, 3, 0.4),
  },
  denim: {
    size: 9,
    draw: ({ yarn }) => line('M-2 7L7 -2M2 11L11 2', yarn, 1.7, 0.42) + line('M0 4.5H9', yarn, 0.7, 0.2),
  },
  hopsack: {
    size: 12,
    draw: ({ yarn }) =>
      rect(0, 0, 6, 6, yarn, { 'fill-opacity': 0.34 }) + rect(6, 6, 6, 6, yarn, { 'fill-opacity': 0.34 }),
  },
} satisfies Record<string, Weave>;

const allWeaves: Readonly<Record<string, Weave>> = { ...weaves, ...knitsAndCords };

/**
 * Looks at own keys only, so a word such as `constructor` in a file's name is not taken for a
 * weave.
 */
export const isWeave = (name: string) => Object.hasOwn(allWeaves, name);

/**
 * Needs the long form `#RRGGBB`; a short `#FFF` would end in NaN.
 */
const channels = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

/** A colour on its way to another: 0 is the first, 1 the second. */
function blend(from: string, to: string, part: number): string {
  const target = channels(to);
  const mixed = channels(from).map((value, index) =>
    Math.round(value + ((target[index] ?? 0) - value) * part),
  );
  // Padding keeps two digits for each channel, as 5 must become `05`. Black blended towards white
  // by 0.34 gives 86.7, rounded to 87, hence `#575757`.
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/**
 * Three channels add up to at most 3 × 255 = 765, so black gives 0 and white 1.
 */
export const lightness = (hex: string) => channels(hex).reduce((total, value) => total + value, 0) / 765;

/**
 * Yarn is made lighter than the cloth, except on dyes above 0.85, where white would hardly show
 * and ink is mixed in instead.
 */
const toneOf = (dye: string): Tone => ({
  cloth: dye,
  yarn: lightness(dye) > 0.85 ? blend(dye, palette.ink, 0.12) : blend(dye, '#FFFFFF', 0.34),
  seam: blend(dye, '#0E121D', lightness(dye) > 0.6 ? 0.42 : 0.62),
});

/** Cloth of any weave and dye, to draw a garment in. `name` tells the cloths of one picture apart. */
export function cloth(weaveName: string, dye: string, name = 'cloth'): Cloth {
  const tone = toneOf(dye);
  const weave = allWeaves[weaveName] ?? knitsAndCords.plain;
  const grains = new Set<number>();
  // Grain 45 gives `cloth45` and grain -45 gives `clothm45`, so both patterns can stand in one
  // picture.
  const id = (grain: number) => `${name}${grain}`.replace('-', 'm');
  return {
    tone,
    get defs() {
      return [...grains]
        .map(
          (grain) =>
            `<pattern id="${id(grain)}" width="${weave.size}" height="${weave.size}" patternUnits="userSpaceOnUse" patternTransform="rotate(${grain})">${weave.draw(tone)}</pattern>`,
        )
        .join('');
    },
    piece(path, grain = 0) {
      grains.add(grain);
      return `<path d="${path}" fill="${tone.cloth}"/><path d="${path}" fill="url(#${id(grain)})" stroke="${tone.seam}" stroke-width="2.5" stroke-linejoin="round"/>`;
    },
    seam: (path, width = 2) => stroke(path, tone.seam, width, { 'stroke-linecap': 'round' }),
    stitches: (path) => stroke(path, tone.seam, 1.6, { 'stroke-opacity': 0.75, 'stroke-dasharray': '6 4' }),
  };
}
