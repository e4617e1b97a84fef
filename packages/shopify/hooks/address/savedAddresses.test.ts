/*
 * Runs the address hooks on a rendered page against the shop that `openShop` sets up, with the
 * address actions registered. The tests act through what the hooks return, then compare the hooks'
 * state with the records that the shop holds. The first group covers reading, deleting and
 * choosing saved addresses, the second covers filling, checking and saving the form. A last test
 * checks the conversion for a cart without any hook.
 */
import { useAction } from '@plovista/app/actions/useAction';
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { act, waitFor } from '@testing-library/react-native';
import { addressActions } from '../../actions/address/addressActions';
import { openShop } from '../../testing/openShop';
import { addressNodeToInput, emptyMailingAddress } from './addressRecord';
import { useAddAddress } from './useAddAddress';
import { useAddress } from './useAddress';
import { useAddressItem } from './useAddressItem';
import { validateMailingAddress } from './validateMailingAddress';

const shop = openShop(addressActions);
/**
 * The mock keeps expected errors out of the test output, and lets a test assert that a failure was
 * logged.
 */
const logged = jest.spyOn(console, 'error').mockImplementation();
/**
 * Looks the record up anew at each call, so an assertion made after a save sees what the shop
 * holds now and not a copy from before.
 */
const customer = () => shop.records.customers.find(({ email }) => email === shop.user()?.email);

/** The customer's book, with the first address in it. */
function openBook() {
  // Both hooks run in one component, so the item is bound to whichever address is first at each
  // draw. Once that one is deleted, the same `item` stands for the next.
  const { result } = renderHookOnPage(() => {
    const onAction = useAction();
    const book = useAddress({ onAction });
    const { defaultAddressID } = book;
    return {
      book,
      item: useAddressItem({ address: book.addressList?.[0], onAction, defaultAddressID }),
    };
  });
  return result;
}

describe('the address book', () => {
  // The customer starts with two addresses. The loop deletes the first one twice and waits for 1
  // and then 0 entries, as the second deletion must find the list already redrawn. At the end the
  // default address has to be gone as well, not just the list.
  it('shows no address any more once the last one is deleted', async () => {
    await shop.login();
    const result = openBook();
    await waitFor(() => expect(result.current.book.addressList).toHaveLength(2));
    expect(result.current.item.isDefault).toBe(true);
    for (const left of [1, 0]) {
      await act(() => result.current.item.deleteAddress());
      await waitFor(() => expect(result.current.book.addressList).toHaveLength(left));
    }
    expect(result.current.book).toMatchObject({ defaultAddressID: undefined, isAddressLoading: false });
  });

  // The two calls fail differently: `deleteAddress` rejects, so its caller has to handle that,
  // while `selectAddress` has to settle without throwing. Either way both loading flags must fall
  // back to false, or the buttons would stay busy.
  it('stays as it is while the shop cannot be read, and after a refusal', async () => {
    await shop.login();
    const result = openBook();
    await waitFor(() => expect(result.current.book.addressList).toHaveLength(2));
    // The fault comes only after the book has loaded, since the first read would run into it too.
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    await act(() => expect(result.current.item.deleteAddress()).rejects.toThrow());
    await act(() => result.current.book.selectAddress({ id: customer()?.addresses[1]?.id }));
    expect(result.current.book.addressList).toHaveLength(2);
    expect(result.current.item.addressDeleteLoading).toBe(false);
    expect(result.current.book).toMatchObject({ addressSelectLoading: false, isAddressLoading: false });
    expect(logged).toHaveBeenCalled();
  });

  // The second login happens without a logout in between. The list must become the empty one of
  // the new customer, and not go on showing the two addresses of the first.
  it('belongs to the customer who is logged in', async () => {
    await shop.login();
    const result = openBook();
    await waitFor(() => expect(result.current.book.addressList).toHaveLength(2));
    await act(() => shop.login('kabir@halvorn.example', 'first-fitting'));
    await waitFor(() => expect(result.current.book.addressList).toEqual([]));
  });

  // An unknown id ends `selectAddress` before it calls an action, which is why nothing may have
  // been dispatched.
  it('ignores the choice of an address that it does not hold', async () => {
    await shop.login();
    const result = openBook();
    await waitFor(() => expect(result.current.book.addressList).toHaveLength(2));
    await act(() => result.current.book.selectAddress({ id: 'unknown' }));
    expect(shop.dispatched).toEqual([]);
  });
});

