/*
 * Puts forms through `checkForm` with the rules for login, registration, forgotten passwords,
 * account details and profile. A table pairs each faulty form with the messages it must get, and
 * two further tests look at the values that come out: which are trimmed, which stay as typed and
 * which are dropped.
 */
import type { ObjectSchema } from 'yup';
import { accountDetailRules, profileRules } from '../account/accountForms';
import { checkForm } from '../forms/checkForm';
import { forgotPasswordRules, loginRules, registerRules } from './loginForms';

/**
 * A registration that passes as it stands. Rows change a few fields of it, so the messages they
 * expect stem from those changes alone.
 */
const newcomer = {
  first_name: 'Mira',
  last_name: 'Shah',
  email: 'mira@halvorn.example',
  password: 'needle',
  repeat_password: 'needle',
  agree_terms: true,
};
const details = { email: 'm@h.example', first_name: 'Mira', last_name: 'Shah', phone: '+919000000001' };

// biome-ignore lint/suspicious/noExplicitAny: the table holds rules for forms of all kinds
type Rules = ObjectSchema<any>;

// Each row holds a title, the rules, the form and the message expected per field. In the row on
// terms, "needle" and "thread" differ too, yet only `agree_terms` gets a message, as the passwords
// are compared last. A field that is absent and one that was emptied can differ: a registration
// without `email` asks for an address, while an empty text in the forgotten password form is
// called invalid.
it.each<[string, Rules, object, object]>([
  [
    'an empty registration',
    registerRules,
    {},
    {
      first_name: 'Please enter your first name',
      last_name: 'Please enter your last name',
      email: 'Please enter your email address',
      password: 'Please enter a password',
      repeat_password: 'Please confirm your password',
      agree_terms: 'Please agree to the Terms of Service',
    },
  ],
  [
    'a registration whose fields were typed and removed',
    registerRules,
    { ...newcomer, first_name: '', last_name: ' ', password: '', repeat_password: '' },
    {
      first_name: 'Please enter your first name',
      last_name: 'Please enter your last name',
      password: 'Please enter a password',
      repeat_password: 'Please confirm your password',
    },
  ],
  [
    'terms that are not agreed to, before passwords are compared',
    registerRules,
    { ...newcomer, agree_terms: false, repeat_password: 'thread' },
    { agree_terms: 'Please agree to the Terms of Service' },
  ],
  [
    'passwords that differ',
    registerRules,
    { ...newcomer, repeat_password: 'thread' },
    { repeat_password: 'Passwords do not match' },
  ],
  [
    'an address that was typed and removed',
    forgotPasswordRules,
    { email: '' },
    { email: 'Please enter a valid email address' },
  ],
  [
    'empty account details',
    accountDetailRules,
    { email: '', first_name: '', last_name: '', phone: '' },
    {
      email: "Email can't be empty",
      first_name: "First name can't be empty",
      last_name: "Last name can't be empty",
      phone: "Phone can't be empty",
    },
  ],
  ['half an address', accountDetailRules, { ...details, email: 'mira@' }, { email: 'Invalid email address' }],
  [
    'an empty profile',
    profileRules,
    { firstName: '', lastName: '', email: '' },
    {
      firstName: 'First name is required',
      lastName: 'Last name is required',
      email: 'Invalid email address',
    },
  ],
])('says what is wrong with %s', async (_case, rules, form, expected) => {
  const { errors } = await checkForm(rules, form);
  // Only the message of each error is compared. As the whole record must match, an unexpected
  // error at another field fails the row as well.
  const messages = Object.entries(errors).map(([name, { message }]) => [name, message]);
  expect(Object.fromEntries(messages)).toEqual(expected);
});

it('takes the blank that keyboards put behind a suggested word for none', async () => {
  const typed = { firstName: 'Mira ', lastName: ' Shah', email: 'mira@halvorn.example ' };
  // The trimmed texts must come back as values; it is not enough that the blanks raise no error.
  const values = { firstName: 'Mira', lastName: 'Shah', email: 'mira@halvorn.example' };
  expect(await checkForm(profileRules, typed)).toEqual({ values, errors: {} });
});

it('sends the fields that have a rule, an address without blanks and a password as it was typed', async () => {
  // `remember` has no rule in `loginRules`, so it is missing from the values below. The address
  // loses its blanks, the password keeps both of its own.
  const typed = { email: ' arjun@halvorn.example ', password: ' linen ', remember: true };
  expect(await checkForm(loginRules, typed)).toEqual({
    values: { email: 'arjun@halvorn.example', password: ' linen ' },
    errors: {},
  });
  // Both passwords end in the same blank, so they match and come back with it. Every field here
  // has a rule, the optional phone number included, so the values equal the whole form.
  const form = { ...newcomer, password: 'needle ', repeat_password: 'needle ', phone: '+919000000001' };
  expect((await checkForm(registerRules, form)).values).toEqual(form);
});
