import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundary } from './ErrorBoundary';

const Price = ({ price }: { price: number }) => <Text>{price.toFixed(2)}</Text>;

const page = (price: unknown) => (
  <>
    <Text>Bag</Text>
    <ErrorBoundary name="The price">
      <Price price={price as number} />
    </ErrorBoundary>
  </>
);

test('what fails while drawing leaves the rest standing, and comes back with sound data', () => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { rerender } = render(page(undefined));
  expect(screen.getByText('Bag')).toBeTruthy();
  rerender(page(null));
  expect(screen.getByText('Bag')).toBeTruthy();
  rerender(page(5));
  expect(screen.getByText('5.00')).toBeTruthy();
  error.mockRestore();
});
