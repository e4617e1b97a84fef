/*
 * Takes one address through the two places it can be kept. With a token it is created, changed,
 * made the default and deleted in the shop's address book; without one it is kept on the phone and
 * no request is sent.
 */
import { openShop } from '../../testing/openShop';

const { client, login, takeSent } = openShop();

/**
 * Holds only fields that the API takes, so it also serves as the expected variables, from which
 * the form's extra fields must be gone.
 */
const home = {
  firstName: 'Ira',
  lastName: 'Bose',
  address1: '12 "Linen" Lane',
  address2: 'Kala Ghoda',
  city: 'Mumbai',
  province: 'Maharashtra',
  country: 'India',
  zip: '400001',
  phone: '+919000000009',
};

/** As a form holds it. */
const form = {
  ...home,
  email: 'ira@halvorn.example',
  provinceCode: 'MH',
  countryCodeV2: 'IN',
  formatted: [''],
};

it('keeps a customer’s address book', async () => {
  const accessToken = await login();
  const addressBook = async () => {
    const { data } = await client().customerAddressList({ accessToken });
    return data.data?.customer;
  };
  const entries = async () => (await addressBook())?.addresses.edges.map(({ node }) => node) ?? [];
  const before = await entries();

  const created = await client().customerAddressCreate({ accessToken, address: form });
  expect(created?.data).toMatchObject({ data: { customerAddressCreate: { customerUserErrors: [] } } });
  // The new entry is the one whose id was not in the book before.
  const added = (await entries()).find(({ id }) => before.every((known) => known.id !== id));
  expect(added).toMatchObject({ ...home, countryCodeV2: 'IN' });

  const id = added?.id ?? '';
  // Empties the record of requests, so that the update is the first one taken below.
  takeSent();
  // An emptied `address2` is sent as '', unlike empty fields in `customerUpdate`, so a customer
  // can clear that line.
  await client().customerAddressUpdate({ accessToken, address: { ...form, id, address2: '' } });
  expect(takeSent()[0]?.variables).toEqual({
    customerAccessToken: accessToken,
    id,
    address: { ...home, address2: '' },
  });
  await client().customerDefaultAddressUpdate({ customerAccessToken: accessToken, addressId: id });
  expect((await addressBook())?.defaultAddress?.id).toBe(id);

  await client().customerAddressDelete({ accessToken, id });
  expect(await entries()).toEqual(before);
});

it('keeps one whole address on the phone for a guest', async () => {
  await expect(client().getLocalAddress()).resolves.toEqual({ node: null });
  await expect(client().customerAddressCreate({ address: form })).resolves.toBeUndefined();
  await expect(client().getLocalAddress()).resolves.toEqual({ node: form });
  // Leaving out `address2` shows that the stored address is replaced whole and not merged with the
  // earlier one.
  const { address2: _, ...moved } = { ...form, city: 'Pune' };
  await client().customerAddressUpdate({ accessToken: '', address: moved });
  await expect(client().getLocalAddress()).resolves.toEqual({ node: moved });
  expect(takeSent()).toEqual([]);
});

it('answers for a shopper who has just logged out', async () => {
  // A default parameter does not stand in for null, so the method itself has to cope with it. The
  // request still goes out, and the error is in its answer.
  const { data } = await client().customerAddressList(null);
  expect(data.errors).toHaveLength(1);
});
