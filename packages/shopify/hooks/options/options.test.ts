import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { addFilter } from '@plovista/core/hooks/bus';
import { act } from '@testing-library/react-native';
import type { ProductEdge, VariantEdge } from '../../data/catalogue/productRecord';
import { useProductOptions } from './useProductOptions';
import { useProductVariations } from './useProductVariations';
import { useShopifyProductVariants } from './useShopifyProductVariants';
import { variationConvertor } from './variationConvertor';

/** "Red S" is a variant, "Red S -" one that is sold out. The options are named in their order. */
function product(names: string[], ...texts: string[]): ProductEdge {
  const variants: VariantEdge[] = texts.map((text) => {
    const values = text.split(' ').slice(0, names.length);
    return {
      node: {
        id: values.join(' '),
        availableForSale: !text.endsWith('-'),
        selectedOptions: names.map((name, index) => ({ name, value: values[index] ?? '' })),
        price: { amount: '750.00', currencyCode: 'INR' },
        compareAtPrice: { amount: '1000.00', currencyCode: 'INR' },
      },
    };
  });
  const options = names.map((name, index) => ({
    name,
    values: [...new Set(texts.map((text) => text.split(' ')[index] ?? ''))],
  }));
  return { node: { id: texts.join(), options, variants: { edges: variants } } };
}

const sizes = product(['Size'], 'S -', 'M', 'L -');
const shirts = product(['Colour', 'Size'], 'Red S', 'Red M -', 'Blue M');
const plain = product(['Title'], 'Default');
if (plain.node.options?.[0]) plain.node.options[0].values = ['Default Title'];

describe('the picker of a product page', () => {
  const open = async (blockData: ProductEdge, values = {}) => {
    const rendered = renderHookOnPage(() => useProductOptions({ blockData, pageDispatch }), {
      pageState: values,
    });
    await act(async () => {}); // The size chart has been asked for.
    return { ...rendered, picker: () => rendered.result.current };
  };
  const pageDispatch = jest.fn();

  it('begins with the first values that can be bought, unless something is chosen', async () => {
    expect((await open(sizes)).page().filter).toEqual({ Size: 'M' });
    expect((await open(sizes, { filter: {} })).page().filter).toEqual({});
    expect((await open(product(['Size'], 'S -', 'M -'))).page().filter).toEqual({ Size: undefined });
    expect((await open(plain)).page().filter).toBeUndefined();
  });

  it('offers what goes with the rest of the choice', async () => {
    const { picker, page } = await open(shirts, { filter: { Colour: 'Blue', Size: 'M' } });
    expect(picker().isOptionAvailable('Size', 'S')).toBe(false);
    expect(picker().isOptionAvailable('Colour', 'Red')).toBe(true);
    act(() => page().setPageState({ availableOptions: { Colour: ['Blue'] } }));
    expect(picker().isOptionAvilableV2('Colour', 'Red')).toBe(false);
    expect(picker().isOptionAvailable('Size', 'M')).toBe(false);
    expect(picker().getAvailableOptions('Colour')).toEqual(['Blue']);
  });

  it('knows the prices of the first option only', async () => {
    const { picker } = await open(shirts);
    expect(picker().getOptionPrice('Colour', 'Blue').price?.amount).toBe('750.00');
    expect(picker().getOptionPrice('Size', 'M')).toEqual({
      price: null,
      compareAtPrice: null,
      availableForSale: null,
    });
  });

  it('asks plug-ins how options are drawn', () => {
    expect(variationConvertor(sizes)).toMatchObject([
      { key: 'Size', defaultValue: 'M', options: { length: 3 } },
    ]);
    addFilter(
      'shopify-product-variation',
      'test',
      (convert) => (given) => convert(given).map((option) => ({ ...option, key: 'Cloth' })),
    );
    expect(variationConvertor(sizes)).toMatchObject([{ key: 'Cloth' }]);
    expect(variationConvertor(product([]))).toEqual([]);
  });
});

describe('the picker of a card', () => {
  const open = (blockData: ProductEdge) => {
    const rendered = renderHookOnPage((edge: ProductEdge) => useProductVariations({ blockData: edge }), {
      initialProps: blockData,
    });
    return { ...rendered, card: () => rendered.result.current };
  };

  it('begins with the picked variant, else the first that can be bought', () => {
    const pick = (selectedVariantId: string) => ({ node: { ...shirts.node, selectedVariantId } });
    expect(open(pick('Blue M')).card().selectedOptions).toEqual({ Colour: 'Blue', Size: 'M' });
    expect(open(pick('gone')).card().variant?.node.id).toBe('Red S');
    expect(open(sizes).card()).toMatchObject({
      variant: { node: { id: 'M' } },
      salePercentage: '25 %',
      isVariantAvailable: true,
    });
    const soldOut = open(product(['Size'], 'S -', 'M -')).card();
    expect(soldOut).toMatchObject({
      variant: { node: { id: 'S' } },
      selectedOptions: {},
      isVariantAvailable: false,
    });
  });

  it('keeps what was asked for, and shows the variant that comes nearest', () => {
    const { card, rerender } = open(shirts);
    act(() => card().setOptions({ Colour: 'Blue' }));
    expect(card()).toMatchObject({
      selectedOptions: { Colour: 'Blue', Size: 'S' },
      variant: { node: { id: 'Blue M' } },
    });
    act(() => card().setOptions({ Colour: 'Green' }));
    expect(card()).toMatchObject({ selectedVariant: undefined, salePrice: 0, regularPriceWithCurrency: '' });
    act(() => {
      card().setVariant({ variantId: 'Red M' });
      card().setVariant({ variantId: 'gone' });
    });
    expect(card().selectedOptions).toEqual({ Colour: 'Red', Size: 'M' });
    expect(card().isOptionAvailable({ Size: 'M' })).toBe(true);
    expect(card().isOptionAvailable({ Colour: 'Green' })).toBe(false);

    rerender(sizes);
    expect(card().selectedOptions).toEqual({ Size: 'M' });
  });

  it.each([
    [plain, 0, true],
    [product(['Size'], 'M'), 1, true],
    [sizes, 1, false],
    [shirts, 2, false],
  ])('has nothing to choose of a single value', (edge, count, isSingleVariation) => {
    const card = open(edge).card();
    expect(card.options).toHaveLength(count);
    expect(card.isSingleVariation).toBe(isSingleVariation);
  });
});

it('leaves open what the shopper has yet to decide', () => {
  const { node } = product(['Size', 'Fit'], 'S Regular', 'M Regular');
  const { result } = renderHookOnPage(() => useShopifyProductVariants({ product: node }));
  expect(result.current).toMatchObject({ selectedOptions: { Fit: 'Regular' }, selectedVariant: undefined });
  expect(result.current.getUnselectedOptions()).toMatchObject([{ name: 'Size' }]);
  act(() => result.current.setOption('Size', 'M'));
  expect(result.current.selectedVariant?.node.id).toBe('M Regular');

  const usual = renderHookOnPage(() => useShopifyProductVariants({ product: node, useDefaultVariant: true }));
  expect(usual.result.current.selectedVariant?.node.id).toBe('S Regular');
});
