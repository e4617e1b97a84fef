/*
 * Works out the prices of a product tile and lets the tile open its product. The lowest prices
 * over the variants are the base; where the shop's setting asks for it and a variant can be
 * bought, that variant's own prices take over the final ones. openProduct passes the whole record
 * on, or just id and handle when the record is partial.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { ShopifyNavigation } from '../../actions/navigation/ShopifyNavigation';
import { trackProductViewedWithoutData } from '../../data/analytics/trackWithoutData';
import type { ProductRecord } from '../../data/catalogue/productRecord';
import { currencyHelper } from '../../data/format/money';
import { comparePrices, priceText } from './prices';
import { findAvailableVariant } from './variants';

function describePrices(product: ProductRecord | undefined) {
  const price = product?.priceRange?.minVariantPrice;
  const lowest = comparePrices(price, product?.compareAtPriceRange?.minVariantPrice);
  const { salePrice, regularPrice, onSale, salePercentage } = lowest;
  const firstAvailableVariant = findAvailableVariant(product);
  const prices = {
    regularPrice,
    salePrice,
    regularPriceWithCurrency: onSale ? currencyHelper(regularPrice, price?.currencyCode) : '',
    salePriceWithCurrency: currencyHelper(salePrice, price?.currencyCode),
    isOnSale: onSale,
    salePercentage,
    /** Numbers, or texts where the shop prices its tiles by the first variant that can be bought. */
    finalSalePrice: salePrice as number | string,
    finalRegularPrice: regularPrice as number | string,
    firstAvailableVariant,
  };
  const strategy = getExtensionConfig('shopify', 'first_available_product_price');
  // Any other setting, or a product with nothing to buy, keeps the lowest prices as the final
  // ones.
  if (strategy !== 'first_available_product_price' || !firstAvailableVariant) return prices;

  const { node: variant } = firstAvailableVariant;
  const own = comparePrices(variant.price, variant.compareAtPrice);
  // Where priceText gives nothing for the variant, the product's lowest price stands in, here and
  // in the next line.
  const finalSalePrice = priceText(variant.price) || salePrice;
  const finalRegularPrice = priceText(variant.compareAtPrice) || regularPrice;
  // The variant's sale can only add to the base: if it has none, isOnSale and salePercentage stay
  // as the lowest prices gave them. Equal final prices, say "20.00" twice, make the regular one 0.
  return {
    ...prices,
    ...(own.onSale && { isOnSale: true, salePercentage: own.salePercentage }),
    finalSalePrice,
    finalRegularPrice: finalRegularPrice === finalSalePrice ? 0 : finalRegularPrice,
  };
}

/** The tile of a product that no block draws, so it opens the product by itself. */
export function useShopifyProductV2({ product }: { product?: ProductRecord }) {
  const prices = useFresh(() => describePrices(product));
  return {
    ...prices,
    id: product?.id,
    title: product?.title,
    product,
    featureImageUrl: product?.images?.edges[0]?.node.url,
    images: product?.images?.edges,

    async openProduct(): Promise<void> {
      if (!product) return;
      const { id, handle, open_product_by_id: isPartial } = product;
      // Left undefined for a partial record, so the page does not start from incomplete data.
      const initialState = isPartial ? undefined : { node: product };
      await ShopifyNavigation.openProduct({ productId: id, handle, initialState });
      // With the product at hand, the action that opens its page has reported the view.
      if (isPartial) await trackProductViewedWithoutData(id, handle);
    },
  };
}
