/*
 * Holds the yup rules for the login, forgotten password and registration forms, which share one
 * `email` and, where needed, one `password` rule.
 */
import { boolean, object, string } from 'yup';
import { emailForm } from '../../data/format/emailForm';
import { filledText, givenText } from '../forms/checkForm';

const email = givenText('Please enter your email address')
  .trim()
  .matches(emailForm, 'Please enter a valid email address');

/** The shop compares every character, blanks too. */
const typedPassword = (missing: string) => string().required(missing);
const password = typedPassword('Please enter a password');

export const loginRules = object({ email, password });

export const forgotPasswordRules = object({ email });

const mustAgree = 'Please agree to the Terms of Service';

/**
 * Kept apart from `registerRules` because the comparison below validates these fields again;
 * calling the full rules there would run that comparison endlessly.
 */
const registerFields = object({
  first_name: filledText('Please enter your first name'),
  last_name: filledText('Please enter your last name'),
  email,
  password,
  repeat_password: typedPassword('Please confirm your password'),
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
