/*
 * Drives OtpInputCard from outside, by its labels, buttons and texts, with the message reader
 * mocked and the clock faked. The helpers stand for what reaches the card: `type` for the
 * keyboard, `receive` for a message, `wait` for passing seconds. Rerendering with other props
 * plays the service's answers.
 */
import { readMessages } from '@plovista/platform/smsReader';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { OtpInputCard, type OtpInputCardProps } from './OtpInputCard';

// The inner function is the `stop` that OtpCodeInput calls and hands back from its effect.
jest.mock('@plovista/platform/smsReader', () => ({ readMessages: jest.fn(() => () => {}) }));
jest.useFakeTimers();

const props = () => ({
  phoneNumber: '+919820012345',
  otpLength: 6,
  verifyCode: jest.fn(async () => {}),
  resendCode: jest.fn(),
  onEditNumber: jest.fn(),
});
const type = async (text: string) => {
  fireEvent.changeText(screen.getByLabelText('One-time code'), text);
  // Lets the promise of `verifyCode` settle, so the state set after it changes inside act.
  await act(async () => {});
};
/**
 * Hands the message to the callback of the latest subscription.
 */
const receive = async (message: string) =>
  act(async () => jest.mocked(readMessages).mock.lastCall?.[0](message));
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(1000 * seconds));

test('a complete code is checked once, though the message and the keyboard both bring it', async () => {
  const given = props();
  render(<OtpInputCard {...given} />);
  await type('123');
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
  expect(given.verifyCode).not.toHaveBeenCalled();

  await receive('No code in here, call 18002');
  // 12 and 4829 are too short for six digits in a row, so 482915 is taken.
  await receive('Order 12: your code is 482915. 4829');
  // The same text again is dropped before it is submitted.
  await type('482915');
  expect(given.verifyCode.mock.calls).toEqual([['482915']]);
});

test('another code can be asked for after half a minute, or at once when the last could not be sent', async () => {
  const given = props();
  const { rerender } = render(<OtpInputCard {...given} />);
  await type('123');
  wait(29);
  fireEvent.press(screen.getByText('Resend OTP in 1s'));
  expect(given.resendCode).not.toHaveBeenCalled();
  // A busy phone may draw later than the clock ticks.
  wait(3);
  // One second was left and three have passed; the count stops at 0 and not at -2, which opens the
  // resend.
  fireEvent.press(screen.getByText("Didn't Receive OTP? Resend"));
  expect(given.resendCode).toHaveBeenCalledWith('+919820012345');
  expect(screen.getByText('OTP has been resent')).toBeOnTheScreen();
  expect(screen.getByLabelText('One-time code')).toHaveProp('value', '');

  const unsent = { resendLoading: 'error', resendErrorMessage: 'The line is busy' };
  rerender(<OtpInputCard {...given} {...unsent} />);
  expect(screen.getByText('The line is busy')).toBeOnTheScreen();
  expect(screen.queryByText('OTP has been resent')).toBeNull();
  // A new verify error comes before the resend error.
  rerender(<OtpInputCard {...given} {...unsent} verifyErrorMessage="We have sent a new code" />);
  expect(screen.getByText('We have sent a new code')).toBeOnTheScreen();
  // No time has passed since the first resend; the failed sending alone opens this one.
  fireEvent.press(screen.getByText("Didn't Receive OTP? Resend"));
  expect(given.resendCode).toHaveBeenCalledTimes(2);
});

test('the third wrong code leads back to the number', () => {
  const given = props();
  // Both renders share this object, so only the count changes between them.
  const wrong: Partial<OtpInputCardProps> = { verifyErrorMessage: { message: 'Wrong code' } };
  const { rerender } = render(<OtpInputCard {...given} {...wrong} failedAttemptCount={2} />);
  expect(screen.getByText('Wrong code')).toBeOnTheScreen();
  expect(given.onEditNumber).not.toHaveBeenCalled();
  rerender(<OtpInputCard {...given} {...wrong} failedAttemptCount={3} />);
  expect(given.onEditNumber).toHaveBeenCalledTimes(1);
});
