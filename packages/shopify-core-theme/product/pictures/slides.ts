import { imageSizeHelper } from '@plovista/core/services/images';
import type { Edge, MediaRecord, VideoSource } from '@plovista/shopify/data/catalogue/productRecord';
import type { GalleryImage } from '@plovista/shopify/hooks/images/visibleImages';

export interface Film {
  source: VideoSource;
  poster?: string;
}

/** A page of the gallery: a film, a picture, or nothing where the shop has something that can't be shown. */
export interface Slide {
  uri?: string;
  /** What it shows, in words. */
  label?: string;
  film?: Film;
  /** Where the picture stands among the product's images, which leave films out. */
  imageIndex?: number;
}

type Images = readonly (string | GalleryImage)[];

const largeUrl = (url: string | undefined) =>
  url && imageSizeHelper(url, { type: 'product-detail-image-swiper' });

const addressOf = (image: string | GalleryImage) => (typeof image === 'string' ? image : image.uri);

const labelOf = (image: string | GalleryImage) => (typeof image !== 'string' && image.altText) || undefined;

function mediaSlide({ node }: Edge<MediaRecord>, images: Images): Slide {
  const { mediaContentType, image, previewImage, sources } = node;
  if (mediaContentType === 'VIDEO') {
    const source = sources?.at(-1);
    return source ? { film: { source, poster: largeUrl(previewImage?.originalSrc) } } : {};
  }
  if (mediaContentType !== 'IMAGE' || !image) return {};
  const uri = largeUrl(image.originalSrc);
  const imageIndex = images.findIndex((one) => addressOf(one) === image.originalSrc);
  const known = images[imageIndex];
  return known ? { uri, imageIndex, label: labelOf(known) } : { uri };
}

const imageSlide = (image: string | GalleryImage): Slide => ({
  uri: typeof image === 'string' ? image : image.thumbnail,
  label: labelOf(image),
});

/** The pages of a product's gallery. Media count before plain images. */
export const listSlides = (images: Images, media: readonly Edge<MediaRecord>[]): Slide[] =>
  media.length > 0 ? media.map((entry) => mediaSlide(entry, images)) : images.map(imageSlide);
