/*
 * Turns a product's images and media into entries that carry a resized thumbnail beside the
 * original address. Both lists keep the order of their source, and both are empty when the source
 * is missing. Positions count from 1, so in a, b, a the address a stands at 3.
 */
import type { ImageSize } from '@plovista/core/services/images';
import type {
  Edge,
  ImageRecord,
  MediaPicture,
  MediaRecord,
  ProductRecord,
} from '../../data/catalogue/productRecord';
import { imageResizeHelper } from './imageResize';
import type { GalleryImage } from './visibleImages';

const thumbnailOf = (url: string | undefined, customSize?: ImageSize) =>
  imageResizeHelper(url, { type: 'product-detail-image', customSize });

export function listImages(
  product: ProductRecord | undefined,
  withAltText: boolean,
  customSize?: ImageSize,
): GalleryImage[] {
  // Without `withAltText` the key is absent altogether, not present with an undefined value.
  const toImage = ({ node: { src, width, height, altText } }: Edge<ImageRecord>): GalleryImage => ({
    thumbnail: thumbnailOf(src, customSize),
    width,
    height,
    uri: src,
    ...(withAltText && { altText }),
  });
  return product?.images?.edges.map(toImage) ?? [];
}

export function listMedia(
  entries: Edge<MediaRecord>[] | undefined,
  customSize?: ImageSize,
): Edge<MediaRecord>[] {
  const withThumbnail = (picture: MediaPicture | null | undefined) =>
    picture && { ...picture, thumbnail: thumbnailOf(picture.originalSrc, customSize) };
  // An entry without a content type is compared as empty text and so dropped, like those of other
  // kinds.
  return (entries ?? [])
    .filter(({ node }) => ['VIDEO', 'IMAGE'].includes(node.mediaContentType ?? ''))
    .map((entry) => {
      const { image, previewImage } = entry.node;
      // Spread last, these replace the node's own pictures in a copy. A missing or null picture
      // adds no key, so the node keeps what it had.
      const pictures = {
        ...(image && { image: withThumbnail(image) }),
        ...(previewImage && { previewImage: withThumbnail(previewImage) }),
      };
      return { ...entry, node: { ...entry.node, ...pictures } };
    });
}

/** Where an address stands among others, counted from 1 and the last one of equals; 0 when it is not there. */
export const findPosition = (urls: (string | undefined)[], url: string | undefined): number =>
  url ? urls.lastIndexOf(url) + 1 : 0;
