/*
 * Answers a path such as /600x400/eeeeee/333333/ with a plain picture of that size, lettered with
 * the text of the query.
 */
import escapeMarkup from 'lodash/escape';
import { routes } from './http';
import { bitmap } from './pictures/bitmap';

const isColour = (text: string) => /^[\da-f]{6}$/i.test(text);

/** Draws pictures that stand in for missing ones: a few letters on a ground. */
export const placeholders = routes({
  'GET /:size/:ground/:ink/'({ size = '', ground = '', ink = '' }, { query }) {
    // A size of '600' leaves the height at 0, and letters give NaN, which fails each comparison,
    // so neither can be drawn.
    const [width = 0, height = 0] = size.split('x').map(Number);
    const isDrawable = width > 0 && width <= 2000 && height > 0 && height <= 2000;
    if (!isDrawable || !isColour(ground) || !isColour(ink)) return undefined;
    // For a height of 400 the letters are 200 high on a baseline at 272.
    const text = `<text x="50%" y="${0.68 * height}" text-anchor="middle" font-family="sans-serif" font-size="${height / 2}" fill="#${ink}">${escapeMarkup(query.get('text') ?? '')}</text>`;
    return bitmap(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#${ground}"/>${text}</svg>`,
    );
  },
});
