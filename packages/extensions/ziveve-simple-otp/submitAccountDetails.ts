/*
 * Sends the account form to the service and turns its answer into a login. A refusal is shown as a
 * message, an address with a password logs in directly, and a pass is left to another action.
 * Failures on the way are logged and shown rather than thrown, so the caller sees an answer for
 * the password login and undefined otherwise.
 */
import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { unsent } from './actions/attempt';
import { textOf } from './actions/page';
import { type OtpServiceAnswer, readData, updateCustomer } from './otpClient';
import { readCredentials } from './passes';

interface Submission extends UnknownRecord {
  onAction?: OnAction;
  redirectAction?: ActionRecord;
  /** The data of the page that asked, with the id of the code that was right. */
  extraData?: unknown;
}

/** Sends what a new customer has filled in, and logs them in. Whatever stands in the way is told. */
export async function submitAccountDetails({
  onAction = async () => undefined,
  redirectAction,
  extraData,
  ...form
}: Submission): Promise<OtpServiceAnswer | undefined> {
  // Both spellings of the names are taken, the one with the underscore first. Without `extraData`
  // the id is empty.
  const details = {
    first_name: textOf(form.first_name ?? form.firstName),
    last_name: textOf(form.last_name ?? form.lastName),
    email: textOf(form.email),
    otp_id: isRecord(extraData) ? textOf(extraData.otpId) : '',
  };
  const phone = textOf(form.phone);
  try {
    const answer = await updateCustomer({ ...details, phone_no: phone });
    const { multipass_url, redirect_url = '' } = readData(answer);
    if (answer.status !== 200) {
      await onAction(messageAction(textOf(answer.message) || unsent));
      return undefined;
    }
    if (!multipass_url) {
      // With neither a pass nor this address, `readCredentials` throws on the empty text, and the
      // catch below tells the shopper.
      const params = readCredentials(redirect_url);
      // Not awaited: the answer goes back while the login is still running, and a failure in it
      // does not reach the catch.
      void onAction({ action: 'LOGIN_USER', params });
      return answer;
    }
    const params = { redirectAction, formData: { ...details, phone } };
    await onAction({ action: 'ZIVEVE_UPDATE_USER', params });
  } catch (error) {
    logError('The details of an account led to no login', error);
    await onAction(messageAction(somethingWentWrong));
  }
  return undefined;
}
