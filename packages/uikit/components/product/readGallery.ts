import { toList } from '@plovista/core/template/toList';
import { isRecord } from '@plovista/platform/isRecord';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import type { SwiperEntry } from '../swipers/entries';

interface Gallery {
  imageList: SwiperEntry[];
  /** The first picture's height over its width, where the product tells it. */
  ratio?: number;
}

const isEntry = (value: unknown): value is SwiperEntry => typeof value === 'string' || isRecord(value);

/** The pictures of a product: those of its record, or a list of them, which can stand below `images`. */
export function readGallery(given: unknown): Gallery {
  const images = readProduct(given)?.node.images;
  if (images) {
    const edges = toList(images.edges);
    const { width, height } = edges[0]?.node ?? {};
    return {
      imageList: edges.map(({ node }) => ({ uri: node.src ?? node.url })),
      ratio: width && height ? height / width : undefined,
    };
  }
  const list = isRecord(given) && 'images' in given ? given.images : given;
  return { imageList: typeof list === 'object' ? Object.values(list ?? {}).filter(isEntry) : [] };
}
