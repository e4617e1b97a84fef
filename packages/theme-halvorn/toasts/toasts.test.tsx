import { translations } from '@plovista/app/theme/translations';
import { MessageView } from '@plovista/ui/base/message/MessageView';
import { SnackbarHost } from '@plovista/ui/base/message/Snackbar';
import { act, render, screen } from '@testing-library/react-native';
import { activateToasts } from './activateToasts';
import { withToasts } from './ToastHost';

const App = withToasts(SnackbarHost);

beforeAll(activateToasts);
beforeEach(() => {
  jest.useFakeTimers();
  render(<App />);
});
afterEach(() => jest.useRealTimers());

const say = (title: string) => act(() => MessageView.success({ title }));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test.each([
  ['Copied to clipboard', 'Copied'],
  ['Select Your Garment Size', 'Select Your Garment Size'],
])('“%s” is a toast of two seconds', (title, text) => {
  say(title);
  expect(screen.getByText(text)).toBeVisible();
  wait(2000);
  expect(screen.queryByText(text)).toBeNull();
});

test('a toast shows in every language', () => {
  translations.addResourceBundle('en', 'translation', { 'Please Select Size First': 'Pehle size chunein' });
  say('Please Select Size First');
  expect(screen.getByText('Pehle size chunein')).toBeVisible();
  wait(2000);
  expect(screen.queryByText('Pehle size chunein')).toBeNull();
});

test('other messages show as before', () => {
  say('Added to cart');
  wait(2000);
  expect(screen.getByText('Added to cart')).toBeVisible();
});
