/*
 * Sends long random runs of cart changes to a mock shop that is slow, loses requests or serves
 * them twice, and checks the bag whenever a round has settled. The first test compares the phone's
 * lines with the shop's. The second keeps its own record of what each result promised and compares
 * the bag with that. In both, `isCalm` turns the faults off for the last change of a round, so
 * that its answer can be relied on.
 */
import { appStorageRestored } from '@plovista/core/state/appStorage';
import { createRandom, turns } from '../../../testing/chance';
import { directShop } from '../../../testing/directShop';
import type { ShopifyCartLine } from '../../client/documents/types';
import { registerShopifyDataSource } from '../../ShopifyDataSource';
import { clearCart, getCart } from '../stored/storedCart';
import { syncCartById } from '../stored/syncCart';
import { manageShopifyCartMutation } from './changeInTurn';
import type { StoredCartChange } from './changeRecord';
import { cartDiscountCodesUpdate, cartGiftCardCodesUpdate } from './directMutations';

// Thousands of bags would fill the memory of the mock.
jest.mock('@plovista/platform/storage', () => ({ storage: { get: async () => null, set: async () => {} } }));

beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
  jest.spyOn(console, 'error').mockImplementation();
});

test('after thousands of changes with slow, lost and refused answers, phone and shop agree on the bag', async () => {
  // The fixed seed gives the same series of draws in every run, which helps to repeat a failure.
  const random = createRandom(20250117);
  let isCalm = false;
  const { shop, requests } = directShop(async (_operation, serve) => {
    if (isCalm) return serve();
    // A fate below 3 makes both waits up to 400 turns long instead of 20. With 9 the shop never
    // hears of the request. With 8 it has made the change, but the phone is told of a failure.
    const fate = random.upTo(10);
    await turns(random.upTo(fate < 3 ? 400 : 20));
    if (fate === 9) throw new Error('The request was lost');
    const answered = await serve();
    await turns(random.upTo(fate < 3 ? 400 : 20));
    if (fate === 8) throw new Error('The answer was lost');
    return answered;
  });

  const variants = shop.products.slice(0, 6).flatMap((product) => product.variants.slice(0, 1));
  variants.forEach((variant, index) => {
    // The first variant has plenty for the closing change of every round. The others run short,
    // and the last is sold out from the start, so refusals for stock occur as well.
    variant.stock = [1000, 10, 10, 10, 3, 0][index] ?? 0;
  });
  const inStock = variants[0]?.id ?? '';

  const lines = () => getCart()?.lines.nodes ?? [];
  // An empty bag has no line to pick, so an id that fits none is sent instead.
  const someLine = () => random.pick(lines())?.id ?? 'gone';
  const add = () => ({ variantId: random.pick(variants).id, quantity: 1 + random.upTo(3) });
  // Functions, so that each change picks its line from the bag as it is when the change is sent.
  const queued: (() => StoredCartChange)[] = [
    () => ({ lineItemsToAdd: [add()] }),
    () => ({ lineItemsToAdd: [add(), { ...add(), variantId: 'gid://shopify/ProductVariant/0' }] }),
    () => ({ lineItemsToUpdate: [{ id: someLine(), quantity: random.upTo(4) }] }),
    () => ({ lineItemsToRemove: [someLine()] }),
    () => ({ lineItemsToAdd: [add()], lineItemsToRemove: [someLine()], cartNoteToUpdate: 'Mixed' }),
    () => ({ cartCustomAttributes: [{ key: `${random.upTo(9)}`, value: 'x' }] }),
  ];
  const beside = [
    () => syncCartById(getCart()?.id),
    () => cartGiftCardCodesUpdate([random.pick(['HVRN-GIFT-1000', 'HVRN-GIFT-5000', 'unknown'])]),
    () => cartDiscountCodesUpdate({ discountCode: 'WELCOME10' }),
  ];
  const rare = [() => shop.carts.clear(), clearCart];

  const bagOnPhone = () => lines().map(({ id, merchandise, quantity }) => [id, merchandise.id, quantity]);
  // Gives undefined if the shop doesn't know the stored cart, which then can't pass for an equal
  // bag. Ids, quantities and the order of lines all count.
  const bagInShop = () =>
    shop.carts.get(getCart()?.id ?? '')?.lines.map(({ id, variant, quantity }) => [id, variant.id, quantity]);

  for (let round = 0; round < 70; round++) {
    const pending: Promise<unknown>[] = [];
    const sendBeside = () =>
      pending.push(
        random
          .pick(beside)()
          .catch(() => {}),
      );
    for (let change = 0; change < 30; change++) {
      // Of 2100 changes in all, 70% go through the queue. Of the other 30%, 95% go beside it and
      // 5% are rare events: 1.5% of the whole, or about 31 times that the shop loses its carts or
      // the phone its bag.
      if (random.chance(0.7)) pending.push(manageShopifyCartMutation(random.pick(queued)()));
      else if (random.chance(0.95)) sendBeside();
      else random.pick(rare)();
      await turns(random.upTo(300));
    }
    // One answered change, while what was sent beside the queue is still under way.
    sendBeside();
    await turns(50);
    // Each request looks at `isCalm` when it starts, so those already under way keep their delays
    // and losses. Their late answers meet the closing change.
    isCalm = true;
    const last = await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: inStock, quantity: 1 }] });
    // Comparing earlier would miss the answers that come after the closing change and could still
    // spoil the bag.
    await Promise.all(pending);
    isCalm = false;

    expect(last?.cart?.id).toBe(getCart()?.id);
    expect(bagOnPhone()).not.toEqual([]);
    expect(bagOnPhone()).toEqual(bagInShop());
    // Forgets the recorded calls but leaves `console.error` silenced. With the requests emptied
    // too, memory doesn't grow from round to round.
    jest.clearAllMocks();
    requests.length = 0;
    await new Promise((resolve) => setTimeout(resolve, 0));
  }
});

