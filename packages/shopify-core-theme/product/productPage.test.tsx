/*
 * Tests the blocks of a product's page: pictures, name and price, buttons and options. Each group
 * draws one block through renderBlock with the same made-up shirt, changed by a few fields or shop
 * settings, and then reads the screen or the list of dispatched actions. The settings are shared
 * by the whole module, so they are reset before each test, and a test that needs others sets them
 * before it draws.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Dimensions, FlatList } from 'react-native';
import { ProductVariation } from './options/ProductVariation';
import { ProductButtons } from './ProductButtons';
import { ProductData } from './ProductData';
import { ProductImageSwiper } from './pictures/ProductImageSwiper';

/**
 * Jest lifts jest.mock above the imports and lets its factory refer to outer variables whose names
 * begin with "mock". These are read only once a film is drawn, when they have their values.
 */
const mockPlayer = { play: jest.fn(), pause: jest.fn() };
const mockSource = jest.fn();
jest.mock('expo-video', () => ({
  // Each film gets the same player, so the counts of play and pause cover the whole gallery.
  useVideoPlayer: (source: string) => {
    mockSource(source);
    return mockPlayer;
  },
  VideoView: () => null,
}));

// Registered once for the file: a chart for the option named Size and for no other, which the last
// test relies on.
addFilter('custom-size-chart-variation', 'test', () => [{ name: 'Size' }]);

const price = (amount: string) => ({ amount, currencyCode: 'INR' });
/**
 * The defaults describe a variant on sale, 800 instead of 1000. `more` is spread last, so it can
 * replace any field, such as compareAtPrice with null.
 */
const variant = (colour: string, size: string, availableForSale = true, more: UnknownRecord = {}) => ({
  node: {
    id: `${colour} ${size}`,
    availableForSale,
    price: price('800.00'),
    compareAtPrice: price('1000.00'),
    selectedOptions: [
      { name: 'Colour', value: colour },
      { name: 'Size', value: size },
    ],
    ...more,
  },
});

/**
 * Images and media build their addresses here from the same name, so "back" in the media is found
 * again among the images.
 */
const url = (name: string) => `https://shop.example/${name}.jpg`;
const image = (name: string) => ({ node: { src: url(name), width: 1000, height: 1500, altText: name } });
const picture = (name: string) => ({
  node: { mediaContentType: 'IMAGE', image: { originalSrc: url(name) } },
});
/**
 * The gallery takes the last source, so large.mp4 is the one expected to play.
 */
const film = {
  node: {
    mediaContentType: 'VIDEO',
    previewImage: { originalSrc: url('poster') },
    sources: [{ url: 'small.mp4' }, { url: 'large.mp4', width: 400, height: 500 }],
  },
};

const red = variant('Red', 'S');
/**
 * Two colours and three sizes would make six variants, but only four exist: L was never made, and
 * Blue S is sold out. `more` replaces whole fields, so a test that passes media gives the full
 * list.
 */
const product = (more: UnknownRecord = {}) => ({
  node: {
    id: 'shirt',
    title: 'Linen Shirt',
    options: [
      { name: 'Colour', values: ['Red', 'Blue'] },
      { name: 'Size', values: ['S', 'M', 'L'] },
    ],
    variants: {
      edges: [red, variant('Red', 'M'), variant('Blue', 'S', false), variant('Blue', 'M')],
    },
    images: { edges: [image('front'), image('back')] },
    media: { edges: [picture('front'), film, picture('back')] },
    ...more,
  },
});

/**
 * The async act lets promises started by the press settle before the next assertion. getByRole
 * throws unless exactly one button has the name, so each press also checks that the button is
 * there.
 */
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

// Clears the settings an earlier test made, and gives prices a format with markup and an entity,
// which the expected "₹ 800" no longer shows.
beforeEach(() => {
  configureShop({});
  shopConfig.set({ shop: { moneyFormat: '<b>&#8377; {{amount}}</b>' } });
});

