import { object } from 'yup';
import { emailForm } from '../../data/format/emailForm';
import { filledText, givenText } from '../forms/checkForm';

const invalidEmail = 'Invalid email address';

/** What a shopper adds after a login by one-time code, under the names that the login plug-ins know. */
export const accountDetailRules = object({
  email: filledText("Email can't be empty").matches(emailForm, invalidEmail),
  first_name: filledText("First name can't be empty"),
  last_name: filledText("Last name can't be empty"),
  phone: filledText("Phone can't be empty"),
});

export const profileRules = object({
  firstName: filledText('First name is required'),
  lastName: filledText('Last name is required'),
  email: givenText(invalidEmail).trim().matches(emailForm, invalidEmail),
});
