import { renderOnPage } from '@plovista/app/testing/onPage';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { FlatList } from 'react-native';
import { ProductCardImageCarousel, type ProductCardImageCarouselProps } from './ProductCardImageCarousel';
import { indexAfterSwipe } from './swipeStep';

test.each<[string, distance: number, currentIndex: number, next: number]>([
  ['a nudge', 205, 1, 1],
  ['a drag to the next', 211, 1, 2],
  ['a drag to the one before', 189, 1, 0],
  ['a fling over several', 390, 0, 1],
  ['a drag beyond the first', -40, 0, 0],
  ['a drag beyond the last', 640, 3, 3],
])('%s moves by one image at most', (_, distance, currentIndex, next) => {
  expect(indexAfterSwipe({ distance, currentIndex, count: 4, width: 200 })).toBe(next);
});

const productOf = (number: number) => ({
  node: { id: `gid://shopify/Product/${number}`, title: `Shirt ${number}` },
});
const onOpenProductDetail = jest.fn();

function Card(props: Partial<ProductCardImageCarouselProps>) {
  const [disabled, setDisabled] = useState(false);
  return (
    <ProductCardImageCarousel
      product={productOf(1)}
      imageUrls={['a', 'b', 'c']}
      onOpenProductDetail={onOpenProductDetail}
      disabled={disabled}
      setDisabled={setDisabled}
      {...props}
    />
  );
}

test('the list around a card stands still only while its pictures are swiped', () => {
  const { page, rerender, unmount } = renderOnPage(<Card />);
  const begin = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'scrollBeginDrag');
  begin();
  expect(page().parentScrollEnabled).toBe(false);
  fireEvent(screen.UNSAFE_getByType(FlatList), 'scrollEndDrag', {
    nativeEvent: { contentOffset: { x: 60 } },
  });
  expect(page().parentScrollEnabled).toBe(true);

  begin();
  rerender(<Card product={productOf(2)} />);
  expect(page().parentScrollEnabled).toBe(true);
  begin();
  unmount();
  expect(page().parentScrollEnabled).toBe(true);
});

test('the picture that was swiped to stays in sight when the window changes', () => {
  const scrollTo = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  renderOnPage(<Card />);
  const tell = (name: string, nativeEvent: object) =>
    fireEvent(screen.UNSAFE_getByType(FlatList), name, { nativeEvent });
  tell('layout', { layout: { width: 200 } });
  tell('scrollEndDrag', { contentOffset: { x: 60 } });
  expect(scrollTo).toHaveBeenLastCalledWith({ offset: 200, animated: true });
  tell('layout', { layout: { width: 320 } });
  expect(scrollTo).toHaveBeenLastCalledWith({ offset: 320, animated: false });
});

test('two quick taps on a picture open the product once', () => {
  jest.useFakeTimers();
  renderOnPage(<Card />);
  const second = () => screen.getByRole('button', { name: 'Shirt 1, 2 / 3' });
  fireEvent.press(second());
  fireEvent.press(second());
  expect(onOpenProductDetail.mock.calls).toEqual([[]]);
  act(() => void jest.advanceTimersByTime(3000));
  fireEvent.press(second());
  expect(onOpenProductDetail).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('the heart follows what is saved anywhere in the app; the wish list has a cross in its place', () => {
  const onAction = jest.fn();
  const { rerender } = renderOnPage(<Card />, { actions: { TOGGLE_WISHLIST: async () => {} } });
  expect(screen.getByRole('button', { name: 'Save Shirt 1' })).toBeTruthy();
  act(() => appStorageApi().setState({ saved_items: [1] }));
  expect(screen.getByRole('button', { name: 'Forget Shirt 1' })).toBeTruthy();

  rerender(<Card isWishlist onAction={onAction} />);
  // A second press would put it back.
  for (let presses = 0; presses < 2; presses += 1)
    fireEvent.press(screen.getByRole('button', { name: 'Forget Shirt 1' }));
  expect(onAction.mock.calls).toMatchObject([[{ action: 'TOGGLE_WISHLIST', product: productOf(1) }]]);
  rerender(<Card showMultipleProducts />);
  expect(screen.queryByRole('button', { name: 'Forget Shirt 1' })).toBeNull();
});
