import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface HeartButtonProps {
  product: unknown;
  onAction?: OnAction;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Saves a product, or lets go of it. */
export function HeartButton({ product, onAction, size = 18, style }: HeartButtonProps) {
  const { isSaved, toggleWishList } = useProductWishList({ product, onAction });
  const translate = useTranslate();
  return (
    <AppTouchable
      accessibilityLabel={`${translate(isSaved ? 'Forget' : 'Save')} ${readProductRecord(product)?.title}`}
      hitSlop={hitArea(size, size)}
      onPress={() => void toggleWishList()}
      style={style}
    >
      <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
        <Path
          d="M12 21C7 17 2 13 2 8.3A5.3 5.3 0 0 1 12 6a5.3 5.3 0 0 1 10 2.3C22 13 17 17 12 21Z"
          fill={isSaved ? '#1B1B1B' : 'none'}
          stroke={isSaved ? '#1B1B1B' : '#A9AEB7'}
          strokeWidth={1.8}
          strokeLinejoin="round"
        />
      </Svg>
    </AppTouchable>
  );
}
