import { renderOnPage } from '@plovista/app/testing/onPage';
import { usePageStateApi } from '@plovista/core/state/pageState';
import type { VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type Garment, isReadyMade } from '../garment';
import { getCreateMeasurementCategory, measurementOf } from './measurementOf';
import { labelOfSaved, sizeOf, sizesToShow, useProductSizes, variantOfSize } from './productSizes';
import { fewLeft, nounFor, SizeGrid, type SizeGridProps } from './SizeGrid';

const shop = openShop();

const variant = (id: string, options: Record<string, string>, more: object = {}): VariantEdge => ({
  node: {
    id,
    availableForSale: true,
    selectedOptions: Object.entries(options).map(([name, value]) => ({ name, value })),
    ...more,
  },
});
const inSizes = (...sizes: string[]) => sizes.map((Size) => variant(Size, { Size }));
const inColours = ['White', 'Navy'].flatMap((Color) =>
  ['S', 'M'].map((Size) => variant(`${Color} ${Size}`, { Color, Size })),
);
const fixed = (type: string) => useProductSizes(type).staticSizes;

const garment = (productType: string, designType?: string, tags: string[] = []): Garment => ({
  id: 'garment',
  productType,
  tags,
  ...(designType && { global_meta_custom_attributes: { value: JSON.stringify({ designType }) } }),
});

describe('the sizes of a garment', () => {
  it.each([
    ['its own', 'Shirt', inSizes('S', 'M'), 'S M'],
    ['fixed ones when it has none', 'Shirt', [variant('a', { Color: 'White' })], '36 38 40 42 44 46'],
    ['fixed ones when it has only one', 'Neapolitan Dress Pants', inSizes('30'), '28 30 32 34 36 38'],
    ['none where nothing is known', 'Suits', [], ''],
    ['those of the chosen colour', 'T-Shirts', inColours, 'S M'],
  ])('are %s', (_, type, variants, sizes) => {
    const shown = sizesToShow(variants, fixed(type), { Color: 'Navy' });
    expect(shown.map(sizeOf).join(' ')).toBe(sizes);
  });

  it('lead to variants of the same colour', () => {
    expect(variantOfSize(inColours, { Color: 'Navy', Size: 'M' })?.node.id).toBe('Navy M');
    expect(variantOfSize(inColours, { Color: 'Navy', Size: 'XL' })?.node.id).toBe('Navy S');
    expect(variantOfSize(inSizes('S', 'M'), { Size: 'M' })?.node.id).toBe('M');
  });

  it.each([
    ['M', 'Shirt', [], '40'],
    ['M', 'Shirt', inSizes('S', 'M', 'L'), 'M'],
    ['M', 'Shirt', inSizes('38', '40'), '40'],
    ['M', 'Shirt', inSizes('44', '46'), undefined],
    ['LONG', 'Ties', inSizes('Regular', 'Long'), 'Long'],
    ['32', 'Chinos', [], '32'],
    ['4XL', 'Shirt', [], '4XL'],
  ])('call a saved %s of a %s by its name there', (saved, type, variants, label) => {
    expect(labelOfSaved(saved, variants, fixed(type))).toBe(label);
  });
});

describe('a measurement', () => {
  it.each([
    [
      '40',
      garment('Shirt', 'CUSTOM_DESIGN'),
      { category: 'Shirts', designType: 'CUSTOM_DESIGN', stdSize: 'm' },
    ],
    ['39', garment('Shirt'), { designType: '', stdSize: undefined }],
    ['48', garment('Shirt'), { stdSize: 'xxxl' }],
    ['M', garment('T-Shirts', 'READY_TO_WEAR'), { designType: 'CUSTOM_DESIGN', stdSize: 'm' }],
    [
      '32',
      garment('Casual Chinos', 'HEMMING'),
      { category: 'CASUAL_CHINOS', designType: 'HEMMING', stdSize: '32' },
    ],
    ['XL', garment('Polo'), { category: 'polo', stdSize: 'XL' }],
  ])('of %s', (size, product, told) => {
    const make = { isReadyMade: isReadyMade(product), showReadyMadeTag: false };
    expect(measurementOf(size, product, make)).toMatchObject(told);
  });

  it('of what is ready to wear says so, and keeps the size that is on it', () => {
    const shirt = garment('Shirt', 'READY_TO_WEAR', ['Product Type-ready-to-wear']);
    expect(
      measurementOf('40', shirt, { isReadyMade: isReadyMade(shirt), showReadyMadeTag: true }),
    ).toMatchObject({
      stdSize: '40',
      type: 'CUSTOM',
    });
    expect(getCreateMeasurementCategory('constructor')).toBe('constructor');
  });
});

