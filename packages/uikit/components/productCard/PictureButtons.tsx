import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { HeartButton } from '@plovista/core-theme/productCard/HeartButton';
import type { ProductListItemState } from '@plovista/shopify/hooks/products/useProductListItem';
import { Button } from '@plovista/ui/base/button/Button';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ProductItemProps } from './itemProps';

interface PictureButtonsProps extends Pick<ProductItemProps, 'attributes' | 'onAction'> {
  card: ProductListItemState;
  /** The size of the picture below them. */
  style: StyleProp<ViewStyle>;
}

/** Saves a product, and puts it into the bag, from the corners of its picture. */
export function PictureButtons({ attributes, onAction, card, style }: PictureButtonsProps) {
  const { wishList, easyAddCart, __plovistaCustomStyles: custom = {} } = attributes;
  const { color, font } = usePvThemeState();
  const translate = useTranslate();
  const [, runAlone] = useSingleRun();
  const canAdd = Boolean(easyAddCart) && !card.outOfStock && !card.isDisablePurchase;
  return (
    <View style={[styles.picture, style]} pointerEvents="box-none">
      {wishList === true && (
        <HeartButton
          product={card.product}
          onAction={onAction}
          size={font.size.lg}
          colors={[color.danger, color.grey]}
          style={[styles.heart, custom.wish_list_icon]}
        />
      )}
      {canAdd && (
        <Button
          small
          loading={card.isAddToCartLoading}
          onPress={() => void runAlone(() => card.quickAdd())}
          accessibilityLabel={`${translate('Add to Cart')}, ${card.title}`}
          wholeContainerStyle={[styles.add, custom.add_icon_container]}
        >
          <Icon name="plus" size={font.size.lg} color={color.white} />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, start: 0, end: 0 },
  heart: { position: 'absolute', top: 8, end: 8 },
  add: { position: 'absolute', bottom: 8, end: 8 },
});
