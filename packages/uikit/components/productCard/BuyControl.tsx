import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ProductListItemState } from '@plovista/shopify/hooks/products/useProductListItem';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { Button } from '@plovista/ui/base/button/Button';
import { View, type ViewStyle } from 'react-native';
import { SaveButton } from '../../list/SaveButton';
import { Stepper } from '../../stepper/Stepper';
import { isVariable } from '../lists/isVariable';
import { useGroceryMode } from '../lists/useGroceryMode';
import type { ProductItemProps } from './itemProps';

interface BuyControlProps extends ProductItemProps {
  card: ProductListItemState;
}

/** What buys a product below its card: a counter in a grocery, else a button where the page wants one. */
export function BuyControl({ card, ...props }: BuyControlProps) {
  const { addtocartButton, wishList, __plovistaCustomStyles: custom = {} } = props.attributes;
  const { isSaved, toggleWishList } = useProductWishList(props);
  const isGrocery = useGroceryMode(props.attributes);
  const [, runAlone] = useSingleRun();
  // Which variant it shall be is said on the product's page.
  const hasVariants = card.productType === 'variable' || isVariable(props.data);
  const add = () => void runAlone(() => (hasVariants ? card.openProduct() : card.addToCart()));

  if (card.outOfStock) {
    return isGrocery && wishList === true ? (
      <View style={[padded, custom.stepper_container]}>
        <SaveButton
          isSaved={isSaved}
          onPress={() => void toggleWishList()}
          texts={['Add to Wishlist', 'Added to Wishlist']}
        />
      </View>
    ) : null;
  }
  if (card.isDisablePurchase) return null;
  if (isGrocery) {
    return (
      <View style={[padded, custom.stepper_container]}>
        <Stepper
          count={card.count}
          customizable={hasVariants}
          adding={card.isAddToCartLoading}
          buttonLoadingText="Loading"
          addToCart={add}
          updateCart={(change) => void runAlone(() => card.updateCart(change))}
          __plovistaCustomStyles={{ initial_button: custom.stepper_initial_button, ...custom.stepper }}
        />
      </View>
    );
  }
  return addtocartButton ? (
    <Button
      block
      baseSize
      loading={card.isAddToCartLoading}
      onPress={add}
      wholeContainerStyle={[atFoot, custom.button]}
    >
      ADD TO CART
    </Button>
  ) : null;
}

/** Side by side, whatever stands above them. */
const atFoot: ViewStyle = { marginTop: 'auto' };
const padded: ViewStyle = { ...atFoot, padding: 8, paddingTop: 0 };