it.each([
  [4, 4],
  [5, undefined],
  [0, undefined],
])('of %p pieces %p are told', (quantityAvailable, told) => {
  expect(fewLeft(variant('a', { Size: 'M' }, { quantityAvailable }))).toBe(told);
});

describe('the grid', () => {
  const measurement = '/createMeasurmentShopify';
  const picked = jest.fn();
  beforeEach(() => picked.mockClear());

  function Grid(props: Partial<SizeGridProps>) {
    const pageState = usePageStateApi();
    return (
      <SizeGrid
        product={{ node: garment('Shirt', 'CUSTOM_DESIGN') }}
        variants={[]}
        staticSizes={fixed('Shirt')}
        setSizeSelected={picked}
        setPageState={pageState.getState().setState}
        {...props}
      />
    );
  }
  const tap = (size: string) => fireEvent.press(screen.getByRole('radio', { name: size }));

  it('hands back a tapped size at once, and lets nothing be bought until it is recorded', async () => {
    await shop.login();
    const { page } = renderOnPage(<Grid />);
    tap('40');
    expect(picked).toHaveBeenCalledWith('40');
    expect(page().selectSizeLoaded).toBe(true);
    await waitFor(() => expect(page()).toMatchObject({ selectSizeLoaded: false, isSizeSaved: true }));
  });

  it('waits for the last of several taps, however late the others are answered', async () => {
    await shop.login();
    shop.backend.faults.push({ match: measurement, delay: 1000, times: 1 });
    const { page } = renderOnPage(<Grid />);
    tap('38');
    await waitFor(() =>
      expect(shop.backend.requests.some(({ url }) => url.endsWith(measurement))).toBe(true),
    );
    tap('42');
    expect(page().selectSizeLoaded).toBe(true);
    await waitFor(() => expect(page().selectSizeLoaded).toBe(false));
    await act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
    expect(picked.mock.calls).toEqual([['38'], ['42']]);
  });

  it('lets a shopper pick a size while the service is down', async () => {
    await shop.login();
    shop.backend.faults.push({ match: '/sizing/', status: 503 });
    const { page } = renderOnPage(<Grid />);
    tap('40');
    await waitFor(() => expect(page().isSizeSaved).toBe(true));
  });

  it('lets the garment be bought after four seconds of silence', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    await shop.login();
    const { page } = renderOnPage(<Grid />);
    jest.useFakeTimers();
    const fetch = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
    tap('40');
    await act(() => jest.advanceTimersByTimeAsync(3900));
    expect(page().selectSizeLoaded).toBe(true);
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(page()).toMatchObject({ selectSizeLoaded: false, isSizeSaved: true });
    fetch.mockRestore();
    jest.useRealTimers();
  });

  it('tells what is sold out and of what few are left', () => {
    const [small, medium] = inSizes('S', 'M') as [VariantEdge, VariantEdge];
    const variants = [
      { node: { ...small.node, availableForSale: false } },
      { node: { ...medium.node, quantityAvailable: 4 } },
    ];
    renderOnPage(<Grid variants={variants} variant={variants[1]} sizeSelected="M" />);
    expect(screen.getByRole('radio', { name: 'S, Sold out' })).toBeDisabled();
    expect(screen.getByRole('radio', { name: 'M' })).toBeChecked();
    screen.getByText('Hurry Only 4 Left!');
    screen.getByText('Want a shirt tailored to your size?');
    expect(nounFor('Linen Pants')).toBe('pant');
  });
});
