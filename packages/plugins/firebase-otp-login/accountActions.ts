/*
 * Handles the two forms that follow a login by phone when the shop can't let the shopper in
 * directly. The choice of an address leads to the sign-up page, filled in with what is known. The
 * sign-up form is checked first and then, by its type, either registers a new customer or links
 * the proved number to an address and logs in with the pass that comes back. Both handlers read
 * the form from the page state, and the password of an unfinished registration is kept between
 * tries.
 */
import { isLoggedIn } from '@plovista/core/services/user';
import type { ActionDeps, ActionHandler, UnknownRecord } from '@plovista/core/types';
import { firebaseAuth } from '@plovista/platform/firebaseAuth';
import { randomText } from '@plovista/platform/randomText';
import { showMessage } from '@plovista/shopify/actions/showMessage';
import { emailForm } from '@plovista/shopify/data/format/emailForm';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { checkForm } from '@plovista/shopify/hooks/forms/checkForm';
import { object, string } from 'yup';
import { logInByPass, openSignUp } from './exchangeSignIn';
import { otpMultipassLinkAccount } from './otpLoginService';

interface SignUpForm extends UnknownRecord {
  type?: string;
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: { phone?: string; formated?: string };
}

interface EmailChoice {
  /** The address, or "custom_email" for another one. */
  user_email?: string;
  user_email_value?: { email?: string; first_name?: string; last_name?: string };
}

/**
 * A page without a form reads as an empty one, so the handlers meet missing fields instead of
 * failing.
 */
const formOf = (deps: ActionDeps) => (deps.pageState?._formData ?? {}) as UnknownRecord;

/** Leads on with the chosen address. */
export const pickEmail: ActionHandler<'SET_USER_OTP_FIREBASE_EMAIL'> = async (_action, deps) => {
  const { user_email: choice, user_email_value: profile }: EmailChoice = formOf(deps);
  if (!choice) return;
  const { phone = '' } = (deps.pageState?.blockData ?? {}) as { phone?: string };
  // For "custom_email" the form item carries no profile, so the condition gives false and the
  // empty object leaves both names undefined. For a listed address the names come from its
  // profile.
  const { first_name, last_name } = (choice !== 'custom_email' && profile) || {};
  const email = choice === 'custom_email' ? '' : choice;
  const details = { email, first_name, last_name, type: 'link-account' };
  await deps.handleAction(openSignUp(phone, details), deps);
};

/**
 * An empty address breaks just the "required" rule, since the pattern skips empty text. Otherwise
 * the shopper would read two messages at once.
 */
const rules = object({
  email: string()
    .trim()
    .required('Please enter your email address')
    .matches(emailForm, { message: 'Please enter a valid email address', excludeEmptyString: true }),
});

/** Of the account that is being opened. A further try must bring the same one, or it can't log in to what the first made. */
let latest: { phone?: string; password: string } | undefined;

/** The shopper comes in by phone, so nobody ever needs the password again. */
async function createAccount(form: SignUpForm, deps: ActionDeps): Promise<void> {
  const phone = form.phone?.formated;
  // A second try with the same number reuses the password, while another number gets a new one.
  if (!latest || latest.phone !== phone) latest = { phone, password: randomText(8) };
  const { password } = latest;
  // The form holds the number as an object; registration gets its formatted text instead.
  const customFormData = { ...form, password, repeat_password: password, phone };
  await deps.handleAction({ action: 'REGISTER_USER', customFormData }, deps);
  // Without a login the outcome is unknown, as the account may exist although its answer was lost.
  // The password therefore stays for the next try.
  if (isLoggedIn()) latest = undefined;
}

async function linkAccount(form: SignUpForm, deps: ActionDeps): Promise<void> {
  const token = await firebaseAuth.getIdToken();
  if (!token) return;
  const reply = await otpMultipassLinkAccount(token, form);
  if (reply?.status === false) await showMessage(reply.error || somethingWentWrong, deps);
  else await deps.handleAction(logInByPass(reply?.response?.multipassToken), deps);
}

export const createUser: ActionHandler<'OTP_CREATE_USER'> = async (_action, deps) => {
  const form: SignUpForm = formOf(deps);
  const { errors } = await checkForm(rules, form);
  const faults = Object.values(errors).map(({ message }) => message);
  if (faults.length > 0) await showMessage(faults.join(' '), deps);
  else if (form.type === 'create-new-account') await createAccount(form, deps);
  else if (form.type === 'link-account') await linkAccount(form, deps);
};
