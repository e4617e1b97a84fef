import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { clearCart, getCart } from '@plovista/shopify/data/cart/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { joinLines } from './joinLines';

const shop = openShop(cartActions);

test('joined bags keep all that the shop still sells, and the note', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const saved = await shop.fillBag('full-grain-leather-belt');
  clearCart();
  await shop.fillBag('silk-knit-tie', 'white-oxford-button-down-shirt');
  await shop.run({ action: 'MANAGE_CART', params: { cartNoteToUpdate: 'Ring twice' } });
  const { variant } = shop.records;
  const gone = shop.variantOf('silk-knit-tie').id;
  shop.records.variant = (id) => (id === gone ? undefined : variant(id));
  const { lines, note } = await joinLines(saved, getCart());
  expect(lines.nodes.map(({ merchandise }) => merchandise.product.handle)).toEqual([
    'full-grain-leather-belt',
    'white-oxford-button-down-shirt',
  ]);
  expect(note).toBe('Ring twice');
});
