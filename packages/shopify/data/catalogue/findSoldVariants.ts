import compact from 'lodash/compact';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import type { SoldVariant } from './product';

/** Of these variants, those that the shop still knows. The others may be long gone. Fails when it doesn't say. */
export async function findSoldVariants(variantIds: string[]): Promise<SoldVariant[]> {
  const answer = await runShopifyMethod<{ nodes: (SoldVariant | null)[] }>('variantsByIds', { variantIds });
  if (!answer) throw new Error('The shop does not say what it sells');
  return compact(answer.nodes);
}
