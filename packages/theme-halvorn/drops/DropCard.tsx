/*
 * Shows one product of a drop as a picture with title and price, and sends the whole product along
 * when pressed. The exported component only wraps the drawing one in an error boundary, so a
 * record of an unexpected shape costs its own card and not the list around it.
 */
import { Photo } from '@plovista/app/images/Photo';
import type { OnAction } from '@plovista/app/types';
import { ErrorBoundary } from '@plovista/core/services/ErrorBoundary';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { dropPrice } from './dailyDrops';

const { color, spacing } = HvnStyleTokens;

interface DropCardProps {
  product: ProductEdge;
  /**
   * The caller sets both measures, as the lists use cards of different sizes; the picture is
   * cropped to rounded corners within them.
   */
  width: number;
  imageHeight: number;
  onAction?: OnAction;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** A garment that is still to come. A press opens its page. One that can't be drawn takes no other along. */
export const DropCard = (props: DropCardProps) => (
  <ErrorBoundary name="A garment of a drop">
    <Card {...props} />
  </ErrorBoundary>
);

/**
 * Stands apart from DropCard because a boundary catches only what is thrown below it. Reading the
 * product there instead would let the error through.
 */
function Card({ product, width, imageHeight, onAction, children }: DropCardProps) {
  const { title, images, priceRange } = product.node;
  // Missing images or an empty list leave the plain background. Images without edges throw here,
  // and the boundary takes that up.
  const url = images?.edges[0]?.node.url;
  // Without onAction a press does nothing.
  const open = () => void onAction?.({ action: 'OPEN_PRODUCT_DETAIL', params: { pageData: product } });
  return (
    <GuardedTouchable onPress={open} activeOpacity={0.8} style={{ width }}>
      <View style={[styles.picture, { height: imageHeight }]}>
        {url ? <Photo uri={url} style={StyleSheet.absoluteFill} /> : null}
        {children}
      </View>
      <HvnText face="medium" size="small" numberOfLines={1} style={styles.title}>
        {title}
      </HvnText>
      <HvnText size="small" color="lightText">
        {dropPrice(priceRange?.minVariantPrice?.amount)}
      </HvnText>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: spacing.nano, overflow: 'hidden', backgroundColor: color.bgExLight },
  title: { paddingTop: spacing.small, paddingBottom: spacing.nano },
});
