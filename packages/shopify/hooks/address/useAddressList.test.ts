/*
 * Tests the list of addresses and the actions that change it, drawn together on one page against a
 * test shop. Opening waits until the first query has ended and returns a function that reads the
 * latest drawing, so values are current after each change.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { act, waitFor } from '@testing-library/react-native';
import { openShop } from '../../testing/openShop';
import { useAddressActions } from './useAddressActions';
import { useAddressList } from './useAddressList';

const shop = openShop();
jest.spyOn(console, 'error').mockImplementation();

async function open() {
  const { result } = renderHookOnPage(() => ({ ...useAddressList(), ...useAddressActions() }));
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  return () => result.current;
}

it('shows the address book, and follows its changes', async () => {
  await shop.login();
  const book = await open();
  const [first, second] = book().addressList;
  expect([first?.city, second?.company, book().defaultAddressId]).toEqual([
    'Mumbai',
    'Mehta & Rao Architects',
    first?.id,
  ]);
  // The second address becomes the default before the first, which was the default until then, is
  // deleted. The refetch then brings the list that is checked below.
  await act(async () => {
    expect(await book().setDefaultAddress(second?.id ?? '')).toBe(true);
    expect(await book().deleteAddress(first?.id ?? '')).toBe(true);
    await book().refetch();
  });
  expect(book()).toMatchObject({ addressList: [{ id: second?.id }], defaultAddressId: second?.id });
  expect(shop.messages()).toEqual([]);
});

it('says why a change was not made', async () => {
  await shop.login();
  const book = await open();
  const refusal = { customerAddressDelete: { customerUserErrors: [{ message: 'Not today.' }] } };
  // The request itself succeeds with status 200 and the refusal is inside the answer. It applies
  // once, so the next change meets only the 503.
  shop.backend.faults.push({ match: 'graphql', status: 200, body: { data: refusal }, times: 1 });
  expect(await book().deleteAddress(book().addressList[1]?.id ?? '')).toBe(false);
  shop.backend.faults.push({ match: 'graphql', status: 503 });
  expect(await book().setDefaultAddress(book().addressList[1]?.id ?? '')).toBe(false);
  expect(shop.messages()).toEqual(['Not today.', 'Something went wrong']);
});

it('is empty for a guest', async () => {
  const book = await open();
  expect(book()).toMatchObject({ isError: false, addressList: [], defaultAddressId: undefined });
});
