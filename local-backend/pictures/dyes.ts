import { palette } from './palette';

/** The colours that cloth comes in. */
export const dyes = {
  white: '#F8F5EE',
  ecru: '#EBE1CD',
  oatmeal: '#D9CBB1',
  sand: '#C9B48F',
  khaki: '#A8946B',
  sky: '#B8C7D6',
  ice: '#DCE5EA',
  pink: '#E6C9BF',
  lavender: '#C6C2D6',
  sage: '#8F9A84',
  olive: '#6B6B47',
  forest: '#33483C',
  terracotta: '#A8694C',
  tobacco: '#84603F',
  wine: '#6B2F38',
  slate: '#66718A',
  charcoal: '#43464E',
  indigo: '#3A4A6B',
  navy: '#242B3F',
  black: '#1F1F22',
};

export type DyeName = keyof typeof dyes;

/** Second yarns that are more than a lighter shade of the dye. */
const yarns: Partial<Record<DyeName, string>> = { navy: '#56617F' };

/** A cloth's colour, that of the second yarn in it, and that of its seams. */
export interface Tone {
  cloth: string;
  yarn: string;
  seam: string;
}

const channels = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

/** A colour on its way to another: 0 is the first, 1 the second. */
function blend(from: string, to: string, part: number): string {
  const target = channels(to);
  const mixed = channels(from).map((value, index) =>
    Math.round(value + ((target[index] ?? 0) - value) * part),
  );
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const lightness = (dye: DyeName) =>
  channels(dyes[dye]).reduce((total, value) => total + value, 0) / 765;

export function toneOf(dye: DyeName): Tone {
  const cloth = dyes[dye];
  const light = lightness(dye);
  return {
    cloth,
    yarn: yarns[dye] ?? (light > 0.85 ? blend(cloth, palette.ink, 0.12) : blend(cloth, '#FFFFFF', 0.34)),
    seam: blend(cloth, '#0E121D', light > 0.6 ? 0.42 : 0.62),
  };
}
