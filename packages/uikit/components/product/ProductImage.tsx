import type { BlockViewProps } from '@plovista/app/types';
import { isTrueOrOne } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { type OverlayStyles, PictureOverlay } from '@plovista/core-theme/product/pictures/PictureOverlay';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { shareProduct } from '@plovista/shopify/hooks/products/shareProduct';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { View, type ViewStyle } from 'react-native';
import { recordOf } from '../swipers/entries';
import { NewSwiper } from '../swipers/NewSwiper';
import { readGallery } from './readGallery';

interface ProductImageAttributes {
  /** The product's record, or a list of pictures. */
  imageList?: unknown;
  /** The picture to begin with, counted from 1. */
  index?: number | string;
  /** Its address, which counts before `index`. */
  indexImage?: string;
  /** Puts ways back and to the bag over the pictures, for pages without a header. */
  noTopBar?: unknown;
  displayWishlist?: unknown;
  /** What is shared. */
  title?: string;
  uri?: string;
  customDotColor?: string;
  centerPagination?: unknown;
  plovistaAction?: ActionRecord;
  __plovistaCustomStyles?: {
    product_image?: OverlayStyles & { container?: ViewStyle; active_dot_color?: string };
  };
}

type ProductImageProps = Pick<
  BlockViewProps<ProductImageAttributes>,
  'attributes' | 'blockData' | 'onAction'
>;

/** The pictures that a page gives a product, with what stands on them. */
export function ProductImage({ attributes, blockData, onAction }: ProductImageProps) {
  const { indexImage, title = '', uri, displayWishlist, customDotColor, plovistaAction } = attributes;
  const { product_image: custom = {} } = attributes.__plovistaCustomStyles ?? {};
  const { product } = useProductDetail({ onAction });
  const { isSaved, toggleWishList } = useProductWishList({ blockData, onAction });
  const shown = readProduct(blockData);
  const { imageList, ratio } = readGallery(attributes.imageList);
  const named = imageList.findLastIndex((entry) => indexImage && recordOf(entry).uri === indexImage);
  return (
    <View style={[{ width: '100%' }, ratio ? { aspectRatio: 1 / ratio } : { height: 450 }, custom.container]}>
      <NewSwiper
        attributes={{
          imageList,
          index: named < 0 ? attributes.index : named + 1,
          plovistaAction,
          customDotColor: custom.active_dot_color ?? customDotColor,
          centerPagination: isTrueOrOne(attributes.centerPagination),
        }}
        onAction={onAction}
      />
      <PictureOverlay
        product={product}
        title={title}
        hasTopBar={Boolean(attributes.noTopBar)}
        onAction={onAction}
        // Nothing can be saved before there is a product.
        heart={Boolean(displayWishlist && shown) && { isSaved, onPress: () => void toggleWishList() }}
        onShare={() => void shareProduct(onAction, { title, productName: shown?.node.title, url: uri })}
        customStyles={custom}
      />
    </View>
  );
}
