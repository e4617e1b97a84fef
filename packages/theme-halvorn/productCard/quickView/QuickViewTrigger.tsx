import { usePageState } from '@plovista/core/state/pageState';
import { Touchable } from '@plovista/platform/touchable';
import { type ProductEdge, readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { QuickViewSheet, type QuickViewSheetProps } from './QuickViewSheet';

const { color, spacing } = HvnStyleTokens;

interface QuickViewTriggerProps {
  product: ProductEdge | undefined;
  /** Leads to the product's own page. */
  openProduct: () => unknown;
  isNarrow?: boolean;
  /** The card shows what the product has cost before, and no price for members. */
  isReduced?: boolean;
}

/** "ADD TO BAG" on a card, which opens its quick view. Long lists have many: nothing of the view is there before that. */
export function QuickViewTrigger({ product, openProduct, isNarrow, isReduced }: QuickViewTriggerProps) {
  // The view stays after it was closed, with what was chosen in it. Lists hand a card to another product.
  const [view, setView] = useState<{ id?: string; isOpen: boolean }>();
  const { id, productType, title } = product?.node ?? {};
  if (productType === 'membership' || productType === 'gift card') return null;
  const own = view?.id === id ? view : undefined;
  return (
    <>
      <Touchable
        onPress={() => setView({ id, isOpen: true })}
        accessibilityLabel={`ADD TO BAG, ${title}`}
        hitSlop={6}
        style={[styles.button, isNarrow && styles.narrow, isReduced && styles.apart]}
      >
        <HvnText size="nano" face="medium">
          ADD TO BAG
        </HvnText>
      </Touchable>
      {own && (
        <CardQuickView
          product={product}
          openQuickView={own.isOpen}
          setOpenQuickView={(isOpen) => setView({ id, isOpen })}
          openProduct={openProduct}
        />
      )}
    </>
  );
}

/** The page may name another product to be shown. */
function CardQuickView({ product, ...props }: QuickViewSheetProps) {
  const shown = readProduct(usePageState((state) => state.productQuickView)) ?? product;
  return <QuickViewSheet key={shown?.node.id} product={shown} {...props} />;
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    width: '100%',
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: spacing.nano,
    borderWidth: 1,
    borderColor: color.primaryBlack,
    borderRadius: 8,
  },
  narrow: { width: '62%' },
  apart: { marginTop: spacing.lg },
});
