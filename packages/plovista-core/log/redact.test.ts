import { redact } from './redact';

test('masks secrets at any depth and leaves the rest and the original alone', () => {
  const user: Record<string, unknown> = { email: 'a@b.c', accessToken: 'tok', defaultAddress: { zip: '1' } };
  const action = {
    action: 'LOGIN',
    params: {
      password: 'pw',
      otp: '123456',
      otpId: 'id-1',
      pincode: '560001',
      list: [{ api_secret: 's' }],
      user,
    },
  };
  expect(redact(action)).toEqual({
    action: 'LOGIN',
    params: {
      password: '***',
      otp: '***',
      otpId: '***',
      pincode: '560001',
      list: [{ api_secret: '***' }],
      user: { email: 'a@b.c', accessToken: '***', defaultAddress: { zip: '1' } },
    },
  });
  expect(user.accessToken).toBe('tok');
});

test.each([
  ['https://x.example/cart?id=3&token=abc#a', 'https://x.example/cart?id=3&token=***#a'],
  ['/shopify/account/reset/77/s3cret?x=1', '/shopify/account/reset/77/***?x=***'],
  ['https://x.example/account/login/multipass/abcdef', 'https://x.example/account/login/multipass/***'],
  [
    'https://x.example/gift_cards/7/c0de?utm_source=mail',
    'https://x.example/gift_cards/7/***?utm_source=mail',
  ],
  ['https://x.example/checkouts/cn/t0ken?email=a@b.c', 'https://x.example/checkouts/cn/***?email=***'],
  ['https://x.example/1/orders/0123456789abcdef/pay', 'https://x.example/1/orders/***/pay'],
  ['{"email":"a@b.c","password":"p\\"w"}', '{"email":"a@b.c","password":"***"}'],
  ['a plain text with key=value', 'a plain text with key=value'],
])('text %s', (text, expected) => expect(redact(text)).toBe(expected));

test('a link can be made of nothing but question marks, and holds nothing up', () => {
  const start = Date.now();
  const link = `halvorn-com://${'?'.repeat(200_000)}`;
  expect(redact(`${link}token=abc`)).toBe(`${link}token=***`);
  expect(Date.now() - start).toBeLessThan(1000);
});

test('survives a record that holds itself, and keeps an error readable', () => {
  const loop: Record<string, unknown> = { name: 'x' };
  loop.self = loop;
  const copied = redact(loop);
  expect(copied.self).toBe(copied);
  expect(redact(new Error('GET /a?token=1 failed'))).toMatchObject({ message: 'GET /a?token=*** failed' });
});
