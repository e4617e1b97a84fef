/*
 * Plays the login block as a shopper would, by labels and buttons, while two mocks stand in for
 * the page's actions that send and check codes. The tests follow the block's two steps: which
 * numbers get a code, what a full or wrong code does, and when another can be asked for. Failures
 * are made by letting a mock reject once.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { OtpLoginInput } from './OtpLoginInput';

jest.spyOn(console, 'error').mockImplementation();
// The shop's own rule for this test: after +91 the number must go on with a digit from 6 to 9.
addFilter('otp-phone-validator', 'test', async () => (number: string) => /^\+91[6-9]/.test(number));

const type = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

const sendCode = jest.fn(async () => undefined);
const checkCode = jest.fn(async () => undefined);

function open() {
  const { dispatched } = renderBlock(OtpLoginInput, {
    attributes: {
      otpMaxLength: '4',
      enableResendOTP: true,
      onSubmitPhoneNumberAction: { action: 'SEND' },
      onVerifyOTPAction: { action: 'CHECK' },
    },
    actions: { SEND: sendCode, CHECK: checkCode },
  });
  // Titles of all messages so far, in order; other actions are left out.
  const messages = () =>
    dispatched.flatMap(({ action, params }) => (action === 'SHOW_MESSAGE' ? [params?.title] : []));
  return { dispatched, messages };
}

it('sends codes only to numbers that the field and the shop accept', async () => {
  const { dispatched, messages } = open();
  await press('Send OTP');
  // "98200" is too short, though with +91 before it the shop's pattern would match. "5820012345"
  // is long enough but starts with 5, which the pattern refuses.
  for (const number of ['98200', '5820012345']) {
    await type('Phone number', number);
    await press('Send OTP');
  }
  const invalid = 'Please enter a valid mobile number.';
  expect(messages()).toEqual(['Enter your mobile number to continue', invalid, invalid]);
  expect(sendCode).not.toHaveBeenCalled();

  await type('Phone number', '9820012345');
  sendCode.mockRejectedValueOnce(new Error('offline'));
  await press('Send OTP');
  // After the failed sending the phone field must still be there, or this lookup throws.
  screen.getByLabelText('Phone number');
  await press('Send OTP');
  const params = { phone: '9820012345', formatedPhone: '+919820012345' };
  expect(dispatched.at(-1)).toEqual({ action: 'SEND', params });
  screen.getByLabelText('Enter OTP');
});

it('checks a full code once, and makes room for another after a wrong one', async () => {
  const { messages } = open();
  await type('Phone number', '9820012345');
  await press('Send OTP');
  // Replaced by the promise's own reject, so that the test decides when the running check ends.
  let refuse = (_error: Error) => {};
  checkCode.mockReturnValueOnce(
    new Promise((_, reject) => {
      refuse = reject;
    }),
  );
  await type('Enter OTP', '1234');
  // The fourth digit has already started the check, so this press falls into the running one and
  // must not start a second.
  await press('Login');
  expect(checkCode).toHaveBeenCalledTimes(1);
  await act(async () => refuse(new Error('Please enter correct OTP')));
  expect(messages()).toEqual(['Please enter correct OTP']);
  expect(screen.getByLabelText('Enter OTP')).toHaveDisplayValue('');
});

it('asks for another code after a minute, and at once again when none was sent', async () => {
  jest.useFakeTimers();
  open();
  await type('Phone number', '9820012345');
  await press('Send OTP');
  // Lets the 60 seconds of the block's timerLimit pass.
  act(() => jest.advanceTimersByTime(60_000));
  sendCode.mockClear();
  sendCode.mockRejectedValueOnce(new Error('offline'));
  // Three presses give two calls: the first fails and may be repeated at once, the second succeeds
  // and starts the wait again, and the third falls into that wait.
  for (const _ of [1, 2, 3]) await press(/^Resend OTP/);
  expect(sendCode).toHaveBeenCalledTimes(2);
});
