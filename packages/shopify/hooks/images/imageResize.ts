import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { getImageSize, type ImageSize, type ImageSizeOptions } from '@plovista/core/services/images';

function withQuery(url: string, { width, height }: ImageSize): string {
  const size = [width && `width=${width}`, height && `height=${height}`].filter(Boolean).join('&');
  return `${url}${url.includes('?') ? '&' : '?'}${size}`;
}

/** The image service looks for a size before the last dot of the whole address, so that is where it goes. */
function withSuffix(url: string, { width, height }: ImageSize): string {
  const dot = url.lastIndexOf('.');
  return dot < 0 ? url : `${url.slice(0, dot)}_${width || ''}x${height || ''}${url.slice(dot)}`;
}

/** The address under which the shop's image service gives a picture in another size. Either side may be left out. */
export function imageResize<T extends string | null | undefined>(
  url: T,
  size?: ImageSize | null,
): T | string {
  if (!url || !(size?.width || size?.height)) return url;
  const method = getExtensionConfig('shopify', 'image_resize_method', 'split');
  return method === 'query' ? withQuery(url, size) : withSuffix(url, size);
}

/** The same in the size that the shop has chosen for a place, or in one of the caller's own. */
export const imageResizeHelper = <T extends string | null | undefined>(
  url: T,
  options: ImageSizeOptions,
): T | string => imageResize(url, getImageSize(options));
