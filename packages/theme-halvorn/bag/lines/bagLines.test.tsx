import { registerTable, renderPage } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import { webPage } from '@plovista/platform/testing/webView';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { manageShopifyCartMutation } from '@plovista/shopify/data/cart/change/changeInTurn';
import { getCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { readCart } from '@plovista/shopify/data/cart/stored/syncCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { saveBag } from '../../../../local-backend/shopify/customers/savedBag';
import { oneOfEach } from '../../../../local-backend/shopify/data/savedBag';
import { setSizoraResponse } from '../../cache';
import { KeptSheets } from '../../customiser/KeptSheet';
import { setSettings } from '../../settings';
import { bagBlocks } from '../bagBlocks';

jest.mock('../../stores/delivery/getCartProductsTat', () => ({
  findTat: () => undefined,
  getCartProductsTat: () => new Promise(() => {}),
}));

const shop = openShop(cartActions);
const openProduct = jest.fn();

beforeEach(() => {
  registerTable(bagBlocks);
  setSettings({});
  setSizoraResponse(null);
  openProduct.mockClear();
});

const openBag = () =>
  renderPage([{ name: 'shopify/cart-line-items' }], {
    pageId: 'cartPageCheckout',
    blockData: getCart(),
    actions: { ...cartActions, OPEN_PRODUCT: openProduct },
    wrapper: KeptSheets,
  });

/** The bag of the customer who has something of each kind in it. */
async function openFullBag() {
  await shop.login('vikram@halvorn.example', 'one-of-each');
  const owner = shop.records.customers.find(({ email }) => email === 'vikram@halvorn.example');
  if (owner) saveBag(shop.records, owner, oneOfEach(new Date()));
  const answer = await readCart(owner?.metafields['custom.cart_id'] ?? '');
  if (!answer?.cart) throw new Error('The bag is gone');
  saveCart(answer.cart);
  return openBag();
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const lineOf = (title: string) =>
  getCart()?.lines.nodes.find(({ merchandise }) => merchandise.product.title === title);
const attributesOf = (title: string) =>
  Object.fromEntries((lineOf(title)?.attributes ?? []).map(({ key, value }) => [key, value]));

const shirt = 'Sage Irish Linen Shirt';
const say = (data: unknown) =>
  webPage.say({ plovistaAction: { action: 'ADD_TO_CART', params: { data } } }, shop.backend.url);
const design = { attributes: [{ attributeName: 'Collar', values: ['a.jpg?imageTitle=Mandarin'] }] };
const designed = [{ name: 'properties[_customized_attributes]', value: JSON.stringify(design) }];

test('a shirt that is designed anew keeps its size, its fit and its quantity', async () => {
  await openFullBag();
  press(`VIEW CUSTOMISATIONS ${shirt}`);
  expect(screen.getByText('Spread')).toBeVisible();
  press('EDIT CUSTOMISATIONS');
  const { uri } = webPage.props.source as { uri: string };
  expect(uri).toMatch(/view=picarioview&accessToken=.*&web_itemid=.*&ck=.*&editCustomisations=true$/);
  say(designed);
  expect(await screen.findByText('Customisations updated successfully')).toBeVisible();
  expect(lineOf(shirt)?.quantity).toBe(2);
  expect(attributesOf(shirt)).toMatchObject({
    _customized_attributes: designed[0]?.value,
    '_Shirt Size?': 'm',
    type: 'custom',
  });
  await waitFor(() => expect(screen.getByRole('button', { name: 'EDIT CUSTOMISATIONS' })).not.toBeBusy());
  press('VIEW BAG');
  expect(screen.queryByText('Customisations')).toBeNull();
});

test('what has sold out says so, costs nothing, and can be taken out', async () => {
  await shop.fillBag('silk-knit-tie', 'sky-blue-everyday-oxford-shirt');
  shop.variantOf('silk-knit-tie').stock = 0;
  await shop.client().cartById(getCart()?.id ?? '');
  openBag();
  expect(screen.getAllByText('Out of Stock')).toHaveLength(1);
  expect(screen.queryByText('Free gift')).toBeNull();
  expect(screen.getAllByText(/QTY/)).toHaveLength(1);
  press('Remove Silk Knit Tie');
  await waitFor(() => expect(getCart()?.lines.nodes).toHaveLength(1));
});

test('what the shop has again comes back by one tap or a new design, and till then nothing is told as done', async () => {
  const [handle, title] = ['white-oxford-button-down-shirt', 'White Oxford Button-Down Shirt'];
  const restock = async () => {
    shop.variantOf(handle).stock = 5;
    await shop.client().cartById(getCart()?.id ?? '');
  };
  await shop.fillBag(handle);
  await shop.sellOut(handle);
  const first = openBag();
  expect(screen.queryByRole('button', { name: /^ADD AGAIN/ })).toBeNull();
  press(`ADD CUSTOMISATIONS ${title}`);
  const designAnew = () => {
    // The one in the sheet, above the line's own.
    const button = screen.getAllByRole('button', { name: /^(ADD|EDIT) CUSTOMISATIONS$/ }).at(-1);
    if (button) fireEvent.press(button);
    say(designed);
  };
  designAnew();
  await waitFor(() => expect(shop.messages()).toEqual([`${title} is sold out.`]));
  expect(screen.queryByText('Customisations updated successfully')).toBeNull();
  await act(restock);
  designAnew();
  await screen.findByText('Customisations updated successfully');
  expect(lineOf(title)?.quantity).toBe(1);

  // It sells out and comes back before the phone reads the bag again.
  for (const { lines } of shop.records.carts.values()) for (const line of lines) line.quantity = 0;
  designAnew();
  await waitFor(() => expect(shop.messages()).toContain('Something went wrong'));
  first.unmount();

  await shop.sellOut(handle);
  await act(restock);
  openBag();
  press(`ADD AGAIN ${title}`);
  await waitFor(() => expect(lineOf(title)?.quantity).toBe(1));
});

test('a garment that is designed in the bag keeps its measures, and loses what the page has emptied', async () => {
  const title = 'White Oxford Button-Down Shirt';
  const own = { customSize: 'Height 182 cm', _referrerName: 'shirts', note: 'Gift', '_Shirt Size?': 'l' };
  const attributes = Object.entries(own).map(([key, value]) => ({ key, value }));
  const { id: variantId } = shop.variantOf('white-oxford-button-down-shirt');
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, attributes }] });
  openBag();
  press(`ADD CUSTOMISATIONS ${title}`);
  // The one in the sheet, above the line's own.
  const [, add] = screen.getAllByRole('button', { name: 'ADD CUSTOMISATIONS' });
  if (add) fireEvent.press(add);
  say([...designed, { name: 'properties[note]', value: '' }]);
  await screen.findByText('Customisations updated successfully');
  const { note, ...kept } = own;
  const design = { _customized_attributes: designed[0]?.value };
  expect(attributesOf(title)).toMatchObject({ ...kept, ...design, type: 'custom' });
  expect(attributesOf(title)).not.toHaveProperty('note', note);
});

