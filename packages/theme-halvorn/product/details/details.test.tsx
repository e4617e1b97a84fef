/*
 * Checks the product details from the pure helpers up to the drawn sections. The tables cover
 * make, fit and delivery day, and the later tests draw ProductMetaData against a test shop whose
 * backend records requests and can be told to fail. Settings are put in place before each test,
 * because the delivery and returns sections read them.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { deliveryDay, fitOf, makeOf } from './detailedProduct';
import { ProductMetaData } from './ProductMetaData';

const shop = openShop();
beforeEach(() =>
  setSettings({ delivery_timeline: 'Free shipping by', alterationRefundExchange: '<p>Yes</p>' }),
);

/**
 * Each product here has a fit in the catalogue, so an undefined fit in the table comes from the
 * tags and not from missing data.
 */
const product = (more: object = {}) => ({ id: 'product', custom_fit: { value: 'Tailored' }, ...more });

// T-Shirts are ready-made by their type, which is tested before the custom-made tags. The last row
// differs from the one above only in its underscore, and that spelling is not among the
// custom-made tags.
test.each([
  [['Product Type_ready-to-wear'], 'Shirt', 'Ready-Made', 'Tailored'],
  [['Product Type-Hemming'], 'Casual Chinos', 'Ready-Made', undefined],
  [['Product Type_Customisable'], 'T-Shirts', 'Ready-Made', undefined],
  [['Product Type-Semi-Stitched'], 'Chinos', 'Custom-Made', undefined],
  [['Product Type_Semi-Stitched'], 'Chinos', undefined, undefined],
])('%s on %s means %s, with the fit %s', (tags, productType, make, fit) => {
  const garment = product({ tags, productType });
  expect([makeOf(garment), fitOf(garment)]).toEqual([make, fit]);
});

test.each([
  ['0', '25th Dec'],
  ['7', '1st Jan'],
  ['10', '4th Jan'],
  ['soon', undefined],
])('what takes %s days leaves on the %s', (days, day) => {
  // Months count from 0, so 11 is December. Seven days after the 25th is the 1st of January, and
  // ten days after it is the 4th.
  jest.useFakeTimers({ now: new Date(2025, 11, 25, 12) });
  expect(deliveryDay(days)).toBe(day);
  jest.useRealTimers();
});

/**
 * Gives one entry for each button, its expanded state, so the tests can count the sections.
 */
const titles = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityState?.expanded);
const open = (title: string) => fireEvent.press(screen.getByRole('button', { name: title, expanded: false }));

test('a product has the sections that the catalogue has something for', () => {
  renderBlock(ProductMetaData, { blockData: { node: { id: 'bare' } } });
  // Manufacturing and returns do not depend on the catalogue. Delivery is missing although its
  // setting is there, because the product names no number of days.
  expect(titles()).toHaveLength(2);
  open('Alterations, Returns & Exchanges');
  // Six is the length of the usual list in ReturnRules, so a change to that list has to be made
  // here too.
  expect(screen.getAllByText(/^• /)).toHaveLength(6);
  screen.unmount();
  renderBlock(ProductMetaData, { blockData: { node: { id: 'card', productType: 'Gift Card' } } });
  expect(titles()).toEqual([]);
});

test('cloth is told with its weight and its care, and with the weave as the retailer describes it', async () => {
  const node = product({
    global_meta_weave: { value: 'Oxford' },
    global_meta_Weight_Class: { value: 'Light' },
    custom_weight: { value: '3.5' },
    global_meta_Wash: { value: 'Wash cold | Dry flat' },
  });
  renderBlock(ProductMetaData, { blockData: { node } });
  open('Fabric & Wash Care');
  screen.getByText('Weight :  Light (3.5 Oz)');
  screen.getByText(/• Wash cold • Dry flat/);
  await screen.findByText(/Two fine threads/);
  const [lookup] = shop.backend.requests;
  expect(lookup).toMatchObject({ url: '/halvorn/api/v1/weave?code=OX', status: 200 });
});

test('a failed look-up and a weave that nobody knows leave what the catalogue says', async () => {
  // Keeps the expected error out of the output and gives the test something to wait for.
  jest.spyOn(console, 'error').mockImplementation();
  // Only one look-up fails, so the one for the next weave is answered with 200.
  shop.backend.faults.push({ match: 'weave', status: 503, times: 1 });
  const blockData = { node: product({ global_meta_weave: { value: 'Oxford' } }) };
  const { page } = renderBlock(ProductMetaData, { blockData });
  open('Fabric & Wash Care');
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  screen.getByText('Weave : Oxford');
  // The same page gets another product, so the mounted component has to move from one weave to the
  // next.
  act(() => page().setBlockData({ node: product({ global_meta_weave: { value: 'Hopsack' } }) }));
  await waitFor(() => expect(shop.backend.requests.at(-1)).toMatchObject({ status: 200 }));
  await screen.findByText('Weave : Hopsack');
  // The look-up for Hopsack succeeds but is made with another weave's code. FabricSection must
  // therefore keep the description out, even though it has arrived.
  expect(screen.queryByText(/One thread over/)).toBeNull();
});
