import { ProductBadge } from '@plovista/shopify/blocks/products/badges/ProductBadge';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PictureBox } from './PictureBox';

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

/** The picture of a product with what stands on it. */
export const CardPicture = ({ uri, ratio, product, children, footer }: CardPictureProps) => (
  <PictureBox uri={uri} ratio={ratio}>
    <View style={styles.badges}>
      <View style={styles.start}>
        {children}
        <ProductBadge product={product} slot="top-left" type="list" />
      </View>
      <ProductBadge product={product} slot="top-right" type="list" />
    </View>
    {footer}
  </PictureBox>
);

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, padding: 8 },
  start: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
});
