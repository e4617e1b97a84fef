/*
 * Draws a word as centred SVG text.
 */
import { palette, tones } from './palette';
import type { Picture } from './picture';

export const lettering = `font-family="Didot, 'Bodoni 72', Georgia, 'Liberation Serif', serif"`;

/** The shop's name, to lie on any ground. */
export const logo: Picture = {
  width: 600,
  height: 200,
  // The word is fitted to 510 units around x 300, so it runs from 45 to 555.
  draw: ({ tone }) =>
    `<text x="300" y="128" text-anchor="middle" ${lettering} font-size="84" textLength="510"` +
    ` fill="${tone ? tones[tone].cloth : palette.ink}">HALVORN</text>`,
};
