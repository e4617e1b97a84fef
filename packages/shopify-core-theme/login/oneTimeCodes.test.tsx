/*
 * Drives the phone, e-mail and resend blocks through their rendered screens, with the sending of
 * codes replaced by two filters that end in the same fake. The fake notes each address in
 * `askedFor` and hands out the next of `answers`, so a test has to set its answers before the
 * press or keystroke that asks for a code. Both lists are emptied before each test. The resend
 * test uses neither: it runs on fake timers and a mocked action.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { EmailOtpLogin } from './EmailOtpLogin';
import { OtpLogin } from './OtpLogin';
import { OtpResendButton } from './OtpResendButton';

/** Where codes were asked for, and what came of the next request; by itself all goes well. */
const askedFor: unknown[] = [];
/**
 * A queue: each request takes one answer off the front, and once it is empty a request gets `{
 * data: 'sent' }`.
 */
let answers: object[] = [];
const send = async (address: string) => {
  askedFor.push(address);
  return answers.shift() ?? { data: 'sent' };
};
addFilter('plovista-send-phone-otp', 'test', ({ phone }) => send(phone));
addFilter('plovista-send-email-otp', 'test', ({ email }) => send(email));
beforeEach(() => {
  // Emptied in place, since the constant can't be given a new array as `answers` is.
  askedFor.length = 0;
  answers = [];
});

/**
 * The async `act` lets promises started by the press settle, so a test can look at the result
 * right after awaiting it.
 */
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const type = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const message = (title: string) => ({ action: 'SHOW_MESSAGE', params: { title } });

describe('by phone', () => {
  it('sends a code by itself with the last digit, and takes no further one', async () => {
    const { dispatched } = renderBlock(OtpLogin);
    await type('Phone number', '98200');
    await press('Receive OTP');
    expect(dispatched).toEqual([message('Please enter a valid mobile number')]);
    // Eleven digits are one too many: the field keeps the five it had and nothing is sent. The ten
    // digits typed next send without a press.
    await type('Phone number', '98200 123456');
    expect(askedFor).toEqual([]);
    expect(screen.getByLabelText('Phone number')).toHaveDisplayValue('98200');
    await type('Phone number', '98200 12345');
    expect(screen.getByText('+919820012345')).toBeOnTheScreen();

    // Going back brings a complete number into the field again, yet that alone must not ask for a
    // second code.
    await act(async () => fireEvent.press(screen.getByText('Edit phone number')));
    expect(screen.getByLabelText('Phone number')).toHaveDisplayValue('98200 12345');
    expect(askedFor).toEqual(['+919820012345']);
  });

  it('sends every digit whatever the length of the calling code, and remembers the country', async () => {
    renderBlock(OtpLogin);
    await press('Country: India +91');
    await press('Armenia +374');
    // The calling code typed along is not doubled: ten digits remain after +374. The next number
    // comes without it and still gets +374, so the choice of country outlived the way to the code
    // and back.
    await type('Phone number', '+374 98510 12345');
    await act(async () => fireEvent.press(screen.getByText('Edit phone number')));
    await type('Phone number', '9851012346');
    expect(askedFor).toEqual(['+3749851012345', '+3749851012346']);
  });

  it.each<[object, string]>([
    [{ error: 'No credit' }, 'No credit'],
    [{ error: { code: 4 } }, 'Unable to send otp'],
  ])('stays at the number when no code could be sent, and says why (%#)', async (answer, shown) => {
    // An error that is a text is shown as it is; the one that is an object gives the general
    // message.
    answers = [answer];
    renderBlock(OtpLogin);
    await type('Phone number', '9820012345');
    expect(screen.getByText(shown)).toBeOnTheScreen();
    expect(screen.getByLabelText('Phone number')).toHaveDisplayValue('9820012345');
  });
});

describe('by e-mail', () => {
  it.each([
    ['ADA@HALVORN.EXAMPLE', true],
    [' ada@halvorn.example ', true],
    ['ada@halvorn', false],
  ])('"%s" is an address: %s', async (typed, isAddress) => {
    const { dispatched } = renderBlock(EmailOtpLogin);
    await type('Email', typed);
    await press('Receive OTP');
    // Blanks around the address are cut off, while capitals are sent as typed.
    expect(askedFor).toEqual(isAddress ? [typed.trim()] : []);
    expect(dispatched).toEqual(isAddress ? [] : [message('Please enter a valid email address')]);
  });

  it('offers the addresses that are known, the first of them chosen', async () => {
    renderBlock(EmailOtpLogin, { blockData: { existingEmails: ['a@halvorn.example', 'b@halvorn.example'] } });
    // The first request fails so that the choice of addresses is still on the screen for the
    // second, which gets the default answer.
    answers = [{ error: 'Too many' }];
    await press('Receive OTP');
    fireEvent.press(screen.getByRole('radio', { name: 'b@halvorn.example' }));
    await press('Receive OTP');
    expect(askedFor).toEqual(['a@halvorn.example', 'b@halvorn.example']);
  });
});

it('another code can be asked for after a while; a failure leaves no button busy', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  const flags: unknown[] = [];
  // Notes whether the button is busy while the action runs. `page` is only assigned further down,
  // which works because this body runs on a press, after rendering.
  const resend = jest.fn(async () => void flags.push(page().loadingButton));
  const attributes = { timerLimit: 60, plovistaAction: { action: 'RESEND' } };
  const { page } = renderBlock(OtpResendButton, { attributes, actions: { RESEND: resend } });
  const wait = (seconds: number) => act(() => jest.advanceTimersByTime(1000 * seconds));
  // 59 of the 60 seconds are over, so one is left and the press must do nothing.
  wait(59);
  await press('Resend OTP in 1s');
  expect(resend).not.toHaveBeenCalled();
  wait(1);
  // The rejection replaces the body of `resend` for one call, so the failed press adds nothing to
  // `flags`; the single `true` comes from the second press.
  resend.mockRejectedValueOnce(new Error('offline'));
  await press(/^Resend OTP/);
  expect(page().loadingButton).toBe(false);
  await press(/^Resend OTP/);
  expect(flags).toEqual([true]);
  expect(page().loadingButton).toBe(false);
  // The success started the count anew: 60 less 1 gives 59. The failure before it had not, or the
  // second press would have been ignored.
  wait(1);
  expect(screen.getByText('Resend OTP in 59s')).toBeOnTheScreen();
});
