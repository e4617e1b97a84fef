import { useBackIcon } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { isTrueOrOne } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { ProductBadge } from '@plovista/shopify/blocks/products/badges/ProductBadge';
import { useProductImages } from '@plovista/shopify/hooks/images/useProductImages';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { LayoutIcon } from '@plovista/ui/rows/LayoutIcon';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { HeartIcon } from '../../productCard/HeartIcon';
import { DiscButton } from './DiscButton';
import { ProductMediaSwiper } from './ProductMediaSwiper';

interface SwiperStyles {
  active_dot_color?: string;
  overlay_container?: ViewStyle;
  overlay_icon?: ViewStyle;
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

const corners = ['top-left', 'top-right', 'bottom-left', 'bottom-right'] as const;

/** The pictures and films of a product's page, with what stands on them. */
export function ProductImageSwiper(props: BlockViewProps<ProductImageAttributes>) {
  const { attributes, onAction } = props;
  const { product_image: customStyles = {} } = attributes.__plovistaCustomStyles ?? {};
  const isMedia = useExtensionAsBoolean('shopify', 'enable_pdp_video_media');
  const gallery = useProductImages({ ...props, isMedia });
  const { product, shareProduct, displayWishlist, displayShareButton } = useProductDetail({ onAction });
  const { isSaved, toggleWishList } = useProductWishList(props);
  const translate = useTranslate();
  const back = useBackIcon();
  const { width } = useWindowDimensions();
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
      {corners.map((slot) => (
        <View key={slot} style={[styles.corner, places[slot]]} pointerEvents="box-none">
          <ProductBadge product={product} slot={slot} type="product-detail" />
        </View>
      ))}
      {attributes.noTopBar ? (
        <View style={styles.topBar} pointerEvents="box-none">
          <LayoutIcon
            clientId="back"
            accessibilityLabel={translate('Back')}
            attributes={{ iconName: back, overlay: true, plovistaAction: { action: 'GO_BACK' } }}
            onAction={onAction}
          />
          <LayoutIcon
            clientId="cart"
            accessibilityLabel={translate('Cart')}
            attributes={{ iconName: 'shopping-cart', overlay: true, plovistaAction: { action: 'OPEN_CART' } }}
            onAction={onAction}
          />
        </View>
      ) : null}
      {(displayWishlist || displayShareButton) && (
        <View style={[styles.buttons, customStyles.overlay_container]} pointerEvents="box-none">
          {displayWishlist && (
            <DiscButton
              testID="product-image-wishlist-button"
              label={`${translate(isSaved ? 'Forget' : 'Save')} ${title}`}
              onPress={() => void toggleWishList()}
              style={customStyles.overlay_icon}
            >
              <HeartIcon size={18} color={isSaved ? '#DC2626' : '#4F4F4F'} isFilled={isSaved} />
            </DiscButton>
          )}
          {displayShareButton && (
            <DiscButton
              testID="product-image-share-button"
              label={translate('Share')}
              onPress={() => void shareProduct()}
              style={customStyles.overlay_icon}
            >
              <Icon name="share-2" size={18} color="#4F4F4F" />
            </DiscButton>
          )}
        </View>
      )}
    </View>
  );
}

const places: Record<(typeof corners)[number], ViewStyle> = {
  'top-left': { top: 8, start: 8 },
  'top-right': { top: 8, end: 8 },
  'bottom-left': { bottom: 24, start: 8 },
  // Clear of the buttons.
  'bottom-right': { bottom: 12, end: 68 },
};

const styles = StyleSheet.create({
  corner: { position: 'absolute' },
  topBar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 8,
  },
  buttons: { position: 'absolute', bottom: 12, end: 12, gap: 8 },
});
