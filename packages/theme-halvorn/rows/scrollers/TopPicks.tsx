/*
 * Puts a banner and a product strip side by side in one horizontal scroll view, below a header
 * with an optional button. One action serves both purposes: its collectionId picks the products,
 * and pressing the button sends the whole action to the page. The banner and the products are each
 * left out when their data is missing, while the header stays.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { RowHeader } from '../RowTitle';
import { stripAt } from '../strip';
import { CollectionProductsBlock, type ViewAllAttributes } from './CollectionProductsBlock';

const { color, spacing } = HvnStyleTokens;

interface TopPicksAttributes extends ViewAllAttributes {
  showViewAllButton?: boolean;
  banner?: { url?: string };
}

/** A picture and the products that it speaks of, in one strip. */
export function TopPicks(props: BlockViewProps<TopPicksAttributes>) {
  const { attributes, onAction } = props;
  const { title, showViewAllButton, banner, plovistaAction } = attributes;
  // The collection is read from the action and not from source or config as in the other
  // scrollers. An action such as OPEN_CART, which carries no collectionId, leaves the title and
  // the banner.
  const collectionId = plovistaAction?.collectionId;
  return (
    <View style={styles.block}>
      <RowHeader title={title}>
        {isOn(showViewAllButton) ? (
          <GuardedTouchable
            onPress={() => void (plovistaAction && onAction?.(plovistaAction))}
            hitSlop={hitArea(20)}
          >
            <HvnText face="medium" color="primary">
              {'View All '}
            </HvnText>
          </GuardedTouchable>
        ) : null}
      </RowHeader>
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {banner?.url ? <UrlImage uri={banner.url} resizeMode="cover" style={styles.banner} /> : null}
        {typeof collectionId === 'string' && collectionId ? (
          <CollectionProductsBlock
            {...props}
            collectionId={collectionId}
            title={title}
            name="hvn-top-picks-product-scroller"
            requestSurface="product-scroller"
            contentStyle={styles.strip}
          />
        ) : null}
      </ScrollView>
    </View>
  );
}

/**
 * The outer content already pads its edges and keeps a gap after the banner, so the inner strip
 * gets an edge of 0. Any other value would add to that gap.
 */
const styles = StyleSheet.create({
  block: { backgroundColor: color.white },
  content: stripAt(spacing.base),
  banner: { width: 240, height: '96%', minHeight: 320 },
  strip: stripAt(0),
});
