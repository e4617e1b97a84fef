import type { BlockViewProps } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { CoreDispatch } from '@plovista/core/types';
import { useEffect, useEffectEvent } from 'react';
import { BlockCard } from '../../cards/BlockCard';
import { ProductVariations, type VariationAttributes } from './ProductVariations';
import type { VariationValue } from './variationValue';

interface ProductVariationBlockAttributes extends VariationAttributes {
  blockTitle?: string;
  accessButton?: string;
  /** The id of the value that is chosen at first. */
  defaultOptionValue?: string;
}

type ProductVariationBlockProps = Pick<
  BlockViewProps<ProductVariationBlockAttributes>,
  'attributes' | 'clientId'
> & {
  pageDispatch?: CoreDispatch;
  /** Fewer values for some of the options. */
  pageState?: { state?: { filteredVariations?: Record<string, VariationValue[] | undefined> } };
};

type Chosen = Record<string, string | undefined> | undefined;

/** One option of a product, whose choice the page keeps. */
export function ProductVariationBlock({
  attributes,
  clientId,
  pageDispatch,
  pageState,
}: ProductVariationBlockProps) {
  const { blockTitle, accessButton, variationKey = '', defaultOptionValue } = attributes;
  const page = usePageStateApi();
  const selected = usePageState((state) => (state.filter as Chosen)?.[variationKey]);
  const narrowed = pageState?.state?.filteredVariations?.[variationKey];

  // Other blocks choose, too, also since the last drawing.
  const readChoice = () => (page.getState().filter as Chosen)?.[variationKey];
  const choose = (variationValue: string) => {
    const current = readChoice();
    if (variationValue === current || (current && !variationValue)) return;
    const filter = { [variationKey]: variationValue };
    pageDispatch?.({ type: 'set_filter', variationKey, variationValue, filter });
  };
  const chooseFirst = useEffectEvent((value: string) => {
    if (!readChoice()) choose(value);
  });
  useEffect(() => {
    if (defaultOptionValue) chooseFirst(defaultOptionValue);
  }, [defaultOptionValue]);

  return (
    <BlockCard clientId={clientId} attributes={{ title: blockTitle, accessButton }}>
      <ProductVariations
        testId={clientId}
        attributes={{ ...attributes, variations: narrowed ?? attributes.variations }}
        selectedItem={selected}
        onChange={choose}
      />
    </BlockCard>
  );
}
