import { appStorageApi } from '@plovista/core/state/appStorage';
import difference from 'lodash/difference';
import uniqBy from 'lodash/uniqBy';
import type { ShopifyCart } from '../../client/documents/types';
import { countVariant } from '../hasGoods';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The variants of which the shop has left the cart fewer pieces than were wanted, until the shopper is told. */
    cutVariants?: string[] | null;
  }
}

type Cart = Pick<ShopifyCart, 'lines'>;

/**
 * The variants that a cart has fewer pieces of than it had, because the shop has no more, with those that were known before.
 * Whoever has changed their number since knows how many there are.
 */
export function findCutVariants(
  before: Cart | null | undefined,
  now: Cart | null | undefined,
  known: string[],
): string[] {
  const variants = uniqBy(
    (now?.lines?.nodes ?? []).map(({ merchandise }) => merchandise),
    'id',
  );
  return variants.flatMap(({ id, quantityAvailable }) => {
    const [had, has] = [countVariant(before, id), countVariant(now, id)];
    const isCut = has < had ? has === 0 || has === quantityAvailable : has === had && known.includes(id);
    return isCut ? [id] : [];
  });
}

export const getCutVariants = (): string[] => appStorageApi().getState().cutVariants ?? [];

/** Call it when the shopper is told of them, or has had a say in how many there are. */
export const forgetCutVariants = (ids = getCutVariants()): void =>
  appStorageApi().getState().setkeyValue('cutVariants', difference(getCutVariants(), ids));
