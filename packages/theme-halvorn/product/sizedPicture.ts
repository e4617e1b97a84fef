/** A size that an address names before its end, such as "_200x300" or "_x460". */
const sizeMark = /_(?:\d+x\d*|x\d+)(?![a-z\d])/i;

interface Size {
  width?: string | number;
  height?: string | number;
}

/** The address of a picture in this size. The file store leaves open what is empty. */
export function imageResize(url: string | undefined, { width = 100, height = 100 }: Size = {}) {
  if (!url) return undefined;
  const [path = '', ...query] = url.split('?');
  const end = path.lastIndexOf('.');
  const resized = end < 0 ? path : `${path.slice(0, end)}_${width}x${height}${path.slice(end)}`;
  return [resized, ...query].join('?');
}

/** The same for an address that may name a size already. */
export const sizedPicture = (url: string | undefined, size: Size): string | undefined =>
  imageResize(url?.replace(sizeMark, ''), size);
