import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { entriesOf } from '@plovista/core/template/toList';
import { productsStore } from '@plovista/shopify/data/catalogue/productsStore';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import type { Product } from '@shopify/hydrogen-react/storefront-api-types';
import { type FreeGiftProduct, type FreeGiftRule, isActive } from './giftRules';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Gets the id of the variant that the gift is to be, or false when the shop has none left. */
    'plovista-free-gift-is-varaint-available': AsyncFilter<
      string | false,
      [product: Product | false, variantId: string]
    >;
  }
}

/** The id of the gift's variant when it can be had, else false. A product that the shop no longer has can't. */
async function isProductAvailable(product: Product | false, configuredId: string): Promise<string | false> {
  const variantId = shopifyIdHelper(configuredId);
  const edges = product ? product.variants.edges : [];
  const variant = edges.find(({ node }) => node.id === variantId)?.node;
  const answer = variant?.availableForSale ? variant.id : false;
  return applyFilters('plovista-free-gift-is-varaint-available', answer, product, configuredId);
}

export interface AvailableGift {
  availableVariantId: string;
  productData: Product | false;
}

/** What the shopper gets: the gift, or the first of those in reserve that can be had. */
async function findAvailableGiftVariant(gift: FreeGiftProduct): Promise<AvailableGift | false> {
  for (const { product_gid = '', variant_gid = '' } of [gift, ...entriesOf(gift.backup_products)]) {
    const productData = await productsStore.getProduct(shopifyIdHelper(product_gid));
    const availableVariantId = await isProductAvailable(productData, variant_gid);
    if (availableVariantId) return { availableVariantId, productData };
  }
  return false;
}

/** What can be had of the gifts that rules name. */
export type GiftStock = ReadonlyMap<FreeGiftProduct, AvailableGift | false>;

/** Fails when the shop does not say. */
export async function readGiftStock(rules: FreeGiftRule[]): Promise<GiftStock> {
  const gifts = rules.filter(isActive).flatMap(({ products }) => entriesOf(products));
  return new Map(
    await Promise.all(gifts.map(async (gift) => [gift, await findAvailableGiftVariant(gift)] as const)),
  );
}

/** The products of each gift, with those in reserve. */
const productsOfGifts = (rules: FreeGiftRule[]): string[][] =>
  rules
    .filter(isActive)
    .flatMap(({ products }) => entriesOf(products))
    .map((gift) =>
      [gift, ...entriesOf(gift.backup_products)].flatMap(({ product_gid }) =>
        product_gid ? [shopifyIdHelper(product_gid)] : [],
      ),
    );

async function load(gifts: string[][]): Promise<void> {
  const ids = new Set(gifts.flat());
  if (ids.size > 0) await productsStore.loadProductByIds([...ids]);
}

/** Has the gifts at hand before the first cart asks for them. */
export const preloadGiftProducts = (rules: FreeGiftRule[]): Promise<void> => load(productsOfGifts(rules));

/**
 * Products are loaded once while the app runs. A gift of which the shop has none left by now would keep those in reserve from
 * taking its place.
 */
export const renewGiftStock = (rules: FreeGiftRule[], soldOutIds: string[]): Promise<void> =>
  load(productsOfGifts(rules).filter((own) => own.length > 1 && own.some((id) => soldOutIds.includes(id))));
