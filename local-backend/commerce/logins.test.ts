import { encode } from 'js-base64';
import { type Backend, startBackend } from '../http';
import { readPass } from '../shopify/customers/multipass';
import { createShopify } from '../shopify/service';
import { createCommerce } from './service';

let backend: Backend;
const { shop, shopify } = createShopify();

beforeAll(async () => {
  backend = await startBackend({ commerce: createCommerce(shop), shopify });
});
afterAll(() => backend.close());

const tokenOf = (claims: object) => `e30.${encode(JSON.stringify(claims), true)}.`;

async function logIn(phone: string, details: object = {}) {
  const response = await fetch(`${backend.url}/commerce/v2/project/9001/otp-login`, {
    method: 'POST',
    body: JSON.stringify({
      firebase_token: tokenOf({ phone_number: phone }),
      provider: 'firebase',
      ...details,
    }),
  });
  return response.json();
}

const emailIn = (token: string) => readPass(token)?.email;

test.each<[string, string, string | undefined]>([
  ['+919000000001', 'phone-and-email-exist-in-single-profile', 'arjun@halvorn.example'],
  ['+919000000004', 'phone-exist-in-profile-email-not-exist', undefined],
  ['+919000000005', 'phone-exists-in-addresses-email-in-profile', 'meera@halvorn.example'],
  ['+919000000006', 'phone-exists-in-multiple-addresses-not-in-profile', undefined],
  ['+919000000007', 'phone-not-exist-email-auto-created', 'till-guest@halvorn.example'],
  ['+919000000099', 'phone-not-exist', undefined],
])('who comes with %s: %s', async (phone, status, email) => {
  const { response } = await logIn(phone);
  expect(response.status).toBe(status);
  expect(emailIn(response.multipassToken ?? '')).toBe(email);
});

test('a number is linked to its owner’s address, never to somebody else’s account', async () => {
  const names = { first_name: 'Nisha', last_name: 'Rao' };
  expect(await logIn('+919000000004', { ...names, email: 'arjun@halvorn.example' })).toMatchObject({
    status: false,
    error: expect.any(String),
  });
  for (const [phone, email] of [
    ['+919000000004', 'nisha@halvorn.example'],
    ['+919000000006', 'dev@halvorn.example'],
  ] as const) {
    const { response } = await logIn(phone, { ...names, email });
    expect(emailIn(response.multipassToken)).toBe(email);
    expect(shop.customers.filter((customer) => customer.phone === phone)).toHaveLength(1);
  }
});
