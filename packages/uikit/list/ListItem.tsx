import { useFollowing } from '@plovista/core/state/useFollowing';
import { Stepper } from '../stepper/Stepper';
import { ProductRow } from './ProductRow';
import { SaveButton } from './SaveButton';

export interface ListItemProps {
  uri?: string;
  title: string;
  regularPrice?: string;
  /** Struck through; it shows only beside a `saleBadge`. */
  salePrice?: string;
  saleBadge?: string;
  outOfStock?: boolean;
  attribute?: { label: string }[];
  quatity?: number;
  quantityLoading?: boolean;
  onQuantityChange?: (quantity: number) => void;
  onPress?: () => void;
  saved?: boolean;
  onSaved?: (isSaved: boolean) => void;
  clientId?: string;
  staticTexts?: {
    addToWishlistText?: string;
    addedToWishlistText?: string;
    groceryButtonText?: string;
    groceryButtonLoadingText?: string;
  };
}

/** A product in a list, which goes into the bag from there. */
export function ListItem({
  regularPrice,
  salePrice,
  quatity,
  quantityLoading,
  onQuantityChange,
  saved = false,
  onSaved,
  staticTexts = {},
  ...product
}: ListItemProps) {
  const [isSaved, setIsSaved] = useFollowing(saved);
  const save = () => {
    setIsSaved(!isSaved);
    onSaved?.(!isSaved);
  };
  return (
    <ProductRow {...product} price={regularPrice} earlierPrice={product.saleBadge && salePrice}>
      {product.outOfStock ? (
        <SaveButton
          isSaved={isSaved}
          onPress={save}
          texts={[staticTexts.addToWishlistText, staticTexts.addedToWishlistText]}
        />
      ) : (
        <Stepper
          count={quatity}
          adding={quantityLoading}
          onChange={onQuantityChange}
          buttonText={staticTexts.groceryButtonText}
          buttonLoadingText={staticTexts.groceryButtonLoadingText}
        />
      )}
    </ProductRow>
  );
}
