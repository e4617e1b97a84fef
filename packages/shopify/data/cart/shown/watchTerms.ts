import compact from 'lodash/compact';
import isEqual from 'lodash/isEqual';
import partition from 'lodash/partition';
import reject from 'lodash/reject';
import { hasGoods, hasPieces } from '../hasGoods';
import { forgetCutVariants, getCutVariants } from '../stored/cutPieces';
import { getCart } from '../stored/storedCart';
import { backInStock, isBack } from './restocked';

const readLines = () => getCart()?.lines.nodes ?? [];

const readVariants = () => new Map(readLines().map(({ merchandise }) => [merchandise.id, merchandise]));

/**
 * The variants as the shopper saw them at the first tap that has told him nothing, as it ended with a failure. The next one
 * tells of what has changed since.
 */
let seenBefore: ReturnType<typeof readVariants> | undefined;

/**
 * Call it when the shopper wants to pay for what he sees. The result gives what he has to know first, and gives it once:
 * something in the bag is sold out, or there is less of it, also if the bag was read before the tap, or it has another price
 * since.
 */
export function watchTerms(): () => string | undefined {
  const seen = new Map([...readVariants(), ...(seenBefore ?? [])]);
  seenBefore = seen;
  return () => {
    seenBefore = undefined;
    const lines = readLines();
    const cutVariants = getCutVariants();
    const cut = lines.filter(({ merchandise }) => cutVariants.includes(merchandise.id));
    if (cut.length > 0) forgetCutVariants();
    // The checkout has its own word for that.
    if (!hasGoods(getCart())) return undefined;

    const known = lines.flatMap(({ merchandise: now }) => {
      const before = seen.get(now.id);
      return before ? [{ before, now }] : [];
    });
    const isGone = known.some(({ before, now }) => before.availableForSale && !now.availableForSale);
    const [back, soldOut] = partition(reject(cut, hasPieces), isBack);
    const news = [
      (isGone || soldOut.length > 0) && 'Some of what is in your bag is sold out',
      back.length > 0 && backInStock,
      cut.some(hasPieces) && 'Some quantities in your bag were reduced to what is in stock',
      known.some(({ before, now }) => !isEqual(before.price, now.price)) &&
        'The prices in your bag have changed',
    ];
    return compact(news).join('\n') || undefined;
  };
}
