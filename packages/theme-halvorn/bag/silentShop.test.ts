import { openAccount } from '../../../local-backend/shopify/customers/account';
import { Phone } from './testing/phone';
import { createWorld, pass, plenty } from './testing/world';

const login = { username: 'ada@home.example', password: 'linen-and-tea' };

beforeAll(() => {
  process.env.EXPO_PUBLIC_BACKEND_URL = 'http://shop.example';
  jest.spyOn(console, 'error').mockImplementation();
});

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});

afterAll(() => {
  delete process.env.EXPO_PUBLIC_BACKEND_URL;
  jest.useRealTimers();
});

/** A customer at the shop's phone, with one garment in the bag. */
async function openPhone() {
  const world = createWorld(1);
  const [variant] = world.shop.products.flatMap(({ variants }) => variants);
  if (!variant) throw new Error('The shop sells nothing');
  variant.stock = plenty;
  openAccount(world.shop, { email: login.username, password: login.password, firstName: 'A', lastName: 'B' });
  let latency = 0;
  const phone = new Phone('A', async (...request) => {
    await new Promise((resolve) => setTimeout(resolve, latency));
    return world.send(...request);
  });
  const delay = (milliseconds: number) => {
    latency = milliseconds;
  };
  const start = async () => {
    const started = phone.start();
    await pass(500);
    await started;
  };
  const add = () =>
    phone.app?.run({
      action: 'ADD_TO_CART_V2',
      params: { variant: { node: { id: variant.id } }, quantity: 1 },
    });
  await start();
  void phone.app?.run({ action: 'LOGIN_USER', params: login });
  await pass(5000);
  void add();
  await pass(20_000);
  expect(phone.app?.lines()).toHaveLength(1);
  return { world, phone, start, add, delay };
}

/** What a second tap comes to, at the latest. */
test.each([
  ['who the customer is', 'GetUser', 'opens'],
  ['what he has ordered', 'SoldCarts', 'opens'],
  ['either', 'GetUser SoldCarts', 'opens'],
  ['what is in the bag', 'CurrentCart', 'says why not'],
  ['of a change', 'CartManage', 'says why not'],
  ['whether the bag knows its customer', 'cartBuyerIdentityUpdate', 'opens'],
  ['whether the bag is saved', 'updateCartMetadata', 'opens'],
])('the checkout leads on, or says why not, while the shop never tells %s', async (_, name, outcome) => {
  const { world, phone, start, add } = await openPhone();
  const names = name.split(' ');
  for (const one of names) world.silent.add(one);
  await start();
  phone.app?.goHome();
  await pass(3000);
  phone.app?.openBag();
  if (name === 'CartManage') void add();
  await pass(1000);
  const outcomes: string[] = [];
  for (let tap = 0; tap < 2; tap += 1) {
    const tapped = phone.app?.run({ action: 'START_CHECKOUT' });
    let isOver = false;
    void tapped?.then(() => {
      isOver = true;
    });
    for (let waited = 0; waited < 20_000 && !isOver; waited += 200) await pass(200);
    const word = phone.app?.takeMessage() ? 'says why not' : 'keeps silent';
    outcomes.push(phone.app?.takeCheckout() ? 'opens' : word);
  }
  expect(world.requests).toEqual(expect.arrayContaining(names));
  expect(outcomes).not.toContain('keeps silent');
  expect(outcomes.at(-1)).toBe(outcome);
  phone.end();
  jest.clearAllTimers();
});

test('while the shop never tells what was ordered, the checkout opens also for who tries again later', async () => {
  const { world, phone, start } = await openPhone();
  world.silent.add('SoldCarts');
  await start();
  const opened: boolean[] = [];
  for (let tap = 0; tap < 3; tap += 1) {
    phone.app?.openBag();
    await pass(13_000);
    void phone.app?.run({ action: 'START_CHECKOUT' });
    await pass(13_000);
    opened.push(phone.app?.takeCheckout() !== undefined);
  }
  expect(opened).toEqual([true, true, true]);
  phone.end();
  jest.clearAllTimers();
});

test('right after a start, the checkout opens at the first tap though each answer takes three seconds', async () => {
  const { phone, start, delay } = await openPhone();
  delay(2500);
  await start();
  phone.app?.goHome();
  await pass(3000);
  phone.app?.openBag();
  await pass(1500);
  void phone.app?.run({ action: 'START_CHECKOUT' });
  await pass(12_000);
  expect(phone.app?.takeCheckout()).toBeDefined();
  phone.end();
  jest.clearAllTimers();
});

test('a checkout that still waits for answers says that the line is slow, and opens at a further tap', async () => {
  const { phone, delay } = await openPhone();
  delay(7000);
  phone.app?.openBag();
  await pass(1500);
  const outcomes: unknown[] = [];
  for (let tap = 0; tap < 2; tap += 1) {
    void phone.app?.run({ action: 'START_CHECKOUT' });
    await pass(16_000);
    outcomes.push(phone.app?.takeCheckout() ? 'opens' : phone.app?.takeMessage());
  }
  expect(outcomes).toEqual(['The connection is slow. Please try again', 'opens']);
  phone.end();
  jest.clearAllTimers();
});

test('a garment does not wait for long behind what the app itself notes in the bag', async () => {
  const { world, phone, add } = await openPhone();
  world.silent.add('CartManage');
  const cartCustomAttributes = [{ key: 'visits', value: '2' }];
  void phone.app?.run({ action: 'UPDATE_CART_CUSTOM_ATTRIBUTES', params: { cartCustomAttributes } });
  await pass(1000);
  world.silent.clear();
  void add();
  await pass(18_000);
  expect(phone.app?.lines()).toMatchObject([{ quantity: 2 }]);
  phone.end();
  jest.clearAllTimers();
});
