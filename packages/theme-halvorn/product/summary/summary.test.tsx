/*
 * Checks the summary block of a product page by what it shows and by what it leaves in the page
 * state. The blocks are drawn with hand-made product records, then pressed or given a new filter,
 * and the page is read back through page(). The garment in the last test waits for nothing, while
 * gift cards and the lone picker must settle first.
 */
import { registerTable, renderBlock, renderPage } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { productBlocks } from '../productBlocks';
import { ProductSummary } from './ProductSummary';
import { panelMake } from './panelMake';

// The member price further down, 809 for 899, rests on this tenth, so it is set before every test.
beforeEach(() => setSettings({ membership_discount_percentage: '10' }));

/** The picker asks for a size chart of plug-ins, and is told that there is none. */
const settled = () => act(async () => {});

// Type and tags count together: the hemming tag makes jackets ready-made but leaves a shirt
// without a name, where productMake would say 'Ready-Made' for both. The first row shows that the
// case of a tag does not matter.
test.each([
  ['Shirt', ['product type_customisable'], 'Custom-Made'],
  ['Shirt', ['Product Type-Hemming'], undefined],
  ['Jackets', ['Product Type-Hemming', 'Product Type-Semi-Stitched'], 'Ready-Made'],
  ['Chinos', ['Product Type_Semi-Stitched'], 'Custom-Made'],
  ['Linen Pants', [], 'Ready-Made'],
  ['Suits', ['Product Type-Semi-Stitched'], undefined],
])('a panel calls %s with %s %s', (productType, tags, make) => {
  expect(panelMake({ productType, tags })).toBe(make);
});

describe('a gift card', () => {
  const worth = (value: string) => ({
    node: {
      id: value,
      title: value,
      availableForSale: true,
      selectedOptions: [{ name: 'Denominations', value }],
    },
  });
  // The dearest card comes first, so a variant of ₹1000 or ₹2500 cannot come from simply taking
  // the first one.
  const values = ['₹10000', '₹1000', '₹2500'];
  const blockData = {
    node: {
      id: 'card',
      productType: 'Gift Card',
      options: [{ name: 'Denominations', values }],
      variants: { edges: values.map(worth) },
    },
  };
  const open = async (attributes: object = {}) => {
    const page = renderBlock(ProductSummary, {
      blockData,
      attributes: { title: 'Gift Card', salePrice: '₹ 1000', ...attributes },
    });
    await settled();
    return page;
  };

  it('is worth exactly what is chosen', async () => {
    const { page } = await open();
    screen.getByText('₹1000');
    expect(screen.queryByText(/Member Price|Select Size/)).toBeNull();
    screen.getByLabelText('Denominations: ₹10000');
    // Choosing is done through the filter in the page state; the variant has to follow it without
    // a press.
    act(() => page().setPageState({ filter: { Denominations: '₹1000' } }));
    expect(page().variant).toMatchObject({ node: { id: '₹1000' } });
  });

  it('has the worth that it has in the bag', async () => {
    // No filter is set here, so the options of the line in the bag are what leads to ₹2500.
    const selectedOptions = [{ name: 'Denominations', value: '₹2500' }];
    const { page } = await open({ cartProduct: { merchandise: { selectedOptions } } });
    expect(page().variant).toMatchObject({ node: { id: '₹2500' } });
  });
});

test('the picker alone leaves the size of a garment as it is', async () => {
  registerTable(productBlocks);
  // M is the second variant. A picker that fell back to the first one would put S in its place.
  const variant = { node: { id: 'M' } };
  const options = [{ name: 'Size', values: ['S', 'M'] }];
  const { page } = renderPage([{ name: 'plovista/hvn-product-variation' }], {
    blockData: { node: { id: 'shirt', options, variants: { edges: [{ node: { id: 'S' } }, variant] } } },
    pageState: { variant, filter: { Size: 'M' } },
  });
  await settled();
  expect(page().variant).toEqual(variant);
});

// The discount turns 899 into 809.1, which this block shows as 809. The first drawing is unmounted
// before the second, or its texts would still be found. The club has no custom_product_tat and so
// gets one day.
test('a garment tells its price, its days and the way to its size, as long as it is for sale', () => {
  const node = {
    id: 'shirt',
    productType: 'Shirt',
    availableForSale: true,
    custom_product_tat: { value: '3' },
  };
  const attributes = { title: 'Oxford', salePrice: '₹ 899' };
  const { page, dispatched } = renderBlock(ProductSummary, { blockData: { node }, attributes });
  screen.getByText('Ships in 3 days');
  fireEvent.press(screen.getByText('Member Price (10% off)₹809'));
  expect(dispatched).toMatchObject([{ action: 'OPEN_INAPP_PAGE', pageId: 'membershipProductDetail' }]);
  fireEvent.press(screen.getByRole('button', { name: 'Select Size' }));
  expect(page().sizora).toBe(true);
  screen.unmount();

  renderBlock(ProductSummary, {
    blockData: { node: { id: 'club', productType: 'membership', availableForSale: false } },
    attributes,
  });
  screen.getByText('Ships in 1 day');
  expect(screen.queryByText(/Member Price|Select Size/)).toBeNull();
});
