import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useEffect, useMemo } from 'react';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import type { ChosenOptions } from './choice';
import { variationConvertor } from './variationConvertor';

/** The options of a page's product, and what is chosen of them. A page without a choice gets its first one here. */
export function usePageChoice(product: ProductEdge | undefined) {
  const pageState = usePageStateApi();
  const selectedOptions = usePageState((state) => state.filter) as ChosenOptions | undefined;

  // The page gets its first choice whenever these change, so they must stay the same while the product does.
  const variationOptions = useMemo(() => (product ? variationConvertor(product) : []), [product]);
  useEffect(() => {
    const { filter, setPageState } = pageState.getState();
    if (filter || variationOptions.length === 0) return;
    const first = variationOptions.map(({ key, defaultValue }) => [key, defaultValue]);
    setPageState({ filter: Object.fromEntries(first) });
  }, [variationOptions, pageState]);

  return { variationOptions, selectedOptions };
}
