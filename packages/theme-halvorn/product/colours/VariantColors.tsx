import type { BlockViewProps } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import type { ColourVariantItem } from './loadProducts';
import { prefetchPictures } from './pictures';
import { ScrollBlocks } from './ScrollBlocks';

interface VariantColorsAttributes {
  /** The product of the page. */
  productId?: string;
  showCancel?: boolean;
}

interface VariantColorsProps extends BlockViewProps<VariantColorsAttributes> {
  /** From a view that shows this one in a sheet. */
  closeModal?: () => void;
}

/** The colours of a garment that the page has loaded before, as `productColors` of its state. */
export function VariantColors({ attributes, onAction, closeModal }: VariantColorsProps) {
  const { productId, showCancel, blockItem } = attributes;
  const pageState = usePageStateApi();
  const [products] = useState(() => {
    const { productColors } = pageState.getState();
    return Array.isArray(productColors) ? (productColors as ColourVariantItem[]) : [];
  });
  useEffect(() => prefetchPictures(products), [products]);
  if (products.length === 0) return null;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <HvnText role="heading" face="medium" size="md">
          Available Colours
        </HvnText>
        {showCancel && closeModal ? <CloseButton onPress={closeModal} /> : null}
      </View>
      <ScrollBlocks
        attributes={{ products }}
        productId={productId}
        productName={readProduct(blockItem)?.node.title}
        showCancel={showCancel}
        closeModal={closeModal}
        onAction={onAction}
      />
    </View>
  );
}

const { spacing } = HvnStyleTokens;

const styles = StyleSheet.create({
  block: { paddingVertical: spacing.base },
  head: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.md,
  },
});
