import type { BlockViewProps } from '@plovista/app/types';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { listImages, listMedia } from '@plovista/shopify/hooks/images/gallery';
import { View } from 'react-native';
import { ProductMediaSlides } from './ProductMediaSlides';
import { ViewSimilarButton } from './ViewSimilarButton';

interface QuickViewMediaSwiperProps extends Pick<BlockViewProps, 'blockData' | 'onAction'> {
  /** Whether the shopper sees the slides, or has scrolled on. */
  isInView?: boolean;
}

/** The same in the quick view of a list, where pictures take no taps. */
export function QuickViewMediaSwiper({ blockData, onAction, isInView = true }: QuickViewMediaSwiperProps) {
  const product = readProductRecord(blockData);
  return (
    <View>
      <ProductMediaSlides
        // Lists hand a quick view to another product, which starts with its first picture.
        key={product?.id}
        product={product}
        media={listMedia(product?.media?.edges)}
        imageList={listImages(product, true)}
        imageRatio={1.3}
        isInView={isInView}
      />
      <ViewSimilarButton product={product} onAction={onAction} />
    </View>
  );
}
