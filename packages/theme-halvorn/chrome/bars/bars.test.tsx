import { renderBlock } from '@plovista/app/testing/page';
import { pages } from '@plovista/core/registries/pages';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Keyboard, Share } from 'react-native';
import * as membership from '../../membership/getProductById';
import { setSettings } from '../../settings';
import { HvnBottomTab } from './HvnBottomTab';
import { HvnStickyHeader } from './HvnStickyHeader';

const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const words = () => screen.getAllByText(/^[A-Z]+/).map(({ props }) => props.children);

test.each([
  [{ isPDP: true, isWishList: true, wishListCount: '3' }, ['SHOP', 'STORES', 'WISHLIST(3)']],
  [{ isWishList: true, wishListCount: 3 }, ['WISHLIST (3)']],
  [{ isWishList: true, wishListCount: 0 }, ['WISHLIST ']],
  [{ wishListCount: 0 }, ['STORES', 'WISHLIST']],
])('the header %o reads', (attributes, expected) => {
  renderBlock(HvnStickyHeader, { attributes });
  expect(words()).toEqual(expected);
});

test('each way of the header is gone once, however often it is pressed', () => {
  const { dispatched } = renderBlock(HvnStickyHeader, { attributes: { isPDP: true, cartCount: 1 } });
  for (const name of ['Back', 'SHOP', 'STORES', 'STORES', 'WISHLIST', 'Cart', 'Cart']) press(name);
  expect(dispatched).toEqual([
    { action: 'GO_BACK' },
    { action: 'OPEN_INAPP_PAGE', pageId: 'tab-menu' },
    { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' },
    { action: 'OPEN_WISHLIST' },
    { action: 'OPEN_CART' },
  ]);
  expect(screen.getByTestId('cart-dot')).toBeTruthy();
});

describe('sharing', () => {
  const shop = openShop({});
  const blockData = { node: { title: 'Linen Shirt', handle: 'linen-shirt', onlineStoreUrl: null } };
  const shared = () => share.mock.lastCall?.[0];

  test('tells the page’s product, by an address made of its handle where it has none', () => {
    renderBlock(HvnStickyHeader, { attributes: { isPDP: true }, blockData });
    press('Share');
    expect(shared()).toEqual({
      message: 'Linen Shirt',
      url: 'https://halvorn.example/products/linen-shirt',
    });
  });

  test('tells the membership once that is loaded, where the page is about it', async () => {
    const load = jest.spyOn(membership, 'getProductById');
    const circle = shop.records.products.find(({ title }) => title.includes('Membership'));
    setSettings({ membership_product_id: circle?.id });
    renderBlock(HvnStickyHeader, { attributes: { isPDP: true, isMembership: true }, blockData });
    await act(async () => void (await load.mock.results[0]?.value));
    press('Share');
    expect(shared()).toEqual({
      message: circle?.title,
      url: expect.stringMatching(new RegExp(`^http.*/${circle?.handle}$`)),
    });
  });
});

test('a page’s tabs count the bag, and leave the search page to the keyboard', async () => {
  const listeners: Record<string, () => void> = {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    listeners[event] = listener as () => void;
    return { remove: jest.fn() } as unknown as ReturnType<typeof Keyboard.addListener>;
  });
  const bag = {
    name: 'plovista/nav-tab-item',
    clientId: 'bag',
    attributes: { label: 'Bag', iconName: 'cart' },
  };
  pages.registerPage('tabHome', { blocks: [{ name: 'plovista/nav-tabs', innerBlocks: [bag] }] });
  const edges = [2, 3].map((quantity) => ({ node: { quantity } }));
  storeAnyway({ checkout: { lineItems: { edges } } });

  const { dispatched } = renderBlock(HvnBottomTab, { currentAction: { pageId: 'searchPage' } });
  fireEvent.press(await screen.findByRole('tab', { name: 'Bag, 5' }));
  expect(dispatched).toEqual([{ action: 'OPEN_CART' }]);
  act(() => listeners.keyboardDidShow?.());
  expect(screen.queryByRole('tab')).toBeNull();
  act(() => listeners.keyboardDidHide?.());
  expect(screen.getByRole('tab')).toBeTruthy();
});
