import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { type ProductRecord, readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { ColourSwatch } from './ColourSwatch';

const optionName = 'Color';

interface Colour {
  name: string;
  picture?: string;
}

/** The colours that a product can be bought in, as its variants tell them. */
export function coloursIn(product: ProductRecord | undefined): Colour[] {
  const colours = new Map<string, Colour>();
  for (const { node } of product?.variants?.edges ?? []) {
    const name = node.selectedOptions?.find((option) => option.name === optionName)?.value;
    if (name && node.availableForSale !== false && !colours.has(name)) {
      colours.set(name, { name, picture: node.image?.src ?? undefined });
    }
  }
  return [...colours.values()];
}

/** The colours that share the page of a garment: the size, the price and what goes into the bag follow the choice. */
export function OwnColours({ blockData, pageDispatch }: BlockViewProps) {
  const chosen = usePageState((state) => (state.filter as Record<string, unknown> | undefined)?.[optionName]);
  const choose = (name: string) =>
    pageDispatch({ type: 'set_filter', variationKey: optionName, variationValue: name });
  return coloursIn(readProduct(blockData)?.node).map(({ name, picture }) => (
    <ColourSwatch
      key={name}
      name={name}
      picture={picture}
      isShown={name === chosen}
      onPress={() => choose(name)}
    />
  ));
}
