import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { useOptionAsBoolean } from '@plovista/core/appSettings';
import { useFilter } from '@plovista/core/hooks/drawing';
import { ProductBadge } from '@plovista/shopify/blocks/products/badges/ProductBadge';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ResizeMode } from './cardProps';

interface CardPictureProps {
  uri?: string;
  /** Its height over its width. */
  ratio: number;
  product: unknown;
  /** Stands above the badges of the upper corner at the start. */
  children?: ReactNode;
  /** Stands at the lower edge. */
  footer?: ReactNode;
}

/** The picture of a product with what stands on it. It has its size before the picture comes. */
export function CardPicture({ uri, ratio, product, children, footer }: CardPictureProps) {
  const isWhole = useOptionAsBoolean('product_list_type');
  const resizeMode = useFilter<ResizeMode>('product-grid-image-resize-mode', isWhole ? 'contain' : 'cover');
  return (
    <View style={[styles.box, { aspectRatio: 1 / ratio }]}>
      {uri ? (
        <PlovistaImage
          blockName="plovista/product-grid-item"
          source={{ uri }}
          recyclingKey={uri}
          resizeMode={resizeMode}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <View style={styles.badges}>
        <View style={styles.start}>
          {children}
          <ProductBadge product={product} slot="top-left" type="list" />
        </View>
        <ProductBadge product={product} slot="top-right" type="list" />
      </View>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', overflow: 'hidden', justifyContent: 'space-between', backgroundColor: '#F1F1EF' },
  badges: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, padding: 8 },
  start: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
});
