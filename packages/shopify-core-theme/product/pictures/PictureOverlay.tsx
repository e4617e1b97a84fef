/*
 * Lays badges, navigation icons and the save and share buttons over a product's pictures. It keeps
 * no state: the caller passes in whether the product is saved and what each press does, while the
 * two top icons send their actions through onAction. It returns a fragment of absolute pieces, so
 * the enclosing view sets the edges they are measured from.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { ProductBadge } from '@plovista/shopify/blocks/products/badges/ProductBadge';
import { LayoutIcon } from '@plovista/ui/rows/LayoutIcon';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { HeartIcon } from '../../productCard/HeartIcon';
import { DiscButton } from './DiscButton';

/**
 * Both come after the built-in styles in their style arrays, so a theme's value wins where the two
 * set the same property.
 */
export interface OverlayStyles {
  overlay_container?: ViewStyle;
  overlay_icon?: ViewStyle;
}

interface PictureOverlayProps {
  product: unknown;
  title: string;
  /** Has ways back and to the bag, for pages without a header. */
  hasTopBar: boolean;
  onAction?: OnAction;
  /**
   * False or undefined leaves the heart out, so a caller can write a condition followed by && and
   * the object.
   */
  heart?: { isSaved: boolean; onPress: () => void } | false;
  onShare?: (() => void) | false;
  customStyles: OverlayStyles;
}

/**
 * The literal names type the keys of `places`, so a corner added here fails to compile until it
 * has a position there.
 */
const corners = ['top-left', 'top-right', 'bottom-left', 'bottom-right'] as const;

/** What stands on the pictures of a product's page. */
export function PictureOverlay(props: PictureOverlayProps) {
  // Each wrapping view is box-none: touches between the badges and buttons fall through to the
  // pictures, which must still be swiped and tapped, while the children can take their own.
  const { product, title, hasTopBar, onAction, heart, onShare, customStyles } = props;
  const translate = useTranslate();
  return (
    <>
      {corners.map((slot) => (
        <View key={slot} style={[styles.corner, places[slot]]} pointerEvents="box-none">
          <ProductBadge product={product} slot={slot} type="product-detail" />
        </View>
      ))}
      {hasTopBar && (
        <View style={styles.topBar} pointerEvents="box-none">
          <LayoutIcon
            clientId="back"
            accessibilityLabel={translate('Back')}
            attributes={{ iconName: 'arrow-left', overlay: true, plovistaAction: { action: 'GO_BACK' } }}
            onAction={onAction}
          />
          <LayoutIcon
            clientId="cart"
            accessibilityLabel={translate('Cart')}
            attributes={{ iconName: 'shopping-cart', overlay: true, plovistaAction: { action: 'OPEN_CART' } }}
            onAction={onAction}
          />
        </View>
      )}
      {(heart || onShare) && (
        <View style={[styles.buttons, customStyles.overlay_container]} pointerEvents="box-none">
          {heart && (
            <DiscButton
              testID="product-image-wishlist-button"
              label={`${translate(heart.isSaved ? 'Forget' : 'Save')} ${title}`}
              onPress={heart.onPress}
              style={customStyles.overlay_icon}
            >
              <HeartIcon size={18} color={heart.isSaved ? '#DC2626' : '#4F4F4F'} isFilled={heart.isSaved} />
            </DiscButton>
          )}
          {onShare && (
            <DiscButton
              testID="product-image-share-button"
              label={translate('Share')}
              onPress={onShare}
              style={customStyles.overlay_icon}
            >
              <Icon name="share-2" size={18} color="#4F4F4F" />
            </DiscButton>
          )}
        </View>
      )}
    </>
  );
}

/**
 * The buttons take 44 from an end offset of 12 and so reach 56; an end offset of 68 leaves 12
 * between them and the badge.
 */
const places: Record<(typeof corners)[number], ViewStyle> = {
  'top-left': { top: 8, start: 8 },
  'top-right': { top: 8, end: 8 },
  'bottom-left': { bottom: 24, start: 8 },
  // Clear of the buttons.
  'bottom-right': { bottom: 12, end: 68 },
};

const styles = StyleSheet.create({
  corner: { position: 'absolute' },
  topBar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 8,
  },
  buttons: { position: 'absolute', bottom: 12, end: 12, gap: 8 },
});
