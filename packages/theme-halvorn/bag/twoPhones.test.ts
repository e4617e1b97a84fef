import { handleAction } from '@plovista/app/actions/handleAction';
import { runActions } from '@plovista/app/testing/actions';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { addBagRule } from '@plovista/shopify/actions/cart/bagRules';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { allChangesMade } from '@plovista/shopify/data/cart/change/cartQueue';
import { getCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { syncCartById } from '@plovista/shopify/data/cart/stored/syncCart';
import { registerShopifyDataSource } from '@plovista/shopify/data/ShopifyDataSource';
import { createRandom, turns } from '@plovista/shopify/testing/chance';
import { directShop } from '@plovista/shopify/testing/directShop';
import { bagActions } from './actions/bagActions';
import { attributeOf } from './rules/lineAttributes';
import { resizeBag } from './rules/resizeBag';

jest.mock('@plovista/platform/storage', () => ({ storage: { get: async () => null, set: async () => {} } }));

/** A pair of chinos as its customer wants it. */
interface Garment {
  name: string;
  hem: string;
  size: string;
  quantity: number;
}

runActions({ ...cartActions, ...bagActions });

test('after random changes by two phones both have the same bag, each garment in its last design, size and number', async () => {
  const random = createRandom(20260117);
  const { shop, requests } = directShop(async (_operation, serve) => {
    await turns(random.upTo(400));
    const answered = await serve();
    await turns(random.upTo(400));
    return answered;
  });
  registerShopifyDataSource();
  await appStorageRestored;
  addBagRule('sizes', { about: 'sizes', rule: resizeBag });
  appStorageApi().setState({ user: { id: '1' }, shopifyCart: null });

  const chinos = shop.products.find(({ handle }) => handle === 'garment-dyed-casual-chinos');
  if (!chinos) throw new Error('The shop sells no chinos');
  for (const variant of chinos.variants) variant.stock = 1000;
  const { id, title, tags, productType } = chinos;
  const product = { node: { id, title, tags: [...tags], productType } };

  const lines = () => getCart()?.lines.nodes ?? [];
  /** What the phone shows. The size stands in the variant and in what the tailors read. */
  const bag = () =>
    lines().map(({ attributes, merchandise, quantity }) => ({
      name: attributeOf(attributes, 'name'),
      hem: attributeOf(attributes, 'hem'),
      size: [merchandise.title.split(' / ')[1], attributeOf(attributes, '_Size?')].join(),
      quantity,
    }));

  let wanted: Garment[] = [];
  const wantedBag = () => wanted.map((garment) => ({ ...garment, size: `${garment.size},${garment.size}` }));
  const run = (action: ActionRecord, pageState: UnknownRecord = {}) =>
    handleAction(action, { pageState, appStorageState: appStorageApi().getState() });
  /** Sends a design as the product's page does. */
  const send = (action: string, { name, hem, size }: Omit<Garment, 'quantity'>, params: object = {}) => {
    const variant = random.pick(
      chinos.variants.filter(({ selectedOptions }) => selectedOptions.some(({ value }) => value === size)),
    );
    const pageState = {
      isSizeSaved: true,
      selectedSize: size,
      productAttributes: { name, hem },
      variant: {
        node: { id: variant.id, title: variant.title, selectedOptions: [...variant.selectedOptions] },
      },
    };
    const onAction = (next: ActionRecord) => run(next, pageState);
    return run({ action, params: { product, onAction, ...params } }, pageState);
  };

  let made = 0;
  const design = () => ({
    hem: random.pick(['Plain', 'Turn-Up', 'Raw']),
    size: random.pick(['30', '32', '36']),
  });
  const add = () => {
    made += 1;
    const garment = { name: String(made), ...design(), quantity: 1 };
    wanted = [...wanted.map((other) => ({ ...other, size: garment.size })), garment];
    return send('HVN_CUSTOM_ADD_TO_CART', garment);
  };
  const change = (lineItemId: string, name: string) => {
    const next = { name, ...design() };
    wanted = wanted.map((garment) => (garment.name === name ? { ...garment, ...next } : garment));
    return send('HVN_CUSTOM_UPDATE_CART', next, { lineItemId });
  };
  const count = (lineItemId: string, name: string) => {
    const quantity = random.upTo(4);
    wanted = wanted
      .map((garment) => (garment.name === name ? { ...garment, quantity } : garment))
      .filter((garment) => garment.quantity > 0);
    return run({ action: 'UPDATE_CART_V2', params: { lineItemId, quantity } });
  };

  // Each phone goes on with the bag as it has last seen it.
  let other = getCart();
  for (let round = 0; round < 60; round++) {
    const pending: Promise<unknown>[] = [];
    for (let step = 0; step < 5; step++) {
      const line = random.pick(lines());
      const name = attributeOf(line?.attributes, 'name');
      const isNew = !line || !name || random.chance(wanted.length < 4 ? 0.5 : 0.1);
      pending.push(isNew ? add() : random.pick([change, count])(line.id, name));
      await turns(100 + random.upTo(600));
    }
    await Promise.all(pending);
    await allChangesMade();
    expect(bag()).toEqual(wantedBag());
    const own = getCart();
    saveCart(other ?? own);
    other = own;
    requests.length = 0;
  }
  await syncCartById(getCart()?.id);
  expect(bag()).toEqual(wantedBag());
});
