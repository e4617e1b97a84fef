import type { Reply } from '../http';
import { bitmap } from './bitmap';
import { draw } from './draw';
import { nameOf, type PictureName, type Wishes } from './names';
import { scenes } from './scenes';

export type { PictureName, Wishes } from './names';

/** What a picture's file is called, and the size that it has when none is asked for. */
export function pictureFile(
  name: PictureName,
  { width, height, ...wishes }: Wishes & { width?: number; height?: number } = {},
) {
  const own = name in scenes ? scenes[name as keyof typeof scenes] : { width: 800, height: 1000 };
  const meta = { width: width ?? own.width, height: height ?? own.height };
  return { file: `${nameOf(name, wishes, meta.width, meta.height)}.webp`, meta };
}

/**
 * Answers a request for a picture file, whatever its name: that says what is drawn. `shirt_160x.jpg` and the queries
 * `width`, `height` and `crop` ask for a smaller one; the last wish counts.
 */
export function picture(file: string, query: URLSearchParams): Promise<Reply> | undefined {
  const [, name, widthMark, heightMark] =
    /^([\w-]+?)(?:_(\d*)x(\d*))?\.(?:jpe?g|png|svg|webp)$/.exec(file) ?? [];
  if (!name) return undefined;
  const side = (wish: string, mark?: string) => Number(query.getAll(wish).at(-1) ?? mark) || undefined;
  const size = {
    width: side('width', widthMark),
    height: side('height', heightMark),
    crop: query.has('crop'),
  };
  return bitmap(draw(name, size));
}
