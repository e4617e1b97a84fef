/*
 * Gathers what the gallery of a product's page needs and hands it to two children stacked in one
 * box. Hooks supply the images, the product, the sharing and the saved state; the block's
 * attributes and the theme's styles supply the look. The swiper gets the pictures and the overlay
 * gets the product and its actions, so neither child fetches these for itself.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { isTrueOrOne } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { useProductImages } from '@plovista/shopify/hooks/images/useProductImages';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { useWindowDimensions, View } from 'react-native';
import { type OverlayStyles, PictureOverlay } from './PictureOverlay';
import { ProductMediaSwiper } from './ProductMediaSwiper';

interface SwiperStyles extends OverlayStyles {
  /**
   * Wins over the block's customDotColor unless it is null or undefined. An empty string wins too,
   * and the swiper then falls back to its own default colour.
   */
  active_dot_color?: string;
}

interface ProductImageAttributes {
  /** Puts ways back and to the bag over the pictures, for pages without a header. */
  noTopBar?: unknown;
  centerPagination?: unknown;
  smallPagination?: boolean;
  customDotColor?: string;
  __plovistaCustomStyles?: { product_image?: SwiperStyles };
  plovistaAction?: ActionRecord;
}

/** The pictures and films of a product's page, with what stands on them. */
export function ProductImageSwiper(props: BlockViewProps<ProductImageAttributes>) {
  const { attributes, onAction } = props;
  // The two fallbacks leave an empty object where a block has no custom styles, so the fields
  // below can be read without checks.
  const { product_image: customStyles = {} } = attributes.__plovistaCustomStyles ?? {};
  // The same switch goes to the image hook and to the swiper, so that both work from one answer.
  const isMedia = useExtensionAsBoolean('shopify', 'enable_pdp_video_media');
  const gallery = useProductImages({ ...props, isMedia });
  const { product, shareProduct, displayWishlist, displayShareButton } = useProductDetail({ onAction });
  const { isSaved, toggleWishList } = useProductWishList(props);
  const { width } = useWindowDimensions();
  // The ratio is height over width: 1.5 on a window 400 wide gives 600. While there is no ratio
  // the box is 450 high.
  const height = gallery.imageRatio ? width * gallery.imageRatio : 450;
  const title = product?.node?.title ?? '';

  return (
    <View style={{ width: '100%', height }}>
      <ProductMediaSwiper
        size={{ width, height }}
        swiperRef={gallery.swiperRef}
        openImage={gallery.openImage}
        title={title}
        attributes={{
          isMedia,
          index: gallery.index,
          imageList: gallery.imageList,
          media: gallery.media,
          smallPagination: attributes.smallPagination,
          customDotColor: customStyles.active_dot_color ?? attributes.customDotColor,
          centerPagination: isTrueOrOne(attributes.centerPagination),
        }}
      />
      <PictureOverlay
        product={product}
        title={title}
        hasTopBar={Boolean(attributes.noTopBar)}
        onAction={onAction}
        heart={displayWishlist && { isSaved, onPress: () => void toggleWishList() }}
        onShare={displayShareButton && (() => void shareProduct())}
        customStyles={customStyles}
      />
    </View>
  );
}
