import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { StyleProp, ViewStyle } from 'react-native';
import { discLook } from '../product/pictures/DiscButton';
import { HeartIcon } from './HeartIcon';

interface HeartButtonProps {
  product: unknown;
  onAction?: OnAction;
  size?: number;
  /** The one that it has while the product is saved, and the other. */
  colors?: [saved: string, unsaved: string];
  /** Of the white disc that it stands on, if it does. */
  discSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** Saves a product, or lets go of it. */
export function HeartButton({
  product,
  onAction,
  size = 18,
  colors: [saved, unsaved] = ['#1B1B1B', '#A9AEB7'],
  discSize,
  style,
}: HeartButtonProps) {
  const { isSaved, toggleWishList } = useProductWishList({ product, onAction });
  const translate = useTranslate();
  return (
    <AppTouchable
      accessibilityLabel={`${translate(isSaved ? 'Forget' : 'Save')} ${readProductRecord(product)?.title}`}
      hitSlop={hitArea(discSize ?? size, discSize ?? size)}
      onPress={() => void toggleWishList()}
      style={[discSize ? discLook(discSize) : null, style]}
    >
      <HeartIcon size={size} color={isSaved ? saved : unsaved} isFilled={isSaved} />
    </AppTouchable>
  );
}
