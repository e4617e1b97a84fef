/*
 * Takes one cart through its life in a demo shop: created, filled, changed in several ways, read
 * back whole and emptied. The ids from the first answers go into the later calls, so the steps
 * only work in this order.
 */
import { onEvent } from '@plovista/core/hooks/events';
import { openShop } from '../../testing/openShop';

const shop = openShop();
const { client, login } = shop;

/** The cart that a change answers; the change must not be refused. */
function cartOf({ data }: { data: { data?: object | null } }) {
  // A change answers one field under its own name, so the first value is the payload whichever
  // change was made.
  const [payload] = Object.values(data.data ?? {}) as { cart: unknown }[];
  expect(payload).toMatchObject({ userErrors: [] });
  return payload?.cart;
}

it('changes a cart step by step, and reads it back', async () => {
  const merchandiseId = shop.records.products[0]?.variants[0]?.id;
  const { data } = await client().cartCreate({ attributes: [{ key: 'source', value: 'app' }] });
  const cartId = data.data?.cartCreate?.cart?.id ?? '';

  const lines = [{ merchandiseId, quantity: 1 }];
  const added = await client().cartLinesAdd({ cartId, lines });
  const lineId = added.data.data?.cartLinesAdd?.cart?.lines.edges[0]?.node.id ?? '';
  // The awaits in the list run one after another, so no two changes of the cart overlap.
  const answers = [
    await client().cartLinesUpdate({ cartId, lines: [{ id: lineId, quantity: 3 }] }),
    await client().cartSetAttributes({ cartId, attributes: [{ key: 'gift', value: 'yes' }] }),
    await client().cartDiscountCodesUpdate({ cartId, discountCodes: ['WELCOME10'] }),
    await client().cartNoteUpdate({ cartId, note: 'No "starch"' }),
    await client().cartBuyerIdentityUpdate({ cartId, customerAccessToken: await login() }),
  ];
  for (const answer of answers) expect(cartOf(answer)).toMatchObject({ id: cartId });

  const heard = jest.fn();
  onEvent('shopify-cart-response', heard);
  const read = await client().cartById(cartId);
  // Each change replaces what was there: the quantity is 3, not 1 + 3, and `source` from the
  // creation has given way to `gift`.
  expect(read.data?.cart).toMatchObject({
    note: 'No "starch"',
    attributes: [{ key: 'gift', value: 'yes' }],
    discountCodes: [{ code: 'WELCOME10', applicable: true }],
    buyerIdentity: { email: 'arjun@halvorn.example' },
    lines: { nodes: [{ id: lineId, quantity: 3 }] },
  });
  expect(heard).toHaveBeenLastCalledWith({ cart: read.data });

  expect(cartOf(await client().cartDiscountCodesUpdate({ cartId }))).toMatchObject({ discountCodes: [] });
  expect(cartOf(await client().cartLinesRemove({ cartId, lineIds: [lineId] }))).toMatchObject({
    lines: { edges: [] },
  });
  // No stored cart has this id, so null comes through as it is and no replacement is made.
  await expect(client().cartById('gid://shopify/Cart/gone')).resolves.toEqual({ data: { cart: null } });
  expect(heard).toHaveBeenLastCalledWith({ cart: { cart: null } });
});
