import { boolean, object, string } from 'yup';
import { emailForm } from '../../data/format/emailForm';
import { givenText } from '../forms/checkForm';

const email = givenText('Please enter your email address')
  .trim()
  .matches(emailForm, 'Please enter a valid email address');

export const loginRules = object({ email, password: givenText('Please enter a password') });

export const forgotPasswordRules = object({ email });

const mustAgree = 'Please agree to the Terms of Service';

const registerFields = object({
  first_name: givenText('Please enter your first name').trim(),
  last_name: givenText('Please enter your last name').trim(),
  email,
  password: givenText('Please enter a password').trim(),
  repeat_password: givenText('Please confirm your password').trim(),
  phone: string(),
  agree_terms: boolean().defined(mustAgree).nonNullable(mustAgree).oneOf([true], mustAgree),
  accepts_marketing: boolean(),
});

/** The passwords are compared once everything else is right. */
export const registerRules = registerFields.test(
  'same-password',
  (form, { createError }) =>
    form.password === form.repeat_password ||
    !registerFields.isValidSync(form) ||
    createError({ path: 'repeat_password', message: 'Passwords do not match' }),
);
