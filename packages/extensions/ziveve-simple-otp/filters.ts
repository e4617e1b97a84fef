/*
 * Joins the one-time-code service to the login hooks by registering filters on the bus. The
 * filters that send turn the service's answer into either its data or an error text. The filters
 * that check pass the code through the memory in `codeCheck` and answer with a failure, a pass for
 * the shop, or an action to go on with. Phone and e-mail are activated separately but share the
 * same helpers, told apart by the type.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionRecord, PluginSettingsRecord } from '@plovista/core/types';
import type { SentCode } from '@plovista/shopify/hooks/login/otpService';
import type { Verification } from '@plovista/shopify/hooks/login/otpState';
import { openAccountDetails } from './accountDetails';
import { unsent } from './actions/attempt';
import { textOf } from './actions/page';
import { codeReplaced, replaceCode, verifyCode } from './codeCheck';
import { isSent, type OtpServiceAnswer, type OtpType, readData, requestOtp, resendOtp } from './otpClient';
import { readCredentials, readMultipassToken } from './passes';
import type { OtpSettings } from './settings';
import { submitAccountDetails } from './submitAccountDetails';

interface CodeCheck extends Partial<Record<OtpType, string>> {
  otpCode: string;
  /** What the service said when the code was sent. */
  otpResponse?: unknown;
  isPassRefused?: boolean;
  redirectAction?: ActionRecord;
}

/**
 * Status 200 is not enough: an answer of `{ status: 200, data: {} }` has no `otpId`, so it ends as
 * an error with the general text.
 */
const sent = (answer: OtpServiceAnswer): SentCode =>
  isSent(answer) ? { data: answer } : { error: textOf(answer.error) || unsent };

/**
 * The pass decides the step: with 'abc' it is 'done', without one 'custom_action'. The action
 * travels along in both cases if it was given.
 */
const goOnWith = (data: OtpServiceAnswer, next: Pick<Verification, 'multipassToken' | 'customAction'>) => ({
  status: 'success',
  nextStep: next.multipassToken ? 'done' : 'custom_action',
  userCredentials: {},
  data,
  ...next,
});

const checkCode =
  (type: OtpType) =>
  async ({
    otpCode,
    otpResponse,
    isPassRefused,
    redirectAction,
    ...address
  }: CodeCheck): Promise<Verification> => {
    const { otpId } = readData(otpResponse);
    // What is left of the request holds the number or address under the name of its type, so
    // 'email' reads `address.email`.
    const username = address[type] ?? '';
    const code = { username, otp: otpCode, otp_id: otpId, type };
    const replaced = (nextCode: OtpServiceAnswer) => ({
      status: 'fail',
      error: { message: codeReplaced },
      nextCode,
    });
    // The shop has turned the pass down, so asking about the same code again would lead nowhere,
    // and a new one goes out at once.
    if (isPassRefused) return replaced(await replaceCode(code));
    const { answer, nextCode } = await verifyCode(code);
    // Must come before the look at the status. The refusal beside a `nextCode` proves nothing
    // about what was typed, so it must not pass for a wrong code.
    if (nextCode) return replaced(nextCode);
    if (answer.status !== 200) return { status: 'fail', error: answer };

    const { multipass_url, redirect_url, first_name, last_name, phone } = readData(answer);
    // By phone, the address with the password wins even when a pass came too. By e-mail it is
    // ignored, and the shopper goes on to the account form.
    if (type === 'phone' && redirect_url) {
      const customAction = { action: 'LOGIN_USER', params: readCredentials(redirect_url) };
      return goOnWith(answer, { customAction });
    }
    // The computed key stands last, so the number or address that the code has proved replaces
    // whatever the service has on file.
    const details = { first_name, last_name, phone, [type]: username };
    return goOnWith(answer, {
      multipassToken: multipass_url && readMultipassToken(multipass_url),
      customAction: openAccountDetails({ type, otpId, redirectAction, details }),
    });
  };

/** The counts answer at once, since views read them as they draw. */
export function activateFilters({ settings = {} }: PluginSettingsRecord<OtpSettings>): void {
  const { total_otp_digit_count, phone_number_digit_count }: OtpSettings = settings;
  // `||` lets 0 and an empty text fall back to 6 as well. A count that is set as a text, such as
  // '4', is handed on as a text.
  addFilter('plovista-otp-digit-count', 'ziveve-otp', () => total_otp_digit_count || 6);
  addFilter('plovista-phone-digit-count', 'ziveve-otp', () => phone_number_digit_count || 10);
  // Each start renews the login, however long it would still hold.
  addFilter('shopify-renew-token-on-app-open', 'user-token-renewal', async () => true);
  addFilter('plovista-send-phone-otp', 'ziveve-otp', async ({ phone }) =>
    sent(await requestOtp({ username: phone, type: 'phone' })),
  );
  addFilter('plovista-re-send-phone-otp', 'ziveve-otp', async ({ phone }) =>
    sent(await resendOtp({ username: phone, type: 'phone' })),
  );
  addFilter('plovista-verify-phone-otp', 'ziveve-otp', checkCode('phone'));
  addFilter('plovista-submit-account-details', 'ziveve-account-update', submitAccountDetails);
}

export function activateEmailAuthFilters({ settings = {} }: PluginSettingsRecord<OtpSettings>): void {
  const { total_otp_digit_count }: OtpSettings = settings;
  addFilter('plovista-email-otp-digit-count', 'ziveve-otp', () => total_otp_digit_count || 6);
  addFilter('plovista-send-email-otp', 'ziveve-otp-email', async ({ email }) =>
    sent(await requestOtp({ username: email, type: 'email' })),
  );
  addFilter('plovista-re-send-email-otp', 'ziveve-otp', async ({ email }) =>
    sent(await resendOtp({ username: email, type: 'email' })),
  );
  addFilter('plovista-verify-email-otp', 'ziveve-otp-email-verify', checkCode('email'));
}
