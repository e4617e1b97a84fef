import { applyFilters } from '@plovista/core/hooks/bus';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { CoreDispatch } from '@plovista/core/types';
import { useEffect, useMemo } from 'react';
import { readProduct } from '../products/records';
import { useSizeChart } from '../products/useSizeChart';
import { type ChosenOptions, goesWithChoice, variantsOf } from './choice';
import { variationConvertor } from './variationConvertor';

interface ProductOptionsProps {
  blockData?: unknown;
  pageDispatch: CoreDispatch;
}

/** The option picker of a product's page. The page holds the choice, so all of its blocks follow. */
export function useProductOptions({ blockData, pageDispatch }: ProductOptionsProps) {
  // Plug-ins are asked at each draw.
  'use no memo';
  const product = readProduct(blockData);
  const record = product?.node;
  const pageState = usePageStateApi();
  const selectedOptions = usePageState((state) => state.filter) as ChosenOptions | undefined;
  const availableOptions = usePageState((state) => state.availableOptions) as
    | Record<string, string[] | undefined>
    | undefined;
  const { sizeChartUrl } = useSizeChart({ product });

  // The page gets its first choice whenever these change, so they must stay the same while the product does.
  const variationOptions = useMemo(() => (product ? variationConvertor(product) : []), [product]);
  useEffect(() => {
    const { filter, setPageState } = pageState.getState();
    if (filter || variationOptions.length === 0) return;
    const first = variationOptions.map(({ key, defaultValue }) => [key, defaultValue]);
    setPageState({ filter: Object.fromEntries(first) });
  }, [variationOptions, pageState]);

  const isOptionAvailable = (option: string, value: string): boolean =>
    (!availableOptions || Boolean(availableOptions[option]?.includes(value))) &&
    goesWithChoice(record, selectedOptions ?? {}, option, value);

  return {
    product,
    options: record?.options,
    variants: record?.variants,
    variationOptions,
    selectedOptions,
    isOptionAvailable,
    /** The same under the name that some views read. */
    isOptionAvilableV2: isOptionAvailable,
    sizeChartUrl: sizeChartUrl ?? '',
    sizeChartVariationNames: applyFilters<{ name: string }[] | null>('custom-size-chart-variation', null, {}),
    scrollable: !applyFilters('show-product-options-in-stacked-style', false, {}),

    setOption: (variationKey: string, variationValue: unknown) =>
      pageDispatch({ type: 'set_filter', variationKey, variationValue }),

    /** The values that can still be chosen, as the page knows them. */
    getAvailableOptions: (option: string) => availableOptions?.[option],

    /** The prices of the first variant that has this value for its first option. */
    getOptionPrice(option: string, value: string) {
      const variant = variantsOf(record).find(({ node }) => {
        const first = node.selectedOptions?.[0];
        return first?.name === option && first.value === value;
      });
      const { compareAtPrice = null, price = null, availableForSale = null } = variant?.node ?? {};
      return { compareAtPrice, price, availableForSale };
    },
  };
}