test('what was said to be done stays done, though the shop forgets carts and requests arrive twice', async () => {
  const random = createRandom(20261224);
  let isCalm = false;
  const { shop, requests, variantOf } = directShop(async (_operation, serve) => {
    await turns(random.upTo(200));
    if (!isCalm && random.chance(0.03)) shop.carts.clear();
    // The shop carries out the request twice and the first answer is dropped, so a change that
    // isn't guarded against repeats would count double.
    if (!isCalm && random.chance(0.2)) await serve();
    const answered = await serve();
    await turns(random.upTo(200));
    return answered;
  });
  // The bag stored by the first test belongs to another shop.
  clearCart();
  const variant = variantOf('silk-knit-tie');
  variant.stock = 1_000_000;

  // Every added piece carries a mark of its own. Lines of the same variant stay apart when their
  // attributes differ, so each piece can be followed by its mark.
  const markOf = ({ attributes }: ShopifyCartLine) => attributes[0]?.value ?? '';
  const marks = () => getCart()?.lines.nodes.map(markOf) ?? [];
  /** What the shopper has been told: the pieces that are in the bag, those that are out, and the note. */
  const told = { in: new Set<string>(), out: new Set<string>(), note: '' };
  let made = 0;
  const add = async () => {
    made += 1;
    const mark = String(made);
    const line = { variantId: variant.id, quantity: 1, attributes: [{ key: 'mark', value: mark }] };
    const result = await manageShopifyCartMutation({ lineItemsToAdd: [line] });
    // A failed addition is recorded nowhere, as the piece may or may not be in the bag.
    if (!result?.errors && !result?.userErrors?.length) told.in.add(mark);
  };
  const remove = async () => {
    const line = random.pick(getCart()?.lines.nodes ?? []);
    if (!line) return;
    const result = await manageShopifyCartMutation({ lineItemsToRemove: [line.id] });
    // Once a removal was tried, the piece is no longer promised to be in. It counts as out only if
    // the result has no errors.
    told.in.delete(markOf(line));
    if (!result?.errors && !result?.userErrors?.length) told.out.add(markOf(line));
    // Who empties the bag gives up its note, too.
    if (!getCart()) told.note = '';
  };
  const write = async () => {
    made += 1;
    const note = `Ring ${made} times`;
    const result = await manageShopifyCartMutation({ cartNoteToUpdate: note });
    if (!result?.errors && !result?.userErrors?.length) told.note = note;
  };

  for (let round = 0; round < 20; round++) {
    const pending = [add()];
    for (let change = 0; change < 12; change++) {
      // One in five is a note. Otherwise pieces are removed while more than five are stored, and
      // added below that. Changes under way aren't counted, so the bag can grow past six.
      pending.push((random.chance(0.2) ? write : marks().length > 5 ? remove : add)());
      await turns(random.upTo(300));
    }
    await Promise.all(pending);
    isCalm = true;
    await add();
    isCalm = false;
    expect(marks().filter((mark) => told.out.has(mark))).toEqual([]);
    // Pieces in the bag that were never promised are allowed. Only a promised one that is missing
    // fails, and its mark shows in the message.
    expect([...told.in].filter((mark) => !marks().includes(mark))).toEqual([]);
    expect(getCart()?.note).toBe(told.note);
    requests.length = 0;
    await new Promise((resolve) => setTimeout(resolve, 0));
  }
});
