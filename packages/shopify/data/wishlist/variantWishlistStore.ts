/*
 * Keeps which variants the shopper has saved, each with its product, and answers questions about
 * them in and outside of screens. Changes go through `edit`, which also renews `count` and the
 * badge, unless the edit gives `false`; `setState` alone goes past that. The functions that read
 * take the store's state at the moment of the call, so a state fetched earlier can still be used
 * for them.
 */
import type { Recipe } from '@plovista/core/state/createStateStore';
import { createWishlistStore, type WishlistStore } from './createWishlistStore';

/** Product ids by the ids of their saved variants. */
export type SavedVariants = Record<string, string>;

export interface VariantWishlistState {
  items: SavedVariants;
  count: number;
  /** Leaves the count as it is. */
  setState(change: Recipe<VariantWishlistState>): void;
  setWishlist(items: SavedVariants): void;
  addToWishlistInBatch(entries?: [variantId: string, productId: string][]): void;
  addToWishlist(variantId: string, productId: string): void;
  removeFromWishlist(variantId: string): void;
  removeVariantsInBatch(variantIds?: string[]): void;
  removeProductVariants(productId: string): void;
  replaceWishlist(items?: SavedVariants): void;
  clearWishlist(): void;
  getWishlist(): SavedVariants;
  getWishlistCount(): number;
  getProductForVariant(variantId: string): string | undefined;
  getVariantsForProduct(productId: string): string[];
  hasVariant(variantId: string): boolean;
  isSaved(variantId: string, productId: string): boolean;
  hasProduct(productId: string): boolean;
}

/**
 * Goes through all saved variants: of s: shirt, m: polo and l: polo, the polo gets m and l.
 */
const variantsOf = (items: SavedVariants, productId: string): string[] =>
  Object.keys(items).filter((variantId) => items[variantId] === productId);

/**
 * Hands out the store's own object, not a copy, so callers must not change it. The store is
 * defined further down, which is fine as this runs only when called.
 */
const savedItems = (): SavedVariants => useVariantWishlistStore.getState().items;

/** A wishlist of single sizes and colours, beside that of products. */
export const useVariantWishlistStore: WishlistStore<VariantWishlistState> = createWishlistStore({
  storageKey: 'variant-wishlist',
  size: ({ items }) => Object.keys(items).length,
  none: { items: {} as SavedVariants },
  // The later spread wins: with s: shirt left behind and s: polo saved as a guest, s ends up with
  // the polo.
  join: (left, saved) => ({ items: { ...left.items, ...saved.items } }),
  build(edit, change) {
    // Without items this empties the wishlist, which is how `clearWishlist` works.
    const replace = (items: SavedVariants = {}) =>
      edit((draft) => {
        // Copied, so that the caller's own object does not become part of the state.
        draft.items = { ...items };
      });
    // Unknown ids are passed over. It returns nothing, so `edit` takes it for a change even when
    // no id was there.
    const remove = (draft: VariantWishlistState, variantIds: string[]) => {
      for (const variantId of variantIds) delete draft.items[variantId];
    };

    return {
      items: {},
      count: 0,
      setState: change,
      setWishlist: replace,
      replaceWishlist: replace,
      // Wrapped so that an argument, such as a touch event, is not taken for the new items.
      clearWishlist: () => replace(),

      addToWishlistInBatch(entries = []) {
        // When a variant comes twice in a batch, or is saved already, the last product given
        // holds.
        if (entries.length > 0) edit((draft) => Object.assign(draft.items, Object.fromEntries(entries)));
      },

      addToWishlist: (variantId, productId) =>
        edit((draft) => {
          // The braces matter: the recipe returns nothing, which `edit` counts as a change.
          draft.items[variantId] = productId;
        }),

      removeFromWishlist: (variantId) =>
        edit((draft) => variantId in draft.items && remove(draft, [variantId])),

      removeVariantsInBatch(variantIds = []) {
        // An empty batch never reaches `edit`; one with only unknown ids does, and counts anew.
        if (variantIds.length > 0) edit((draft) => remove(draft, variantIds));
      },

      removeProductVariants: (productId) =>
        edit((draft) => remove(draft, variantsOf(draft.items, productId))),

      getWishlist: savedItems,
      // The stored number, not a fresh count, so a change made through `setState` does not show in
      // it.
      getWishlistCount: () => useVariantWishlistStore.getState().count,
      getProductForVariant: (variantId) => savedItems()[variantId],
      getVariantsForProduct: (productId) => variantsOf(savedItems(), productId),
      hasVariant: (variantId) => variantId in savedItems(),
      // True only for this very pair; the variant saved under another product gives false.
      isSaved: (variantId, productId) => savedItems()[variantId] === productId,
      hasProduct: (productId) => Object.values(savedItems()).includes(productId),
    };
  },
});

/**
 * The hook also carries the store's methods, so `getState` can be called on it outside of a
 * screen.
 */
export const variantWishlistStoreApi = () => useVariantWishlistStore;

/**
 * This and the next two read once and subscribe to nothing; a screen that has to follow changes
 * needs the hooks below.
 */
export const getVariantWishlistProductIdForVariant = (variantId: string) =>
  useVariantWishlistStore.getState().getProductForVariant(variantId);

export const getVariantWishlistVariantIdsForProduct = (productId: string) =>
  useVariantWishlistStore.getState().getVariantsForProduct(productId);

export const isVariantSaved = (variantId: string, productId: string) =>
  useVariantWishlistStore.getState().isSaved(variantId, productId);

export const useVariantWishlistVariantIds = () => ({
  variantIds: Object.keys(useVariantWishlistStore((state) => state.items)),
});

/**
 * The set drops repeats and keeps the first place of each: shirt, polo, polo gives shirt, polo.
 */
export const useVariantWishlistProductIds = () => ({
  productIds: [...new Set(Object.values(useVariantWishlistStore((state) => state.items)))],
});