test('a page that tells no design changes nothing, nor does one of somebody else', async () => {
  await openFullBag();
  press(`VIEW CUSTOMISATIONS ${shirt}`);
  press('EDIT CUSTOMISATIONS');
  shop.dispatched.length = 0;
  webPage.visit('https://elsewhere.example/');
  webPage.say(
    { plovistaAction: { action: 'ADD_TO_CART', params: { data: designed } } },
    'https://elsewhere.example/',
  );
  webPage.visit(shop.backend.url);
  await act(async () => say(undefined));
  expect(screen.queryByLabelText('Customiser')).toBeNull();
  expect(shop.dispatched).toEqual([]);
});

test('gift card and visit show their details, and lead to where these are changed', async () => {
  await openFullBag();
  press('VIEW DETAILS Gift Card');
  expect(screen.getByText('Nikhil')).toBeVisible();
  expect(screen.getByText(/^\d\d-\d\d-\d{4}$/)).toBeVisible();
  press('EDIT DETAILS');
  expect(openProduct.mock.calls[0]?.[0].params.extraParams.cartProduct.id).toBe(lineOf('Gift Card')?.id);
  press('VIEW APPOINTMENT DETAILS Home Visit');
  expect(screen.getByText('11:00 AM - 1:00 PM')).toBeVisible();
});

test('what is sold out in the shopper’s size leaves the bag; other colours do not matter', async () => {
  const chinos = shop.records.products.find(({ handle }) => handle === 'garment-dyed-casual-chinos');
  const variantOf = (title: string) => chinos?.variants.find((variant) => variant.title === title);
  const [own, other] = [variantOf('Khaki / 34'), variantOf('Navy / 34')];
  if (!own || !other) throw new Error('The chinos have changed');
  [own.stock, other.stock] = [5, 0];
  setSizoraResponse({
    fitProfiles: [
      {
        categoryName: 'casual chinos',
        designType: 'HEMMING',
        type: 'STANDARD',
        sizora: { stdSize: { value: '34' } },
      },
    ],
  });
  await shop.fillBag('garment-dyed-casual-chinos', 'silk-knit-tie');
  const first = openBag();
  expect(shop.dispatched).toEqual([]);
  first.unmount();

  own.stock = 0;
  await shop.fillBag('linen-pocket-square');
  openBag();
  await waitFor(() => expect(lineOf('Garment-Dyed Casual Chinos')).toBeUndefined());
  expect(getCart()?.lines.nodes).toHaveLength(2);
});

test('a membership from the web store becomes the app’s own', async () => {
  const productOf = (handle: string) => shop.records.products.find((product) => product.handle === handle);
  const web = productOf('the-outfit-membership-web');
  const own = productOf('the-outfit-membership')?.variants[0]?.id;
  setSettings({ web_membership_id: web?.id, membership_product_variant: own });
  await shop.fillBag('the-outfit-membership-web');
  openBag();
  await waitFor(() => expect(getCart()?.lines.nodes[0]?.merchandise.id).toBe(own));
  expect(await screen.findByText('The Outfit Membership')).toBeVisible();
});

test('the bag and its lines say which limits they have reached', async () => {
  await shop.fillBag('silk-knit-tie');
  addFilter('cart-limit-validate-messages', 'limits', (_, { currentCart }) => [
    { messageId: 'bag', errorMessage: `${currentCart.lineItems.edges.length} is all` },
  ]);
  addFilter('cart-limit-line-item-validate-messages', 'limits', (_, { lineItem }) => [
    { messageId: 'line', errorMessage: `No more of ${lineItem.node.title}` },
  ]);
  openBag();
  expect(screen.getByText('1 is all')).toBeVisible();
  expect(screen.getByText('No more of Silk Knit Tie')).toBeVisible();
});
