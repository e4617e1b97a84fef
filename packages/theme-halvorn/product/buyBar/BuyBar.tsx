import type { OnAction } from '@plovista/app/types';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { StyleSheet, View } from 'react-native';
import { AddedToBagModal, type AddedToBagModalProps } from '../../bag/AddedToBagModal';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { SaveHeart } from '../../ui/SaveHeart';

const { color, spacing } = HvnStyleTokens;

interface BuyBarProps {
  title: string;
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
  product: ProductEdge | undefined;
  onAction?: OnAction;
  /** What tells that the product is in the bag. */
  modal: Omit<AddedToBagModalProps, 'product' | 'onAction'>;
}

/** The way into the bag at the foot of a product, with a heart to save the product for later. */
export function BuyBar({ title, disabled, loading, onPress, product, onAction, modal }: BuyBarProps) {
  const act: OnAction = async (action) => {
    modal.hideModal(true);
    return onAction?.(action);
  };
  return (
    <View style={styles.bar}>
      <HvnButton
        title={title}
        disabled={disabled}
        loading={loading}
        onPress={onPress}
        mainContainer={styles.button}
      />
      <SaveHeart product={product} onAction={onAction} style={styles.heart} />
      <AddedToBagModal {...modal} product={product} onAction={act} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.base,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.small,
    backgroundColor: color.white,
  },
  button: { flex: 1 },
  heart: {
    width: spacing.xxl,
    height: spacing.xxl,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: spacing.md,
    borderWidth: 1,
    borderColor: color.borderGray,
  },
});
