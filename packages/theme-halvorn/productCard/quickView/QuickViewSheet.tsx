import { createPagePartStore, PageStateProvider, usePageState } from '@plovista/core/state/pageState';
import { isOn } from '@plovista/core/switches';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useShopsRecord } from '@plovista/shopify/hooks/products/useShopsRecord';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { RoundClose } from '../../ui/RoundClose';
import { QuickViewContent } from './QuickViewContent';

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
  const { openQuickView, setOpenQuickView, openProduct } = props;
  const product = useShopsRecord(props.product);
  const listPageId = usePageState((state) => state.pageId);
  // Closing the view ends what is drawn in it, but not what was chosen or is on its way into the bag.
  const [store] = useState(() => createPagePartStore({ pageId: 'quick-view', blockData: product }));
  useEffect(() => store.getState().setBlockData(product), [store, product]);
  const { bottom } = useSafeAreaInsets();
  const isFull = isOn(settings.enable_quickview);
  const close = () => setOpenQuickView(false);
  return (
    <AppModal
      isVisible={openQuickView}
      onClose={close}
      placement={isFull ? 'full' : 'bottom'}
      label={product?.node.title}
      backgroundColor={isFull ? undefined : 'transparent'}
    >
      <PageStateProvider createStore={() => store}>
        {isFull ? (
          <View style={styles.head}>
            <CloseButton onPress={close} />
          </View>
        ) : (
          <RoundClose onPress={close} />
        )}
        {/* The modal keeps clear of the phone's lower edge, which the sheet should reach. */}
        <View style={isFull ? styles.full : [styles.sheet, { marginBottom: -bottom, paddingBottom: bottom }]}>
          <QuickViewContent
            product={product}
            isFull={isFull}
            openProduct={openProduct}
            listPageId={listPageId}
            close={close}
          />
        </View>
      </PageStateProvider>
    </AppModal>
  );
}

const { color, spacing } = HvnStyleTokens;

const styles = StyleSheet.create({
  head: { alignItems: 'flex-end', paddingHorizontal: spacing.small },
  full: { flex: 1 },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    paddingTop: spacing.base,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: color.white,
  },
});
