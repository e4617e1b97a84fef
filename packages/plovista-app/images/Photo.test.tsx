/*
 * Draws Photo with one address after another and reads from the image's props which picture stands
 * in meanwhile.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Photo } from './Photo';

const picture = () => screen.UNSAFE_getByType(Image).props;

// Each case needs its own file, since seen pictures outlast a test. Both addresses of a.jpg come
// down to a.jpg?v=1.
test.each([
  ['a.jpg', 'a_x460.jpg?v=1', 'a_900x.jpg?v=1'],
  ['b.jpg', 'b.jpg?v=2&width=200', 'b.jpg?v=2&width=900&height=1200'],
])('%s shows as it was in the list while it loads in another size', (_file, card, page) => {
  render(<Photo uri={card} />);
  expect(picture().placeholder).toBeUndefined();
  picture().onLoad?.({} as never);
  screen.rerender(<Photo uri={card} />);
  expect(picture().placeholder).toBeUndefined();
  screen.rerender(<Photo uri={page} />);
  expect(picture()).toMatchObject({ source: { uri: page }, placeholder: { uri: card } });
});
