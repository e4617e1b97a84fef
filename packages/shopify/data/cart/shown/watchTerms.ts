import groupBy from 'lodash/groupBy';
import isEqual from 'lodash/isEqual';
import mapValues from 'lodash/mapValues';
import sumBy from 'lodash/sumBy';
import type { ShopifyCartLine } from '../../client/documents/types';
import { getCart } from '../stored/storedCart';

interface Wanted {
  variant: ShopifyCartLine['merchandise'];
  pieces: number;
}

/** What is in the bag, by variant. */
const readWanted = (): Record<string, Wanted | undefined> =>
  mapValues(groupBy(getCart()?.lines.nodes, 'merchandise.id'), ([line, ...others]) =>
    line ? { variant: line.merchandise, pieces: sumBy([line, ...others], 'quantity') } : undefined,
  );

/** Whether the shop has fewer pieces than were wanted. The shopper may have taken some out, too. */
const isCut = (before: Wanted, { variant, pieces }: Wanted): boolean =>
  pieces < before.pieces && pieces === variant.quantityAvailable;

/**
 * Call it when the shopper wants to pay for what he sees. The result gives what he has to know first, if the bag was read
 * since: something in it is sold out, or there is less of it, or it has another price.
 */
export function watchTerms(): () => string | undefined {
  const seen = readWanted();
  return () => {
    const known = Object.entries(readWanted()).flatMap(([id, now]) => {
      const before = seen[id];
      return before && now ? [{ before, now }] : [];
    });
    if (known.some(({ before, now }) => before.variant.availableForSale && !now.variant.availableForSale))
      return 'Some of what is in your bag is sold out';
    if (known.some(({ before, now }) => isCut(before, now)))
      return 'There is less left of something in your bag than you wanted';
    if (known.some(({ before, now }) => !isEqual(before.variant.price, now.variant.price)))
      return 'The prices in your bag have changed';
    return undefined;
  };
}