describe('the pictures', () => {
  const draw = (attributes: object = {}, blockData = product()) =>
    renderBlock(ProductImageSwiper, { attributes, blockData, pageState: { variant: red } });

  /** As a finger does. */
  const turnTo = (index: number) =>
    act(async () => {
      // One page is as wide as the window, so page 2 lies at twice its width. The content is three
      // widths, for the front, the film and the back.
      const { width, height } = Dimensions.get('window');
      fireEvent.scroll(screen.UNSAFE_getByType(FlatList), {
        nativeEvent: {
          contentOffset: { x: index * width, y: 0 },
          contentSize: { width: 3 * width, height },
          layoutMeasurement: { width, height },
        },
      });
    });

  // The film is the second page, so nothing plays at first.
  test('a film plays while it is the one in view, and pictures open as themselves', async () => {
    configureShop({ enable_pdp_video_media: true });
    const { dispatched } = draw();
    expect(mockSource).toHaveBeenCalledWith('large.mp4');
    expect(mockPlayer.play).not.toHaveBeenCalled();
    await turnTo(1);
    expect(mockPlayer.play).toHaveBeenCalledTimes(1);
    // Forgets pauses from before, so that the count below belongs to leaving the film alone.
    mockPlayer.pause.mockClear();
    await turnTo(2);
    expect(mockPlayer.pause).toHaveBeenCalledTimes(1);

    // The label counts pages and the action counts images: the back is page 3, but image 1 from 0,
    // as the film is left out.
    await press('back, 3 / 3');
    expect(dispatched).toMatchObject([{ action: 'OPEN_PRODUCT_IMAGE', params: { indexImage: 1 } }]);
  });

  // Media are switched on but empty, so the gallery falls back to the two images and the label
  // ends in 2 and not in 3.
  test('a product without films shows its images, with what the page asks for', async () => {
    configureShop({ enable_pdp_video_media: true, disable_pdp_wishlist: true });
    const { dispatched } = draw({ noTopBar: true }, product({ media: { edges: [] } }));
    for (const name of ['back, 2 / 2', 'Back', 'Cart', 'Share']) await press(name);
    expect(dispatched.map(({ action }) => action)).toEqual([
      'OPEN_PRODUCT_IMAGE',
      'GO_BACK',
      'OPEN_CART',
      'SHARE_ITEM',
    ]);
    expect(screen.queryByTestId('product-image-wishlist-button')).toBeNull();
  });
});

describe('name and price', () => {
  const draw = (attributes: object = {}, chosen: object = red) =>
    renderBlock(ProductData, { attributes, blockData: product(), pageState: { variant: chosen } });
  // Gives the text of an element, or null where it isn't drawn, so one list can check both.
  const shown = (id: string) => screen.queryByTestId(id)?.props.children ?? null;

  // 800 from 1000 saves 200, which is 20 %.
  test('a reduced price opens what it is made of', async () => {
    // A rating of -1 must draw no rating at all.
    draw({ vendorName: 'Halvorn', average_rating: '-1' });
    expect(['sale-price', 'regular-price', 'sale-percentage'].map(shown)).toEqual([
      '₹ 800',
      '₹ 1000',
      '20 %',
    ]);
    expect(screen.queryByTestId('average_rating')).toBeNull();
    screen.getByText('Sold By: Halvorn');
    await act(async () => fireEvent.press(screen.getByTestId('price-detail-button')));
    screen.getByText('Maximum Retail Price');
    screen.getByText('₹ 200 (20 % OFF)');
    await act(async () => fireEvent.press(screen.getByTestId('price-detail-close')));
    expect(screen.queryByText('Maximum Retail Price')).toBeNull();
  });

  // Each row gives a name, attributes, a variant and the two texts expected. An empty priceSale
  // hides only the older price: the percentage stays and the details still open. The string
  // 'false' keeps them shut, and so does a variant without a compareAtPrice.
  test.each<[string, object, object, regular: string | null, percentage: string | null]>([
    ['no details', { priceDetailModal: 'false' }, red, '₹ 1000', '20 %'],
    ['no price before the sale', { priceSale: '' }, red, null, '20 %'],
    ['no sale', {}, variant('Red', 'S', true, { compareAtPrice: null }), null, null],
  ])('%s', async (name, attributes, chosen, regular, percentage) => {
    draw(attributes, chosen);
    expect(['regular-price', 'sale-percentage'].map(shown)).toEqual([regular, percentage]);
    await act(async () => fireEvent.press(screen.getByTestId('price-detail-button')));
    // The button is there in all three rows; only in the second does a press open the details.
    expect(screen.queryByText('Selling Price') !== null).toBe(name === 'no price before the sale');
  });

  test('what is sold out says so, unless it can be ordered ahead', () => {
    const soldOut = variant('Blue', 'S', false);
    draw({ stockPhrase: 'Back in May' }, soldOut);
    expect([shown('stock-status'), shown('stock-phrase')]).toEqual(['Out of Stock', '(Back in May)']);
    // Takes the first drawing away, so the last check sees only the one made under the new
    // setting.
    screen.unmount();
    configureShop({ enable_pre_order_on_all_out_of_stock_products: true });
    draw({}, soldOut);
    expect(shown('stock-status')).toBeNull();
  });
});

