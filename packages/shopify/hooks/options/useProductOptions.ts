import { useFilter } from '@plovista/core/hooks/drawing';
import { usePageState } from '@plovista/core/state/pageState';
import type { CoreDispatch } from '@plovista/core/types';
import { readProduct } from '../../data/catalogue/productRecord';
import { useSizeChart } from '../products/useSizeChart';
import { goesWithChoice, variantsOf } from './choice';
import { usePageChoice } from './usePageChoice';

interface ProductOptionsProps {
  blockData?: unknown;
  pageDispatch: CoreDispatch;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** The options that have a size chart. */
    'custom-size-chart-variation': (
      options: { name: string }[] | null,
      about: object,
    ) => { name: string }[] | null;
    'show-product-options-in-stacked-style': (isStacked: unknown, about: object) => unknown;
  }
}

/** The option picker of a product's page. The page holds the choice, so all of its blocks follow. */
export function useProductOptions({ blockData, pageDispatch }: ProductOptionsProps) {
  const product = readProduct(blockData);
  const record = product?.node;
  const { variationOptions, selectedOptions } = usePageChoice(product);
  const availableOptions = usePageState((state) => state.availableOptions) as
    | Record<string, string[] | undefined>
    | undefined;
  const { sizeChartUrl } = useSizeChart({ product });
  const sizeChartVariationNames = useFilter('custom-size-chart-variation', null, {});
  const isStacked = useFilter('show-product-options-in-stacked-style', false, {});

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
    sizeChartVariationNames,
    scrollable: !isStacked,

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
