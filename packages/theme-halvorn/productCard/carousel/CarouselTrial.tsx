import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { imageResize, removeSizeMark } from '../../product/imageResize';
import { ProductCardImageCarousel } from './ProductCardImageCarousel';

export function CarouselTrial({ blockData, onAction, attributes }: BlockViewProps<{ horizontal?: boolean }>) {
  const product = readProduct(blockData);
  const [width, setWidth] = useState(0);
  const [disabled, setDisabled] = useState(false);
  const [opened, setOpened] = useState(0);
  const held = usePageState((state) => state.parentScrollEnabled);
  const urls = (product?.node.images?.edges ?? []).map(
    ({ node }) => imageResize(removeSizeMark(node.src ?? ''), { width: '', height: 460 }) ?? '',
  );
  return (
    <View
      style={{ flex: 1, margin: 4, minWidth: 180 }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <ProductCardImageCarousel
        product={product}
        imageUrls={urls}
        imageUrl={urls[0]}
        horizontal={attributes.horizontal}
        componentWidth={width}
        imageContainerStyle={{ width: '100%', aspectRatio: 0.625, borderRadius: 4 }}
        onOpenProductDetail={() => setOpened((n) => n + 1)}
        onAction={onAction}
        disabled={disabled}
        setDisabled={setDisabled}
      />
      <Text testID="trial">{`${product?.node.title} ${opened} ${held}`}</Text>
    </View>
  );
}
