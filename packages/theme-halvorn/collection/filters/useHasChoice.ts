import { useShopifyFilterStore } from '@plovista/shopify/hooks/filters/filterStore';
import isEmpty from 'lodash/isEmpty';

/** Whether the shopper has chosen any filter. A group that he has emptied again doesn't count. */
export const useHasChoice = (): boolean =>
  useShopifyFilterStore(({ selectedFillters }) =>
    Object.values(selectedFillters).some((group) => !isEmpty(group)),
  );
