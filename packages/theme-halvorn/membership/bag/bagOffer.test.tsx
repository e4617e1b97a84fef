import { registerTable, renderPage } from '@plovista/app/testing/page';
import { shortMessage } from '@plovista/app/ui/shortMessage';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { theme } from '../../../../shop/theme';
import { setSettings } from '../../settings';
import { membershipBlocks } from '../membershipBlocks';

const shop = openShop(cartActions);
const shirt = 'white-oxford-button-down-shirt';
const membership = 'the-outfit-membership';

beforeEach(() => {
  registerTable(membershipBlocks);
  setSettings(theme.settings);
});

const openBag = () =>
  renderPage(
    {
      attributes: { renderType: 'normal' },
      blocks: [
        { name: 'halvorn/error-message' },
        { name: 'halvorn/membership-product' },
        { name: 'halvorn/membership-details-modal' },
      ],
    },
    { pageId: 'cartPageCheckout', blockData: getCart(), actions: cartActions },
  );
const inBag = () => getCart()?.lines.nodes.map(({ merchandise }) => merchandise.product.title);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const offer = () => screen.queryByText('Membership Benefit');

test('a customer reads the programme in a sheet over the bag and joins there; then the offer is gone', async () => {
  await shop.login('kabir@halvorn.example', 'first-fitting');
  await shop.fillBag(shirt);
  openBag();
  // A tenth of 2490.
  await screen.findByText('₹249 discount');
  press('VIEW DETAILS');
  fireEvent.press(await screen.findByText('Free alterations'));
  await screen.findByText(/For a year we let out and take in/);

  // Both buttons of the sheet, before the first one is done.
  for (const button of screen.getAllByRole('button', { name: /^JOIN THE OUTFIT/ })) fireEvent.press(button);
  await screen.findByText('Item successfully added to bag');
  expect(inBag()).toEqual(['White Oxford Button-Down Shirt', 'The Outfit Membership']);
  expect(getCart()?.lines.nodes.map(({ quantity }) => quantity)).toEqual([1, 1]);
  press('CLOSE');
  expect(offer()).toBeNull();
});

test('the offer itself adds the membership; a shop that fails leaves it for another try', async () => {
  await shop.fillBag(shirt, shirt);
  // Nobody saves anything on a gift.
  const { id: variantId } = shop.variantOf('silk-knit-tie');
  const customAttributes = [{ key: 'plovista_free_gift', value: 'Free Gift' }];
  const gift = { variantId, quantity: 1, customAttributes };
  await shop.run({ action: 'MANAGE_CART', params: { lineItemsToAdd: [gift] } });
  openBag();
  await screen.findByText('₹498 discount');
  shop.backend.faults.push({ match: 'graphql', status: 500, times: 3 });
  press('ADD MEMBERSHIP @ ₹990/YR');
  await waitFor(() => expect(screen.getByRole('button', { name: /^ADD MEMBERSHIP/ })).toBeEnabled());
  expect(inBag()).toHaveLength(2);

  shop.backend.faults.length = 0;
  shortMessage.show({ text: 'Something went wrong' });
  press('ADD MEMBERSHIP @ ₹990/YR');
  expect(shortMessage.get()).toBeNull();
  await screen.findByText('Item successfully added to bag');
  press('CLOSE');
  await waitFor(() => expect(offer()).toBeNull());
  expect(inBag()).toHaveLength(3);
});

const nothing = async () => {};
const family = () => shop.login('leela@halvorn.example', 'cousin-of-the-tailor');

test.each([
  ['a guest with a shirt', nothing, [shirt], true],
  ['one with a gift card only', nothing, ['gift-card'], false],
  ['one who has the membership in the bag', nothing, [shirt, membership], false],
  ['a member', () => shop.login(), [shirt], false],
  ['friends and family', family, [shirt], false],
])('whether the membership is offered to %s', async (_, enter, handles, isOffered) => {
  await enter();
  await shop.fillBag(...handles);
  openBag();
  // The shop has told who it is.
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  expect(Boolean(offer())).toBe(isOffered);
});

test('nobody is offered the membership while the shop can’t tell who is a member', async () => {
  await shop.login();
  await shop.fillBag(shirt);
  shop.backend.faults.push({ match: 'graphql', sent: 'metafields(identifiers', status: 500 });
  openBag();
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(offer()).toBeNull();
});

test('of six garments one is free, and the membership is not offered beside that', async () => {
  await shop.fillBag(
    shirt,
    'ice-blue-giza-poplin-dress-shirt',
    'navy-stretch-twill-chinos',
    'white-giza-poplin-dress-shirt',
    'silk-knit-tie',
    'linen-pocket-square',
  );
  openBag();
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  expect(offer()).toBeNull();
});

test('friends and family read why a bag with a membership can’t be paid', async () => {
  await family();
  await shop.fillBag(shirt, membership);
  openBag();
  await screen.findByText(/^Membership Programme is not applicable for you/);
});
