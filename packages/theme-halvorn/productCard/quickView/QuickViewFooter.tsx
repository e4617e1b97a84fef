import { useScrollToBlock } from '@plovista/app/page/listContexts';
import type { OnAction } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BuyBar } from '../../product/buyBar/BuyBar';
import { useBuyBar } from '../../product/buyBar/useBuyBar';
import { HvnText } from '../../ui/HvnText';

interface QuickViewFooterProps {
  product: ProductEdge | undefined;
  onAction?: OnAction;
  /** The bag's own page shows what came of an add. */
  listPageId: string;
  /** Called when the message that the product is in the bag is closed. */
  onDone: () => void;
}

const bannerTime = 1800;

/** The way into the bag from a list. A press without a size says what is missing. */
export function QuickViewFooter({ product, onAction, listPageId, onDone }: QuickViewFooterProps) {
  const { salePrice, title } = useProductDetail({});
  const { scrollToClientId } = useScrollToBlock();
  const variant = usePageState((state) => state.variant);
  const [isBannerShown, setBannerShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const bar = useBuyBar({
    product,
    onAction,
    // The view notes its first variant right after it has opened.
    isInStock: variant?.node.availableForSale !== false,
    isInList: true,
    params: { pageId: listPageId },
  });
  const askForSize = () => {
    scrollToClientId('product-size-guide', { viewPosition: 0.15 });
    if (isBannerShown) return;
    setBannerShown(true);
    timer.current = setTimeout(() => setBannerShown(false), bannerTime);
  };
  return (
    <View>
      {isBannerShown && (
        <View style={styles.banner} role="status">
          <HvnText size="mini" color="darkOrange">
            Please Select Size First
          </HvnText>
        </View>
      )}
      <BuyBar
        bar={bar}
        product={product}
        texts={{ title, salePrice }}
        onAction={onAction}
        onDone={onDone}
        onPress={bar.lacksSize ? askForSize : bar.buy}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Over the sizes' end, which would else move just when the shopper reaches for them.
  banner: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: '100%',
    alignItems: 'center',
    padding: 10,
    backgroundColor: '#FBE1E3',
  },
});
