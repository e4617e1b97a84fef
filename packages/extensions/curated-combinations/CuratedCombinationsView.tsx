import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { type ClickAttributes, imageUrl, tileAccessibility } from '@plovista/app/blocks/blockClick';
import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import type { BlockViewProps } from '@plovista/app/types';
import { useProducts } from '@plovista/shopify/hooks/lists/useProducts';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import compact from 'lodash/compact';
import uniq from 'lodash/uniq';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type Hotspot, HotspotMarker } from './HotspotMarker';

/** A picture with a mark on each garment in it that the shop has. Each inner block describes one. */
export function CuratedCombinationsView({
  attributes,
  innerBlocks = [],
  onAction,
}: BlockViewProps<ClickAttributes>) {
  const { width } = useWindowDimensions();
  const hotspots: Hotspot[] = innerBlocks.map((block) => block.attributes ?? {});
  const productIds = uniq(compact(hotspots.map(({ product_gid }) => product_gid)));
  const { productList = [] } = useProducts({ query: { productIds } });
  return (
    <View style={[styles.block, { height: width * 1.25 }]}>
      <AppTouchable
        {...tileAccessibility(attributes)}
        onPress={actionOnPressHelper({ attributes, onAction })}
        style={StyleSheet.absoluteFill}
      >
        <PlovistaImage source={{ uri: imageUrl(attributes.image) }} style={styles.picture} />
      </AppTouchable>
      {productList.map(({ node: { id, title } }) => {
        const hotspot = hotspots.find(({ product_gid }) => product_gid === id);
        return hotspot && <HotspotMarker key={id} hotspot={hotspot} productTitle={title ?? ''} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // The marks keep their places where the layout runs from right to left: the picture isn't mirrored.
  block: { direction: 'ltr', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
