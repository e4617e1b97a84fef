import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { QuickViewSheet } from './QuickViewSheet';

const { color, spacing } = HvnStyleTokens;

interface QuickViewTriggerProps {
  product: ProductEdge | undefined;
  /** Leads to the product's own page. */
  openProduct: () => unknown;
  isNarrow?: boolean;
}

/** "ADD TO BAG" on a card, which opens its quick view. Long lists have many: nothing of the view is there before that. */
export function QuickViewTrigger({ product, openProduct, isNarrow }: QuickViewTriggerProps) {
  const [isOpen, setOpen] = useState(false);
  /** The view stays after it was closed, with what was chosen in it. Lists hand a card to another product. */
  const [shownId, setShownId] = useState<string>();
  const { id, productType, title } = product?.node ?? {};
  if (productType === 'membership' || productType === 'gift card') return null;
  const toggle = () => {
    setShownId(id);
    setOpen(!isOpen);
  };
  return (
    <>
      <GuardedTouchable
        onPress={toggle}
        accessibilityLabel={`ADD TO BAG, ${title}`}
        hitSlop={6}
        style={[styles.button, isNarrow && styles.narrow]}
      >
        <HvnText size="nano" face="medium">
          ADD TO BAG
        </HvnText>
      </GuardedTouchable>
      {shownId && shownId === id && (
        <QuickViewSheet
          key={id}
          product={product}
          openQuickView={isOpen}
          setOpenQuickView={setOpen}
          openProduct={openProduct}
        />
      )}
    </>
  );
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
});
