import { renderBlock } from '@plovista/app/testing/page';
import { applyFilters } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { parse } from '@plovista/core/template/parse';
import type { InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { webPage } from '@plovista/platform/testing/webView';
import { KeptSheets } from '@plovista/theme-halvorn/customiser/KeptSheet';
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { HalvornPlugin } from './halvornPlugin';
import { OrderCustomizationWidget } from './OrderCustomizationWidget';

beforeAll(() => HalvornPlugin.activate({ id: HalvornPlugin.id }));

test.each([
  ['+919820012345', true],
  ['+916', true],
  ['+915820012345', false],
  ['919820012345', false],
  ['+91 9820012345', false],
  ['+447946000000', false],
])('a code may go to %s: %s', async (number, isAllowed) => {
  const validate = await applyFilters('otp-phone-validator', () => false);
  expect(validate(number)).toBe(isAllowed);
});

/** What a block of a page shows after the plug-in has had its say. */
function shown(pageId: string, clientId: string, attribute: string, data: UnknownRecord): unknown {
  const page: InAppPageRecord = { blocks: [{ name: 'card', clientId, attributes: { title: 'Shirt' } }] };
  const [block] = applyFilters('inapp-page-data-response', page, { pageId }).blocks ?? [];
  expect(block?.attributes?.title).toBe('Shirt');
  return parse({ template: { value: block?.attributes?.[attribute] }, data }).value;
}

test.each([
  [
    'Vantrel',
    { vantrel_esimated_shipping_days: '12' },
    `Ship by ${dayjs().add(12, 'day').format('MMM DD YYYY')}`,
  ],
  ['Somebody', { vantrel_esimated_shipping_days: '12' }, ''],
  ['Vantrel', undefined, ''],
])('a garment of %s with the settings %j leaves: "%s"', (vendor, settings, text) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const blockItem = { node: { variant: { product: { vendor } } } };
  const plugins = settings ? { [HalvornPlugin.id]: { settings } } : {};
  expect(shown('cartPageCheckout', 'cart-card', 'aditionalInfo', { blockItem, plugins })).toBe(text);
});

test('an order shows its first garment, or some garment when that is not sold any more', () => {
  const picture = (variant: unknown) =>
    shown('OrderList', 'order-list-card', 'featureImg', {
      blockItem: { node: { lineItems: { edges: [{ node: { variant } }] } } },
    });
  expect(picture({ image: { url: 'https://files.example/tie.jpg' } })).toBe('https://files.example/tie.jpg');
  expect(picture(null)).toMatch(/\/files\/.*shirt/);
});

describe('the way to design a garment', () => {
  const store = `https://${shop.storeDomain}`;
  const node = {
    handle: 'jeans',
    vendor: 'Vantrel',
    productType: 'Stretch Denim',
    onlineStoreUrl: `${store}/products/jeans`,
    global_meta_custom_attributes: {
      value: JSON.stringify({
        designAttributes: [
          { attributeName: 'Hem', values: ['Plain', 'Turn-Up'] },
          { attributeName: 'Fabric Care', values: ['Cold wash'] },
        ],
      }),
    },
  };
  const open = (product: UnknownRecord = node) => {
    appStorageApi().setState({ user: { accessToken: 'a+b' } });
    const blockData = { node: product };
    const { page } = renderBlock(OrderCustomizationWidget, {
      attributes: { blockItem: blockData },
      blockData,
      wrapper: KeptSheets,
    });
    fireEvent.press(screen.getByText('Customise'));
    return { page, uri: (webPage.props.source as { uri: string }).uri };
  };

  it('keeps what the retailer’s page lists, empty fields too, and nothing that another page says', () => {
    const { page } = open();
    const seeds = {
      _attributes: JSON.stringify({ attributes: [{ attributeName: 'Hem', values: ['Plain'] }] }),
      _product_type: 'Stretch Denim',
    };
    expect(page().productAttributes).toEqual(seeds);
    const fields = [
      { name: 'properties[Hem]', value: 'Turn-Up' },
      { name: 'properties[Note]', value: '' },
      { name: 'quantity', value: '1' },
    ];
    webPage.say(fields, 'https://elsewhere.example/');
    webPage.say({ plovistaAction: { action: 'ADD_TO_CART' } }, `${store}/`);
    expect(page().productAttributes).toEqual(seeds);
    webPage.say(fields, `${store}/`);
    expect(page().productAttributes).toEqual({ ...seeds, Hem: 'Turn-Up', Note: '' });
    expect(screen.queryByLabelText('Close')).toBeNull();
    // Opened again, the page still has what was chosen there.
    expect(webPage.isShown).toBe(true);
  });

  it('gives the login to no page but the retailer’s', () => {
    const { theme, fallbackTheme } = shop.orderCustomiser;
    const ending = 'view=picarioview&accessToken=a%2Bb&view=vantrel-customise';
    const own = `${store}/products/jeans/?preview_theme_id=`;
    expect(open().uri).toBe(`${own}${theme}&${ending}`);
    expect(open({ ...node, onlineStoreUrl: 'https://elsewhere.example/jeans' }).uri).toBe(
      `${own}${fallbackTheme}&${ending}`,
    );
  });
});
