/*
 * Renders the address pages by name and works them through labels and buttons, as a shopper would,
 * on a test shop that is opened once for all tests. The tests of the list log in first and wait
 * for the saved addresses. The form gets its address either from the page's action or from what is
 * stored for a guest. Hidden fields and the reading of an address are checked by direct calls,
 * without drawing a page.
 */
import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { pages } from '@plovista/core/registries/pages';
import type { UnknownRecord } from '@plovista/core/types';
import { setLocalAddress } from '@plovista/shopify/data/customer/guestAddress';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { coreThemeBlocks } from '../blocks';
import { addressPages } from './addressPages';
import { readAddress } from './editedAddress';
import { getHiddenFields } from './hiddenFields';

const shop = openShop();
registerTable(coreThemeBlocks);
registerViews({ 'plovista/error-block': ErrorBlock });
pages.registerPages(addressPages);
beforeEach(() => shopConfig.set({ shop: { shipsToCountries: ['IN', 'SG', 'US'] } }));

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

describe('the address book', () => {
  const openBook = async () => {
    await shop.login();
    renderPage('AddressListCustomerCart');
    // Waits for the loaded list, because the tests go on with queries that don't wait.
    await screen.findByText('Default');
  };

  it('leads to the form for a new address and for a saved one', async () => {
    await openBook();
    press('Add New Address');
    // Index 1 is the second address, the one with the zip 400021. With a single address it would
    // be undefined, and the root would be pressed instead.
    fireEvent.press(screen.getAllByText('Edit')[1] ?? screen.root);
    expect(shop.dispatched).toMatchObject([
      { action: 'OPEN_SHIPPING_ADDRESS_CREATE' },
      { action: 'EDIT_SHIPPING_ADDRESS_CUSTOMER', params: { pageData: { node: { zip: '400021' } } } },
    ]);
  });

  it('has one address that comes first, and loses those that are deleted', async () => {
    await openBook();
    press('Set as default');
    // The pattern takes both labels in the order of the list. Once the first reads "Set as
    // default", the first address is not the default one.
    await waitFor(() =>
      expect(screen.getAllByText(/^(Default|Set as default)$/)[0]).toHaveTextContent('Set as default'),
    );
    // No dialog opens, and the buttons handed to it can be called from here.
    const ask = jest.spyOn(Alert, 'alert').mockImplementation();
    fireEvent.press(screen.getAllByText('Delete')[0] ?? screen.root);
    // Both addresses are still there, since pressing Delete only asks.
    expect(screen.getAllByText('Delete')).toHaveLength(2);
    // Argument 2 of the alert holds its buttons, and the first of them deletes: two addresses
    // become one.
    act(() => ask.mock.lastCall?.[2]?.[0]?.onPress?.());
    await waitFor(() => expect(screen.getAllByText('Delete')).toHaveLength(1));
    expect(screen.getByText(/22 Nariman Point/)).toBeOnTheScreen();
  });

  it('offers to try again when it could not be read', async () => {
    await shop.login();
    // Fails a single request, so the retry succeeds. It is queued after the login, whose requests
    // could otherwise use it up.
    shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
    renderPage('AddressListCustomerCart');
    fireEvent.press(await screen.findByText('RETRY'));
    expect(await screen.findByText('Default')).toBeOnTheScreen();
  });
});

describe('the form', () => {
  const texas = {
    id: 'gid://shopify/MailingAddress/1',
    firstName: 'Mira',
    address2: null,
    country: 'United States',
    countryCodeV2: 'US',
    province: 'Texas',
    provinceCode: 'TX',
  };
  // Without a node, the action yields an empty address, and the form turns to the guest's own.
  const openForm = (node?: object) =>
    renderPage('shippingAddressEditCustomer', {
      currentAction: { action: 'OPEN_INAPP_PAGE', params: { pageData: { node } } },
    });

  it.each([
    ['as the list gives it', texas],
    ['as its edge', { node: texas }],
  ])('opens with the address, %s', async (_case, node) => {
    await shop.login();
    // An edge holds the address one level deeper. It is unwrapped on the way, so both cases open
    // the same form.
    openForm(node);
    expect(screen.getByLabelText('First Name')).toHaveDisplayValue('Mira');
    press('State: Texas');
    // The case differs from "New York", which must still be among the results.
    fireEvent.changeText(screen.getByLabelText('Search...'), 'new Y');
    press('New York');
    expect(screen.getByRole('button', { name: 'State: New York' })).toBeOnTheScreen();
    expect(screen.queryByLabelText('Search...')).toBeNull();
  });

  it('opens with the one address that a guest has', async () => {
    // There is no countryCodeV2 or provinceCode here, so the codes are taken from country and
    // province: IN becomes India, then KL, looked up among India's zones, becomes Kerala.
    await setLocalAddress({ firstName: 'Mira', country: 'IN', province: 'KL' });
    openForm();
    expect(await screen.findByRole('button', { name: 'State: Kerala' })).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Country: India' })).toBeOnTheScreen();
  });

  it('leaves out what the shop does not ask for', () => {
    const disabled = { ui_disabled: true };
    const hidden = (settings: UnknownRecord) => {
      const id = 'address-customization';
      // Replaces the plug-ins as a whole, so no setting carries over to the next case.
      appPluginStoreApi().setState({ plugins: { [id]: { id, settings } } });
      return getHiddenFields();
    };
    // A disabled country takes the province along. The text 'true' does not make the single fields
    // count, while '0' is a non-empty text and so removes the province, even without
    // use_custom_schema.
    expect([
      hidden({ use_custom_schema: true, city: disabled, zip: { ui_disabled: false } }),
      hidden({ use_custom_schema: true, country: disabled }),
      hidden({ use_custom_schema: 'true', country: disabled }),
      hidden({ disableProvince: '0' }),
      hidden({ disableProvince: false }),
    ]).toEqual([['city'], ['country', 'province'], [], ['province'], []]);
  });
});

// The e-mail is dropped for its name, not for being empty: an empty city would be kept.
it('reads no e-mail address, which no field would show', () => {
  expect(readAddress({ email: '', city: 'Pune' })).toEqual({ city: 'Pune' });
});
