import type { Reply } from '../http';
import { type PictureName, pictures } from './pictures';
import { type Picture, readWishes } from './pictures/picture';

const anchors = { top: 'xMidYMin', middle: 'xMidYMid', bottom: 'xMidYMax' };

/** Sides that make no sense give the picture's own. */
function side(text: string | null, own: number): number {
  const wanted = Math.round(Number(text));
  return wanted >= 16 && wanted <= 4096 ? wanted : own;
}

/** Draws a picture in its own size, or cut to the size `w` by `h`. Gives nothing for a name that it does not know. */
export function drawPicture(name: string, query = new URLSearchParams()): string | undefined {
  if (!Object.hasOwn(pictures, name)) return undefined;
  const picture: Picture = pictures[name as PictureName];
  const width = side(query.get('w'), picture.width);
  const height = side(query.get('h'), picture.height);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"` +
    ` viewBox="0 0 ${picture.width} ${picture.height}"` +
    ` preserveAspectRatio="${anchors[picture.keep ?? 'middle']} slice">${picture.draw(readWishes(query))}</svg>`
  );
}

/** Answers `/media/<name>.svg`. */
export function media(file: string, query: URLSearchParams): Reply | undefined {
  const name = /^([a-z]+)\.svg$/.exec(file)?.[1];
  const body = name && drawPicture(name, query);
  if (!body) return undefined;
  return { headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' }, body };
}
