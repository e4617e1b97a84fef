import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useFresh } from '@plovista/core/hooks/drawing';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { getCustomStyle } from '@plovista/core/template/customStyle';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import type { ImageStyle } from 'react-native';
import type { CartLineItemState } from '../../hooks/cart/useCartProduct';
import { VerticalRibbon } from './VerticalRibbon';

interface CartPictureProps {
  line: CartLineItemState;
  testId: string;
}

interface CardStyles {
  productImage?: { imageStyle?: ImageStyle };
}

/** The picture of a line of the bag, which leads to the product. What is free says so. */
export function CartPicture({ line, testId }: CartPictureProps) {
  const { styles, theme } = useStyles(styleSheet);
  const { productImage }: CardStyles = useFresh(() => getCustomStyle('cartGridItemCustomStyles'));
  const { resizeMode = 'contain', ...imageStyle } = productImage?.imageStyle ?? {};
  const staysHere = Boolean(useExtensionConfig('plovista-free-gift', 'disable_go_to_pdp', false));
  const { isFreeGift, isLineItemFree } = line;
  const isFree = isFreeGift || isLineItemFree;
  const { accent } = theme.colors;
  return (
    <AppTouchable
      testID={testId}
      accessibilityLabel={line.title}
      onPress={() => void line.openProduct()}
      disabled={isFreeGift && staysHere}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      {isFree && (
        <VerticalRibbon text={isFreeGift ? 'FREE GIFT' : 'FREE'} bgColor={`${accent}26`} textColor={accent} />
      )}
      <UrlImage
        uri={line.imageUri ?? ''}
        resizeMode={resizeMode}
        style={[styles.image, isFree ? styles.besideRibbon : styles.alone, imageStyle]}
      />
    </AppTouchable>
  );
}

const styleSheet = createStyleSheet(({ borderRadii }) => ({
  cell: { flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.7 },
  image: { borderRadius: borderRadii.lg },
  alone: { width: 100, height: 120, marginVertical: 12, marginStart: 12 },
  besideRibbon: { width: 88, height: 100, marginVertical: 10 },
}));
