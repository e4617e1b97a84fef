import { getImageSize } from '@plovista/core/services/images';
import type { Edge, MediaRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { GalleryImage } from '@plovista/shopify/hooks/images/visibleImages';
import { sizedPicture } from '../sizedPicture';

/** A page of the swiper: a film, or a picture. */
export interface MediaSlide {
  uri?: string;
  film?: { source?: string; poster?: string };
  /** What the picture shows, in words. */
  label?: string;
  /** Where the picture stands in the list that opens full-screen; -1 when that leaves it out. */
  imageIndex: number;
}

function inSlideSize(url: string | undefined): string | undefined {
  const { width = '', height = '' } = getImageSize({ type: 'product-detail-image' }) ?? {};
  return sizedPicture(url, { width, height });
}

/** The films and pictures of a product; its plain images where it has no media. */
export function listSlides(media: Edge<MediaRecord>[], imageList: GalleryImage[]): MediaSlide[] {
  const pictureSlide = (url: string | undefined): MediaSlide => {
    const imageIndex = imageList.findIndex(({ uri }) => uri === url);
    return { uri: inSlideSize(url), imageIndex, label: imageList[imageIndex]?.altText || undefined };
  };
  if (media.length === 0) return imageList.map(({ uri }) => pictureSlide(uri));
  return media.map(({ node: { mediaContentType, sources, previewImage, image } }) =>
    mediaContentType === 'VIDEO'
      ? { film: { source: sources?.[0]?.url, poster: previewImage?.thumbnail }, imageIndex: -1 }
      : pictureSlide(image?.originalSrc),
  );
}
