import { renderBlock } from '@plovista/app/testing/page';
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFilter } from '@plovista/core/hooks/drawing';
import { emitEvent } from '@plovista/core/hooks/events';
import { RedrawProvider } from '@plovista/core/hooks/redraws';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { queryClient } from '@plovista/core/services/queryClient';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { parse } from '@plovista/core/template/parse';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { shop as keys } from '@plovista/platform/shop';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { registerTemplateFunctions } from '@plovista/shopify/data/format/templateFunctions';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { MarivoInsiderFooter } from './MarivoInsiderFooter';
import { MembershipCartNote } from './MembershipCartNote';
import { MembershipPlanPopup } from './MembershipPlanPopup';
import { planActions } from './planActions';
import { isPlanLine } from './planLines';
import type { XenoSettings } from './settings';
import { xeno } from './xeno';

const shop = openShop({ ...cartActions, ...planActions });
const shirt = 'white-irish-linen-shirt';
const year = 'the-outfit-membership';
const webYear = 'the-outfit-membership-web';

const { membership, webMembership } = keys.catalogue;
const settings = {
  discountPercentageOnMembership: '10',
  showMembershipPageButtonOnCart: '1',
  showMembershipPageButtonOnPDP: true,
  displayDiscountedPriceInPDP: 1,
  webStoreUrl: 'https://store.example',
  offlineExclusiveBlockIds: ['story'],
  productids: [membership, webMembership].map((id) => ({ product_id: id.split('/').at(-1) })),
} satisfies XenoSettings;
const plugins = { xeno: { id: 'xeno', settings } };

const become = (user: UnknownRecord) => appStorageApi().setState({ user });
const member = { id: '1', accessToken: 'a/b', tags: ['new', 'Xeno Tier:Member Gold'] };

beforeAll(() => {
  registerTemplateFunctions();
  xeno.activate({ id: 'xeno', settings });
});
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  appPluginStoreApi().setState({ plugins });
});

const bag = () =>
  getCart()?.lines.nodes.map(({ merchandise, attributes }) =>
    isPlanLine({ attributes }) ? `plan ${merchandise.product.handle}` : merchandise.product.handle,
  ) ?? [];

describe('the stored customer', () => {
  const askAfterOrder = async () => {
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
    emitEvent('orderComplete', {});
    jest.advanceTimersByTime(3000);
    jest.useRealTimers();
    await waitFor(() => expect(shop.takeSent()).toHaveLength(1));
  };

  test('has the tags that an order has brought', async () => {
    const accessToken = await shop.login();
    const customer = shop.records.customers.find(({ email }) => email === shop.user()?.email);
    if (customer) customer.tags = member.tags;
    await askAfterOrder();
    await waitFor(() => expect(shop.user()?.tags).toEqual(member.tags));
    expect(shop.user()?.accessToken).toBe(accessToken);
  });

  test('stays away after a logout', async () => {
    await shop.login();
    shop.backend.faults.push({ match: 'graphql', delay: 50 });
    await askAfterOrder();
    become({});
    await new Promise((done) => setTimeout(done, 150));
    expect(shop.user()).toEqual({});
  });
});

test.each<[string, UnknownRecord, string | undefined]>([
  ['a member', member, 'INR 90'],
  ['a guest', {}, undefined],
  ['who is tagged in other letters', { tags: ['xeno tier:member'] }, undefined],
])('what cards show besides for %s', (_name, user, price) => {
  become(user);
  const specialPrice = applyFilters('product-list-special-price', false);
  const minVariantPrice = { amount: '99.9', currencyCode: 'INR' };
  const blockItem = { node: { priceRange: { minVariantPrice } } };
  expect(parse({ template: { specialPrice }, data: { blockItem } }).specialPrice).toBe(price);
});

describe('plans', () => {
  const choose = async (plan: string) => {
    fireEvent.press(await screen.findByText(plan));
    fireEvent.press(screen.getByRole('button', { name: 'ADD TO CART' }));
    fireEvent.press(screen.getByRole('button', { name: 'ADD TO CART' }));
    await waitFor(() => expect(shop.messages()).toHaveLength(1));
    return shop.messages()[0];
  };
  const buyAnother = (name: string) => shop.run({ action: 'ADD_TO_CART_XENO_PRODUCT', variantId: name });

  test('one takes the place of the other, wherever they are chosen', async () => {
    const { product } = shop.variantOf(year);
    product.title = 'Insider - 12 Months';
    await shop.fillBag(shirt, webYear);
    renderBlock(MembershipPlanPopup);
    expect(await choose('12 Months')).toBe('Added to cart');
    expect(bag()).toEqual([shirt, `plan ${year}`]);
    await waitFor(() => expect(shop.dispatched.at(-1)?.action).toBe('GO_BACK'));

    screen.unmount();
    shop.dispatched.length = 0;
    renderBlock(MarivoInsiderFooter);
    expect(await choose('The Outfit Membership (web)')).toBe('Added to cart');
    expect(bag()).toEqual([shirt, `plan ${webYear}`]);

    await buyAnother(btoa(shop.variantOf(year).id));
    expect(bag()).toEqual([shirt, `plan ${year}`]);
  });

  test('none is added while the other can not be taken out', async () => {
    await shop.fillBag(webYear);
    shop.backend.faults.push({ match: 'graphql', sent: 'mutation', status: 503, times: 1 });
    renderBlock(MarivoInsiderFooter);
    expect(await choose('The Outfit Membership')).toBe('Something went wrong, Please try again');
    expect(bag()).toEqual([webYear]);
  });

  test('they stay when they can’t be loaded again', async () => {
    renderBlock(MembershipPlanPopup);
    const plan = await screen.findByText('The Outfit Membership (web)');
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    await act(() => queryClient.refetchQueries());
    expect(screen.getByText('The Outfit Membership (web)')).toBe(plan);
  });

  test('members need none', async () => {
    become(member);
    await buyAnother(shop.variantOf(year).id);
    expect(shop.messages()).toEqual(['You are already an Insider Member']);
    expect(bag()).toEqual([]);
  });

  test('a plan in the bag brings the discount, and stays one', async () => {
    const [line] = (await shop.fillBag(shirt)).lines.nodes;
    const note = () => screen.queryByText('Insider member discount is INR 349');
    renderBlock(MembershipCartNote, { blockData: line });
    expect(note()).toBeNull();
    await buyAnother(shop.variantOf(year).id);
    await waitFor(() => expect(note()).toBeVisible());
    const mayCount = (lineItem: object) =>
      applyFilters('shopify-cart-can-update-line-item', true, { lineItem });
    expect(getCart()?.lines.nodes.map(mayCount)).toEqual([true, false]);
  });
});

