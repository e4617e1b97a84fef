/*
 * Lays a heart and a plus button over the lower edge of a card's picture. An invisible copy of the
 * picture's box, sized by pictureStyle, gives the buttons an edge to hang on, so that style has to
 * match the real picture. Stock, loading state and quickAdd come from the caller's card, which
 * keeps both parts of the card on one state.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { isTrueOrOne } from '@plovista/core/switches';
import type { ProductListItemState } from '@plovista/shopify/hooks/products/useProductListItem';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DiscButton } from '../../product/pictures/DiscButton';
import type { ProductCardProps } from '../cardProps';
import { HeartButton } from '../HeartButton';

interface FloatingButtonsProps extends Pick<ProductCardProps, 'attributes' | 'addCartButton' | 'onAction'> {
  card: ProductListItemState;
  /** The size of the picture on whose edge they float. */
  pictureStyle: StyleProp<ViewStyle>;
}

/**
 * With 12 of its 34 points below the picture, a disc covers the lowest 22 points of it.
 */
const discSize = 34;
/** How far they reach below the picture. */
export const reachBelow = 12;

/** Saves a product, and puts it into the bag. */
export function FloatingButtons({
  attributes,
  addCartButton,
  onAction,
  card,
  pictureStyle,
}: FloatingButtonsProps) {
  const { __plovistaCustomStyles: customStyles = {} } = attributes;
  const translate = useTranslate();
  const [, runAlone] = useSingleRun();
  const { isAddToCartLoading, title, product } = card;
  // A shop set to 'grocery-mode' gets no plus here, as only 'add-cart-button' passes.
  const canAdd = addCartButton === 'add-cart-button' && !card.outOfStock && !card.isDisablePurchase;
  // The layers reach across the whole picture, and 'box-none' lets touches beside the buttons
  // through to what lies beneath, so the picture still opens the product.
  return (
    <View style={styles.overlay} pointerEvents="box-none">
      <View style={[styles.picture, pictureStyle]} pointerEvents="box-none">
        <View style={[styles.buttons, customStyles.overlay_container]} pointerEvents="box-none">
          {isTrueOrOne(attributes.wishList) && (
            <HeartButton
              product={product}
              onAction={onAction}
              size={16}
              discSize={discSize}
              colors={['#DC2626', '#4F4F4F']}
              style={customStyles.wish_list_icon_container}
            />
          )}
          {canAdd && (
            <DiscButton
              label={`${translate('Add to Cart')}, ${title}`}
              size={discSize}
              onPress={() => void runAlone(() => card.quickAdd())}
              style={customStyles.add_icon_container}
            >
              {isAddToCartLoading ? (
                <ActivityIndicator size="small" color="#1B1B1B" />
              ) : (
                <Icon name="plus" size={18} color="#1B1B1B" style={customStyles.add_icon} />
              )}
            </DiscButton>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The buttons are placed absolutely and add no height, so the picture layer gets its height from
 * pictureStyle alone.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, start: 0, end: 0 },
  picture: { width: '100%' },
  buttons: { position: 'absolute', bottom: -reachBelow, end: 8, flexDirection: 'row', gap: 10 },
});
