import { renderOnPage } from '@plovista/app/testing/onPage';
import { fireEvent, screen } from '@testing-library/react-native';
import { AddedToBagModal, type AddedToBagModalProps } from './AddedToBagModal';
import { bagPrice } from './bagPrice';

const chinos = {
  node: { tags: ['Product Type-ready-to-wear'] },
  title: 'Casual chinos',
  priceRange: { minVariantPrice: { amount: '2999.0' } },
};

const show = (props: Partial<AddedToBagModalProps> = {}) => {
  const hideModal = jest.fn();
  const onAction = jest.fn();
  renderOnPage(
    <AddedToBagModal showModal product={chinos} hideModal={hideModal} onAction={onAction} {...props} />,
  );
  return { hideModal, onAction };
};

const buttons = ['VIEW BAG', 'CONTINUE SHOPPING', 'CLOSE'];
const shownButtons = () => buttons.filter((name) => screen.queryByRole('button', { name }));

test.each<[message: string, props: Partial<AddedToBagModalProps>, buttons: string[]]>([
  ['Item successfully added to bag', {}, ['VIEW BAG', 'CONTINUE SHOPPING']],
  ['Item successfully added to bag', { fromCart: true }, ['CLOSE']],
  ['Size updated successfully', { updateModal: true }, ['VIEW BAG']],
  ['Customisations updated successfully', { updateModal: true, product: {} }, ['VIEW BAG']],
  ['Gift card updated successfully', { updateModal: true, isGiftCard: true }, ['VIEW BAG']],
])('%s: %j', (message, props, expected) => {
  show(props);
  expect(screen.getByText(message)).toBeVisible();
  expect(shownButtons()).toEqual(expected);
});

test('leads to the bag, and closes on the way', () => {
  const { hideModal, onAction } = show();
  fireEvent.press(screen.getByRole('button', { name: 'VIEW BAG' }));
  expect(hideModal).toHaveBeenCalledWith(true);
  expect(onAction).toHaveBeenCalledWith({ action: 'OPEN_CART' });
});

test.each([
  ['₹ 2499.50', '₹2500'],
  ['₹2,499', '₹2499'],
  ['₹', '₹2999'],
  ['on request', '₹2999'],
  [undefined, '₹2999'],
])('a price of %s reads %s', (salePrice, price) => {
  expect(bagPrice(chinos, salePrice)).toBe(price);
});

test('a product of a list has its price too, and none is made up', () => {
  expect(bagPrice({ node: chinos })).toBe('₹2999');
  expect(bagPrice({}, '₹')).toBeUndefined();
});
