import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import { registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { toList } from '@plovista/core/template/toList';
import { FloatingLabelInput } from '@plovista/ui/forms/FloatingLabelInput';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { addressActions } from '../../actions/address/addressActions';
import { shopConfig } from '../../data/shop/shopConfig';
import { shippingAddressEditCustomer } from '../../pages/address/addressPages';
import { openShop } from '../../testing/openShop';
import { AddressChooserModalWrapper } from './AddressChooserModalWrapper';
import { EditAddressBlock } from './EditAddressBlock';
import { ShopifyAddressListener } from './ShopifyAddressListener';

const shop = openShop(addressActions);

describe('the bar in the bag', () => {
  const open = async () =>
    renderBlock(AddressChooserModalWrapper, {
      pageId: 'cartPageCheckout',
      blockData: await shop.fillBag('silk-knit-tie'),
    });

  it('says where the order goes once an address is chosen', async () => {
    await shop.login();
    const { page, dispatched } = await open();
    fireEvent.press(screen.getByText('CHOOSE ADDRESS'));
    const [, second] = await screen.findAllByText('DELIVER HERE');
    if (second) fireEvent.press(second);
    expect(await screen.findByText('Deliver to 4th floor, 22 Nariman Point  Mumbai')).toBeTruthy();
    expect(page().isAddressModalVisible).toBe(false);

    fireEvent.press(screen.getByText('CHANGE'));
    fireEvent.press(screen.getAllByText('EDIT')[1] ?? screen.getByText('EDIT'));
    expect(page().isAddressModalVisible).toBe(false);
    expect(dispatched.at(-1)).toMatchObject({
      pageId: 'addressFields',
      params: { pageData: { address: { address1: '4th floor, 22 Nariman Point' } } },
    });
  });

  it('reads the addresses again that could not be read', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    await shop.login();
    shop.backend.faults.push({ match: 'graphql', sent: 'defaultAddress', status: 503, times: 1 });
    await open();
    fireEvent.press(screen.getByText('CHOOSE ADDRESS'));
    await screen.findByText('Your addresses could not be loaded');
    fireEvent.press(screen.getByText('Reload'));
    expect(await screen.findAllByText('DELIVER HERE')).toHaveLength(2);
    expect(screen.queryByText('Your addresses could not be loaded')).toBeNull();
  });

  it('shows nothing to guests', async () => {
    await open();
    expect(screen.queryByText('Address')).toBeNull();
  });
});

test('the form chooses the only country by itself, also when the shop tells of it later', async () => {
  renderBlock(EditAddressBlock);
  screen.getByRole('button', { name: 'Select Country' });
  act(() => shopConfig.set({ shop: { shipsToCountries: ['GB'] } }));
  await screen.findByRole('button', { name: 'Country: United Kingdom' });
  expect(screen.getByText('Add Address')).toBeTruthy();
});

describe('the form of a page', () => {
  type SelectProps = BlockViewProps<{ name?: string; label?: string; selectList?: { label: string }[] }>;
  const Select = ({ attributes: { name, label, selectList } }: SelectProps) => (
    <Text testID={name}>{`${label}: ${toList(selectList).length}`}</Text>
  );
  registerViews({
    'plovista/layout': InnerBlocks,
    'plovista/floating-label-input': FloatingLabelInput,
    'plovista/select': Select,
    'plovista/shopify-address-listener': ShopifyAddressListener,
  });

  it('follows the country', () => {
    const blockData = { node: { city: 'Pune' } };
    const _formData = { country: 'India', province: 'Maharashtra' };
    const { page } = renderPage(shippingAddressEditCustomer, { blockData, pageState: { _formData } });
    expect(screen.getByLabelText('City')).toHaveDisplayValue('Pune');
    const shown = (country: string) => {
      act(() => page().setPageStateVar('_formData', { ...(page()._formData as object), country }));
      const { province } = page()._formData as { province: string };
      return [screen.queryByTestId('province')?.props.children, province];
    };
    expect(shown('India')).toEqual(['State: 37', 'Maharashtra']);
    expect(shown('Atlantis')).toEqual(['State: 37', 'Maharashtra']);
    expect(shown('United States')).toEqual(['State: 62', '']);
    expect(shown('Kuwait')).toEqual([undefined, '']);
    expect(page().provinceList).toEqual([]);
  });
});
