import type { OnAction } from '@plovista/app/types';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { StyleSheet, View } from 'react-native';
import { AddedToBagModal } from '../../bag/AddedToBagModal';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { SaveHeart } from '../../ui/SaveHeart';
import type { BagTexts } from './bagTexts';
import type { BuyBarState } from './useBuyBar';

const { color, spacing } = HvnStyleTokens;

interface BuyBarProps {
  bar: BuyBarState;
  product: ProductEdge | undefined;
  /** What the page says of the product that goes into the bag. */
  texts: BagTexts;
  onAction?: OnAction;
  /** Called when the message that the product is in the bag is closed. */
  onDone?: () => void;
  /** Takes the place of buying. */
  onPress?: () => void;
}

/** The way into the bag at the foot of a product, with a heart to save the product for later. */
export function BuyBar({ bar, product, texts, onAction, onDone, onPress = bar.buy }: BuyBarProps) {
  const { title, featureImage, salePrice } = texts;
  const close = () => {
    bar.closeDone();
    onDone?.();
  };
  const act: OnAction = async (action) => {
    close();
    return onAction?.(action);
  };
  return (
    <View style={styles.bar}>
      <HvnButton
        title={bar.title}
        disabled={bar.disabled}
        onPress={onPress}
        loading={bar.loading}
        mainContainer={styles.button}
      />
      <SaveHeart product={product} onAction={onAction} style={styles.heart} />
      <AddedToBagModal
        showModal={bar.isDoneShown}
        hideModal={close}
        product={product}
        attributes={{ title, featureImage, salePrice }}
        onAction={act}
        updateModal={bar.wasChanged}
        isGiftCard={bar.isGiftCard}
      />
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
