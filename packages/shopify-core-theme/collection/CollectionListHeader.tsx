/*
 * Chooses what stands above the products: nothing, the blocks from the attributes, or the
 * collection's picture, tried in this order. A search has no collection, so without such blocks it
 * gets no header.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isEmpty, valueAt } from '@plovista/core/dataSources/values';
import type { BlockRecord } from '@plovista/core/types';
import { blocksInAttributes } from '@plovista/shopify/blocks/products/innerAttributes';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet } from 'react-native';

export interface HeaderAttributes {
  hideHeader?: boolean;
  /** Blocks that take the place of the collection's picture. */
  headerBlocks?: Record<string, BlockRecord>;
}

export interface CollectionHeaderProps extends BlockViewProps<HeaderAttributes> {
  /** Absent for a search. */
  collection?: unknown;
}

/** Stands above the products, and scrolls with them. */
export function CollectionListHeader({ collection, ...props }: CollectionHeaderProps) {
  const { attributes, BlocksView } = props;
  // Takes the boolean alone: a text such as "true" hides nothing.
  if (attributes.hideHeader === true) return null;
  // Without a BlocksView to draw them, the blocks are passed over and the picture is tried.
  if (!isEmpty(attributes.headerBlocks) && BlocksView) {
    return <BlocksView {...props} inAppPage={{ blocks: blocksInAttributes(attributes.headerBlocks) }} />;
  }
  const url = valueAt(collection, 'image.url');
  // An empty or missing address draws nothing, rather than a gap 200 high.
  return typeof url === 'string' && url ? (
    <UrlImage uri={url} resizeMode="cover" style={styles.picture} />
  ) : null;
}

const styles = StyleSheet.create({ picture: { width: '100%', height: 200 } });
