import { Photo } from '@plovista/app/images/Photo';
import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { getUser } from '@plovista/core/services/user';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { SaveHeart } from '../../ui/SaveHeart';
import { ImageStrip } from './ImageStrip';

const { color, spacing } = HvnStyleTokens;

export interface ProductCardImageCarouselProps {
  product?: ProductEdge;
  /** In the size of the card. */
  imageUrls: string[];
  /** The only one that a horizontal list shows. */
  imageUrl?: string;
  horizontal?: boolean;
  /** One product a line, or four. */
  showSingleProduct?: boolean;
  showMultipleProducts?: boolean;
  isWishlist?: boolean;
  /** Of the list. */
  blockTitle?: string;
  imageContainerStyle?: StyleProp<ViewStyle>;
  onOpenProductDetail: () => unknown;
  onAction?: OnAction;
  /** Keeps taps out for a while after the card has opened its product. */
  disabled: boolean;
  setDisabled: (isDisabled: boolean) => void;
}

const lockTime = 3000;
const tallLists = ['Pair With', 'You May Also Like', 'Recently Viewed'];

/** The pictures of a product's card: a strip to swipe through in a grid, a single one in a list that scrolls sideways. */
export function ProductCardImageCarousel(props: ProductCardImageCarouselProps) {
  const { product, imageUrls, imageUrl, horizontal, showSingleProduct, showMultipleProducts } = props;
  const { disabled, onAction } = props;
  const heart = (
    <SaveHeart
      product={product}
      onAction={onAction}
      size={15}
      style={[styles.round, roundIn(showSingleProduct ? 40 : 30), horizontal ? styles.low : styles.corner]}
    />
  );

  if (horizontal) {
    const aspectRatio = tallLists.includes(props.blockTitle ?? '') ? 0.75 : 0.8;
    return (
      <View style={[styles.still, { aspectRatio }]}>
        <Photo uri={imageUrl} recyclingKey={imageUrl} style={StyleSheet.absoluteFill} />
        {heart}
      </View>
    );
  }

  const open = () => {
    void props.onOpenProductDetail();
    props.setDisabled(true);
    setTimeout(() => props.setDisabled(false), lockTime);
  };
  return (
    <View style={[props.imageContainerStyle, styles.clipped]}>
      <ImageStrip
        productId={product?.node.id}
        title={product?.node.title}
        imageUrls={imageUrls}
        hasDots={!showMultipleProducts}
        disabled={disabled}
        onPress={open}
      />
      {!showMultipleProducts &&
        (props.isWishlist ? <RemoveButton product={product} onAction={onAction} /> : heart)}
    </View>
  );
}

type RemoveButtonProps = Pick<ProductCardImageCarouselProps, 'product' | 'onAction'>;

/** Takes the product off the wish list. A second press would put it back there. */
function RemoveButton({ product, onAction }: RemoveButtonProps) {
  const translate = useTranslate();
  return (
    <GuardedTouchable
      accessibilityLabel={`${translate('Forget')} ${product?.node.title}`}
      onPress={() => void onAction?.({ action: 'TOGGLE_WISHLIST', product, user: getUser() })}
      hitSlop={hitArea(32, 32)}
      style={[styles.round, roundIn(32), styles.top]}
    >
      <Icon name="x" size={16} color={color.primaryBlack} />
    </GuardedTouchable>
  );
}

const roundIn = (size: number): ViewStyle => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  still: { width: '100%', borderRadius: spacing.nano, overflow: 'hidden' },
  clipped: { overflow: 'hidden' },
  round: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFFB3',
  },
  low: { end: spacing.small, bottom: spacing.mini },
  corner: { end: spacing.small, bottom: spacing.small },
  top: { end: spacing.base, top: spacing.base },
});
