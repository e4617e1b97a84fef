import type { Tone } from './dyes';
import { path, rect, stroke } from './shapes';

interface Weave {
  /** The side of the square that repeats. */
  size: number;
  draw: (tone: Tone) => string;
}

const line = (d: string, colour: string, width: number, opacity = 1) =>
  stroke(d, colour, width, { 'stroke-opacity': opacity });

const box = (x: number, y: number, width: number, height: number, colour: string, opacity: number) =>
  rect(x, y, width, height, colour, { 'fill-opacity': opacity });

/** Four light yarns and four dark ones each way, woven two over and two under: where a light one lies on top. */
const houndstoothCells = Array.from({ length: 64 }, (_, cell) => [cell % 8, Math.floor(cell / 8)] as const)
  .filter(([x, y]) => ((x + y) % 4 < 2 ? x : y) < 4)
  .map(([x, y]) => `M${x * 4} ${y * 4}h4v4h-4z`)
  .join('');

/** How the yarns of a cloth cross: one square of it, which repeats over a garment. */
export const weaves = {
  plain: { size: 8, draw: () => '' },
  poplin: { size: 6, draw: ({ yarn }) => line('M0 3H6', yarn, 1, 0.35) },
  oxford: {
    size: 8,
    draw: ({ yarn }) => box(0, 0, 4, 4, yarn, 0.55) + box(4, 4, 4, 4, yarn, 0.55),
  },
  linen: {
    size: 96,
    // Yarns of uneven strength, here and there a thicker stretch.
    draw: ({ yarn, seam }) =>
      [3, 9, 14, 22, 27, 35, 41, 46, 55, 60, 68, 73, 81, 86, 92]
        .map((at, index) => {
          const strength = [0.5, 0.22, 0.36][index % 3] ?? 0;
          const slub = (at * 37) % 70;
          return (
            line(`M0 ${at}H96`, yarn, 1 + (index % 2), strength) +
            line(`M${at} 0V96`, yarn, 1 + ((index + 1) % 2), 0.6 - strength) +
            line(`M${slub} ${at + 3}H${slub + 26}`, index % 2 ? seam : yarn, 2.2, index % 2 ? 0.12 : 0.5)
          );
        })
        .join(''),
  },
  pique: {
    size: 10,
    draw: ({ seam }) =>
      `<g fill="${seam}" fill-opacity=".2"><circle cx="2.5" cy="2.5" r="1.4"/><circle cx="7.5" cy="7.5" r="1.4"/></g>`,
  },
  bengal: { size: 18, draw: ({ yarn }) => box(0, 0, 9, 18, yarn, 0.85) },
  pinstripe: { size: 30, draw: ({ yarn }) => line('M15 0V30', yarn, 1.6, 0.8) },
  gingham: {
    size: 36,
    draw: ({ yarn }) => box(0, 0, 18, 36, yarn, 0.6) + box(0, 0, 36, 18, yarn, 0.6),
  },
  tattersall: {
    size: 48,
    draw: ({ yarn, seam }) =>
      line('M12 0V48M0 12H48', seam, 2, 0.7) + line('M36 0V48M0 36H48', yarn, 2.4, 0.95),
  },
  windowpane: { size: 84, draw: ({ yarn }) => line('M42 0V84M0 42H84', yarn, 2, 0.75) },
  twill: { size: 8, draw: ({ yarn }) => line('M-2 6L6 -2M2 10L10 2', yarn, 1.6, 0.45) },
  herringbone: {
    size: 32,
    draw: ({ yarn }) =>
      line([-16, -8, 0, 8, 16, 24, 32].map((y) => `M0 ${y}L16 ${y + 16}L32 ${y}`).join(''), yarn, 2.6, 0.62),
  },
  houndstooth: {
    size: 32,
    draw: ({ yarn }) => path(houndstoothCells, yarn),
  },
  hopsack: {
    size: 12,
    draw: ({ yarn }) => box(0, 0, 6, 6, yarn, 0.34) + box(6, 6, 6, 6, yarn, 0.34),
  },
  denim: {
    size: 9,
    draw: ({ yarn }) => line('M-2 7L7 -2M2 11L11 2', yarn, 1.7, 0.42) + line('M0 4.5H9', yarn, 0.7, 0.2),
  },
  corduroy: {
    size: 14,
    draw: ({ seam, yarn }) => box(0, 0, 4, 14, seam, 0.42) + line('M9 0V14', yarn, 3, 0.4),
  },
  jersey: { size: 6, draw: ({ seam }) => line('M0 0L3 3L6 0', seam, 0.8, 0.12) },
  rib: {
    size: 10,
    draw: ({ seam, yarn }) =>
      line('M1 0V10', seam, 2, 0.3) +
      line('M6 0V10', yarn, 2.4, 0.2) +
      line('M3 2L6 5L9 2M3 7L6 10L9 7', seam, 0.8, 0.16),
  },
} satisfies Record<string, Weave>;

export type WeaveName = keyof typeof weaves;

/** The yarns of a cloth, to lay over its colour; `angle` turns them with the part of a garment that they lie on. */
export function clothPattern(id: string, name: WeaveName, tone: Tone, { angle = 0, scale = 1 } = {}): string {
  const { size, draw }: Weave = weaves[name];
  return (
    `<pattern id="${id}" width="${size}" height="${size}" patternUnits="userSpaceOnUse"` +
    ` patternTransform="rotate(${angle}) scale(${scale})">` +
    `${draw(tone)}</pattern>`
  );
}
