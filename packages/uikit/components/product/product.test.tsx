import { renderBlock } from '@plovista/app/testing/page';
import type { ActionHandler } from '@plovista/core/types';
import * as alert from '@plovista/platform/alert';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ActionButtons } from './ActionButtons';
import { CustomizeButtons } from './CustomizeButtons';
import { ProductData } from './ProductData';
import { CounterBlock } from './parts/CounterBlock';
import { ProductReview } from './parts/ProductReview';
import { readGallery } from './readGallery';

jest.spyOn(console, 'error').mockImplementation();
beforeEach(() => configureShop());

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

const variant = { node: { id: 'M', availableForSale: true }, variationSelected: { Size: 'M' } };
const polo = (...tags: string[]) => ({ node: { id: 'polo', tags } });
const success = async () => ({ status: 'success', message: 'Added to cart' });
const refusal = async () => ({ status: 'fail', message: 'Sold out' });

function buttons(
  View = ActionButtons,
  attributes: object = {},
  product = polo(),
  answer: ActionHandler = success,
) {
  const { dispatched } = renderBlock(View, {
    wrapper: KitTheme,
    attributes: { buyNowText: 'Buy Now', addCartText: 'Add to Cart', ...attributes },
    blockData: product,
    pageState: { variant, quantity: 2 },
    actions: { ADD_TO_CART_V2: answer, ADD_TO_CART: answer },
  });
  return dispatched;
}

test.each<[string, ActionHandler, object, string[]]>([
  ['the bag', success, {}, ['ADD_TO_CART_V2', 'OPEN_CART']],
  [
    'the bag, where the page says so',
    success,
    { buyNowAction: { type: 'normal' } },
    ['ADD_TO_CART_V2', 'OPEN_CART'],
  ],
  ['nowhere after a refusal', refusal, {}, ['ADD_TO_CART_V2', 'SHOW_MESSAGE']],
  ['where the page leads', success, { buyNowAction: { action: 'OPEN_PAGE' } }, ['OPEN_PAGE']],
])('buying at once leads to %s', async (_, answer, attributes, actions) => {
  const dispatched = buttons(ActionButtons, attributes, polo(), answer);
  await press('Buy Now');
  expect(dispatched.map(({ action }) => action)).toEqual(actions);
});

test.each([
  [ActionButtons, { action: 'ADD_TO_CART_V2', params: { variant, quantity: 2 } }],
  [CustomizeButtons, { action: 'ADD_TO_CART', params: { product: { ...polo(), variants: [variant] } } }],
])('%p puts what the page has chosen into the bag', async (View, added) => {
  const dispatched = buttons(View);
  await press('Add to Cart');
  expect(dispatched[0]).toMatchObject(added);
});

test.each([
  ['the least that the shop sells', { min_value: '2' }, {}, 2],
  ['what was chosen before', {}, { quantity: 3 }, 3],
])('a counter shows %s, and the page knows it', (_, attributes, pageState, count) => {
  const { page } = renderBlock(CounterBlock, { wrapper: KitTheme, attributes, pageState });
  expect(screen.getByTestId('quantity-count')).toHaveTextContent(String(count));
  expect(page().quantity).toBe(count);
});

test('a product goes past the bag, is not for sale, or is sold out', async () => {
  const dispatched = buttons(ActionButtons, {}, polo('_plovista_buy_now_only'));
  expect(screen.queryByText('Add to Cart')).toBeNull();
  await press('Buy Now');
  expect(dispatched[0]?.action).toBe('BUY_NOW_V2');
  screen.unmount();

  buttons(ActionButtons, {}, polo('_plovista_disable_purchase'));
  expect(screen.queryByRole('button')).toBeNull();
  screen.unmount();

  buttons(ActionButtons, { in_stock: 'false', enableNotifyMe: 1 });
  expect(screen.getByRole('button', { name: 'Out of Stock' })).toBeDisabled();
});

test.each([
  ['true', ['Halvorn', 'In-Stock', '(Two left)']],
  ['hide', ['(Two left)']],
])('with the stock "%s", a product’s line says %j', (in_stock, texts) => {
  const attributes = { in_stock, brandName: 'Halvorn', stockPhrase: 'Two left' };
  renderBlock(ProductData, { wrapper: KitTheme, attributes });
  const shown = ['Halvorn', 'In-Stock', '(Two left)'].filter((text) => screen.queryByText(text));
  expect(shown).toEqual(texts);
});

test('a review stays in its sheet until the shop has it', async () => {
  const shown = jest.spyOn(alert, 'showAlert').mockImplementation();
  const answers = [undefined, new Error('Offline'), { status: 'success', message: 'Thank you' }];
  const { dispatched } = renderBlock(ProductReview, {
    wrapper: KitTheme,
    attributes: { productId: 'polo' },
    actions: {
      SUBMIT_PRODUCT_REVIEW: async () => {
        const answer = answers.shift();
        if (answer instanceof Error) throw answer;
        return answer;
      },
    },
  });
  await press('Add Review');
  fireEvent.press(screen.getByRole('radio', { name: '4 / 5' }));
  fireEvent.changeText(screen.getByLabelText('Write Review'), 'Soft');
  for (let time = 0; time < 3; time++) await press('Submit Review');

  const review = { action: 'SUBMIT_PRODUCT_REVIEW', params: { id: 'polo', content: 'Soft', rating: 4 } };
  const failure = { action: 'SHOW_MESSAGE', params: { title: 'Something went wrong, please try again' } };
  expect(dispatched).toEqual([review, failure, review, failure, review]);
  expect(shown).toHaveBeenCalledWith('Thank you');
  expect(screen.queryByText('Submit Review')).toBeNull();
  await press('Add Review');
  expect(screen.getByLabelText('Write Review')).toHaveProp('value', '');
});

const image = (src: string, size = {}) => ({ node: { src, ...size } });

test.each([
  [
    'a product',
    { node: { id: '1', images: { edges: [image('a', { width: 2, height: 3 }), image('b')] } } },
    1.5,
  ],
  ['addresses', { images: ['a', 'b'] }, undefined],
  ['a list that a template has made', { 0: { uri: 'a' }, 1: { uri: 'b' } }, undefined],
])('the pictures of %s', (_, given, ratio) => {
  const { imageList, ...rest } = readGallery(given);
  expect(imageList.map((entry) => (typeof entry === 'string' ? entry : entry.uri))).toEqual(['a', 'b']);
  expect(rest.ratio).toBe(ratio);
});
