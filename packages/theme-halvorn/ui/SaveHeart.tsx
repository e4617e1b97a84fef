import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { actions } from '@plovista/core/registries/actions';
import { getUser } from '@plovista/core/services/user';
import { HeartIcon } from '@plovista/core-theme/productCard/HeartIcon';
import { Touchable } from '@plovista/platform/touchable';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSavedItem } from '../bag/savedItems';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color } = HvnStyleTokens;

interface SaveHeartProps {
  product: ProductEdge | undefined;
  onAction?: OnAction;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Saves a product for later, or lets go of it. Only a wish-list plug-in brings a list, so without one there is none. */
export function SaveHeart({ product, onAction, size = 20, style }: SaveHeartProps) {
  const translate = useTranslate();
  const isSaved = useSavedItem(product?.node.id);
  const hasWishlist = useFresh(() => 'TOGGLE_WISHLIST' in actions.getAllActions());
  if (!hasWishlist || !product) return null;
  return (
    <Touchable
      onPress={() => void onAction?.({ action: 'TOGGLE_WISHLIST', product, user: getUser() })}
      accessibilityLabel={`${translate(isSaved ? 'Forget' : 'Save')} ${product.node.title}`}
      hitSlop={12}
      style={style}
    >
      <HeartIcon size={size} color={isSaved ? color.darkOrange : color.primaryBlack} isFilled={isSaved} />
    </Touchable>
  );
}
