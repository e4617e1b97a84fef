import { useFresh } from '@plovista/core/hooks/drawing';
import { currencyHelper } from '../../data/format/money';
import { useShopifyProduct } from '../../hooks/products/useShopifyProduct';

/** What a shopper sees of a product that costs nothing, with what others pay for it. */
export function useGift(product: unknown) {
  const { title, imageUrl, onSale, priceRange, regularPriceWithCurrency } = useShopifyProduct({ product });
  const price = useFresh(() => currencyHelper(priceRange || 0));
  return { title, imageUrl, worth: onSale ? regularPriceWithCurrency : price };
}