describe('the address form', () => {
  // Country and province stay empty here, so each test adds the pair that it is about.
  const typed = {
    ...emptyMailingAddress,
    email: 'arjun@halvorn.example',
    firstName: 'Arjun',
    lastName: 'Mehta',
    address1: '8 Orchard Road',
    city: 'Singapore',
    phone: '+6560000001',
    zip: '238823',
  };
  const openForm = (address?: object) =>
    renderHookOnPage(() => useAddAddress({ onAction: useAction(), address })).result;

  // Goes from IN with MH to SG, which has no provinces, so the province must fall back to an empty
  // text. The first save then meets a single 503: one message appears and the typed address stays
  // in the form. The two saves after it start together and may add only one address, the third in
  // the book.
  it('lets go of a province that the new country does not have, and saves once for two presses', async () => {
    await shop.login();
    const form = openForm();
    expect(form.current).toMatchObject({ firstName: 'Arjun', country: '', statesList: [] });
    act(() => form.current.updateFormData({ ...typed, country: 'IN', province: 'MH' }));
    expect(form.current.province).toBe('MH');
    act(() => form.current.updateForm('country', 'SG'));
    expect(form.current).toMatchObject({ province: '', statesList: [] });

    // Reads `form.current` at the time of the call, so each save sends what the form holds at that
    // moment.
    const save = () => form.current.addNewAddress(form.current.formData);
    shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
    await act(save);
    expect(shop.messages()).toEqual(['Something went wrong']);
    expect(form.current).toMatchObject({ address1: '8 Orchard Road', isAddAddressLoading: false });
    await act(() => Promise.all([save(), save()]));
    expect(customer()?.addresses).toMatchObject([{}, {}, { countryCode: 'SG', provinceCode: '' }]);
  });

  // The book gives country and province as names, while the form must show IN and MH. Only
  // `address2` is changed; the company, which the test never touches, must survive the update.
  // Saving with `isDefault` also has to make this address the default one.
  it('holds a saved address by its codes, and keeps what it has no field for', async () => {
    await shop.login();
    const { data } = await shop.client().customerAddressList(shop.user());
    const address = data.data?.customer?.addresses.edges[1]?.node;
    const form = openForm(address);
    const { email, country, province, isEditAddress } = form.current;
    expect([email, country, province, isEditAddress]).toEqual([typed.email, 'IN', 'MH', true]);
    act(() => form.current.updateForm('address2', 'Second floor'));
    await act(() => form.current.addNewAddress(form.current.formData, { isDefault: true }));
    expect(customer()?.addresses[1]).toMatchObject({
      company: 'Mehta & Rao Architects',
      address2: 'Second floor',
      provinceCode: 'MH',
    });
    expect(customer()?.defaultAddressId).toBe(address?.id);
  });

  it('names everything that is missing in one message', async () => {
    const onAction = jest.fn();
    // Gives true for a valid address, and otherwise the lines of the one message that was shown.
    // The separator is a space and a line break, so both are needed to split it.
    const check = async (address: object) => {
      const isValid = await validateMailingAddress({ address, onAction });
      return isValid || onAction.mock.lastCall[0].params.title.split(' \n');
    };
    expect(await check(emptyMailingAddress)).toEqual([
      'Enter an Email',
      'Enter an address',
      'Enter a City',
      'Select a country',
      'Enter a first name',
      'Enter a last name',
      'Please enter a valid mobile number',
      'Enter a PIN code',
    ]);
    // The same address fails without a province in IN and passes in SG, so the demand follows the
    // country.
    expect(await check({ ...typed, country: 'IN' })).toEqual(['Select a Province']);
    expect(await check({ ...typed, country: 'SG' })).toBe(true);
  });
});

// The empty email and `formatted` are left out, and `countryCodeV2` arrives as `countryCode`.
test('a cart gets an address with its codes, and nothing that it does not know', () => {
  const codes = { countryCodeV2: 'IN', provinceCode: 'MH' } as const;
  const address = addressNodeToInput({ id: '1', email: '', city: 'Pune', ...codes, formatted: ['Pune'] });
  expect(address).toEqual({ id: '1', city: 'Pune', countryCode: 'IN', provinceCode: 'MH' });
});
