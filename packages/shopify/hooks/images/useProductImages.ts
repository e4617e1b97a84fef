/*
 * Brings together the product, the page's state, the shop's settings and the filter options into
 * what a gallery draws. The pictures are listed first, then narrowed by the chosen options, and
 * the narrowed list feeds the fetching ahead, the ratio and the starting position. The index of
 * the current picture lives in the page's state, so other parts of the page can read and set it.
 * Taps become actions that are handed to onAction; without it they do nothing.
 */
import type { OnAction } from '@plovista/app/types';
import type { SwiperHandle } from '@plovista/app/ui/SwiperFlatList';
import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { usePluginStore } from '@plovista/core/plugins/store';
import type { ImageSize } from '@plovista/core/services/images';
import { usePageState } from '@plovista/core/state/pageState';
import { useSteady } from '@plovista/core/state/useSteady';
import type { ActionRecord } from '@plovista/core/types';
import { Image } from 'expo-image';
import { useEffect, useMemo, useRef } from 'react';
import { readProduct, type VariantEdge } from '../../data/catalogue/productRecord';
import { usePageChoice } from '../options/usePageChoice';
import { shareProduct } from '../products/shareProduct';
import { findPosition, listImages, listMedia } from './gallery';
import { getImageRatio } from './imageRatio';
import { getVisibleImages } from './visibleImages';

interface ProductImagesProps {
  /**
   * The uri, when given, is shared in place of the product's own store address.
   */
  attributes?: { uri?: string; customDotColor?: unknown; plovistaAction?: ActionRecord };
  onAction?: OnAction;
  /** The product, as the entry of a list. */
  blockData?: unknown;
  /** Lists the product's videos too. */
  isMedia?: boolean;
  /** Takes the place of the variant that the page has chosen. */
  selectedVariant?: VariantEdge;
}

/** The pictures that a shopper is likely to turn to at once. */
const aheadCount = 5;

/** The gallery of a product page: the pictures and videos that fit the shopper's choice, and what a tap on one does. */
export function useProductImages(
  props: ProductImagesProps,
  { customImageSize }: { customImageSize?: ImageSize } = {},
) {
  const { attributes = {}, onAction, blockData, isMedia = false } = props;
  const chosenVariant = usePageState((state) => state.variant);
  const currentImageIndex = (usePageState((state) => state.currentImageIndex) as number | undefined) ?? 0;
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  // Alt texts count unless the shop has turned them off, so a shop without settings uses them.
  const withAltText = usePluginStore(
    (state) => !state.plugins.shopify?.settings?.disable_pdp_image_switching_using_alt_text,
  );
  const swiperRef = useRef<SwiperHandle | null>(null);

  const product = readProduct(blockData);
  const node = product?.node;
  const { selectedOptions } = usePageChoice(product);
  const variant = props.selectedVariant ?? chosenVariant;
  // Callers and filters may hand over a new but equal record on each drawing. Keeping the former
  // one stops the memos below from running again.
  const size = useSteady(customImageSize);
  const filterOptions = useSteady(useFilter('shopify-product-image-filter-options', { enabled: false }));

  // Lists redraw and pictures are fetched when these change, so they stay the same while their sources do.
  const images = useMemo(() => listImages(node, withAltText, size), [node, withAltText, size]);
  const media = useMemo(() => listMedia(node?.media?.edges, size), [node?.media, size]);
  // The memo depends on the SKU and not on the variant, so a new variant record with the same SKU
  // leaves the list alone.
  const selectedVariantSKU = variant?.node.sku;
  const imageList = useMemo(
    () => getVisibleImages(images, filterOptions, { selectedOptions, selectedVariantSKU }),
    [images, filterOptions, selectedOptions, selectedVariantSKU],
  );

  useEffect(() => {
    // Pictures without a thumbnail are dropped here, so fewer than aheadCount addresses may be
    // left.
    const urls = imageList.slice(0, aheadCount).flatMap(({ thumbnail }) => thumbnail || []);
    // What the cache holds is not fetched again.
    if (urls.length > 0) void Image.prefetch(urls);
  }, [imageList]);

  const imageRatio = useFresh(() => getImageRatio(imageList[0], 'pdp-image-ratio'));

  // A product without usable media falls back to its pictures, even when the caller asks for
  // media.
  const showsMedia = isMedia && media.length > 0;
  // These stand in the order of the list that is shown, so the position found for the variant's
  // picture fits that list.
  const shownUrls = showsMedia
    ? media.map((entry) => entry.node.image?.originalSrc)
    : imageList.map(({ uri }) => uri);

  // A given number counts, 0 included. Otherwise the swiper tells its position, and before one is
  // attached the page's stored index is used.
  const positionOf = (index: unknown): number =>
    typeof index === 'number' ? index : (swiperRef.current?.getCurrentIndex() ?? currentImageIndex);

  return {
    imageList,
    media,
    isMedia: showsMedia,
    index: findPosition(shownUrls, variant?.node.image?.src),
    imageRatio,
    currentImageIndex,
    setImageIndex: (index: number) => setPageStateVar('currentImageIndex', index),
    swiperRef,
    onAction,
    plovistaAction: attributes.plovistaAction,
    customDotColor: attributes.customDotColor,

    // An entry without a source address, such as a picture, or a position outside the list ends
    // here quietly.
    async openVideo({ videoIndex }: { videoIndex?: number } = {}): Promise<void> {
      const video = media[positionOf(videoIndex)]?.node;
      const source = video?.sources?.[0];
      if (!source?.url) return;
      const params = { source, thumbnail: video?.previewImage?.thumbnail };
      await onAction?.({ action: 'OPEN_VIDEO', params });
    },

    async openImage({ imageIndex }: { imageIndex?: number } = {}): Promise<void> {
      const indexImage = positionOf(imageIndex);
      const params = { product, indexImage, selectedVariant: variant, images: imageList };
      await onAction?.({ action: 'OPEN_PRODUCT_IMAGE', params });
    },

    // An empty uri counts as absent and gives way to the store's address.
    shareProduct: () =>
      shareProduct(onAction, { title: node?.title, url: attributes.uri || node?.onlineStoreUrl }),
  };
}
