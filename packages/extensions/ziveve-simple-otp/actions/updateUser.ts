/*
 * Sends a customer's name, contacts and marketing choices to the service, then hands the answer to
 * `finishOtpVerification` for the login. The code's id ties the details to the code that was
 * checked before. A second action opens the sign-up form with made-up data, without any code.
 */
import { readRecord } from '@plovista/core/hooks/sent';
import type { ActionHandler, ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { updateCustomer } from '../otpClient';
import { attempt, tell, unsent } from './attempt';
import { finishOtpVerification } from './finishOtpVerification';
import { openPage, phoneOf, readPage, textOf } from './page';

export interface UpdateParams {
  /** The details, from a form that the page's state does not hold. */
  formData?: UnknownRecord;
  redirectAction?: ActionRecord;
}

/** Gives the service the details of a customer whom a code has identified, and logs them in. */
export const ZIVEVE_UPDATE_USER: ActionHandler<'ZIVEVE_UPDATE_USER'> = async ({ params = {} }, deps) => {
  const redirectAction = readRecord(params.redirectAction);
  const { form, data } = readPage(deps);
  // The two sources are not mixed: one key in the page's form is enough to ignore `formData`
  // altogether.
  const details = Object.keys(form).length > 0 ? form : (readRecord(params.formData) ?? {});
  const [first_name, last_name, email] = [details.first_name, details.last_name, details.email].map(textOf);
  const phone = phoneOf(details.phone);
  // Values that are not text became empty strings above, so they count as missing too.
  if (!first_name || !last_name || !email || !phone) {
    await tell('All fields are mandatory', deps);
    return;
  }
  const otpId = textOf(data.otpId) || textOf(details.otp_id);
  const update = async () => {
    // Consent has to be exactly true; a missing box or the text "true" is sent as false.
    const answer = await updateCustomer({
      first_name,
      last_name,
      phone_no: phone,
      email,
      otp_id: otpId,
      accept_email_marketing: details.market_email === true,
      accept_sms_marketing: details.market_phone === true,
      accept_whatsapp_marketing: details.market_whatsapp === true,
    });
    if (answer.status === 200) {
      const given = { first_name, last_name, email, phone };
      // An action given with this run goes before the one the page was opened with.
      const after = redirectAction ?? (isRecord(data.redirectAction) ? data.redirectAction : undefined);
      // No `onRefusal` is passed, so a pass that the shop refuses brings no new code here.
      await finishOtpVerification(answer, { type: 'email', otpId, given, redirectAction: after }, deps);
    } else await tell(textOf(answer.message) || unsent, deps);
  };
  await attempt(update, deps);
};

/** Opens the sign-up form as for a customer who has just shown that this address is theirs. */
export const ZIVEVE_DEBUG_SIGNUP: ActionHandler<'ZIVEVE_DEBUG_SIGNUP'> = (_action, deps) => {
  const pageData = {
    email: 'sign-up-test@halvorn.example',
    email_disabled: true,
    first_name: 'Test',
    last_name: 'Customer',
    otp_id: '00000000-0000-4000-8000-000000000000',
    type: 'create-account-with-default-email',
  };
  return deps.handleAction(openPage('ZiveveCustomSignUp', pageData), deps);
};
