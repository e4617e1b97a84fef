/*
 * Sends messages through the registered `SHOW_MESSAGE` action, as the app does, and checks what
 * the snackbar host draws or the alert receives. The message store outlives a single test, so each
 * one starts with a fresh host and runs the old timers out. Time is faked throughout, which lets a
 * message expire without waiting.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { actions } from '@plovista/core/registries/actions';
import type { ActionDeps, UnknownRecord } from '@plovista/core/types';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { AccessibilityInfo, Alert } from 'react-native';
import { AppModal } from '../../modal/AppModal';
import { MessageView } from './MessageView';
import { SnackbarHost, shortDuration } from './Snackbar';
import { registerMessageAction } from './showMessage';

// Has to come before the first message: the helper below looks the handler up with `?.`, so
// without it nothing would be called and nothing would show.
registerMessageAction();
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const handleAction = jest.fn(async () => undefined);
const deps: ActionDeps = { handleAction };
/**
 * `void` drops what the handler returns, so `act` sees no promise and stays synchronous.
 */
const showMessage = (params: UnknownRecord) =>
  act(() => void actions.getAllActions().SHOW_MESSAGE?.({ action: 'SHOW_MESSAGE', params }, deps));

beforeEach(() => {
  // Comes before the render, so that the timeout which the region sets is a fake one too.
  jest.useFakeTimers();
  jest.clearAllMocks();
  render(<SnackbarHost />);
  act(() => jest.runAllTimers()); // A message of the test before goes.
});
afterEach(() => jest.useRealTimers());

test('a short message shows for a moment', () => {
  // `message` is meant for themes, and a button title without an action brings no button, so
  // neither may appear.
  showMessage({ title: 'Added to cart', message: 'Not shown', buttonTitle: 'Not a button' });
  expect(screen.getByText('Added to cart')).toBeVisible();
  expect(screen.queryByText(/^Not/)).toBeNull();
  act(() => jest.advanceTimersByTime(shortDuration));
  expect(screen.queryByText('Added to cart')).toBeNull();
});

test('over a dialog it shows once, and stays when that closes', () => {
  const dialog = (isVisible: boolean) => (
    <>
      <AppModal isVisible={isVisible} onClose={() => {}} />
      <SnackbarHost />
    </>
  );
  // The dialog is first drawn closed and then opened, so it comes on top of a host that is already
  // there. A count of exactly one fails both when two hosts draw the message and when none does.
  render(dialog(false));
  screen.rerender(dialog(true));
  showMessage({ title: 'Added to cart' });
  expect(screen.getAllByText('Added to cart')).toHaveLength(1);
  screen.rerender(dialog(false));
  expect(screen.getAllByText('Added to cart')).toHaveLength(1);
});

test('screen readers hear of a message, also when it says the same again', () => {
  // Found before any message is sent, since the region must already be there when its content
  // changes.
  const region = screen.UNSAFE_getByProps({ role: 'status' });
  showMessage({ title: 'Added to cart' });
  const first = within(region).getByText('Added to cart');
  showMessage({ title: 'Added to cart' });
  // The bar is keyed by the message's number, so equal words still mount a new element, which is a
  // change to tell of.
  expect(within(region).getByText('Added to cart')).not.toBe(first);
  // The region announces only where the platform is iOS, so this expectation needs the tests to
  // run as that.
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenCalledWith('Added to cart');
});

test('its button runs an action with what the message was given', () => {
  const buttonAction = { action: 'OPEN_CART' };
  showMessage({ title: 'Added to cart', buttonTitle: 'View Cart', buttonAction });
  fireEvent.press(screen.getByRole('button', { name: 'View Cart' }));
  expect(handleAction).toHaveBeenCalledWith(buttonAction, deps);
  // The press withdraws the message by itself; no time has passed here.
  expect(screen.queryByText('Added to cart')).toBeNull();
});

test('a long message shows in an alert', () => {
  showMessage({ title: 'a'.repeat(79) });
  expect(alert).not.toHaveBeenCalled();
  showMessage({ title: 'a'.repeat(80) });
  // Only the title and the text are compared, whatever else the alert is given.
  expect(alert.mock.lastCall?.slice(0, 2)).toEqual(['Alert', 'a'.repeat(80)]);
});

test('without a text there is no message', () => {
  // A number is no title, and the handler returns before it shows anything.
  showMessage({ title: 12 });
  showMessage({});
  expect(screen.queryByText(/./)).toBeNull();
});

test.each([
  ['its message', { data: { message: 'Sold out' } }, 'Sold out'],
  ['that something went wrong', { data: '<html>' }, 'Something went wrong'],
  ['that something went wrong when nothing answered', undefined, 'Something went wrong'],
])('a failed request tells %s', (_, response, text) => {
  act(() => MessageView.showHttpError(response));
  expect(screen.getByText(text)).toBeVisible();
});

test('a theme can show a message itself', () => {
  // The filter stays registered after this test, so it answers for one title only and passes on
  // what earlier filters said.
  addFilter(
    'change-plovista-message-view-success',
    'theme',
    (shown, { title }) => shown || title === 'Copied to clipboard',
  );
  showMessage({ title: 'Copied to clipboard' });
  expect(screen.queryByText(/./)).toBeNull();
  showMessage({ title: 'Cart updated' });
  expect(screen.getByText('Cart updated')).toBeVisible();
});
