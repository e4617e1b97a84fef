import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ListItem, type ListItemProps } from './ListItem';

const shirt: ListItemProps = { title: 'Linen shirt', regularPrice: '₹ 2,490', salePrice: '₹ 3,490' };
const draw = (props: Partial<ListItemProps>) =>
  render(<ListItem {...shirt} {...props} />, { wrapper: KitTheme });

test('a product in stock is counted, and a sale shows its earlier price', () => {
  const onQuantityChange = jest.fn();
  draw({ quatity: 1, onQuantityChange });
  expect(screen.queryByText('₹ 3,490')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'One more' }));
  expect(onQuantityChange).toHaveBeenCalledWith(2);
  screen.rerender(<ListItem {...shirt} saleBadge="-28%" />);
  expect(screen.getByText('₹ 3,490')).toBeVisible();
});

test('a product that is sold out is saved for later', () => {
  const onSaved = jest.fn();
  draw({
    outOfStock: true,
    onSaved,
    staticTexts: { addToWishlistText: 'Save', addedToWishlistText: 'Saved' },
  });
  expect(screen.getByText('Out of Stock')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(onSaved).toHaveBeenCalledWith(true);
  expect(screen.getByRole('button', { name: 'Saved' })).toBeVisible();
});
