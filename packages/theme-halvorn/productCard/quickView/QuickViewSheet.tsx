import { useAction } from '@plovista/app/actions/useAction';
import { BlockItem } from '@plovista/app/renderer/BlockItem';
import type { BlockViewProps } from '@plovista/app/types';
import { useCoreDispatch } from '@plovista/core/state/coreDispatch';
import { createPagePartStore, PageStateProvider, usePageState } from '@plovista/core/state/pageState';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ProductColorVariants } from '../../product/colours/ProductColorVariants';
import { ProductMetaData } from '../../product/details/ProductMetaData';
import { QuickViewMediaSwiper } from '../../product/media/QuickViewMediaSwiper';
import { QuickViewProductInfo } from '../../product/title/QuickViewProductInfo';
import { settings } from '../../settings';
import { ProductSizeGuide } from '../../sizes/choice/ProductSizeGuide';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { QuickViewFooter } from './QuickViewFooter';

const { color, spacing } = HvnStyleTokens;

export interface QuickViewSheetProps {
  product: ProductEdge | undefined;
  openQuickView: boolean;
  setOpenQuickView: (isOpen: boolean) => void;
  /** Leads to the product's own page. */
  openProduct: () => unknown;
}

/**
 * A product over its list, to be chosen and bought without leaving it. It has the state of a page of its own, so that
 * nothing of one garment gets into another, nor into the page beneath.
 */
export function QuickViewSheet(props: QuickViewSheetProps) {
  const { product, openQuickView, setOpenQuickView, openProduct } = props;
  const listPageId = usePageState((state) => state.pageId);
  const [store] = useState(() => createPagePartStore({ pageId: 'quick-view', blockData: product }));
  // What it leads to covers the list. The view is there again when the shopper comes back.
  const isFocused = useIsFocused();
  const isFull = settings.enable_quickview === true;
  const close = () => setOpenQuickView(false);
  return (
    <AppModal
      isVisible={openQuickView && isFocused}
      onClose={close}
      placement={isFull ? 'full' : 'bottom'}
      label={product?.node.title}
      cornerRadius={20}
    >
      <PageStateProvider createStore={() => store}>
        <View style={styles.head}>
          <CloseButton onPress={close} />
        </View>
        <Parts product={product} isFull={isFull} />
        {!isFull && (
          <GuardedTouchable onPress={() => void openProduct()} style={styles.details}>
            <HvnText size="small" style={styles.underlined}>
              VIEW DETAILS
            </HvnText>
          </GuardedTouchable>
        )}
        <Footer product={product} listPageId={listPageId} />
      </PageStateProvider>
    </AppModal>
  );
}

interface PartsProps {
  product: ProductEdge | undefined;
  isFull: boolean;
}

/** The same views as on the product's page, each with the product as its block's data. */
function Parts({ product, isFull }: PartsProps) {
  const onAction = useAction();
  const coreDispatch = useCoreDispatch();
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
    <ScrollView style={isFull ? styles.fullList : styles.list} keyboardShouldPersistTaps="handled">
      {isFull && <QuickViewMediaSwiper {...block} />}
      <QuickViewProductInfo {...block} />
      {isFull && <ProductColorVariants {...block} />}
      <ProductSizeGuide {...block} />
      {isFull && <ProductMetaData {...block} />}
    </ScrollView>
  );
}

function Footer({ product, listPageId }: { product: ProductEdge | undefined; listPageId: string }) {
  const onAction = useAction();
  return <QuickViewFooter product={product} onAction={onAction} listPageId={listPageId} />;
}

const styles = StyleSheet.create({
  head: { alignItems: 'flex-end', paddingHorizontal: spacing.small },
  list: { flexGrow: 0, flexShrink: 1 },
  fullList: { flex: 1, borderTopWidth: 1, borderColor: color.brightGray },
  details: { alignSelf: 'center', minHeight: 44, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