describe('pages', () => {
  const block = (name: string, attributes = {}): BlockRecord => ({ name, clientId: name, attributes });
  const open = (pageId: string, page: InAppPageRecord) =>
    applyFilters('inapp-page-data-response', page, { pageId });
  const ids = (blocks?: BlockRecord[]) => blocks?.map(({ clientId }) => clientId);
  /** The blocks that show a product with these tags. */
  const shown = (tags: string[], blocks: BlockRecord[] = []) =>
    ids(
      blocks.filter(
        ({ attributes }) =>
          parse({ template: { ...attributes }, data: { blockItem: { node: { tags } }, plugins } })
            .__display !== false,
      ),
    );

  test('the bag leads to the plans, unless the shopper is a member', () => {
    const footer = () => ({ blocks: [], stickyFooter: { blocks: [block('checkout')] } });
    const page = open('cartPageCheckout', open('cartPageCheckout', footer()));
    expect(ids(page.stickyFooter?.blocks)).toEqual(['marivo-insider-button-cart', 'checkout']);
    become(member);
    expect(ids(open('cartPageCheckout', page).stickyFooter?.blocks)).toEqual(['checkout']);
  });

  test.each(['variant', 'merchandise'])('a card of the bag tells what its %s saves', (key) => {
    const card = open('cartPageCheckout', { blocks: [block('cart-card')] }).blocks?.[0];
    const read = (productType: string) => {
      const variant = { price: { amount: '1000.0', currencyCode: 'INR' }, product: { productType } };
      const blockItem = { node: { quantity: 1, [key]: variant } };
      return parse({ template: { ...card?.attributes }, data: { blockItem, plugins } });
    };
    expect(read('Shirt')).toMatchObject({
      displayQuantity: '1',
      specialText: 'Insider member discount is INR 100',
    });
    expect(read('membership')).toMatchObject({ displayQuantity: '0', specialText: '' });
  });

  test('what only stores sell leads there', () => {
    const page = open('productDetail', {
      blocks: [
        block('plovista/pin-check'),
        block('plovista/product-counter'),
        { ...block('plovista/expandable-text-block'), clientId: 'story' },
        block('plovista/expandable-text-block'),
      ],
      stickyFooter: { blocks: [block('plovista/buttons'), block('other')] },
    });
    const all = ['marivo-insider-badge', 'marivo-insider-button', 'plovista/expandable-text-block'];
    expect(shown(['Offline-Exclusive'], page.blocks)).toEqual(all);
    expect(shown(['offline-exclusive'], page.stickyFooter?.blocks)).toEqual([
      'marivo-store-locator-btn',
      'other',
    ]);
    expect(shown([], page.stickyFooter?.blocks)).toEqual(['plovista/buttons', 'other']);
    expect(shown(['no-insider-benefit'], page.blocks)).not.toContain('marivo-insider-button');
  });

  test.each([
    ['reviews', [{}, {}, {}, { title: 'Reviews' }]],
    ['too little', [{}, {}, {}]],
  ])('a product’s page with %s there stays as it is', (_name, attributes) => {
    const blocks = attributes.map((some, index) => block(String(index), some));
    expect(ids(open('productDetail', { blocks: [...blocks] }).blocks)).toEqual(ids(blocks));
  });

  test('members find their rewards in the account, each their own', () => {
    const account = () => ({ blocks: [block('profile'), block('my-account-menu-orders')] });
    expect(open('MyAccount', account()).blocks).toHaveLength(2);
    become(member);
    const { blocks } = open('MyAccount', account());
    expect(ids(blocks)?.indexOf('my-account-menu-xeno-subscription')).toBe(1);
    const urlFor = (accessToken: string) =>
      parse({
        template: { ...blocks?.[1]?.attributes },
        data: { appStorageState: { user: { accessToken } } },
      });
    expect(urlFor('c/d')).toMatchObject({
      plovistaAction: {
        params: {
          url: 'https://store.example/pages/rewards?accessToken=c%2Fd&from_mobile_app=1&inapp=true',
        },
      },
    });
  });
});

test('lists that are open get the members’ prices, and lose them', () => {
  become({});
  const { result } = renderHook(() => useFilter('product-list-special-price', false), {
    wrapper: RedrawProvider,
  });
  expect(result.current).toBeUndefined();
  act(() => become(member));
  expect(result.current).toContain('currencyHelper');
  act(() => become({}));
  expect(result.current).toBeUndefined();
});
