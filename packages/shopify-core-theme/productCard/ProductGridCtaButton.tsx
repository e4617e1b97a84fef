/*
 * Picks the one control that a card offers for its product, from the kind of button, the stock and
 * whether it can be ordered ahead. In stock, that is a button that adds or a stepper that edits
 * the quantity in the cart; otherwise a pre-order or the wish list. The controls get the same
 * props and call the card's own operations, so they keep no quantity themselves.
 */
import { useFilter } from '@plovista/core/hooks/drawing';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductCartQuantity } from '@plovista/shopify/hooks/products/useProductCartQuantity';
import type { ProductListItemState } from '@plovista/shopify/hooks/products/useProductListItem';
import { Button, type ButtonProps } from '@plovista/ui/buttons/Button';
import { StepperButton } from '@plovista/ui/buttons/StepperButton';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { StepperStyles } from './cardProps';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-grid-cta-button-color': (color: string | undefined) => string | undefined;
    'product-grid-cta-button-text-color': (color: string | undefined) => string | undefined;
  }
}

/**
 * Picked from the state of the list item, so a card can spread that state into the button and the
 * types follow.
 */
type CardOperations = Pick<
  ProductListItemState,
  'productType' | 'isAddToCartLoading' | 'onQuantityChange' | 'updateCart' | 'openProduct' | 'addToCart'
>;

export interface ProductGridCtaButtonProps extends CardOperations {
  /** "add-cart-button" or "grocery-mode"; anything else draws nothing. */
  addCartButtonType?: string;
  inStock: boolean;
  variant?: VariantEdge;
  buttonStyle?: StyleProp<ViewStyle>;
  isSaved: boolean;
  toggleWishList: () => Promise<void>;
  customStyles?: StepperStyles;
  /** The card lets the shopper choose a variant. */
  showVariations: boolean;
  /**
   * Matters for "add-cart-button" when there is no stock.
   */
  preOrderEnabled: boolean;
  /**
   * The range and the step are read by the stepper alone.
   */
  min?: number;
  max?: number;
  step?: number;
}

/** What a shopper can do with a product from its card. */
export function ProductGridCtaButton({ addCartButtonType, ...props }: ProductGridCtaButtonProps) {
  const { inStock, preOrderEnabled } = props;
  if (addCartButtonType === 'add-cart-button') {
    // Stock comes first: a product in stock gets the ordinary button even if it can be ordered
    // ahead.
    if (inStock) return <AddButton {...props} />;
    return preOrderEnabled ? <PreOrderButton {...props} /> : <SaveButton {...props} />;
  }
  if (addCartButtonType !== 'grocery-mode') return null;
  // A pre-order is not offered here, so without stock the wish list is what is left.
  return inStock ? <GroceryStepper {...props} /> : <SaveButton {...props} />;
}

type CtaProps = Omit<ProductGridCtaButtonProps, 'addCartButtonType'>;

function AddButton(props: CtaProps) {
  const { showVariations, productType, variant, isAddToCartLoading, onQuantityChange } = props;
  const [, runAlone] = useSingleRun();
  // A variable product without chips on its card cannot be added from here, so the press opens the
  // product instead.
  const needsChoice = !showVariations && productType === 'variable';
  const press = (): Promise<unknown> => {
    // With chips, the chosen variant goes along. Otherwise `addToCart` takes no variant, which is
    // why the variable product has to be caught below.
    if (showVariations) return onQuantityChange(1, variant);
    return needsChoice ? props.openProduct() : props.addToCart();
  };
  // The filters are hooks called inside the props. They must run at every draw, so no early return
  // may be put above this one.
  return (
    <Button
      size="sm"
      fontType="bold"
      title={needsChoice ? 'SELECT OPTION' : 'ADD TO CART'}
      color={useFilter('product-grid-cta-button-color', undefined)}
      textColor={useFilter('product-grid-cta-button-text-color', undefined)}
      isLoading={isAddToCartLoading}
      onPress={() => void runAlone(press)}
      buttonStyle={[styles.add, props.buttonStyle]}
    />
  );
}

/**
 * The props come last, so a caller can replace any of these defaults.
 */
const OutlineButton = (props: ButtonProps) => (
  <Button size="sm" isOutline color="#212121" fontType="medium" {...props} />
);

/** A card that offers no choice stands for no size in particular. */
const addOne = ({ showVariations, productType, variant, onQuantityChange }: CtaProps): Promise<void> =>
  onQuantityChange(1, showVariations || productType !== 'variable' ? variant : undefined);

/**
 * Does not send the shopper to the product for a choice, as `AddButton` does: `addOne` adds a
 * variable product without chips with no variant named.
 */
function PreOrderButton(card: CtaProps) {
  const [, runAlone] = useSingleRun();
  return (
    <OutlineButton
      title="Pre Order"
      isLoading={card.isAddToCartLoading}
      onPress={() => void runAlone(() => addOne(card))}
      buttonStyle={card.buttonStyle}
    />
  );
}

const SaveButton = ({ isSaved, toggleWishList, buttonStyle }: CtaProps) => (
  <OutlineButton
    title={isSaved ? 'ADDED TO WISHLIST' : 'ADD TO WISHLIST'}
    onPress={() => void toggleWishList()}
    buttonStyle={buttonStyle}
  />
);

function GroceryStepper(card: CtaProps) {
  const { variant, customStyles, min = 1, max = 10_000, step = 1 } = card;
  // The quantity comes from the cart and belongs to this variant, so choosing another one changes
  // what the stepper shows.
  const [quantity, line] = useProductCartQuantity({ variantId: variant?.node.id });
  const [, runAlone] = useSingleRun();
  // Sends the new total and not the difference. `line` may be missing, and then no line id goes
  // along.
  const setQuantity = (next: number) =>
    void runAlone(() => card.updateCart({ quantity: next, variant, cartLineItemId: line?.id }));
  const { container, text } = customStyles?.initial_button ?? {};
  // At `min` or below, one step down goes straight to 0. With a `min` of 2 and a step of 1, 3 goes
  // to 2 and then to 0. At `max`, a step up sends the same quantity again.
  return (
    <StepperButton
      groceryMode
      fullWidth
      quantity={quantity}
      min={min}
      isLoading={card.isAddToCartLoading}
      onAddToCart={() => void runAlone(() => addOne(card))}
      increaseQuantity={() => setQuantity(quantity < max ? quantity + step : quantity)}
      decreaseQuantity={() => setQuantity(quantity > min ? quantity - step : 0)}
      textColor={text?.color}
      containerStyle={container}
    />
  );
}

/**
 * `AddButton` puts the caller's `buttonStyle` after this, so a height given there wins.
 */
const styles = StyleSheet.create({ add: { height: 32, paddingVertical: 0 } });
