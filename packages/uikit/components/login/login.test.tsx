import { renderOnPage } from '@plovista/app/testing/onPage';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { ForgotPassword } from './ForgotPassword';
import { OtpLogin } from './OtpLogin';
import { SignUp } from './SignUp';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('the code is asked for in a field of its own, and the number again after that', () => {
  renderOnPage(<OtpLogin />, { wrapper: KitTheme });
  fireEvent.changeText(screen.getByLabelText('Mobile Number'), '98');
  press('Send OTP');
  expect(screen.getByLabelText('Enter OTP')).not.toHaveDisplayValue('98');
  press('Login');
  expect(screen.getByLabelText('Mobile Number')).toBeOnTheScreen();
});

test('only the word that nothing was sent yet asks for an address', () => {
  renderOnPage(<ForgotPassword />, { wrapper: KitTheme });
  expect(screen.queryByLabelText('Email Id')).toBeNull();
  renderOnPage(<ForgotPassword isSuccessSubmit={false} />, { wrapper: KitTheme });
  expect(screen.getByLabelText('Email Id')).toBeOnTheScreen();
});

test('what is typed goes to who wants to know it', () => {
  const told = jest.fn();
  renderOnPage(<SignUp onChangeMobile={told} />, { wrapper: KitTheme });
  fireEvent.changeText(screen.getByLabelText('Password*'), 'kettle');
  fireEvent.changeText(screen.getByLabelText('Mobile Number'), '98');
  expect(told.mock.calls).toEqual([['98']]);
});