describe('the buttons', () => {
  // Takes the buttons from a variant that is left, while a sold-out one still says so.
  const notForSale = { tags: ['_plovista_disable_purchase'] };
  const preOrder = { enable_pre_order_on_all_out_of_stock_products: true };
  // The keys serve as the first column of the table below and show up in the test names. `unknown`
  // is the time before a variant is chosen, when the button reads Loading.
  const choices = { unknown: undefined, left: red, 'sold out': variant('Blue', 'S', false) };

  // Labels are compared in order, which is how the reversed row differs from the one above it. The
  // string '0' and the boolean false must both turn Buy Now off.
  test.each<
    [
      choice: keyof typeof choices,
      settings: UnknownRecord,
      more: UnknownRecord,
      labels: string[],
      isReversed?: boolean,
    ]
  >([
    ['unknown', {}, {}, ['Loading']],
    ['left', {}, {}, ['Buy Now', 'Add to Cart']],
    ['left', {}, {}, ['Add to Cart', 'Buy Now'], true],
    ['left', { enable_buynow_in_pdp: '0' }, {}, ['Add to Cart']],
    ['left', { enable_buynow_in_pdp: false }, {}, ['Add to Cart']],
    ['left', {}, notForSale, []],
    ['sold out', {}, notForSale, ['Out of Stock']],
    ['sold out', preOrder, {}, ['Pre Order']],
  ])('%s, %j, %j: %j', (choice, settings, more, labels, showInReverseOrder = false) => {
    configureShop(settings);
    const options = { blockData: product(more), pageState: { variant: choices[choice] } };
    renderBlock(ProductButtons, { attributes: { showInReverseOrder }, ...options });
    const buttons = screen.queryAllByRole('button');
    expect(buttons.map(({ props }) => props.accessibilityLabel)).toEqual(labels);
  });

  // The whole list of actions is compared, so an extra one or another order fails. Buy Now
  // normally adds to the cart and opens it; with the tag it goes straight to checkout.
  test.each([
    ['Buy Now', {}, ['ADD_TO_CART_V2', 'OPEN_CART']],
    ['Buy Now', { tags: ['_plovista_buy_now_only'] }, ['BUY_NOW_V2']],
    ['Add to Cart', {}, ['ADD_TO_CART_V2']],
  ])('%s, %j', async (label, more, done) => {
    const { dispatched } = renderBlock(ProductButtons, {
      blockData: product(more),
      pageState: { variant: red },
    });
    await press(label);
    expect(dispatched.map(({ action }) => action)).toEqual(done);
  });

  test('a checkout that fails is told', async () => {
    // The failure is meant to happen, so whatever is logged about it stays out of the test output.
    jest.spyOn(console, 'error').mockImplementation();
    const { dispatched } = renderBlock(ProductButtons, {
      blockData: product({ tags: ['_plovista_buy_now_only'] }),
      pageState: { variant: red },
      actions: { BUY_NOW_V2: () => Promise.reject(new Error('Offline')) },
    });
    await press('Buy Now');
    expect(dispatched.at(-1)).toMatchObject({ params: { title: 'Something went wrong' } });
  });
});

describe('the options', () => {
  // In here `variant` is the one the page has chosen and hides the function of that name above.
  const draw = async (filter: object, availableOptions?: object, variant?: object) => {
    const rendered = renderBlock(ProductVariation, {
      blockData: product(),
      pageState: { filter, availableOptions, variant },
    });
    await act(async () => {}); // The size chart has been asked for.
    return rendered;
  };
  // A name given as a string must match in full, so a sold-out size is found only with its ", Out
  // of Stock". A button without a disabled state counts as open.
  const isDisabled = (name: string) =>
    screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;

  // Blue S exists but is sold out, so it can still be pressed; Blue L doesn't exist, so it can't.
  test('in the chosen colour, what is sold out is crossed out and what was never made is shut', async () => {
    const { page } = await draw({ Colour: 'Blue', Size: 'S' });
    expect(['S, Out of Stock', 'M', 'L, Out of Stock', 'Red', 'Blue'].map(isDisabled)).toEqual([
      false,
      false,
      true,
      false,
      false,
    ]);
    await press('M');
    expect(page().filter).toEqual({ Colour: 'Blue', Size: 'M' });
  });

  // No size is called XXS, so the selection comes from the page's variant, Red S.
  test('where a link asks for what was never made, that is chosen which would be bought', async () => {
    await draw({ Colour: 'Red', Size: 'XXS' }, undefined, red);
    expect(screen.getByRole('button', { name: 'S' })).toBeSelected();
    expect(screen.getByRole('button', { name: 'M' })).not.toBeSelected();
  });

  test('the values that are sold out everywhere are shut, and the chart belongs to sizes', async () => {
    await draw({ Colour: 'Red' }, { Colour: ['Red'], Size: ['S'] });
    // Red M is for sale among the variants, yet M is shut, as availableOptions doesn't list it.
    expect(['S', 'M'].map(isDisabled)).toEqual([false, true]);
    expect(screen.getAllByText('Size Chart')).toHaveLength(1);
    await press('Size Chart');
    screen.getByText('No items');
  });
});
