/** Attributes of an SVG element, as in `{ fill: '#fff', opacity: 0.5 }`. */
type Attributes = Record<string, string | number>;

/**
 * Each attribute brings its own leading space, so an empty object adds nothing to the tag. Values
 * are written as they are and must be valid between double quotes.
 */
const write = (attributes: Attributes) =>
  Object.entries(attributes)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

/**
 * The extra attributes must not name fill again, since XML allows an attribute only once on an
 * element.
 */
export const path = (d: string, fill: string, more: Attributes = {}) =>
  `<path d="${d}" fill="${fill}"${write(more)}/>`;

/**
 * SVG fills a path with black unless told otherwise, hence the explicit none.
 */
export const stroke = (d: string, colour: string, width: number, more: Attributes = {}) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}"${write(more)}/>`;

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  more: Attributes = {},
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}"${write(more)}/>`;

export const circle = (cx: number, cy: number, r: number, fill: string, more: Attributes = {}) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}"${write(more)}/>`;

export const group = (transform: string, ...content: string[]) =>
  `<g transform="${transform}">${content.join('')}</g>`;

/**
 * Indexes start at 0, so a count of 3 joins draw(0), draw(1) and draw(2), and a count of 0 gives
 * an empty string.
 */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

type Stop = [offset: number, colour: string, opacity?: number];

/**
 * A stop without an opacity is opaque. Offsets run from 0 to 1 and should rise along the list.
 */
const stops = (list: Stop[]) =>
  list
    .map(
      ([offset, colour, opacity = 1]) =>
        `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** From top to bottom. */
export const fade = (id: string, ...list: Stop[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`;

/** From the middle outwards. */
export const glow = (id: string, ...list: Stop[]) =>
  `<radialGradient id="${id}">${stops(list)}</radialGradient>`;
