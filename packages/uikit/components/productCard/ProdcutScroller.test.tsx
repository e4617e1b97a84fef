import { renderOnPage } from '@plovista/app/testing/onPage';
import { setOption } from '@plovista/core/appSettings';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { ProdcutScroller } from './ProdcutScroller';

const shirt = {
  id: 1,
  name: 'Shirt',
  in_stock: true,
  on_sale: true,
  price_display: '₹ 90',
  regular_price_display: '₹ 100',
};
const opensPage = { action: 'OPEN_IN_WEB_VIEW', params: { url: 'https://shop.example/tie' } };
const tie = { id: 2, name: 'Tie', product_in_webview: true, product_in_webview_action: opensPage };

test('a strip leaves to its owner what is pressed', () => {
  setOption('grocery_mode', '1');
  const [onClick, onSaved, add] = [jest.fn(), jest.fn(), jest.fn()];
  renderOnPage(
    <ProdcutScroller
      data={{ data: [shirt, tie] }}
      useAddToCart={() => [{ isLoading: false }, add]}
      staticTexts={{ outOfStockText: 'Back in autumn' }}
      wishList
      onClick={onClick}
      onSaved={onSaved}
    />,
    { wrapper: KitTheme },
  );
  const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
  press('Shirt, ₹ 90, ₹ 100');
  press('Tie, Back in autumn');
  expect(onClick.mock.calls).toEqual([[{ type: 'OPEN_PRODUCT', params: shirt }], [opensPage]]);
  expect(screen.getByText('Back in autumn')).toBeOnTheScreen();
  press('Save Shirt');
  press('Forget Shirt');
  expect(onSaved.mock.calls).toEqual([
    [true, shirt],
    [false, shirt],
  ]);
  press('+ ADD');
  expect(add).toHaveBeenCalledWith(shirt);
});
