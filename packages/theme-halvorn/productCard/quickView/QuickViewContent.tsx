import { useAction } from '@plovista/app/actions/useAction';
import { ScrollToBlockContext, type ScrollToClientId } from '@plovista/app/page/listContexts';
import { BlockItem } from '@plovista/app/renderer/BlockItem';
import type { BlockViewProps } from '@plovista/app/types';
import { useCoreDispatch } from '@plovista/core/state/coreDispatch';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ProductColorVariants } from '../../product/colours/ProductColorVariants';
import { ProductMetaData } from '../../product/details/ProductMetaData';
import { QuickViewMediaSwiper } from '../../product/media/QuickViewMediaSwiper';
import { QuickViewProductInfo } from '../../product/title/QuickViewProductInfo';
import { ProductSizeGuide } from '../../sizes/choice/ProductSizeGuide';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { QuickViewFooter } from './QuickViewFooter';

const { color, spacing } = HvnStyleTokens;

interface QuickViewContentProps {
  product: ProductEdge | undefined;
  /** The view fills the screen, and shows all that there is to say. */
  isFull: boolean;
  openProduct: () => unknown;
  listPageId: string;
  /** Leads back to the list. */
  close: () => void;
}

/** The same views as on the product's page, each with the product as its block's data, and the way into the bag. */
export function QuickViewContent({ product, isFull, openProduct, listPageId, close }: QuickViewContentProps) {
  const onAction = useAction();
  const coreDispatch = useCoreDispatch();
  const list = useRef<ScrollView>(null);
  const sizesStart = useRef(0);
  const [mediaHeight, setMediaHeight] = useState(0);
  const [isMediaInView, setMediaInView] = useState(true);

  // The page beneath may have such a block too, and stays where it is.
  const scrollToPart: ScrollToClientId = (clientId) => {
    if (clientId === 'product-size-guide') list.current?.scrollTo({ y: sizesStart.current });
  };
  const block: BlockViewProps = {
    attributes: { blockItem: product },
    blockData: product,
    onAction,
    coreDispatch,
    pageDispatch: coreDispatch,
    BlockItem,
    BlockItemRender: BlockItem,
  };
  return (
    <ScrollToBlockContext.Provider value={scrollToPart}>
      <ScrollView
        ref={list}
        style={isFull ? styles.fullList : styles.list}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setMediaInView(nativeEvent.contentOffset.y <= mediaHeight / 2)}
      >
        {isFull && (
          <View onLayout={({ nativeEvent }) => setMediaHeight(nativeEvent.layout.height)}>
            <QuickViewMediaSwiper {...block} isInView={isMediaInView} />
          </View>
        )}
        <QuickViewProductInfo {...block} />
        {isFull && <ProductColorVariants {...block} />}
        <View
          onLayout={({ nativeEvent }) => {
            sizesStart.current = nativeEvent.layout.y;
          }}
        >
          <ProductSizeGuide {...block} onDone={close} />
        </View>
        {isFull && <ProductMetaData {...block} />}
      </ScrollView>
      {!isFull && (
        <GuardedTouchable onPress={() => void openProduct()} style={styles.details}>
          <HvnText size="small" style={styles.underlined}>
            VIEW DETAILS
          </HvnText>
        </GuardedTouchable>
      )}
      <QuickViewFooter product={product} onAction={onAction} listPageId={listPageId} onDone={close} />
    </ScrollToBlockContext.Provider>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  fullList: { flex: 1, borderTopWidth: 1, borderColor: color.brightGray },
  details: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.md },
  underlined: { textDecorationLine: 'underline' },
});
