import isEqual from 'lodash/isEqual';
import { getCart } from '../stored/storedCart';

const readVariants = () => getCart()?.lines.nodes.map(({ merchandise }) => merchandise) ?? [];

/**
 * Call it when the shopper wants to pay for what he sees. The result gives what he has to know first, if the bag was read
 * since: something in it is sold out, or has another price.
 */
export function watchTerms(): () => string | undefined {
  const seen = new Map(readVariants().map((variant) => [variant.id, variant]));
  return () => {
    const known = readVariants().flatMap((now) => {
      const before = seen.get(now.id);
      return before ? [{ before, now }] : [];
    });
    if (known.some(({ before, now }) => before.availableForSale && !now.availableForSale))
      return 'Some of what is in your bag is sold out';
    if (known.some(({ before, now }) => !isEqual(before.price, now.price)))
      return 'The prices in your bag have changed';
    return undefined;
  };
}
