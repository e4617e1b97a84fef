/*
 * Puts the slides and the chip to similar products into one frame. Word of whether the block is in
 * view pauses the films by way of the slides, and lets the frame's reach be followed into the
 * page's state.
 */
import { useViewableItems } from '@plovista/app/page/useViewableItems';
import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductImages } from '@plovista/shopify/hooks/images/useProductImages';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ProductMediaSlides } from './ProductMediaSlides';
import { useTellReach } from './picturesReach';
import { ViewSimilarButton } from './ViewSimilarButton';

/** The films and pictures at the top of a product's page. */
export function HvnProductImages({ blockData, clientId, onAction }: BlockViewProps) {
  const { media, imageList, imageRatio, openImage } = useProductImages({
    blockData,
    onAction,
    isMedia: true,
  });
  // Starts as false, so a film stays paused until the list reports the block as seen.
  const [isInView, setInView] = useState(false);
  useViewableItems({ clientId, enabled: true, visibilityListener: setInView });
  const frame = useRef<View>(null);
  const tellReach = useTellReach(frame, isInView);
  const product = readProduct(blockData)?.node;
  const chosenPicture = usePageState((state) => valueAt(state.variant, 'node.image.src')) as
    | string
    | undefined;
  // A change of layout brings no scroll, so the frame is measured here too. Without
  // collapsable={false} Android may drop the native view, and measuring would find nothing.
  return (
    <View ref={frame} onLayout={tellReach} collapsable={false}>
      <ProductMediaSlides
        product={product}
        media={media}
        imageList={imageList}
        imageRatio={imageRatio}
        isInView={isInView}
        chosenPicture={chosenPicture}
        openImage={openImage}
      />
      <ViewSimilarButton product={product} onAction={onAction} />
    </View>
  );
}
